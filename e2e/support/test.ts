import { expect, test as base } from '@playwright/test';

import { startBackend } from '../../backend/server';
import { BackendControl } from './backend-control';
import { serveWeb } from './web-server';

interface Journeys {
  backend: BackendControl;
  noPageErrors: void;
}

interface Servers {
  servers: { backend: Awaited<ReturnType<typeof startBackend>>; url: string };
}

/** Each worker has a backend and a web address of its own; each test finds the backend as new. */
export const test = base.extend<Journeys, Servers>({
  servers: [
    async ({}, use) => {
      const backend = await startBackend({ port: 0, quiet: true });
      const web = await serveWeb(backend.url);
      await use({ backend, url: web.url });
      await web.stop();
      await backend.stop();
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ servers }, use) => use(servers.url),
  backend: [
    async ({ servers }, use) => {
      const control = new BackendControl(servers.backend.url);
      await control.reset();
      await use(control);
    },
    { auto: true },
  ],
  /** What the page throws fails the journey, whatever still shows. */
  noPageErrors: [
    async ({ page }, use) => {
      const errors: Error[] = [];
      page.on('pageerror', (error) => errors.push(error));
      await use();
      expect(errors).toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
