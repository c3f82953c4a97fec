import { SHAPES } from './shapes';

const SEA = '#B4D5E4';
const LAND = '#F1EFE6';

const fill = (source: string, color: string) => ({
  id: source,
  type: 'fill',
  source,
  paint: { 'fill-color': color },
});

const rank = ['get', 'rank'];

/** It has no `glyphs`, so that the browser letters it with its own fonts. */
export function mapStyle(origin: string) {
  return {
    version: 8,
    sources: Object.fromEntries(
      Object.keys(SHAPES).map((name) => [
        name,
        { type: 'geojson', data: `${origin}/map/${name}.json` },
      ]),
    ),
    layers: [
      { id: 'sea', type: 'background', paint: { 'background-color': SEA } },
      fill('land', LAND),
      // The atlas has no bays, and blobs for islands: along the coast a finer outline covers it.
      { ...fill('coast-box', SEA), paint: { 'fill-color': SEA, 'fill-antialias': false } },
      fill('coast', LAND),
      {
        id: 'counties',
        type: 'line',
        source: 'counties',
        minzoom: 6,
        paint: { 'line-color': '#D5D2C4', 'line-width': 0.8 },
      },
      {
        id: 'states',
        type: 'line',
        source: 'states',
        paint: { 'line-color': '#A5A2AE', 'line-width': 1.2, 'line-dasharray': [4, 2] },
      },
      {
        id: 'towns',
        type: 'symbol',
        source: 'towns',
        filter: ['<=', rank, ['step', ['zoom'], -1, 6, 0, 8, 1, 9, 2]],
        layout: {
          'text-field': ['get', 'name'],
          'text-font': ['sans-serif'],
          'text-size': ['step', rank, 13, 0, 11.5, 1, 10.5],
          // Below the point, since pins stand above theirs.
          'text-anchor': 'top',
          'text-offset': [0, 0.3],
          'text-padding': 6,
          'symbol-sort-key': rank,
        },
        paint: {
          'text-color': ['step', rank, '#2B3A47', 0, '#4A5863', 1, '#66727B'],
          'text-halo-color': LAND,
          'text-halo-width': 1.2,
        },
      },
    ],
  };
}
