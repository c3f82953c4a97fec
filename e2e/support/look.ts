/**
 * Takes screenshots of the running app at phone size, to be looked at.
 *
 *   npx tsx e2e/support/look.ts --out /tmp/shots /account /kit
 *   npx tsx e2e/support/look.ts --out /tmp/shots --width 320 --steps /tmp/steps.ts /
 *
 * Each page is taken in light and dark. A steps file exports
 * `default async ({ page, backend, shot }) => …`; `shot(name)` takes a picture.
 */
import { mkdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { parseArgs } from 'node:util';

import { chromium, type Page } from '@playwright/test';

import { startBackend } from '../../backend/server';
import { findBrowser, NO_BROWSER } from '../../scripts/find-browser';
import { GULFPORT } from '../../test/route-visits';
import { BackendControl } from './backend-control';
import { withLargeText } from './large-text';
import { buildForWeb } from './web-build';
import { serveWeb } from './web-server';

/**
 * What a steps file gets to work with; `scheme` lets it tell the light round from the dark one.
 */
export interface Look {
  page: Page;
  backend: BackendControl;
  scheme: 'light' | 'dark';
  shot: (name: string, options?: { fullPage?: boolean }) => Promise<void>;
}

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    out: { type: 'string', default: '/tmp/shots' },
    width: { type: 'string', default: '390' },
    height: { type: 'string', default: '844' },
    scheme: { type: 'string', default: 'both' },
    'text-scale': { type: 'string', default: '1' },
    steps: { type: 'string' },
    wait: { type: 'string', default: '1500' },
    locate: { type: 'boolean', default: false },
    full: { type: 'boolean', default: false },
    help: { type: 'boolean', default: false },
  },
});

/**
 * Builds and serves the app, then visits each path once per colour scheme. The backend runs
 * through both rounds, so what a steps file changes in light is still changed in dark unless it
 * resets the backend.
 */
async function main() {
  if (values.help) {
    console.log(
      'look.ts [--out DIR] [--width 390] [--height 844] [--scheme light|dark|both] [--locate]\n' +
        '        [--text-scale 1.35] [--full] [--wait MS] [--steps FILE] PATH…\n' +
        '--locate grants a position in Gulfport; --full takes the whole page;\n' +
        '--text-scale enlarges text as a phone’s setting does (1.35 is large, 2 very large).',
    );
    return;
  }
  const textScale = Number(values['text-scale']);
  // Written as a negation so that `NaN` is refused too: “big” fails here just as 0 and -1 do.
  if (!(textScale > 0)) throw new Error('--text-scale takes a number, such as 1.35.');
  const executablePath = findBrowser();
  if (!executablePath) throw new Error(NO_BROWSER);
  await buildForWeb();
  mkdirSync(values.out, { recursive: true });
  // Resolved against the working directory, since a bare relative path would be looked up from
  // this module.
  const steps: ((look: Look) => Promise<void>) | undefined = values.steps
    ? (await import(resolve(values.steps))).default
    : undefined;
  // Port 0 lets the system pick a free one, so this can run beside another backend.
  const backend = await startBackend({ port: 0, quiet: true });
  const web = await serveWeb(backend.url);
  const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] });
  const schemes = values.scheme === 'both' ? ['light', 'dark'] : [values.scheme];
  for (const scheme of schemes as ('light' | 'dark')[]) {
    // A fresh context for each scheme, so no sign-in or stored data carries over from light to
    // dark.
    const context = await browser.newContext({
      baseURL: web.url,
      viewport: { width: Number(values.width), height: Number(values.height) },
      deviceScaleFactor: 2,
      hasTouch: true,
      isMobile: true,
      colorScheme: scheme,
      locale: 'en-US',
      timezoneId: 'America/Chicago',
      ...(values.locate
        ? {
            permissions: ['geolocation'],
            geolocation: GULFPORT,
          }
        : {}),
    });
    if (textScale !== 1) {
      // Scripts are altered on their way to the browser, so the build on disk stays as it is. This
      // must be set before the first page loads.
      await context.route(`${web.url}/**/*.js`, async (route) => {
        const response = await route.fetch();
        await route.fulfill({ response, body: withLargeText(await response.text(), textScale) });
      });
    }
    const page = await context.newPage();
    // Errors in the page go to the terminal, because a picture alone may not show them.
    page.on('pageerror', (error) => console.error('page error:', error.message));
    page.on('console', (message) => {
      if (message.type() === 'error') console.error('console:', message.text().slice(0, 400));
    });
    // The scheme is part of the file name, or the dark picture would overwrite the light one.
    const shot: Look['shot'] = async (name, options) => {
      const path = join(values.out, `${name}-${scheme}.png`);
      await page.screenshot({ path, fullPage: options?.fullPage ?? values.full });
      console.log(path);
    };
    // One page serves all paths in turn, so a sign-in made at the first still holds at the next.
    for (const path of positionals.length ? positionals : ['/']) {
      await page.goto(path);
      await page.waitForTimeout(Number(values.wait));
      // A steps file takes its own pictures. Otherwise the path gives the name: `/account/saved`
      // becomes `-account-saved` and then `account-saved`, while `/` leaves nothing and is called
      // `feed`.
      if (steps) await steps({ page, backend: new BackendControl(backend.url), scheme, shot });
      else await shot(path.replace(/[^a-z0-9]+/gi, '-').replace(/^-|-$/g, '') || 'feed');
    }
    await context.close();
  }
  await browser.close();
  await web.stop();
  await backend.stop();
}

// Exits outright, because after an error the servers were not stopped and could keep the process
// alive.
main().then(
  () => process.exit(0),
  (error) => {
    console.error(error);
    process.exit(1);
  },
);
