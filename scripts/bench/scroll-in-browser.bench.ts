import { randomUUID } from 'node:crypto';

import { type Page } from '@playwright/test';

import { type BackendControl } from '../../e2e/support/backend-control';
import { TODAY } from '../../test/route-visits';
import { CARD, inBrowser, newPhone } from './in-browser';

const EVENTS = 300;
const SECONDS = 6;
const LONG_FRAME_MS = 50;
/** In points a second. */
const SPEEDS = { reading: 1200, fling: 3000 };
/** A middling phone is about this much slower than the machine the app is built on. */
const SLOWER = 4;

async function openFeed(page: Page, url: string) {
  await page.goto(url);
  await page.locator(CARD).first().waitFor();
  await page.waitForLoadState('networkidle');
}

/** Leaves nothing on but copies of today's cards on the page, so that the Feed shows every one. */
async function fillToday(backend: BackendControl, page: Page) {
  const drawn = await page
    .locator(CARD)
    .evaluateAll((cards) => cards.map((card) => card.dataset.testid).join());
  const table = 'events';
  const rows = await backend.post<{ id: string }[]>('rows', {
    table,
    where: { local_date: TODAY },
  });
  const models = rows.filter(({ id }) => drawn.includes(id));
  const add = Array.from({ length: EVENTS }, (_, index) => ({
    ...models[index % models.length],
    id: randomUUID(),
  }));
  await backend.post('rows', { table, remove: true });
  await backend.post('rows', { table, add, where: { id: null } });
}

/** Scrolls by the clock, as a finger does, whether or not the app keeps up. */
function scroll(page: Page, speed: number) {
  return page.evaluate(
    async ({ speed, duration, card }) => {
      const list = document.querySelector('[data-testid="feed-scroll"]')!;
      const frames: number[] = [];
      let waited = 0;
      const start = performance.now();
      for (let last = start; last - start < duration;) {
        await new Promise(requestAnimationFrame);
        const now = performance.now();
        list.scrollTop = (speed * (now - start)) / 1000;
        const drawnUntil = Array.from(list.querySelectorAll(card))
          .at(-1)
          ?.getBoundingClientRect().bottom;
        if ((drawnUntil ?? 0) < list.clientHeight / 2) waited += now - last;
        frames.push(now - last);
        last = now;
      }
      return { frames, waited };
    },
    { speed, duration: SECONDS * 1000, card: CARD },
  );
}

/** How smoothly a very full day scrolls, and whether the cards keep up with a fling. */
export function run(): Promise<void> {
  return inBrowser(async ({ browser, backend, appUrl }) => {
    const page = await newPhone(browser);
    await openFeed(page, appUrl);
    await fillToday(backend, page);

    await openFeed(page, appUrl);
    const { frames } = await scroll(page, SPEEDS.reading);
    const long = frames.filter((frame) => frame > LONG_FRAME_MS).length;
    console.log(`Scrolling a day of ${EVENTS} events for ${SECONDS} s:`);
    console.log(`  the longest frame: ${Math.max(...frames).toFixed(0)} ms`);
    console.log(`  frames over ${LONG_FRAME_MS} ms: ${long} of ${frames.length}, aim: none`);

    await openFeed(page, appUrl);
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    const { waited } = await scroll(page, SPEEDS.fling);
    console.log(
      `  a fling on a phone ${SLOWER} times slower, past the last drawn card: ${waited.toFixed(0)} ms`,
    );
  });
}
