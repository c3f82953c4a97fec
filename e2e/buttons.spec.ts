/*
 * Checks two traits of buttons in the browser: the area that takes a press, and the state told to
 * assistive technology.
 */
import { GULFPORT } from '../test/route-visits';
import { expect, test } from './support/test';

test('a button takes a press in its touch margin', async ({ page }) => {
  await page.goto('/account/saved');
  const back = page.getByRole('button', { name: /^Back to/ });
  await back.hover();
  const { x, y, width, height } = (await back.boundingBox())!;
  // Five pixels past the right edge and halfway down, so the click lands outside the button's box.
  await page.mouse.click(x + width + 5, y + height / 2);
  await expect(page).toHaveURL(/\/account$/);
});

test.describe('on the feed', () => {
  test.use({ permissions: ['geolocation'], geolocation: GULFPORT });

  test('a chosen button is told as pressed, never as selected', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByRole('button', { pressed: true }).first()).toBeVisible();
    await expect(page.locator('button[aria-selected]')).toHaveCount(0);
  });
});
