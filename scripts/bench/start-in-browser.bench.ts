import { join } from 'node:path';

import { type Browser } from '@playwright/test';

import { exportForWeb } from '../../e2e/support/web-build';
import { serveWeb } from '../../e2e/support/web-server';
import { CARD, inBrowser, newPhone } from './in-browser';
import { median } from './measure';

const ROUNDS = 11;
const AIM = 2.8;
const EMPTY_BUILD = join(__dirname, '../../dist/empty-app');

/** The main thread's own time, in milliseconds, until the page holds the element. */
async function timeUntil(browser: Browser, url: string, selector: string): Promise<number> {
  const page = await newPhone(browser);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  // A time stamp makes the browser report its counters as they stand at that moment.
  await page.addInitScript(`new MutationObserver((_, observer) => {
    if (!document.querySelector('${selector}')) return;
    observer.disconnect();
    console.timeStamp('there');
  }).observe(document, { childList: true, subtree: true })`);
  const reported = new Promise<number>((resolve, reject) => {
    page.on('close', () => reject(new Error(`${selector} never showed.`)));
    devtools.on('Performance.metrics', ({ title, metrics }) => {
      if (title === 'there') resolve(metrics.find(({ name }) => name === 'TaskDuration')!.value);
    });
  });
  await page.goto(url);
  // Waiting for the element would cost the page time: this only fails a start that never ends.
  const limit = setTimeout(() => void page.close(), 60_000);
  const seconds = await reported.finally(() => clearTimeout(limit));
  await page.close();
  return seconds * 1000;
}

/** From opening the app to the Feed's first card, beside an empty app on the same toolkit. */
export function run(): Promise<void> {
  return inBrowser(async ({ browser, backend, appUrl }) => {
    exportForWeb(EMPTY_BUILD, { SALTMERE_ROUTES: 'scripts/bench/empty-app' });
    const emptyApp = await serveWeb(backend.url, EMPTY_BUILD);
    const own: number[] = [];
    const empty: number[] = [];
    try {
      for (let round = 0; round < ROUNDS; round += 1) {
        own.push(await timeUntil(browser, appUrl, CARD));
        empty.push(await timeUntil(browser, emptyApp.url, '[data-testid="first-text"]'));
      }
    } finally {
      await emptyApp.stop();
    }
    const [card, text] = [median(own), median(empty)];
    console.log(`The main thread until the first card of an ordinary day: ${card.toFixed(0)} ms`);
    console.log(`  until an empty app's first text: ${text.toFixed(0)} ms`);
    console.log(`  ${(card / text).toFixed(1)} times as long, aim: at most ${AIM}`);
  });
}
