/*
 * Browser tests for the enlarged view of a flyer: zooming by double tap and by two fingers, moving
 * about, closing, and a picture that fails to load. They measure the frame's box on screen, from
 * which zoom gives the scale and onFlyer the spot under a point. Comparing that spot before and
 * after a gesture shows whether the zoom kept it in place. Gestures of more than a tap are sent as
 * raw touch events.
 */
import { type Page } from '@playwright/test';

import { ids } from '../../backend/ids';
import { expect, test } from '../support/test';

const NOON = new Date('2026-05-02T17:00:00Z');
const TALL_FLYER = ids.event('salt-cypress-light', '2026-05-02');

const flyer = (page: Page) => page.getByTestId(`event-hero-art-${TALL_FLYER}`);
const lens = (page: Page) => page.getByTestId('flyer-lens');
const frame = (page: Page) => page.getByTestId('flyer-lens-frame');

async function openLens(page: Page) {
  await flyer(page).click();
  await expect(lens(page)).toHaveAttribute('role', 'dialog');
}

/** How large the flyer stands, compared with the whole of it. */
async function zoom(page: Page) {
  // The bounding box includes CSS transforms and offsetWidth doesn't, so their ratio is the scale:
  // 600 on screen for a layout width of 300 gives 2.
  return frame(page).evaluate(
    (node) => node.getBoundingClientRect().width / (node as HTMLElement).offsetWidth,
  );
}
const expectZoom = (page: Page, expected: number) =>
  expect.poll(() => zoom(page)).toBeCloseTo(expected, 1);

/** Where a point of the screen lies on the flyer: 0 to 1 across and down. */
async function onFlyer(page: Page, x: number, y: number) {
  const box = (await frame(page).boundingBox())!;
  // On a box that starts at 50 and is 200 wide, x = 150 gives 0.5, the middle. Outside the flyer
  // the values fall below 0 or above 1.
  return [(x - box.x) / box.width, (y - box.y) / box.height] as const;
}

type Finger = readonly [x: number, y: number];

/** Moves fingers from where the first list has them to where the second has them. */
async function drag(page: Page, from: readonly Finger[], to: readonly Finger[]) {
  // Speaks to the browser over the DevTools protocol, which Playwright offers in Chromium alone.
  const session = await page.context().newCDPSession(page);
  // The share runs from 0 to 1 along each finger's way: from 120 to 20, a share of 0.5 puts it at
  // 70. The end of a touch must carry no points.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', share: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        type === 'touchEnd'
          ? []
          : from.map(([x, y], id) => ({
              id,
              x: x + (to[id]![0] - x) * share,
              y: y + (to[id]![1] - y) * share,
            })),
    });
  await touch('touchStart', 0);
  // Ten steps give the page a movement to follow rather than a single jump.
  for (let step = 1; step <= 10; step += 1) await touch('touchMove', step / 10);
  await touch('touchEnd', 1);
  await session.detach();
}

async function doubleTap(page: Page, x: number, y: number) {
  await page.touchscreen.tap(x, y);
  await page.touchscreen.tap(x, y);
}

test.beforeEach(async ({ page, backend }) => {
  await backend.reset(NOON);
  await page.goto(`/event/${TALL_FLYER}`);
});

test('zooms into the point that is tapped twice, moves about, and back out', async ({ page }) => {
  await openLens(page);
  // Waits for the flyer to stand at its full size, or the spot measured next would be off.
  await expectZoom(page, 1);
  const tapped = await onFlyer(page, 150, 350);
  await doubleTap(page, 150, 350);
  await expectZoom(page, 2);
  const now = await onFlyer(page, 150, 350);
  expect(now[0]).toBeCloseTo(tapped[0], 1);
  expect(now[1]).toBeCloseTo(tapped[1], 1);

  // To the flyer's left edge and no further.
  await drag(page, [[60, 400]], [[380, 400]]);
  await expect.poll(async () => (await frame(page).boundingBox())!.x).toBeCloseTo(0, 0);
  await doubleTap(page, 200, 400);
  await expectZoom(page, 1);
});

const at = (x: number): Finger => [x, 300];

test('zooms about the point between two fingers', async ({ page }) => {
  await openLens(page);
  const held = await onFlyer(page, 150, 300);
  // The fingers go from 60 to 260 apart, a little over four times, while their middle stays at
  // 150. The spot under 150 should therefore stay put.
  await drag(page, [at(120), at(180)], [at(20), at(280)]);
  expect(await zoom(page)).toBeGreaterThan(2);
  const now = await onFlyer(page, 150, 300);
  expect(now[0]).toBeCloseTo(held[0], 2);
  expect(now[1]).toBeCloseTo(held[1], 2);

  // From 350 to 30 apart would shrink the flyer to less than a tenth, but it must stop at its
  // whole size.
  await drag(page, [at(20), at(370)], [at(180), at(210)]);
  await expectZoom(page, 1);
});

test('closes in every way, and leaves the page as it was', async ({ page }) => {
  await openLens(page);
  await page.getByTestId('flyer-lens-close').click();
  await expect(lens(page)).toHaveCount(0);

  await openLens(page);
  await page.keyboard.press('Escape');
  await expect(lens(page)).toHaveCount(0);
  await expect(flyer(page)).toBeFocused();

  await openLens(page);
  await page.touchscreen.tap(195, 300);
  // Gives a late reaction to the tap time to show, and keeps the next tap from counting as the
  // second half of a double tap.
  await page.waitForTimeout(400);
  await expect(lens(page)).toHaveAttribute('role', 'dialog');
  await page.touchscreen.tap(195, 90);
  await expect(lens(page)).toHaveCount(0);

  await page.getByTestId('event-back').click();
  await expect(page.getByTestId('feed-canvas')).toBeVisible();
});

test('says when the flyer can’t be loaded, and closes at any tap', async ({ page }) => {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  // With the cache on, the flyer might be shown without a request, and the blocked route below
  // would never be met.
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  await page.reload();
  // The page's own pictures must all be there, or it would go on without a flyer.
  const own = page.getByTestId(`event-hero-${TALL_FLYER}`).locator('img');
  // naturalWidth is 0 until a picture has loaded. The first condition is needed because every also
  // holds for an empty list.
  const areThere = (pictures: HTMLImageElement[]) =>
    pictures.some(({ src }) => src.endsWith('-detail.png')) &&
    pictures.every(({ naturalWidth }) => naturalWidth > 0);
  await expect.poll(() => own.evaluateAll(areThere)).toBe(true);
  await page.route('**/pictures/flyers/**', (route) => route.abort());
  await openLens(page);
  await expect(page.getByTestId('flyer-lens-failed')).toHaveText("Couldn't load the flyer.");
  // A tap at this height would fall on a flyer that had loaded; with none there, it has to close
  // the view.
  await page.touchscreen.tap(195, 400);
  await expect(lens(page)).toHaveCount(0);
});
