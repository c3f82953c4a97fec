/*
 * Supplies what tests of the flyer flow share: a picture to upload, a signed-in start on
 * `/beacon`, and a way to pass the waiting. `beginAsDella` must come before `untilShown`, which
 * moves the page clock installed there.
 */
import { expect, type Page } from '@playwright/test';

import { MEMBERS } from '../../backend/program/people';
import { type SampleFlyerName } from '../../backend/program/sample-flyers';
import { FRIDAY } from '../../test/route-visits';
import { type BackendControl } from './backend-control';
import { signIn } from './sign-in';

/**
 * The form in which Playwright takes a file from memory, without one on disk.
 */
interface PickedFile {
  name: string;
  mimeType: string;
  buffer: Buffer;
}

export async function sampleFlyer(
  backend: BackendControl,
  name: SampleFlyerName,
): Promise<PickedFile> {
  const answer = await fetch(`${backend.url}/flyers/${name}.png`);
  return {
    name: `${name}.png`,
    mimeType: 'image/png',
    buffer: Buffer.from(await answer.arrayBuffer()),
  };
}

export async function beginAsDella(page: Page, backend: BackendControl) {
  // Backend and page start from the same moment, before the app first loads.
  await backend.reset(FRIDAY);
  await page.clock.install({ time: FRIDAY });
  await signIn(page, MEMBERS.della.email);
  await page.goto('/beacon');
}

/** Hurries the backend's reading or publishing, and the app's polls, until this shows. */
export async function untilShown(page: Page, backend: BackendControl, testID: string) {
  // Each try moves both clocks on by 4 seconds, so three tries make 12.
  await expect(async () => {
    await backend.post('clock', { forwardSeconds: 4 });
    await page.clock.fastForward(4000);
    await expect(page.getByTestId(testID)).toBeVisible({ timeout: 1000 });
  }).toPass();
}
