/*
 * Checks the conversions between instants and zone clocks, mostly on days when the clocks change.
 * Fixed cases pin the hours around a change in both directions, and a sweep over one year compares
 * the clock with the platform's own formatter. The day cases rest on the same functions: a day's
 * length is the distance between two starts. Refused input is tried last for day keys and zone
 * names.
 */
import {
  addZonedDays,
  HOUR,
  isTimeZoneName,
  parseZonedDateKey,
  startOfZonedDay,
  toZonedIso,
  zonedDateKey,
  zonedDateOf,
  zonedInstant,
  zonedWeekdayName,
  zoneOffsetMinutes,
} from '@/common/zoned-time';

/**
 * Takes valid keys only: the assertion hides the null that a bad key gives, and the test would
 * then break further on.
 */
const date = (key: string) => parseZonedDateKey(key)!;

describe('wall clocks', () => {
  it.each([
    ['the hour before spring', '2026-03-08T07:59:59Z', '2026-03-08T01:59:59-06:00'],
    ['spring’s first instant', '2026-03-08T08:00:00Z', '2026-03-08T03:00:00-05:00'],
    ['the first 1:30 of autumn', '2026-11-01T06:30:00Z', '2026-11-01T01:30:00-05:00'],
    ['the second 1:30', '2026-11-01T07:30:00Z', '2026-11-01T01:30:00-06:00'],
    ['midnight', '2026-07-04T05:00:00Z', '2026-07-04T00:00:00-05:00'],
    ['a part of a second', '2026-07-04T05:00:00.250Z', '2026-07-04T00:00:00.250-05:00'],
    ['long ago', '0001-01-01T12:00:00Z', '0001-01-01T06:00:00-06:00'],
  ])('shows %s', (_, instant, wall) => {
    expect(toZonedIso(Date.parse(instant))).toBe(wall);
    // The written offset makes the text a full instant again, so a wrong offset beside a right
    // clock fails here.
    expect(Date.parse(wall)).toBe(Date.parse(instant));
  });

  // For the skipped 2:30 the day before has -6 hours and the day after -5. Neither 8:30Z nor 7:30Z
  // has the offset it was reckoned with, so the earlier offset wins: 8:30Z, shown as 3:30.
  it.each([
    ['a time shown twice is the first', '2026-11-01', 1, 30, '2026-11-01T06:30:00Z'],
    ['a skipped time counts on', '2026-03-08', 2, 30, '2026-03-08T08:30:00Z'],
    ['after the change', '2026-03-08', 3, 0, '2026-03-08T08:00:00Z'],
    ['the evening before it', '2026-03-07', 23, 0, '2026-03-08T05:00:00Z'],
  ])('reads back: %s', (_, day, hour, minute, instant) =>
    expect(zonedInstant(date(day), hour, minute)).toBe(Date.parse(instant)),
  );

  it('agrees with the platform at every hour of a year, wherever clocks change', () => {
    const zones = [
      'America/Chicago',
      'America/Havana',
      'Africa/Cairo',
      'Australia/Lord_Howe',
      'Asia/Kathmandu',
      'Pacific/Apia',
      'UTC',
    ];
    for (const timeZone of zones) {
      const platform = new Intl.DateTimeFormat('sv-SE', {
        timeZone,
        dateStyle: 'short',
        timeStyle: 'medium',
      });
      const from = Date.UTC(2026, 0, 1) - HOUR / 2;
      for (let instant = from; instant < from + 366 * 24 * HOUR; instant += HOUR) {
        const wall = toZonedIso(instant, timeZone);
        // The first 19 characters leave out the offset, and Swedish format differs from the rest
        // only by a space for the T.
        if (wall.slice(0, 19).replace('T', ' ') !== platform.format(instant)) {
          throw new Error(`${timeZone}: ${wall} is not ${platform.format(instant)}`);
        }
      }
    }
  });
});

describe('days', () => {
  it.each([
    ['America/Chicago', '2026-03-08', 23],
    ['America/Chicago', '2026-11-01', 25],
    ['America/Chicago', '2026-06-01', 24],
    // Here the clocks change at midnight itself.
    ['America/Havana', '2026-03-08', 23],
    ['America/Havana', '2026-11-01', 25],
    ['Africa/Cairo', '2026-04-24', 23],
  ])('%s: %s has %i hours', (zone, key, hours) => {
    const start = startOfZonedDay(date(key), zone);
    expect(zonedDateKey(zonedDateOf(start, zone))).toBe(key);
    // One millisecond earlier must be the day before, or the start is not the day's first instant.
    // In Havana's spring that instant reads 1:00, as midnight is skipped.
    expect(zonedDateKey(zonedDateOf(start - 1, zone))).toBe(
      zonedDateKey(addZonedDays(date(key), -1)),
    );
    expect(startOfZonedDay(addZonedDays(date(key), 1), zone) - start).toBe(hours * HOUR);
  });

  it('counts over months, years and leap days', () => {
    expect(addZonedDays(date('2028-02-28'), 2)).toEqual({ year: 2028, month: 3, day: 1 });
    expect(addZonedDays(date('2026-01-01'), -1)).toEqual({ year: 2025, month: 12, day: 31 });
    expect(zonedWeekdayName(date('2026-03-06'))).toBe('Friday');
  });

  it.each([
    '2026-02-29',
    '2026-13-01',
    '2026-00-10',
    '2026-3-6',
    '2026-03-06 ',
    '2026-03-06T00:00:00Z',
    '9'.repeat(40),
    '',
    20260306,
    null,
    undefined,
  ])('%j is no day', (value) => expect(parseZonedDateKey(value)).toBeNull());
});

describe('zone names', () => {
  it.each(['America/Chicago', 'Etc/GMT+5', 'UTC'])('knows %s', (name) =>
    expect(isTimeZoneName(name)).toBe(true),
  );

  // The title has the case's index, not its value, which keeps a million letters out of the
  // output. America/Saltmere has the right shape, so only the engine can refuse it.
  it.each(['America/Saltmere', '-05:00', '', 'x'.repeat(1e6), null, 5])('refuses %#', (value) =>
    expect(isTimeZoneName(value)).toBe(false),
  );

  it('takes an unknown zone for the coast’s own', () =>
    expect(zoneOffsetMinutes(Date.UTC(2026, 6, 1), 'America/Saltmere')).toBe(-300));
});
