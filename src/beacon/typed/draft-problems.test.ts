/*
 * Runs the draft validator at one fixed instant against a table of field problems, a list of links
 * it takes and a list it refuses. Each case lays a few fields over a draft that is sound by
 * itself, so the expected object is the whole result and a stray extra problem fails too.
 */
import { type CommunityDraft, emptyCommunityDraft } from '@/beacon/typed/community-draft';
import { LINK_PROBLEM, validateCommunityDraft } from '@/beacon/typed/draft-problems';
import { clockOf } from '@/beacon/when/clock';

/**
 * This instant is already 01:00 on March 7 in UTC, so the cases dated March 6 hold only while
 * "today" is taken from the local zone.
 */
const NOW = Date.parse('2026-03-06T19:00:00-06:00');

const problemsOf = (fields: Partial<CommunityDraft>) =>
  validateCommunityDraft(
    { ...emptyCommunityDraft(), title: 'Open Mic', date: '2026-03-06', place: 'Pier', ...fields },
    NOW,
  );

// A start equal to now counts as passed: 19:00 is refused and 19:01 is not. A day that has passed
// hides the time problem, so that case expects the date alone.
test.each<[Partial<CommunityDraft>, object]>([
  [{}, {}],
  [{ start: clockOf('19:01') }, {}],
  [
    { title: ' ', date: null, place: '\n' },
    { title: 'Add what’s happening.', date: 'Choose the day.', place: 'Add where it’s happening.' },
  ],
  [
    { date: '2026-03-05', start: clockOf('19:00') },
    { date: 'That day has passed. Choose the next day it happens.' },
  ],
  [
    { start: clockOf('19:00') },
    { time: expect.stringMatching(/^7 PM on Friday, March 6, 2026 has already started, so /) },
  ],
  [
    { start: { hour: 7, minute: 0, meridiem: null } },
    { time: 'Choose the hour and AM or PM, or remove the time.' },
  ],
])('finds the problems of %j', (fields, problems) => {
  expect(problemsOf(fields)).toEqual(problems);
});

test.each([' pier.example/mic ', 'HTTPS://a-b.c.example:8443?x=1'])('takes the link %p', (link) => {
  expect(problemsOf({ link })).toEqual({});
});

test.each([
  'http://pier.example',
  'javascript:alert(1)',
  'pier',
  'pier-.example',
  'me@pier.example',
  'pier.example/open mic',
  'pier.example/'.padEnd(495, 'x'),
])('refuses link %#', (link) => {
  expect(problemsOf({ link })).toEqual({ link: LINK_PROBLEM });
});
