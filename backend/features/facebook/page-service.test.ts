/*
 * Drives the app’s connections repository against a running backend over HTTP, so routes, refusals
 * and the repository’s results are tried together. One server serves all the tests and is reset to
 * the same moment before each, so none depends on what another changed. Tests move the backend’s
 * clock with letPass instead of waiting.
 */
import { createBusinessConnectionsRepository } from '@/data/business/connections-repository';
import { IMPORT_ITEM_STATUSES } from '@/data/business/imports-records';
import { type BusinessConnectionsResult } from '@/data/business/page-service-request';
import { accessTokenAt } from '@test/backend-token';

import { BackendControl } from '../../../e2e/support/backend-control';
import { ids } from '../../ids';
import { OWNERS } from '../../program/businesses';
import { type Backend, startBackend } from '../../server';

// Empty modules are enough here, as the repository is handed its base URL and token directly.
jest.mock('@/common/settings', () => ({}));
jest.mock('@/data/business/local-page-service', () => ({}));

/**
 * The id is derived from the member and the Page, so a test can name this connection without first
 * asking for it.
 */
const LIVE_OAK = ids.connection(ids.member(OWNERS.owen.email), 'live-oak-social');

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
});
beforeEach(() => backend.reset(new Date('2026-03-11T18:00:00Z')));
afterAll(() => backend.stop());

const letPass = (forwardSeconds: number) =>
  new BackendControl(backend.url).post('clock', { forwardSeconds });

/**
 * Turns a failure into a thrown error, so a step that should succeed stops the test with the
 * failure’s name.
 */
async function valueOf<Value>(asked: Promise<BusinessConnectionsResult<Value>>): Promise<Value> {
  const result = await asked;
  if (!result.ok) throw new Error(result.failure);
  return result.value;
}

async function as(email: string) {
  const token = await accessTokenAt(backend.url, email);
  return createBusinessConnectionsRepository({ baseUrl: backend.url }, async () => token);
}

async function connected(pageId: string) {
  const pages = await as('ana@coast.example');
  // The query of the authorize URL is carried over to the local answer page, as a browser would
  // do. The redirect is left unfollowed, since only the backend’s side of the hand-over is needed
  // before a Page is selected.
  const { search } = new URL((await valueOf(pages.start('zoruderudavidu'))).authorizeUrl);
  await fetch(`${backend.url}/local-facebook/answer${search}&result=choose`, {
    redirect: 'manual',
  });
  const [connection] = await valueOf(pages.selectPending([pageId]));
  return { pages, id: connection!.id };
}

test('has an item of every status, and lets its manager settle them once', async () => {
  const owen = await as(OWNERS.owen.email);
  const { items } = await valueOf(owen.imports(LIVE_OAK));
  // Compared as sets: each status must occur at least once, however many items share it.
  expect(new Set(items.map(({ status }) => status))).toEqual(new Set(IMPORT_ITEM_STATUSES));

  const published = items.find(({ status }) => status === 'published')!;
  await valueOf(owen.removeItem(published.id));
  // The first removal changed the status from published, so the second meets a conflict.
  expect(await owen.removeItem(published.id)).toMatchObject({ failure: 'conflict' });
  expect(await owen.importedEvent(published.eventId!)).toMatchObject({ failure: 'not_found' });
});

test('lets another member of the Page look, and change nothing', async () => {
  const { pages, id } = await connected('live-oak-social');
  expect((await valueOf(pages.imports(id))).settings.managedHere).toBe(false);
  // Another member’s connection is not found, while one’s own to a Page managed by someone else
  // can be read but not changed.
  expect(await pages.imports(LIVE_OAK)).toMatchObject({ failure: 'not_found' });
  for (const refused of [
    pages.setImportsEnabled(id, false),
    pages.dismissItem(ids.importItem('live-oak-social', 'soon')),
    pages.disconnect(id, { removeImported: true }),
  ])
    expect(await refused).toMatchObject({ failure: 'forbidden' });
});

test('holds announcements until a new place is reviewed, and reads flyers when asked', async () => {
  const { pages, id } = await connected('lantern-and-line');
  const summaryAfter = async (seconds: number) => {
    await letPass(seconds);
    return (await valueOf(pages.imports(id))).summary;
  };
  await valueOf(
    pages.setPlace(id, { kind: 'new-place', name: 'Shed', street: '1 Lane', city: 'Biloxi' }),
  );
  await valueOf(pages.setImportsEnabled(id, true));
  expect(await summaryAfter(3)).toEqual({ published: 0, needsDetail: 1, waiting: 2 });
  // The review lasts 60 seconds from setPlace. After 3 seconds two items still wait; after 63 both
  // are published.
  expect(await summaryAfter(60)).toEqual({ published: 2, needsDetail: 1, waiting: 0 });
  await valueOf(pages.setFlyerReading(id, true));
  // A check by hand is refused within two minutes of the last one.
  await letPass(120);
  await valueOf(pages.checkNow(id));
  expect(await summaryAfter(3)).toEqual({ published: 3, needsDetail: 1, waiting: 0 });
});
