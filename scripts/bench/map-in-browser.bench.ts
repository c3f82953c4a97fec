/*
 * Measures a map of 200 venues in a real browser: the time from pressing a pin to seeing its card,
 * and how many markers change for a selection or a new minute. fillMap first replaces the events
 * with copies of one, spread over new venues. An observer inside the page then gathers the changed
 * markers, and each reading empties its set for the next step. Last, it checks that the map's
 * canvas is still the one from the start.
 */
import { randomUUID } from 'node:crypto';

import { chromium } from '@playwright/test';

import { ids } from '../../backend/ids';
import { startBackend } from '../../backend/server';
import { BackendControl } from '../../e2e/support/backend-control';
import { buildForWeb } from '../../e2e/support/web-build';
import { serveWeb } from '../../e2e/support/web-server';
import { GULFPORT, NOW, TODAY } from '../../test/route-visits';
import { findBrowser, NO_BROWSER } from '../find-browser';
import { median } from './measure';

const VENUES = 200;
const PRESSES = 21;

/** Leaves only copies of one exhibition that is on all day, each at a venue of its own. */
async function fillMap(control: BackendControl) {
  const row = async (table: string, id: string) =>
    (await control.post<object[]>('rows', { table, where: { id } }))[0];
  const venue = await row('venues', ids.venue('schooner-house-museum'));
  // The event is read before the table is emptied below, since it is the pattern for all the
  // copies.
  const event = await row('events', ids.event('salt-cypress-light', TODAY));
  // Lays the venues out in 10 rows of 20, 0.02 degrees apart, so no two pins share a place: number
  // 45 is in row 2, column 5, at 30.42, -89.2.
  const venues = Array.from({ length: VENUES }, (_, index) => ({
    ...venue,
    id: randomUUID(),
    name: `Hall ${index}`,
    latitude: 30.38 + Math.floor(index / 20) * 0.02,
    longitude: -89.3 + (index % 20) * 0.02,
  }));
  await control.post('rows', { table: 'venues', add: venues });
  await control.post('rows', { table: 'events', remove: true });
  // Each copy needs an id of its own and points to one of the new venues, which gives one event
  // per venue.
  const add = venues.map(({ id }) => ({ ...event, id: randomUUID(), venue_id: id }));
  await control.post('rows', { table: 'events', add });
}

/** A very full map in a real browser: how soon a card shows, and what is redrawn for it. */
export async function run(): Promise<void> {
  const executablePath = findBrowser();
  if (!executablePath) {
    console.log(`The Map in a browser: left out. ${NO_BROWSER}`);
    return;
  }
  await buildForWeb();
  const backend = await startBackend({ port: 0, quiet: true, now: NOW });
  const web = await serveWeb(backend.url);
  const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] });
  try {
    await fillMap(new BackendControl(backend.url));
    const page = await browser.newPage({
      viewport: { width: 390, height: 844 },
      permissions: ['geolocation'],
      geolocation: GULFPORT,
      timezoneId: 'America/Chicago',
    });
    // The page's clock must be in place before the app loads and reads the time; it also lets the
    // minute below pass without waiting.
    await page.clock.install({ time: NOW });
    await page.goto(`${web.url}/map`);
    const pins = page.getByTestId(/^map-pin-/);
    // Counting from 0, the last pin is there only when all 200 are.
    await pins.nth(VENUES - 1).waitFor();
    await page.locator('[data-testid="venue-map"][aria-busy="false"]').waitFor();
    const canvas = (await page.locator('canvas').elementHandle())!;

    // The set stays in the page and is reached through a handle, because elements cannot be handed
    // over to this process.
    const changed = await page.getByTestId('venue-map').evaluateHandle((map) => {
      const markers = new Set<Element | null>();
      new MutationObserver((changes) => {
        // A change deep inside a marker is traced up to the marker, so several changes to one
        // count once. Those outside any marker share the single entry null.
        for (const { target } of changes) markers.add((target as Element).closest('[role="none"]'));
      }).observe(map, { attributes: true, childList: true, subtree: true });
      return markers;
    });
    const takeChanged = () =>
      changed.evaluate((markers) => {
        const { size } = markers;
        markers.clear();
        return size;
      });

    const times: number[] = [];
    const redrawn: number[] = [];
    for (let press = 0; press < PRESSES; press += 1) {
      // Every ninth pin is pressed, the last being number 180, within the 200 there are.
      const time = await pins.nth(press * 9).evaluate(async (pin: HTMLElement) => {
        // The label up to its first comma is the name that the card's heading must show; waiting
        // for it keeps the previous card from passing as the new one.
        const name = pin.ariaLabel!.split(',')[0];
        const start = performance.now();
        pin.click();
        do await new Promise(requestAnimationFrame);
        while (
          document.querySelector('[data-testid="map-preview"] [role="heading"]')?.textContent !==
          name
        );
        return performance.now() - start;
      });
      times.push(time);
      // Read after each press, so a count covers only what changed since the one before.
      redrawn.push(await takeChanged());
    }
    await page.clock.fastForward(60_000);
    // Half a second more on the page's clock lets the work that the new minute sets off run before
    // the markers are counted.
    await page.clock.runFor(500);
    // A map that was built again would have a new canvas, and this one would no longer be in the
    // page.
    const kept = await canvas.evaluate((element) => element.isConnected);

    console.log(`A map of ${VENUES} venues, each with a pin and a halo, in a browser:`);
    console.log(
      `  from a press on a pin to its card: ${median(times).toFixed(0)} ms, aim: at most 100`,
    );
    console.log(`  markers changed by a selection: ${median(redrawn)}`);
    console.log(`  markers changed by a new minute: ${await takeChanged()}`);
    console.log(`  the map was ${kept ? 'kept' : 'made anew'}`);
  } finally {
    await browser.close();
    await web.stop();
    await backend.stop();
  }
}
