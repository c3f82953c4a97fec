import { expect, type Page, test as base } from '@playwright/test';

import { startBackend } from '../../backend/server';
import { BackendControl } from './backend-control';
import { serveWeb } from './web-server';

interface Journeys {
  /** Without it, every new member has already been asked what brings them here. */
  asksPurpose: boolean;
  backend: BackendControl;
  noPageErrors: void;
  /** Another person’s phone: a browser of its own, on the same backend. */
  otherPage: Page;
}

interface Servers {
  servers: { backend: Awaited<ReturnType<typeof startBackend>>; url: string };
}

/** What the page throws fails the journey, whatever still shows. */
async function failOnPageErrors(page: Page, journey: () => Promise<void>) {
  const errors: unknown[] = [];
  page.on('pageerror', (error) => errors.push(error));
  page.on('console', (message) => {
    // Playwright's clock runs the page's timers, and only logs what they throw, from no file.
    const isFromClock = message.location().url === '' && message.args().length > 0;
    if (message.type() === 'error' && isFromClock) errors.push(message.text());
  });
  await journey();
  expect(errors).toEqual([]);
}

function answerPurpose(page: Page) {
  return page.addInitScript(() => {
    const { getItem } = Storage.prototype;
    Storage.prototype.getItem = function (key) {
      return key.startsWith('saltmere.account-purpose.') ? 'skipped' : getItem.call(this, key);
    };
  });
}

/** Each worker has a backend and a web address of its own; each test finds the backend as new. */
export const test = base.extend<Journeys, Servers>({
  servers: [
    async ({}, use) => {
      const backend = await startBackend({ port: 0, quiet: true });
      const web = await serveWeb(backend.url);
      backend.openLinksIn(web.url);
      await use({ backend, url: web.url });
      await web.stop();
      await backend.stop();
    },
    { scope: 'worker' },
  ],
  asksPurpose: [false, { option: true }],
  page: async ({ page, asksPurpose }, use) => {
    if (!asksPurpose) await answerPurpose(page);
    await use(page);
  },
  baseURL: async ({ servers }, use) => use(servers.url),
  backend: [
    async ({ servers }, use) => {
      const control = new BackendControl(servers.backend.url);
      await control.reset();
      await use(control);
    },
    { auto: true },
  ],
  noPageErrors: [({ page }, use) => failOnPageErrors(page, use), { auto: true }],
  otherPage: async ({ browser, baseURL }, use) => {
    const context = await browser.newContext({ baseURL });
    const page = await context.newPage();
    await answerPurpose(page);
    await failOnPageErrors(page, () => use(page));
    await context.close();
  },
});

export { expect };
