/*
 * Checks who may manage a business and how client keys keep retries from making duplicates. The
 * app's own repository talks to a real local backend, signed in as different people or as nobody.
 * One server is shared and set back to the same moment before each test.
 */
import { type BusinessEventFields } from '@/data/business/business-records';
import { type BusinessResult, createBusinessRepository } from '@/data/business/business-repository';
import { newClientKey } from '@/platform/crypto/client-key';
import { accessTokenAt } from '@test/backend-token';
import { ids } from '../../ids';

import { OWNERS } from '../../program/businesses';
import { type Backend, startBackend } from '../../server';

jest.mock('@/common/settings', () => ({}));

const TIDEWRACK = ids.business('tidewrack-brewing');
/**
 * Ends earlier on the clock than it starts, so it runs past midnight. Its date lies nine days
 * after the moment of the reset.
 */
const CASK_NIGHT: BusinessEventFields = {
  title: 'Cask Night',
  date: '2026-03-20',
  startTime: '21:00',
  endTime: '01:00',
  category: 'nightlife',
  description: '',
  price: '',
  ticketUrl: '',
};

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
});
beforeEach(() => backend.reset(new Date('2026-03-11T18:00:00Z')));
afterAll(() => backend.stop());

/**
 * Without an email the repository has no token, and so acts as a visitor who isn't signed in.
 */
async function as(email: string | null) {
  const token = email && (await accessTokenAt(backend.url, email));
  return createBusinessRepository({ url: backend.url, anonKey: 'key' }, async () => token);
}

/**
 * Unwraps a result that ought to succeed; a refusal fails the test with its reason.
 */
async function valueOf<Value>(asked: Promise<BusinessResult<Value>>): Promise<Value> {
  const result = await asked;
  if (!result.ok) throw new Error(result.reason);
  return result.value;
}

test('only its owner reads or changes a business', async () => {
  const { events } = await valueOf((await as(OWNERS.nadia.email)).dashboard(TIDEWRACK));
  expect(new Set(events.map(({ when }) => when))).toEqual(
    new Set(['upcoming', 'past', 'postponed', 'cancelled']),
  );
  const event = events[0]!.eventId;

  const owen = await as(OWNERS.owen.email);
  for (const [other, reason] of [
    [owen, 'not-found'],
    [await as(null), 'sign-in-required'],
  ] as const) {
    // The last call names a different business from the one the event belongs to, so the event
    // must not be reachable that way either.
    const results = await Promise.all([
      other.dashboard(TIDEWRACK),
      other.update(TIDEWRACK, { name: 'Mine' }),
      other.saveDraft(TIDEWRACK, newClientKey(), CASK_NIGHT),
      other.publish(TIDEWRACK, newClientKey(), CASK_NIGHT),
      other.updateEvent(TIDEWRACK, event, CASK_NIGHT),
      other.setEventStatus(ids.business('live-oak-social'), event, 'removed', null),
    ]);
    // All six must fail with the very same reason, so that no call tells a stranger more than
    // another.
    expect(results).toEqual(results.map(() => ({ ok: false, reason })));
    // The public page stays readable for both; it just doesn't offer to manage.
    expect((await valueOf(other.page('tidewrack-brewing'))).canManage).toBe(false);
  }
});

test('a client key makes one business and one event, whatever becomes of it', async () => {
  const ana = await as('ana@coast.example');
  // The same key serves for the business and for the event, so the two must not get in each
  // other's way.
  const key = newClientKey();
  const fields = { name: 'Ana’s Porch', place: { name: 'The Porch', city: 'biloxi' } };
  const { id } = await valueOf(ana.create(fields, key, null));
  await ana.create(fields, key, null);
  expect(await valueOf(ana.mine())).toHaveLength(1);

  const { eventId } = await valueOf(ana.publish(id, key, CASK_NIGHT));
  const again = async (clientKey: string) => valueOf(ana.publish(id, clientKey, CASK_NIGHT));
  expect(await again(key)).toEqual({ status: 'published', eventId });
  // A fresh key isn't a retry, but the same event at the same time is recognized and its id
  // returned.
  expect(await again(newClientKey())).toEqual({ status: 'already-listed', eventId });
  expect((await valueOf(ana.page('anas-porch'))).upcomingEventIds).toEqual([eventId]);

  await ana.setEventStatus(id, eventId, 'removed', null);
  // The key still leads to the removed event, so a late retry doesn't bring it back or list it a
  // second time.
  expect(await again(key)).toEqual({ status: 'removed', eventId });
  expect(await ana.updateEvent(id, eventId, CASK_NIGHT)).toEqual({ ok: false, reason: 'removed' });
});
