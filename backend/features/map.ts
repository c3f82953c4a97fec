import { type Feature, type Route } from '../feature';
import { SHAPES } from '../map/shapes';
import { mapStyle } from '../map/style';

/** Made when it is first asked for. */
function shapeRoute(make: () => unknown): Route {
  let body: string | undefined;
  return () => {
    body ??= JSON.stringify(make());
    return { headers: { 'Content-Type': 'application/geo+json' }, body };
  };
}

/** A ground for the browser's map that needs no outside service: coast, borders and towns. */
export const map: Feature = {
  routes: {
    'GET /map/style.json': ({ origin }) => ({ body: mapStyle(origin) }),
    ...Object.fromEntries(
      Object.entries(SHAPES).map(([name, make]) => [`GET /map/${name}.json`, shapeRoute(make)]),
    ),
  },
};
