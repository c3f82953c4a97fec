/** Steps for `look.ts` that take the README's pictures: `npm run screenshots`. */
import { ids } from '../backend/ids';
import { type Look } from '../e2e/support/look';
import { shiftDate } from '../e2e/support/shift-date';
import { NOW, TODAY } from '../test/route-visits';

const PICTURES = [
  { name: 'feed', path: '/', shows: /^event-card-/ },
  {
    name: 'event',
    path: `/event/${ids.event('harbor-lights-walk', TODAY)}`,
    shows: 'community-comments',
  },
  { name: 'map', path: '/map', shows: /^map-pin-/ },
  { name: 'vaduvodu', path: `/vaduvodu/${ids.token('active')}`, shows: 'public-vaduvodu-events' },
  { name: 'movies', path: '/movies', shows: 'movies-landing-screenings' },
];

/** For the splash to lift, and for pictures and the map's ground to be drawn. */
const SETTLE_MS = 5000;

export default async function takePictures({ page, backend }: Look) {
  await backend.reset(NOW);
  await shiftDate(page, NOW);
  for (const { name, path, shows } of PICTURES) {
    await page.goto(path);
    await page.getByTestId(shows).first().waitFor();
    await page.waitForTimeout(SETTLE_MS);
    await page.screenshot({ path: `docs/${name}.jpg`, quality: 80 });
  }
}
