/*
 * Checks how the report, hiding and Terms repositories turn the backend's answers into outcomes,
 * named failures and lists. Small helpers build a repository over a fake backend that gives one
 * answer, so a table row needs only that answer and a call. Two tests keep the backend in hand
 * instead, to look at what was sent. Failures of reports and hiding are matched by `failure` and
 * `message`, those of the Terms by message or class.
 */
import { createSupabaseBeaconHidingRepository } from '@/data/community/hiding-repository';
import { createSupabaseReportRepository } from '@/data/community/report-repository';
import { createSupabaseTermsRepository, TermsChangedError } from '@/data/members/terms-repository';
import { type FakeAnswer as Answer, FAKE_CONFIG, fakeBackend } from '@test/fake-backend';

const signedIn = async () => 'a.member.token';

const report = (answer: Answer, token: () => Promise<string | null> = signedIn) =>
  createSupabaseReportRepository(FAKE_CONFIG, token, fakeBackend(answer).http).report(
    'event-1',
    'member',
    'privacy',
  );
const hiding = (answer: Answer) =>
  createSupabaseBeaconHidingRepository(FAKE_CONFIG, signedIn, fakeBackend(answer).http);
const hide = (answer: Answer) => hiding(answer).hideMember('e');
const show = (answer: Answer) => hiding(answer).showMember('e');
const hidden = (answer: Answer) => hiding(answer).listHidden();
const terms = (answer: Answer) =>
  createSupabaseTermsRepository(FAKE_CONFIG, signedIn, fakeBackend(answer).http);

it('sends a function call in the member’s name', async () => {
  const { asked, http } = fakeBackend({ body: 'reported' });
  await createSupabaseReportRepository(FAKE_CONFIG, signedIn, http).report('e', 'content', 'other');
  // The whole list is compared, so an additional header or a second request fails the test.
  expect(asked).toEqual([
    {
      url: 'https://backend.example/rest/v1/rpc/report_community_beacon',
      init: {
        method: 'POST',
        headers: {
          apikey: 'publishable',
          Authorization: 'Bearer a.member.token',
          Accept: 'application/json',
          'Content-Type': 'application/json',
        },
        body: '{"event":"e","target":"content","reason":"other"}',
      },
    },
  ]);
});

it('asks nothing without a token', async () => {
  const { asked, http } = fakeBackend();
  const nobody = async () => null;
  const calls = [
    createSupabaseReportRepository(FAKE_CONFIG, nobody, http).report('e', 'content', 'other'),
    createSupabaseBeaconHidingRepository(FAKE_CONFIG, nobody, http).listHidden(),
    createSupabaseTermsRepository(FAKE_CONFIG, nobody, http).readMyStatus(),
  ];
  for (const call of calls) await expect(call).rejects.toThrow('needs-account');
  // One recorder serves all three repositories; empty, it shows that the token is asked for before
  // anything is sent.
  expect(asked).toEqual([]);
});

// A null body stands for the change having been made, so the repository supplies `hidden` or
// `shown` itself. Text in the body is passed on as the outcome.
it.each<[string, (answer: Answer) => Promise<unknown>, Answer, unknown]>([
  ['a report', report, { body: 'reported' }, 'reported'],
  ['a second report', report, { body: 'already-reported' }, 'already-reported'],
  ['hiding', hide, { body: null }, 'hidden'],
  ['hiding again', hide, { body: 'already-hidden' }, 'already-hidden'],
  ['showing', show, { body: null }, 'shown'],
  ['showing one who is not hidden', show, { body: 'not-hidden' }, 'not-hidden'],
])('tells the outcome of %s', async (_, call, answer, outcome) => {
  expect(await call(answer)).toBe(outcome);
});

// Where the fourth column is left out, the message must equal the failure: a 401 gives
// `needs-account` for both. An `unavailable` failure says more in its message, such as the
// function with its status. A 404 is `not-reportable` for a report and `not-hideable` for hiding.
it.each<[(answer: Answer) => Promise<unknown>, Answer, string, string?]>([
  [report, { status: 401 }, 'needs-account'],
  [report, { status: 429 }, 'daily-limit'],
  [report, { status: 404 }, 'not-reportable'],
  [
    report,
    { status: 403, body: { message: 'terms-required' } },
    'unavailable',
    'report_community_beacon 403',
  ],
  [report, { lost: true }, 'unavailable', 'network'],
  [report, { text: '<html>' }, 'unavailable', 'report_community_beacon gave no JSON'],
  [hide, { status: 400 }, 'own-beacon'],
  [hide, { status: 404 }, 'not-hideable'],
  [show, { status: 500 }, 'unavailable', 'show_beacon_member 500'],
  [hidden, { body: { rows: [] } }, 'unavailable', 'no list of hidden members'],
])('names the failure of %p %j', async (call, answer, failure, message = failure) => {
  await expect(call(answer)).rejects.toMatchObject({ failure, message });
});

it('lists hidden members and drops rows that name no event', async () => {
  const row = { event_id: 'e1', event_title: 'Crab boil', posted_by: ' Ana ', hidden_at: 'May' };
  const body = [
    row,
    { event_id: 'e2', event_title: 'Regatta', posted_by: ' ' },
    { ...row, event_title: undefined },
    null,
  ];
  // Of four rows two remain: the third lacks a title and the fourth is null. Spaces around a name
  // are kept, but a name of nothing else reads as null.
  expect(await hidden({ body })).toEqual([
    { eventId: 'e1', eventTitle: 'Crab boil', postedBy: ' Ana ', hiddenAt: 'May' },
    { eventId: 'e2', eventTitle: 'Regatta', postedBy: null, hiddenAt: '' },
  ]);
});

describe('Terms', () => {
  it.each([
    ['2026-05-01T12:00:00Z', true],
    [null, false],
  ])('accepted at %p', async (accepted_at, accepted) => {
    // `accepted` follows from `accepted_at`: a moment gives true, null gives false.
    const body = [{ current_version: '3', accepted_at }];
    expect(await terms({ body }).readMyStatus()).toEqual({ currentVersion: '3', accepted });
  });

  it.each<[Answer, string]>([
    [{ body: [] }, 'no Terms version'],
    [{ body: [{ current_version: '', accepted_at: null }] }, 'no Terms version'],
    [{ status: 500 }, 'accept_terms 500'],
    [{ lost: true }, 'Failed to fetch'],
  ])('fails on %j', async (answer, message) => {
    await expect(terms(answer).accept('3')).rejects.toThrow(message);
  });

  it('tells a version that is no longer the current one', async () => {
    // A 409 has a class of its own, so a caller can tell a changed version from other failures
    // without reading the message.
    await expect(terms({ status: 409 }).accept('2')).rejects.toBeInstanceOf(TermsChangedError);
  });
});
