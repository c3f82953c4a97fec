/*
 * Runs the preference, time report and confirmation repositories against a fake backend that gives
 * one fixed answer. `member` builds all three over the same token and HTTP client and keeps what
 * was sent as short text lines. The tables pair a call with the request it should make, the value
 * it should read or the failure it should give. Each row makes a new member, so no request or
 * answer carries over.
 */
import {
  createSupabaseEventConfirmationRepository,
  type EventConfirmationAnswer,
} from '@/data/community/confirmation-repository';
import { createSupabaseTimeReportRepository } from '@/data/community/time-report-repository';
import { createSupabaseCategoryPreferenceRepository } from '@/data/members/category-preference-repository';
import { type FakeAnswer, FAKE_CONFIG, fakeBackend } from '@test/fake-backend';

const EVENT = '0b9e5c1e-7d0a-4f43-9a55-3f6f4b7c2d10';

interface Answer extends FakeAnswer {
  /**
   * Shapes the token, not the answer, so `member` takes it out before the rest goes to
   * `fakeBackend`.
   */
  signedOut?: true;
}

/** What a member asks or tells, against a backend that always answers the same. */
function member({ signedOut, ...answer }: Answer = {}) {
  const { asked, http } = fakeBackend(answer);
  const token = async () => (signedOut ? null : 'a.token');
  return {
    asked: () =>
      asked.map(({ url, init: { method, body } }) => {
        const path = url.replace(`${FAKE_CONFIG.url}/rest/v1/`, '');
        // A request without a body would leave a trailing space; filtering first lets the line end
        // with the path.
        return [method, path, body].filter(Boolean).join(' ');
      }),
    preference: createSupabaseCategoryPreferenceRepository(FAKE_CONFIG, token, http),
    times: createSupabaseTimeReportRepository(FAKE_CONFIG, token, http),
    confirmation: createSupabaseEventConfirmationRepository(FAKE_CONFIG, token, http),
  };
}

type Call = (who: ReturnType<typeof member>) => Promise<unknown>;

const readPreference: Call = ({ preference }) => preference.readMine();
const myReport: Call = ({ times }) => times.myReport(EVENT);
/**
 * A valid time, so a failure in the tables below comes from the token or the answer.
 */
const report: Call = ({ times }) => times.report(EVENT, '07:30');
const myAnswer: Call = ({ confirmation }) => confirmation.myAnswer(EVENT);
const answer: Call = ({ confirmation }) => confirmation.answer(EVENT, 'on-as-listed', true);

it.each<[string, Call]>([
  [
    'POST rpc/set_category_preference {"switched_off":["sports"]}',
    ({ preference }) => preference.saveMine(['sports']),
  ],
  [
    `POST rpc/dispute_event_time {"event":"${EVENT}","local_start":"23:59"}`,
    ({ times }) => times.dispute(EVENT, '23:59'),
  ],
  [
    `GET event_confirmation_signals?select=kind&event_id=eq.${EVENT}&retracted_at=is.null`,
    myAnswer,
  ],
  [
    `POST rpc/set_event_confirmation {"event":"${EVENT}","kind":"on-as-listed","active":true}`,
    answer,
  ],
])('asks %s', async (request, call) => {
  const who = member();
  await call(who);
  expect(who.asked()).toEqual([request]);
});

/**
 * Seconds are cut in reading: `19:30:00` becomes `19:30`. The row is given both bare and in a
 * list, and either form must be readable.
 */
const row = { local_start: '19:30:00', reported_at: '2026-05-01T12:00:00Z', status: 'accepted' };
const read = { localStart: '19:30', reportedAt: row.reported_at, status: 'accepted' };

it.each<[string, Call, unknown, unknown]>([
  ['no preference', readPreference, [], null],
  ['a preference for everything', readPreference, [{ excluded_categories: [] }], []],
  ['a report', myReport, row, read],
  [
    'a report in a list, with a status of its own',
    myReport,
    [{ ...row, status: 'new', disputing: true }],
    { ...read, status: 'pending', disputing: true },
  ],
  ['a report without its moment', myReport, { ...row, reported_at: null }, null],
  ['no report', myReport, [], null],
  ['an answer among others', myAnswer, [{ kind: 'x' }, { kind: 'not-as-listed' }], 'not-as-listed'],
  ['an answer that is none', answer, 'maybe', null],
])('reads %s', async (_, call, body, value) => {
  expect(await call(member({ body }))).toEqual(value);
});

const TERMS = { message: 'terms-required' };

// The same status means different things by call: 403 is `not-eligible` for a time report but
// `unavailable` for an answer, where 409 is `not-eligible`. A 403 whose body says `terms-required`
// is told apart for both. The third column is matched in part, so fields it leaves out are not
// checked.
it.each<[Call, Answer, object]>([
  [readPreference, { signedOut: true }, { message: 'needs-account' }],
  [readPreference, { status: 500 }, { message: 'my_category_preference 500' }],
  [
    readPreference,
    { body: [{ excluded_categories: [3] }] },
    { message: 'unreadable category preference' },
  ],
  [report, { signedOut: true }, { failure: 'needs-account' }],
  [report, { status: 429 }, { failure: 'daily-limit' }],
  [report, { status: 403, body: TERMS }, { failure: 'terms-required' }],
  [report, { status: 403 }, { failure: 'not-eligible', message: 'report_event_time 403' }],
  [report, { status: 500 }, { failure: 'unavailable', message: 'report_event_time 500' }],
  [report, { lost: true }, { message: 'Failed to fetch' }],
  [answer, { status: 401 }, { failure: 'needs-account' }],
  [answer, { status: 403, body: TERMS }, { failure: 'terms-required' }],
  [answer, { status: 403 }, { failure: 'unavailable', message: '403' }],
  [answer, { status: 409 }, { failure: 'not-eligible', message: '409' }],
  [answer, { lost: true }, { failure: 'unavailable', message: 'network' }],
])('%p fails on %j', async (call, given, failure) => {
  await expect(call(member(given))).rejects.toMatchObject(failure);
});

it('sends nothing that can be no time, event or answer', async () => {
  const who = member();
  // One fault each: a one-digit hour, an hour past 23, a minute past 59, a trailing line break.
  for (const time of ['7:30', '24:00', '07:60', '07:30\n']) {
    await expect(who.times.report(EVENT, time)).rejects.toMatchObject({ message: 'not a time' });
  }
  // The id becomes part of the query in the address, where the appended text would count as
  // another filter.
  expect(await who.confirmation.myAnswer(`${EVENT}&kind=eq.x`)).toBeNull();
  await expect(
    who.confirmation.answer(EVENT, 'maybe' as EventConfirmationAnswer, true),
  ).rejects.toMatchObject({ failure: 'not-eligible' });
  // All six calls went through this one member, so the empty list speaks for each.
  expect(who.asked()).toEqual([]);
});
