import { setTimeout as sleep } from 'node:timers/promises';

import { expect, type Page } from '@playwright/test';

/** Hidden pages keep their elements, so a test id may be there twice. */
export const shown = (page: Page, testID: string | RegExp) =>
  page.getByTestId(testID).filter({ visible: true });

export async function press(page: Page, ...testIDs: (string | RegExp)[]) {
  for (const testID of testIDs) await shown(page, testID).click();
}

/** The next request to this address waits until the function that comes back is called. */
export async function holdBack(page: Page, url: string): Promise<() => void> {
  let letGo = () => {};
  const held = new Promise<void>((resolve) => (letGo = resolve));
  await page.route(url, (route) => held.then(() => route.continue()), { times: 1 });
  return letGo;
}

/** Leaves a page of the Account tab by its own Back. */
export const goBack = (page: Page) => press(page, 'account-page-back');

/** Types into a form of the Account tab, leaves it by a press on that tab, and finds it as it was. */
export async function giveUpByTab(page: Page, way: string[], field: string) {
  await press(page, ...way);
  await shown(page, field).fill('Given up');
  await press(page, 'tab-account', ...way);
  await expect(shown(page, field)).not.toHaveValue('Given up');
}

/** The Feed makes only the cards near the view, so it is scrolled until this one is there. */
export async function openFromFeed(page: Page, eventId: string) {
  const card = shown(page, `event-card-${eventId}`);
  await expect(async () => {
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 700);
    await expect(card).toBeVisible({ timeout: 500 });
  }).toPass();
  await card.click();
}

/** Presses a control that opens the photo library, and picks this file there. */
export async function pickFile(
  page: Page,
  testID: string,
  file: Parameters<Page['setInputFiles']>[1],
) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, testID);
  await (await chooser).setFiles(file);
}

/** Waits for the panel to arrive: a press while it slides may begin on one category and end on another. */
export async function openPalette(page: Page) {
  await press(page, 'discovery-mode-more');
  await expect(page.getByTestId('category-palette')).toHaveCSS(
    'transform',
    'matrix(1, 0, 0, 1, 0, 0)',
  );
}

/** The member looks at another tab or app for so long. Needs the page's own clock. */
export async function leaveApp(page: Page, time: string) {
  const turn = (state: DocumentVisibilityState) =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await turn('hidden');
  await page.clock.fastForward(time);
  await turn('visible');
}

interface Loss {
  method?: string;
  /** The request never gets there. Otherwise the backend does the work, and only its answer is lost. */
  onTheWay?: boolean;
  /** How long the app waits in vain. */
  afterMs?: number;
}

/**
 * One request fails. `path` is what follows `/rest/v1/`. A scripted answer that drops won't do: the
 * browser would send the request again by itself.
 */
export function loseAnswer(
  page: Page,
  path: string,
  { method = 'POST', onTheWay = false, afterMs = 0 }: Loss = {},
) {
  let isLost = false;
  return page.route(
    (url) => url.pathname.endsWith(`/rest/v1/${path}`),
    async (route) => {
      if (isLost || route.request().method() !== method) return route.fallback();
      isLost = true;
      if (!onTheWay) await route.fetch();
      await sleep(afterMs);
      await route.abort();
    },
  );
}
