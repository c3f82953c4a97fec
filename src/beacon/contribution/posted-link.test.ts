/*
 * Checks that a posted result survives the way into the address and back, and that incomplete
 * params give null and not a half-filled page. The tests share POSTED and the params written from
 * it, and change only what each one is about.
 */
import {
  contributionPostedHref,
  type ContributionPostedParams,
  managePath,
  parseContributionPosted,
} from '@/beacon/contribution/posted-link';

const POSTED: ContributionPostedParams = {
  path: 'business',
  outcome: 'live',
  details: { title: 'Open Mic', date: 'soon', place: 'Pier', startTime: '19:00', endTime: null },
  eventId: 'event',
  hold: null,
  businessId: '../a?b',
};
const { params } = contributionPostedHref(POSTED);

test('reads back what it wrote, and no hold that it doesn’t know', () => {
  // endTime and hold are null and repeated is absent, so none of them gets a param.
  expect(Object.keys(params).join()).toBe('path,outcome,title,date,place,start,event,business');
  // Every plain object inherits a toString, so a hold looked up by key alone would pass.
  expect(parseContributionPosted({ ...params, hold: 'toString' })).toEqual(POSTED);
});

test('puts no half of a character into the address', () => {
  // The last shrimp is two UTF-16 units, and the slice leaves only the first, which
  // encodeURIComponent would throw on.
  const details = { ...POSTED.details, title: 'Shrimp 🦐 Boil 🦐'.slice(0, -1) };
  expect(contributionPostedHref({ ...POSTED, details }).params.title).toBe('Shrimp 🦐 Boil ');
});

test.each([{ outcome: 'gone' }, { title: '' }, { date: undefined }, { path: ['business', 'x'] }])(
  'has nothing to show with %j',
  (bad) => expect(parseContributionPosted({ ...params, ...bad })).toBeNull(),
);

test('keeps a business id from a link within its segment', () => {
  expect(managePath(POSTED)).toBe('/account/business/..%2Fa%3Fb');
  expect(managePath({ ...POSTED, businessId: null })).toBe('/account/business');
});
