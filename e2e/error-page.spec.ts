/*
 * Browser tests for what is left on screen when part of the app throws while rendering, and for
 * the ways out. A patched setAttribute throws for the test id kept in sessionStorage; breakElement
 * sets or clears that id, so a test can break an element, look at the error page, mend the element
 * and retry.
 */
import { type Page } from '@playwright/test';

import { signIn } from './support/sign-in';
import { shown } from './support/steps';
import { expect, test } from './support/test';

/** Rendering the element with this test id throws; null mends it. */
const breakElement = (page: Page, id: string | null) =>
  page.evaluate((id) => sessionStorage.setItem('broken', id ?? ''), id);

// Init scripts run again at each page load and sessionStorage outlives a reload, so the chosen
// element stays broken across one.
test.beforeEach(({ page }) =>
  page.addInitScript(() => {
    // The original is kept before it is replaced; calling the patched method from inside itself
    // would never end.
    const { setAttribute } = Element.prototype;
    Element.prototype.setAttribute = function (name, value) {
      if (name === 'data-testid' && value === sessionStorage.getItem('broken')) {
        throw new Error(`${value} is broken`);
      }
      setAttribute.call(this, name, value);
    };
  }),
);

test('a page that throws keeps the tabs and the way back, across tabs too', async ({ page }) => {
  await signIn(page, 'della.fontaine@gmail.example');
  await shown(page, 'account-saved').click();
  const card = shown(page, 'saved-events-screen')
    .getByTestId(/^event-card-/)
    .first();
  await breakElement(page, 'event-body');

  for (const back of [() => shown(page, 'error-page-back').click(), () => page.goBack()]) {
    await card.click();
    await expect(shown(page, 'error-page')).toContainText('Something went wrong');
    await expect(shown(page, 'tab-bar')).toBeVisible();
    await back();
    await expect(page).toHaveURL(/\/account\/saved$/);
  }

  await card.click();
  await expect(shown(page, 'error-page').getByTestId('status-bar-ground')).toBeAttached();
  await breakElement(page, null);
  await shown(page, 'error-page-retry').click();
  await expect(shown(page, 'event-body')).toBeVisible();
});

for (const [part, path, id] of [
  ['the Map', '/map', 'map-screen'],
  ['the root', '/account', 'tab-bar'],
] as const) {
  test(`${part} comes back by “Try again” after it threw`, async ({ page }) => {
    await page.goto(path);
    // sessionStorage belongs to the origin, so the page must be open before the id can be stored.
    // The reload then makes the part throw in its first rendering.
    await breakElement(page, id);
    await page.reload();
    await expect(shown(page, 'error-page')).toBeVisible();
    await breakElement(page, null);
    await shown(page, 'error-page-retry').click();
    await expect(shown(page, id)).toBeVisible();
  });
}
