/*
 * Opens a day of many events in a slowed-down browser and reports the time to the first card, the
 * longest gap between frames while scrolling, and the frames without a card. The backend and the
 * page are set to the same moment, and the day's own events are copied to fill it. The scrolling
 * and its counts run inside the page, and only the totals come back.
 */
import { chromium } from '@playwright/test';

import { zonedDateKey, zonedDateOf } from '@/common/zoned-time';

import { startBackend } from '../../backend/server';
import { BackendControl } from '../../e2e/support/backend-control';
import { buildForWeb } from '../../e2e/support/web-build';
import { serveWeb } from '../../e2e/support/web-server';
import { findBrowser, NO_BROWSER } from '../find-browser';

/** A middling phone is about this much slower than the machine the app is built on. */
const SLOWER = 4;
const EVENTS = 300;

/** A very full day in a real browser: how soon it shows, and how smoothly it scrolls. */
export async function run(): Promise<void> {
  const executablePath = findBrowser();
  if (!executablePath) {
    console.log(`The Feed in a browser: left out. ${NO_BROWSER}`);
    return;
  }
  await buildForWeb();
  const now = new Date();
  // 18:00 UTC is noon or one o'clock in Chicago, so both places have the same date, whatever the
  // hour of the run.
  now.setUTCHours(18, 0, 0, 0);
  const backend = await startBackend({ port: 0, quiet: true, now });
  const web = await serveWeb(backend.url);
  const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] });
  try {
    const control = new BackendControl(backend.url);
    const today = {
      table: 'events',
      where: { local_date: zonedDateKey(zonedDateOf(now, 'America/Chicago')) },
    };
    // This first call gives the day's events as they stand; their number decides how often to copy
    // them.
    const listed = await control.post<unknown[]>('rows', today);
    // Rounded up so the day does not fall short: with 40 events listed, 300 / 40 is 7.5 and 8
    // copies are asked for.
    await control.post('rows', { ...today, copies: Math.ceil(EVENTS / listed.length) });

    const context = await browser.newContext({
      viewport: { width: 390, height: 844 },
      deviceScaleFactor: 2,
      hasTouch: true,
      isMobile: true,
      permissions: ['geolocation'],
      geolocation: { latitude: 30.3674, longitude: -89.0928 },
      timezoneId: 'America/Chicago',
    });
    const page = await context.newPage();
    // Set before the page opens, or the app would ask for the events of the real today and not of
    // the day that was filled.
    await page.clock.setSystemTime(now);
    const devtools = await context.newCDPSession(page);
    // Slowed before the app loads, so that its start is measured at the phone's speed as well.
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });

    const opened = performance.now();
    await page.goto(web.url);
    await page
      .getByTestId(/^event-card-[0-9a-f]/)
      .first()
      .waitFor({ timeout: 60_000 });
    const firstCard = performance.now() - opened;
    await page.waitForLoadState('networkidle');

    const { longest, blank } = await page.evaluate(async () => {
      const list = document.querySelector('[data-testid="feed-scroll"]')!;
      let longestGap = 0;
      let last = performance.now();
      let bare = 0;
      // The end is reached when 90 frames in a row bring no movement. Any movement sets the count
      // back to 0, so a short wait for more rows does not end the run.
      for (let resting = 0; resting < 90;) {
        const before = list.scrollTop;
        // A quick flick of the thumb.
        list.scrollBy(0, 50);
        await new Promise(requestAnimationFrame);
        const frame = performance.now();
        longestGap = Math.max(longestGap, frame - last);
        last = frame;
        // Looks at four heights along the middle of the 390-pixel screen; a frame counts as bare
        // only if none of them lies on a card.
        const shows = [300, 400, 500, 600].some((y) =>
          document.elementFromPoint(195, y)?.closest('[data-testid^="card-frame-"]'),
        );
        // Frames within the first 1,500 pixels are left out of the count.
        if (!shows && list.scrollTop > 1500) bare += 1;
        resting = list.scrollTop === before ? resting + 1 : 0;
      }
      return { longest: longestGap, blank: bare };
    });

    console.log(`A day of ${EVENTS} events in a browser on a phone ${SLOWER} times slower:`);
    console.log(`  from opening to the first card: ${firstCard.toFixed(0)} ms`);
    console.log(`  the longest stall while scrolling to the end: ${longest.toFixed(0)} ms`);
    console.log(`  frames that showed no card: ${blank}`);
  } finally {
    // Runs after a failed measurement too, so no browser or server keeps the process alive.
    await browser.close();
    await web.stop();
    await backend.stop();
  }
}
