/*
 * Holds what browser benchmarks share: a stage with the built app, a backend and a browser, and a
 * page set up like a phone. inBrowser lends the stage to the given function and takes it down when
 * that ends; newPhone makes pages in the lent browser.
 */
import { type Browser, chromium, type Page } from '@playwright/test';

import { startBackendProcess } from '../../backend/own-process';
import { BackendControl } from '../../e2e/support/backend-control';
import { shiftDate } from '../../e2e/support/shift-date';
import { buildForWeb } from '../../e2e/support/web-build';
import { serveWeb } from '../../e2e/support/web-server';
import { GULFPORT, NOW } from '../../test/route-visits';
import { findBrowser, NO_BROWSER } from '../find-browser';

export const CARD = '[data-testid^="card-frame-"]';

interface Stage {
  browser: Browser;
  backend: BackendControl;
  appUrl: string;
}

/** Sets up the app's browser build before a backend on an ordinary Wednesday. */
export async function inBrowser(measure: (stage: Stage) => Promise<void>): Promise<void> {
  const executablePath = findBrowser();
  // A machine without a browser skips the benchmark with a message, so the others can still run.
  if (!executablePath) {
    console.log(`Left out: ${NO_BROWSER}`);
    return;
  }
  await buildForWeb();
  const backendProcess = await startBackendProcess();
  const web = await serveWeb(backendProcess.url);
  const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] });
  try {
    const backend = new BackendControl(backendProcess.url);
    // Puts the backend at NOW, the same moment newPhone gives its pages; the two must agree on
    // what today is.
    await backend.reset(NOW);
    await measure({ browser, backend, appUrl: web.url });
  } finally {
    // Also reached when the measuring throws; the error still goes on to the caller.
    await browser.close();
    await web.stop();
    await backendProcess.stop();
  }
}

/** A phone in Gulfport that has never opened the app. */
export async function newPhone(browser: Browser): Promise<Page> {
  // A page made straight from the browser gets a context of its own, so nothing stored by an
  // earlier one is found.
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
    permissions: ['geolocation'],
    geolocation: GULFPORT,
    timezoneId: 'America/Chicago',
  });
  await shiftDate(page, NOW);
  return page;
}
