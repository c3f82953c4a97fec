/*
 * Presses the last month of a forecast filled with copied events, and reports how many cards were
 * mounted for the jump and how long it took to arrive. The waiting and counting happen inside the
 * page.
 */
import { CARD, inBrowser, newPhone } from './in-browser';

/** With these, the forecast holds some 3,000 events. */
const COPIES = 7;

/** What a jump to the last month of a very full forecast costs. */
export function run(): Promise<void> {
  return inBrowser(async ({ browser, backend, appUrl }) => {
    await backend.post('rows', { table: 'events', copies: COPIES });
    const page = await newPhone(browser);
    await page.goto(`${appUrl}/forecast`);
    await page.locator(CARD).first().waitFor({ timeout: 120_000 });
    await page.waitForLoadState('networkidle');

    const { mounted, time } = await page
      .getByTestId(/^forecast-month-/)
      .last()
      .evaluate(async (chip: HTMLElement, card) => {
        // The end of the chip's id names the month: one that ends in 2026-08 leads to the days
        // whose ids begin with forecast-day-2026-08.
        const day = `[data-testid^="forecast-day-${chip.dataset.testid!.slice(-7)}"]`;
        // Holding the elements themselves counts a card once, and still counts it after it has
        // left the page.
        const seen = new Set(Array.from(document.querySelectorAll(card)));
        const before = seen.size;
        new MutationObserver(() => {
          document.querySelectorAll(card).forEach((each) => seen.add(each));
        }).observe(document.body, { childList: true, subtree: true });

        const start = performance.now();
        chip.click();
        // Arrival takes both a card in the month and its first day at most 20 pixels below the
        // top, looked at once a frame.
        do await new Promise(requestAnimationFrame);
        while (
          !document.querySelector(`${day} ${card}`) ||
          document.querySelector(day)!.getBoundingClientRect().top > 20
        );
        const arrived = performance.now();
        // Cards mounted in the two seconds after arrival count too, but the time was taken before
        // them.
        await new Promise((resolve) => setTimeout(resolve, 2000));
        return { mounted: seen.size - before, time: arrived - start };
      }, CARD);

    const summary = await page.getByTestId('forecast-summary').innerText();
    console.log(`A jump to the last month of a forecast in a browser (${summary}):`);
    console.log(`  cards mounted for it: ${mounted}, aim: at most 60`);
    console.log(`  from the press to the month at rest: ${time.toFixed(0)} ms`);
  });
}
