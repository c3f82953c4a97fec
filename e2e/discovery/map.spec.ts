/*
 * Browser tests for the map of venues: its pins, the card a pin opens, the filters, and what
 * remains when a part of the map can't be loaded. Each test begins with a reset backend and the
 * page's date set to the same moment, and MUSEUM and EXHIBITION are ids worked out from names that
 * the seeded data must contain. Tests that measure or compare the picture first wait through
 * drawn, while others use the pins directly.
 */
import { type Page } from '@playwright/test';
import { PNG } from 'pngjs';

import { ids } from '../../backend/ids';
import { GULFPORT, NOW, TODAY } from '../../test/route-visits';
import { openPalette, shown } from '../support/steps';
import { expect, test } from '../support/test';

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });
test.beforeEach(async ({ page, backend }) => {
  // The map is drawn without a graphics card.
  test.slow();
  await backend.reset(NOW);
  await page.clock.setSystemTime(NOW);
});

const MUSEUM = ids.venue('schooner-house-museum');
const EXHIBITION = ids.event('salt-cypress-light', TODAY);

const pins = (page: Page) => page.getByTestId(/^map-pin-/);
const museum = (page: Page) => page.getByTestId(`map-pin-${MUSEUM}`);
/**
 * Returns the promise of the check, so callers must await it. The map counts as drawn when it no
 * longer says it is busy.
 */
const drawn = (page: Page) =>
  expect(page.getByTestId('venue-map')).toHaveAttribute('aria-busy', 'false', { timeout: 30_000 });

test('goes from a pin to its card, to an event, and back to the map as it was left', async ({
  page,
}) => {
  // Listening starts before the first page load, so the check below covers everything the Feed
  // asks for: no map library and no map files until the tab is opened.
  const asked: string[] = [];
  page.on('request', (request) => void asked.push(request.url()));
  await page.goto('/');
  await expect(shown(page, /^event-card-/).first()).toBeVisible();
  expect(asked.filter((url) => /maplibre|\/map\//.test(url))).toEqual([]);

  // Set after the page has loaded, since a new document would lose these globals. It gathers
  // errors raised while the map is drawn.
  await page.evaluate('reported = []; onerror = (message) => void reported.push(message)');
  await page.getByTestId('tab-map').click();
  await drawn(page);
  expect(await page.evaluate('reported')).toEqual([]);
  await expect(page.getByTestId(`map-halo-${MUSEUM}`)).toBeVisible();
  const opened = (await museum(page).boundingBox())!;
  // Without this the map glides on when it is let go, so slowly at the end that it seems at rest.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  // The drag goes 60 pixels left and 120 up, so the pin must end more than 50 pixels higher than
  // it was.
  await page.mouse.move(200, 620);
  await page.mouse.down();
  await page.mouse.move(140, 500, { steps: 5 });
  await page.mouse.up();

  await museum(page).click();
  await expect(museum(page)).toHaveAttribute('aria-pressed', 'true');
  const left = (await museum(page).boundingBox())!;
  expect(left.y).toBeLessThan(opened.y - 50);

  await page.getByTestId(`map-preview-event-${EXHIBITION}`).click();
  await expect(shown(page, 'event-body')).toBeVisible();
  await shown(page, 'event-back').click();
  await expect(page.getByTestId('map-preview')).toBeVisible();
  // The whole box must match, so a small change of place fails too.
  await expect.poll(() => museum(page).boundingBox()).toEqual(left);

  await page.getByTestId('map-preview-venue').click();
  await expect(shown(page, 'venue-name')).toContainText('Schooner House');
  await page.goBack();
  await page.getByTestId('venue-map').click({ position: { x: 6, y: 200 } });
  await expect(page.getByTestId('map-preview')).toHaveCount(0);
});

test('opens one page at a double press on the card', async ({ page }) => {
  await page.goto('/map');
  await museum(page).press('Enter');
  const roads = [
    [`map-preview-event-${EXHIBITION}`, 'event-back'],
    ['map-preview-venue', 'masthead-back'],
  ] as const;
  for (const [link, back] of roads) {
    // Both clicks go out in one call inside the page, with no wait between them. Had two pages
    // opened, a single Back would not return to the map's address.
    await page.getByTestId(link).evaluate((element: HTMLElement) => {
      element.click();
      element.click();
    });
    await shown(page, back).click();
    await expect(page).toHaveURL(/\/map$/);
  }
});

test('fills its frame up to the masthead', async ({ page }) => {
  await page.goto('/map');
  await drawn(page);
  const { y: top } = (await page.getByTestId('venue-map').boundingBox())!;
  // A picture without the tab bar would always show a full frame.
  const { data, width } = PNG.sync.read(await page.screenshot());
  // Each pixel takes four bytes, so with a width of 390 the pixel at column 60 of row 100 starts
  // at byte 4 * (100 * 390 + 60) = 156240.
  const colorAt = (y: number) => data.readUInt32BE(4 * (Math.round(y) * width + 60)).toString(16);
  // Both lie on land.
  expect(colorAt(top + 20)).toBe(colorAt(top + 100));
});

test('follows the day, the mode and the area', async ({ page }) => {
  const summary = page.getByTestId('map-summary');
  await page.goto('/map');
  await expect(summary).toHaveText(/^\d+ venues with events · Today · \d+ live now$/);
  await shown(page, 'day-chip-2026-03-13').click();
  await expect(summary).toHaveText(/^\d+ venues with events · Fri$/);
  // parseInt stops at the first non-digit, so the leading number of the summary is compared with
  // the pins drawn.
  await expect(pins(page)).toHaveCount(parseInt(await summary.innerText(), 10));
  await expect(page.getByTestId(/^map-halo-/)).toHaveCount(0);
  // Taken before any filter: the category must lower this number, and changing the mode must
  // restore it.
  const all = await pins(page).count();

  await openPalette(page);
  await page.getByTestId('category-palette-live-music').click();
  await page.getByTestId('category-palette-close').click();
  await expect(summary).toHaveText(/with Live Music · Fri$/);
  expect(await pins(page).count()).toBeLessThan(all);
  await page.getByRole('button', { name: 'Going Out' }).click();
  await expect(pins(page)).toHaveCount(all);

  // Chosen while the map is hidden, and so has no size.
  await page.getByTestId('tab-feed').click();
  await shown(page, 'location-chip').first().click();
  await page.getByTestId('location-radius-10').click();
  await page.keyboard.press('Escape');
  await page.getByTestId('tab-map').click();
  await drawn(page);
  await expect(summary).toHaveText(/^\d+ venues with events · Fri$/);
  expect(await pins(page).count()).toBeLessThan(all);
  // The map must have fitted its view to the new radius once it had a size again.
  for (const pin of await pins(page).all()) await expect(pin).toBeInViewport();
});

test('fetches the map again on a return to its tab, after the network was gone', async ({
  page,
}) => {
  // Only the first matching request is cut off, so the map can appear later only if the app asks
  // again.
  await page.route(/maplibre/, (route) => route.abort(), { times: 1 });
  await page.goto('/map');
  await expect(page.getByTestId('map-unavailable')).toBeVisible();
  await page.getByTestId('tab-feed').click();
  await page.getByTestId('tab-map').click();
  await drawn(page);
  await expect(museum(page)).toBeVisible();
});

test('has pins that work where the ground cannot be fetched', async ({ page, backend }) => {
  // The map's style fails, and the museum's logo leads nowhere. The pin must still open its card
  // by keyboard, show a monogram in place of the logo and keep the focus.
  await backend.answer({ path: '/map/style.json', status: 503 });
  await backend.post('rows', {
    table: 'venues',
    where: { id: MUSEUM },
    set: { logo_url: `${backend.url}/no-such-logo.png` },
  });
  await page.goto('/map');
  await museum(page).press('Enter');
  await expect(page.getByTestId(`venue-monogram-${MUSEUM}`)).toBeVisible();
  await expect(museum(page)).toBeFocused();
});

test('says in one sentence that there is no map without WebGL', async ({ page }) => {
  // Put in place before the app's scripts run, so the map's first attempt to get a drawing context
  // already yields null.
  await page.addInitScript('HTMLCanvasElement.prototype.getContext = () => null');
  await page.goto('/map');
  await expect(page.getByTestId('map-unavailable')).toBeVisible();
  await expect(page.getByTestId('map-attribution')).toHaveCount(0);
});
