/*
 * Runs the app's own repositories and ranking rules against one backend started in this process,
 * so a mismatch between what the backend answers and what the app can read shows up here. The
 * tests share that backend and set its clock and rows with `backend.reset(now)` before they read.
 * Events, marks and weather then come over its URL through the app's code, and the same `now` goes
 * into the app's rules, so both sides agree on the moment.
 */
import { HOUR } from '@/common/zoned-time';
import { buildDiscoveryWindow, buildUpcomingRange } from '@/data/events/day-windows';
import { type Event, EVENT_CATEGORIES } from '@/data/events/event';
import { toEventQuery, toForecastQuery } from '@/data/events/event-queries';
import { createSupabaseEventRepository } from '@/data/events/event-repository';
import {
  isTonightQualified,
  isAwaitingConfirmation,
  isCommunityBeacon,
} from '@/data/events/event-traits';
import { createSupabaseFavoritesRepository } from '@/data/marks/favorites-repository';
import { createSupabaseGoingRepository } from '@/data/marks/going-repository';
import { createSupabaseThumbsUpRepository } from '@/data/marks/thumbs-up-repository';
import { createWeatherRepository } from '@/data/weather/weather-repository';
import { toInstantRange } from '@/discovery/ranges/day-ranges';
import { rankTideWatch } from '@/feed/tide-watch/tide-watch-rules';
import { tonightEvents, tonightSections } from '@/feed/tonight/tonight-rules';
import { weekendOf } from '@/feed/weekend/weekend-days';
import { planWeekend } from '@/feed/weekend/weekend-plan';
import { getEventLiveState, isActive } from '@/shell/live-state';
import { accessTokenAt } from '@test/backend-token';

import { type Backend, startBackend } from './server';

/** What the app itself makes of this backend's answers. */

// The bundler fills these in; here each repository is told its backend.
jest.mock('@/common/settings', () => ({}));

const GULFPORT = { latitude: 30.3674, longitude: -89.0928, radiusMiles: 25 };
const FLAGSTAFF = { latitude: 35.1983, longitude: -111.6513, radiusMiles: 25 };

/**
 * Shared by the whole file: a test that needs a certain moment must reset it first, or it sees the
 * rows that an earlier test left.
 */
let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
});
afterAll(() => backend.stop());

/**
 * A function and not a constant, because `backend.url` can be read only after `beforeAll` has
 * started the backend.
 */
const config = () => ({ url: backend.url, anonKey: 'key' });

/**
 * `ahead` counts days from the one that holds `now` in `timeZone`: 0 is today, 3 is three days on.
 * The zone must suit the area, since it decides where the day begins and ends.
 */
async function listDay(now: Date, ahead: number, area = GULFPORT, timeZone = 'America/Chicago') {
  const day = buildDiscoveryWindow(now, timeZone)[ahead]!;
  return createSupabaseEventRepository(config()).listEvents(toEventQuery(day, undefined, area));
}

const token = (email: string) => accessTokenAt(backend.url, email);

test('something is on now, whenever the backend is started', async () => {
  // Two days around the change of the clocks, and New Year’s Eve.
  for (const start of ['2026-03-07T06:20:00Z', '2026-12-31T06:20:00Z']) {
    // Both starts are 00:20 in Chicago. Steps of three hours give 16 moments, the last 45 hours
    // on, so the first run crosses the lost hour of 8 March and the second goes on into 1 January.
    for (let hours = 0; hours < 48; hours += 3) {
      const now = new Date(Date.parse(start) + hours * HOUR);
      backend.reset(now);
      const events = await listDay(now, 0);
      const live = events.filter((event) => isActive(getEventLiveState(event, now)));
      // The moment stands on both sides of the comparison only so that a failure names the hour at
      // which nothing was on.
      expect([now.toISOString(), live.length > 0]).toEqual([now.toISOString(), true]);
    }
  }
});

test('tonight, both weekends and Tide Watch have something to show on any day, early and late', async () => {
  const timeZone = 'America/Chicago';
  // Midnight in Chicago, written with its summer offset of five hours. No change of the clocks
  // falls in this week, so adding plain hours stays on the intended local day.
  const monday = Date.parse('2026-05-04T00:00:00-05:00');
  for (let day = 0; day < 7; day += 1) {
    // In hours: 00:06, noon and 23:54, so that the lists are tried just after a day begins and
    // just before it ends.
    for (const hour of [0.1, 12, 23.9]) {
      const now = new Date(monday + (day * 24 + hour) * HOUR);
      backend.reset(now);
      const days = buildDiscoveryWindow(now, timeZone);
      const today = days[0]!.key;
      const weekends = [weekendOf(today, 'this'), weekendOf(today, 'next')];
      // Runs from today to the Sunday of next weekend, so one query serves all four lists below.
      const range = toInstantRange({ start: today, end: weekends[1]!.sunday });
      const events = await createSupabaseEventRepository(config()).listEvents(
        toForecastQuery(range, undefined, GULFPORT),
      );
      const tallies = await createSupabaseThumbsUpRepository(config()).readThumbsUp(
        events.map(({ id }) => id),
      );
      const lists = [
        tonightEvents(tonightSections(events, today, now)),
        ...weekends.map((weekend) => planWeekend(events, weekend, today, now).eventIds),
        rankTideWatch(events, new Map(tallies.map((tally) => [tally.eventId, tally])), now),
      ];
      // `findIndex` gives -1 when no list is empty. Otherwise the number tells which one is: 0 for
      // tonight, 1 and 2 for this and next weekend, 3 for Tide Watch.
      expect([now, lists.findIndex((list) => list.length === 0)]).toEqual([now, -1]);
    }
  }
}, 60_000);

describe('the programme', () => {
  // A Wednesday, 10:00 in Chicago, three days after the clocks changed. The tests below count on
  // that weekday and date.
  const now = new Date('2026-03-11T15:00:00Z');
  beforeEach(() => backend.reset(now));

  test('holds every kind of event that the app can show', async () => {
    const range = buildUpcomingRange(buildDiscoveryWindow(now, 'America/Chicago'));
    const query = toForecastQuery(range, undefined, GULFPORT);
    const events = await createSupabaseEventRepository(config()).listEvents(query);
    expect(events.length).toBeGreaterThan(250);
    // Equal sets demand two things: every category of the app occurs, and no event carries one
    // that the app doesn't know.
    expect(new Set(events.map(({ category }) => category))).toEqual(new Set(EVENT_CATEGORIES));

    // Tests may return an object, a text or nothing, which `Boolean` evens out. The kind is
    // compared along with the result so that a failure says which kind is missing.
    const has = (kind: string, test: (event: Event) => unknown) =>
      expect([kind, events.some((event) => Boolean(test(event)))]).toEqual([kind, true]);
    has('venue', ({ venue }) => venue);
    has('approximate venue', ({ venue }) => venue?.locationPrecision === 'approximate');
    has('stated place', ({ statedPlace }) => statedPlace);
    has('town', ({ locality, statedPlace }) => locality && !statedPlace);
    has('tonight', isTonightQualified);
    has('no end', ({ endTime }) => !endTime);
    for (const status of ['supplied', 'confirmed', 'disputed']) {
      has(status, ({ communityStart }) => communityStart?.status === status);
    }
    // An event without an end takes its start as the end, which makes a length of 0, so it can't
    // pass for one of several days.
    has(
      'several days',
      ({ startTime, endTime = startTime }) =>
        Date.parse(endTime) - Date.parse(startTime) > 24 * HOUR,
    );
    has('Facebook', ({ socialFind }) => socialFind?.onFacebook);
    has('other find', ({ socialFind }) => socialFind && !socialFind.onFacebook);
    has('business', ({ business }) => business);
    has('awaiting', isAwaitingConfirmation);
    has('photo', (event) => isCommunityBeacon(event) && event.communityEvidence === 'photo');
    has('typed', ({ contributorLink }) => contributorLink);
    has('deck picture', ({ deckImageUrl }) => deckImageUrl);
    has('flyer of no known shape', ({ imageUrl, imageAspect }) => imageUrl && !imageAspect);
    has('photo only', ({ imageUrl, venue }) => !imageUrl && venue?.photoUrl);
    has('logo only', ({ imageUrl, venue }) => !imageUrl && !venue?.photoUrl && venue?.logoUrl);
    // Asks for a venue as well: an event without one has no photo or logo either, and would meet
    // the condition without showing the case meant here.
    has(
      'no picture at all',
      ({ imageUrl, venue }) => !imageUrl && venue && !venue.photoUrl && !venue.logoUrl,
    );
  });

  test('has a Saturday of more than one page, and a town in another zone', async () => {
    // Three days on from Wednesday 11 March is Saturday the 14th.
    expect((await listDay(now, 3)).length).toBeGreaterThan(50);
    const elsewhere = await listDay(now, 0, FLAGSTAFF, 'America/Phoenix');
    expect(elsewhere.length).toBeGreaterThan(1);
    expect(elsewhere.every(({ timeZone }) => timeZone === 'America/Phoenix')).toBe(true);
  });

  test('Della has saved events, two of them called off, and says where she is going', async () => {
    const own = await token('della.fontaine@gmail.example');
    // The repository takes a function that fetches the token, not the token itself; here it gives
    // Della's each time.
    const favorites = createSupabaseFavoritesRepository(config(), async () => own);
    expect((await favorites.listFavorites()).length).toBeGreaterThan(3);
    // Sorted, so the test doesn't depend on the order in which the notices arrive.
    expect((await favorites.listStatusNotices()).map(({ kind }) => kind).sort()).toEqual([
      'cancelled',
      'postponed',
    ]);
    const going = createSupabaseGoingRepository(config(), async () => own);
    const entries = await going.listMyGoing();
    expect(entries.length).toBeGreaterThan(1);
    // An entry whose event did not come along would leave the app with nothing to show for it.
    expect(entries.every(({ event }) => event)).toBe(true);
  });

  test('the weather covers the week and the next two days', async () => {
    const forecast = await createWeatherRepository(`${backend.url}/api/weather`).forecast(
      30.37,
      -89.09,
    );
    expect(forecast?.days).toHaveLength(7);
    expect(forecast?.hours).toHaveLength(48);
    // The first day has to be the local date of `now`, and its high a number; the value itself is
    // left open.
    expect(forecast?.days[0]).toMatchObject({ date: '2026-03-11', high: expect.any(Number) });
  });
});
