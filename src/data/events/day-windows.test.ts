/*
 * Checks the seven-day window and the ranges and queries derived from it, from fixed instants in a
 * fixed zone, so the machine's clock and zone play no part. One shared week serves the window,
 * query and busy-day cases, while the three-month cases each build their own. Expected bounds
 * carry their UTC offset, so a wrong step over the clock change shows up in the string.
 */
import {
  buildDiscoveryWindow,
  buildForecastRange,
  buildUpcomingRange,
  daysWithEvents,
} from '@/data/events/day-windows';
import { toEventQuery, toVenueQuery, toWeekQuery } from '@/data/events/event-queries';
import { sampleEvent } from '@test/event-samples';

const CHICAGO = 'America/Chicago';
const AREA = { latitude: 30.3674, longitude: -89.0928, radiusMiles: 25 };

/** Late on Thursday at the coast, Friday elsewhere; the clocks change on Sunday. */
const week = buildDiscoveryWindow(new Date('2026-03-06T05:30:00Z'), CHICAGO);

it('holds seven days from today in the zone', () => {
  expect(week.map(({ key }) => key).join()).toBe(
    '2026-03-05,2026-03-06,2026-03-07,2026-03-08,2026-03-09,2026-03-10,2026-03-11',
  );
  expect(week[0]).toEqual({
    key: '2026-03-05',
    isToday: true,
    isTomorrow: false,
    weekdayLabel: 'Thursday',
    start: '2026-03-05T00:00:00-06:00',
    timeZone: CHICAGO,
  });
  expect(week[1]).toMatchObject({ isToday: false, isTomorrow: true, weekdayLabel: 'Friday' });
});

it('asks for whole days, however long they are', () => {
  // Sunday starts at -06:00 and ends at -05:00, so it lasts 23 hours; adding 24 hours to its start
  // would land on 01:00 on the 9th.
  expect(toEventQuery(week[3]!, [], AREA)).toEqual({
    start: '2026-03-08T00:00:00-06:00',
    end: '2026-03-09T00:00:00-05:00',
    days: { first: '2026-03-08', last: '2026-03-08' },
    categories: [],
    area: AREA,
  });
  expect(toWeekQuery(week, AREA)).toEqual({
    start: '2026-03-05T00:00:00-06:00',
    end: '2026-03-12T00:00:00-05:00',
    days: { first: '2026-03-05', last: '2026-03-11' },
    area: AREA,
  });
});

it.each([
  ['2026-03-05', '2026-06-05'],
  ['2026-11-30', '2027-02-28'],
  ['2027-11-30', '2028-02-29'],
  ['2026-12-31', '2027-03-31'],
  ['2026-10-01', '2027-01-01'],
])('looks three months ahead from %s', (today, last) => {
  // 18:00 UTC is midday or 13:00 in Chicago, so the window starts on the given date in winter and
  // in summer. From 30 November the end falls on 28 February, or on the 29th in the leap year
  // 2028.
  const days = buildDiscoveryWindow(Date.parse(`${today}T18:00:00Z`), CHICAGO);
  const upcoming = buildUpcomingRange(days);
  const forecast = buildForecastRange(days);
  expect(upcoming.days).toEqual({ first: today, last });
  expect(forecast.days.last).toBe(last);
  // It goes on where the week ends.
  expect(forecast.start).toBe(toWeekQuery(days, AREA).end);
  expect(forecast.end).toBe(upcoming.end);
  expect(toVenueQuery(days, 'venue')).toEqual({ ...upcoming, venueId: 'venue' });
});

it('marks the days on which something is on, by the events’ own clocks', () => {
  // 05:30 UTC on the 7th is 23:30 on the 6th in Chicago. The April event lies outside the window,
  // and 'soon' gives no day at all.
  const starts = ['2026-03-07T05:30:00Z', '2026-03-08T20:00:00Z', '2026-04-01T20:00:00Z', 'soon'];
  const events = starts.map((startTime) => sampleEvent({ startTime }));
  expect([...daysWithEvents(week, events)]).toEqual(['2026-03-06', '2026-03-08']);
});
