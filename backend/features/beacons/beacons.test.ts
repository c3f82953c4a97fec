/*
 * Runs the app's own Beacon repository against a real local backend over HTTP, from upload to
 * listing. Nothing waits in real time: the tests move the backend's clock forward and then read
 * what became of the submission. One server serves all tests and is reset to the same noon before
 * each.
 */
import {
  type BeaconConfirmation,
  createSupabaseBeaconRepository,
} from '@/data/beacons/beacon-repository';

import { ids } from '../../ids';
import { MEMBERS } from '../../program/people';
import { type Backend, startBackend } from '../../server';

jest.mock('@/common/settings', () => ({}));

/** Friday, at noon on the coast. */
const NOW = new Date('2026-05-01T17:00:00Z');

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
});
// Several tests confirm the same seeded submission, which would answer `already-confirmed` from
// the second on without this.
beforeEach(() => backend.reset(NOW));
afterAll(() => backend.stop());

/**
 * Gives back the parsed body without looking at the status, so a refusal shows only in what the
 * caller then expects.
 */
async function post(path: string, body: object) {
  const init = { method: 'POST', headers: { apikey: 'key' }, body: JSON.stringify(body) };
  return (await fetch(backend.url + path, init)).json();
}

/**
 * Ten seconds, as used below, are more than both the six that a reading takes and the two before
 * publishing.
 */
const wait = (forwardSeconds: number) => post('/control/clock', { forwardSeconds });

async function signIn(email: string) {
  await post('/auth/v1/otp', { email });
  const { access_token } = await post('/auth/v1/verify', { email, token: '123456' });
  return createSupabaseBeaconRepository(
    { url: backend.url, anonKey: 'key' },
    async () => access_token,
  );
}

// A flyer's facts follow the day it is drawn for: this one names the day after, so 1 May gives 2
// May and `day=2026-04-01` gives 2 April. The last picture is no sample flyer, so its details must
// come from the member.
it.each([
  ['/flyers/one-date.png', { status: 'ready', facts: { date: '2026-05-02' } }],
  ['/flyers/one-date.png?day=2026-04-01', { status: 'ready', facts: { date: '2026-04-02' } }],
  ['/flyers/unusable.png', { status: 'unusable' }],
  ['/pictures/people/della.png', { status: 'needs-info', facts: null }],
])('reads %s as its clock runs', async (path, reading) => {
  const della = await signIn(MEMBERS.della.email);
  const id = await della.createSubmission('library');
  await della.uploadPhoto(id, { uri: backend.url + path, mimeType: 'image/png' });
  expect(await della.readBeacon(id)).toMatchObject({ status: 'received' });
  await wait(10);
  expect(await della.readBeacon(id)).toMatchObject(reading);
});

// Each case overrides the valid confirmation below. Weekly lists the four Thursdays within 28 days
// of 1 May; 11:00 that day has gone by at noon; 1 September is more than 90 days off.
it.each<[Partial<BeaconConfirmation>, object]>([
  [
    { weekly: true },
    { status: 'live', publishedDates: ['2026-05-07', '2026-05-14', '2026-05-21', '2026-05-28'] },
  ],
  [{ date: '2026-04-30' }, { hold: 'date', dateReason: 'passed' }],
  [
    { date: '2026-05-01', startTime: '11:00' },
    { hold: 'date', dateReason: 'started' },
  ],
  [{ date: '2026-09-01' }, { hold: 'too-far' }],
])('judges a confirmation with %j, once', async (details, reading) => {
  const della = await signIn(MEMBERS.della.email);
  const id = ids.submission('ready');
  const sent = {
    event: 'Dominoes',
    date: '2026-05-07',
    place: 'A porch',
    startTime: null,
    endTime: null,
    ...details,
  };
  await della.confirmBeacon(id, sent);
  await wait(10);
  // A second confirmation gets this answer whether the first was listed or held, and must leave
  // the outcome as it was.
  expect(await della.confirmBeacon(id, sent)).toBe('already-confirmed');
  expect(await della.readBeacon(id)).toMatchObject(reading);
});

it('invents no crowd for events that were only just posted', async () => {
  const della = await signIn(MEMBERS.della.email);
  const id = ids.submission('ready');
  const sent = { event: 'Dominoes', date: '2026-05-07', place: 'A porch', weekly: true };
  await della.confirmBeacon(id, { ...sent, startTime: null, endTime: null });
  await wait(10);
  await della.readBeacon(id);
  const posted = await post('/control/rows', { table: 'events', where: { title: 'Dominoes' } });
  const event_ids = (posted as { id: string }[]).map((event) => event.id);
  // Four, because a weekly event becomes one row for each Thursday in the 28 days.
  expect(await post('/rest/v1/rpc/event_going_counts', { event_ids })).toMatchObject(
    Array(4).fill({ going: 0 }),
  );
  expect(await post('/rest/v1/rpc/event_thumbs_up_counts', { event_ids })).toMatchObject(
    Array(4).fill({ thumbs_up: 0 }),
  );
});

it('shows a submission and its photo to its own member only', async () => {
  const id = ids.submission('held');
  for (const [{ email }, status] of [
    [MEMBERS.della, 200],
    [MEMBERS.rosalind, 404],
  ] as const) {
    const member = await signIn(email);
    const { uri, headers } = await member.photoSource(id);
    // The photo and the reading must agree: the other member gets a 404 for the one and null for
    // the other.
    expect((await fetch(uri, { headers })).status).toBe(status);
    expect((await member.readBeacon(id)) !== null).toBe(status === 200);
  }
});
