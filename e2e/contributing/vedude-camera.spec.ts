/*
 * Takes a photo with a simulated camera and publishes it with details typed in by hand. The
 * browser is launched with the path of a film file, which is written before the test from a sample
 * flyer and removed after it. Brightness readings tell a real picture from the black frames a
 * camera begins with.
 */
import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { type Locator } from '@playwright/test';
import { encode } from 'jpeg-js';
import { PNG } from 'pngjs';

import { beginAsDella, sampleFlyer, untilShown } from '../support/flyers';
import { expect, test } from '../support/test';

/** What the browser's stand-in for a camera looks at: one JPEG makes a film. */
const FILM = join(tmpdir(), `saltmere-camera-${process.pid}.mjpeg`);

// Launch arguments are fixed when the browser starts, hence the worker scope. The path carries the
// process id, so workers running side by side don't overwrite each other's film.
test.use({
  launchOptions: [
    async ({ launchOptions }, use) => {
      const fake = [
        '--use-fake-device-for-media-stream',
        `--use-file-for-fake-video-capture=${FILM}`,
      ];
      // Arguments set elsewhere are kept and these two are added behind them.
      await use({ ...launchOptions, args: [...(launchOptions.args ?? []), ...fake] });
    },
    { scope: 'worker' },
  ],
});

test.beforeEach(async ({ page, backend }) => {
  await beginAsDella(page, backend);
  const { buffer } = await sampleFlyer(backend, 'one-date');
  // The film must be JPEG data while the sample is a PNG, so it is decoded and encoded again at
  // quality 80.
  writeFileSync(FILM, encode(PNG.sync.read(buffer), 80).data);
});
// With force, a film that was not written, say because the setup failed earlier, is no error.
test.afterEach(() => rmSync(FILM, { force: true }));

/** The mean of a picture's red, from 0 to 255. */
const brightness = (picture: Locator) =>
  picture.evaluate((source: HTMLVideoElement | HTMLImageElement) => {
    const canvas = new OffscreenCanvas(8, 8).getContext('2d')!;
    // Drawing into 8 by 8 pixels lets the browser do the averaging, leaving 64 pixels to read.
    canvas.drawImage(source, 0, 0, 8, 8);
    // Pixels lie as red, green, blue, alpha, so reds sit at 0, 4, 8 and so on. With half of them
    // 255 and half 0, the mean is 127.5.
    const reds = canvas.getImageData(0, 0, 8, 8).data.filter((_, at) => at % 4 === 0);
    return reds.reduce((sum, red) => sum + red, 0) / reds.length;
  });

test('publishes a photo from the camera with details typed in', async ({
  page,
  context,
  backend,
}) => {
  await page.getByTestId('beacon-take-photo').click();
  await expect(page.getByTestId('beacon-camera-permission')).toBeVisible();
  // Granted between the page's own explanation and its button, so the explanation is seen first.
  await context.grantPermissions(['camera']);
  await page.getByTestId('beacon-camera-allow').click();

  // The first frames are black.
  await expect.poll(() => brightness(page.locator('video'))).toBeGreaterThan(40);
  await page.getByTestId('beacon-camera-shutter').click();
  const photo = page.getByRole('img', { name: "The photo you're sending" });
  await expect.poll(() => brightness(photo)).toBeGreaterThan(40);
  await expect(photo).toHaveAttribute('src', /^data:image\/jpeg/);

  // Going for another photo and closing the camera without one must leave the first photo ready to
  // send.
  await page.getByTestId('beacon-retake').click();
  await page.getByTestId('beacon-camera-close').click();
  await page.getByTestId('beacon-use-photo').click();
  await untilShown(page, backend, 'beacon-review');
  // The button stays locked until the details below are filled in.
  await expect(page.getByTestId('beacon-confirm')).toBeDisabled();

  await page.getByTestId('beacon-field-event').fill('Porch Picking');
  await page.getByTestId('beacon-field-date-toggle').click();
  await page.getByTestId('beacon-field-date-day-2026-05-03').click();
  // Declining the offered venue comes before the place is typed in freely.
  await page.getByTestId('beacon-venue-no').click();
  await page.getByTestId('beacon-field-place').fill('Behind the bait shop, Biloxi');
  await page.getByTestId('beacon-confirm').click();
  await untilShown(page, backend, 'beacon-landed');
  await page.getByTestId('beacon-view-live-event').click();
  await expect(page.getByRole('heading', { name: 'Porch Picking' })).toBeVisible();
});
