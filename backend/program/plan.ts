/*
 * Turns the listing tables into dated events, reckoned from a given moment. For each listing
 * `planEvents` finds today in that listing's own time zone, picks the calendar dates it falls on,
 * and hands listing and date to `place`, which works out the instants. The porch concerts take the
 * same way through `place`. The result follows the order of the tables, not of time.
 */
import {
  addZonedDays,
  type ZonedDate,
  zonedDateKey,
  zonedDateOf,
  zonedInstant,
} from '@/common/zoned-time';

import { PORCH_ACTS } from './acts';
import { DAILY } from './daily';
import { type Listing } from './listing';
import { PERFORMANCES } from './performances';
import { LOCALITIES, VENUES } from './places';
import { SCREENINGS } from './screenings';
import { SINGLES } from './singles';
import { WEEKLY } from './weekly';

/** A listing on its day. */
export interface PlannedEvent extends Listing {
  day: string;
  timeZone: string;
  startsAt: number;
  endsAt: number | null;
  /** Names its flyer: what comes back unchanged has one for all its days. */
  flyerName: string;
  repeats: 'daily' | 'weekly' | null;
}

const DAYS_AHEAD = 92;
/** Events that happen every day are only listed for so long. */
const DAILY_DAYS = 9;
const SATURDAY = 6;

/**
 * Whole days since 1 January 1970, from the calendar date alone: 2 January 1970 gives 1. No time
 * zone or clock change enters, so the division leaves no fraction.
 */
const dayNumber = ({ year, month, day }: ZonedDate) => Date.UTC(year, month - 1, day) / 86_400_000;

/** 0 is Sunday; 1 January 1970 was a Thursday. */
const weekdayOf = (date: ZonedDate) => (dayNumber(date) + 4) % 7;

/**
 * A place is the key of a venue, whose town is then looked up, or else the key of a locality
 * itself. One found in neither table throws here.
 */
function timeZoneOf({ place }: Listing): string {
  return LOCALITIES[VENUES[place]?.town ?? place]!.timeZone;
}

export function place(
  listing: Listing,
  date: ZonedDate,
  { untilDay = 0, repeats = null }: { untilDay?: number; repeats?: PlannedEvent['repeats'] } = {},
): PlannedEvent {
  const day = zonedDateKey(date);
  const timeZone = timeZoneOf(listing);
  const [hour, minute] = (listing.at ?? '00:00').split(':').map(Number) as [number, number];
  // Minutes from midnight of the first day. A start at 22:30 with 3 hours gives 180 + 1350 = 1530:
  // one day on, and 90 minutes into it, so 01:30. `untilDay` moves the end further by whole days,
  // but without `hours` there is no end at all.
  const ends = (listing.hours ?? 0) * 60 + hour * 60 + minute;
  const lastDay = addZonedDays(date, untilDay + Math.floor(ends / 1440));
  return {
    ...listing,
    day,
    timeZone,
    startsAt: zonedInstant(date, hour, minute, 0, timeZone),
    endsAt: listing.hours
      ? zonedInstant(lastDay, Math.floor((ends % 1440) / 60), ends % 60, 0, timeZone)
      : null,
    flyerName: repeats ? listing.key : `${listing.key}-${day}`,
    repeats,
  };
}

/** A Saturday with more on than one page of the backend holds: a whole quarter plays. */
function porchConcerts(date: ZonedDate): PlannedEvent[] {
  const porches = Object.keys(VENUES).filter((slug) => slug.startsWith('porch-'));
  return PORCH_ACTS.map((act, turn) => {
    const porch = porches[turn % porches.length]!;
    // The acts go round the porches, an hour later with each round. Were there six porches, turn 7
    // would get the second one at 12:30.
    const hour = 11 + Math.floor(turn / porches.length);
    return place(
      {
        key: `porch-concert-${turn}`,
        title: `Porch Concert: ${act}`,
        category: 'live-music',
        place: porch,
        at: `${hour}:${turn % 2 ? '30' : '00'}`,
        hours: 0.75,
        text: `One of forty-eight porch concerts today. Lawn chairs on the grass, lemonade by the steps, and the next porch is never far.`,
        flyer: turn % 4 === 0 ? 1 : undefined,
      },
      date,
    );
  });
}

/** All that is on from yesterday until three months from now. */
export function planEvents(now: Date): PlannedEvent[] {
  const planned: PlannedEvent[] = [];
  for (const { on, untilDay, ...listing } of [...SINGLES, ...SCREENINGS, ...PERFORMANCES]) {
    const today = zonedDateOf(now, timeZoneOf(listing));
    // A number counts days from today. Otherwise it is the next such weekday, today included, plus
    // whole weeks: on a Wednesday (3), weekday 6 of week 1 is 3 + 7 = 10 days ahead.
    const days =
      typeof on === 'number' ? on : ((on.weekday - weekdayOf(today) + 7) % 7) + on.week * 7;
    planned.push(place(listing, addZonedDays(today, days), { untilDay }));
  }
  for (const { days, acts, ...listing } of WEEKLY) {
    const today = zonedDateOf(now, timeZoneOf(listing));
    for (let ahead = -1; ahead <= DAYS_AHEAD; ahead++) {
      const date = addZonedDays(today, ahead);
      if (!days.includes(weekdayOf(date))) continue;
      // Chosen by the date and not by `ahead`, so a date keeps its act whatever `now` is.
      const act = acts?.[dayNumber(date) % acts.length];
      planned.push(
        place(
          act ? { ...listing, title: act[0], text: `${act[1]} ${listing.text}` } : listing,
          date,
          { repeats: act || days.length > 1 ? null : 'weekly' },
        ),
      );
    }
  }
  for (const listing of DAILY) {
    const today = zonedDateOf(now, timeZoneOf(listing));
    // From yesterday through eight days ahead: ten dates, as the bound itself is left out, unlike
    // in the weekly loop.
    for (let ahead = -1; ahead < DAILY_DAYS; ahead++) {
      planned.push(place(listing, addZonedDays(today, ahead), { repeats: 'daily' }));
    }
  }
  const today = zonedDateOf(now);
  const toSaturday = (SATURDAY - weekdayOf(today) + 7) % 7;
  return [...planned, ...porchConcerts(addZonedDays(today, toSaturday))];
}
