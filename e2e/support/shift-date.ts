import { type Page } from '@playwright/test';

/** Lets the page's `Date` run on from a moment. `page.clock` would replace frames and timers too. */
export async function shiftDate(page: Page, now: Date): Promise<void> {
  await page.addInitScript(`{
    const shift = ${now.getTime() - Date.now()};
    const realNow = Date.now;
    Date.now = () => realNow() + shift;
    globalThis.Date = new Proxy(Date, {
      construct: (Real, given, made) =>
        Reflect.construct(Real, given.length ? given : [Real.now()], made),
    });
  }`);
}
