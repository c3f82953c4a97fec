import { formatEventWhen } from '@/cards/event-words';
import { SALTMERE_WEB_ORIGIN } from '@/common/settings';
import { addZonedDays, HOUR, type ZonedDate, zonedDateKey, zonedDateOf } from '@/common/zoned-time';
import { eventLocalDate, eventTimeZone, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { localityText, placeLocationText } from '@/data/events/event-place';
import { hasListedTime } from '@/data/events/event-traits';
import { type CalendarEntry } from '@/platform/outside/calendar';

/** How long an event stands in a calendar when nobody has said when it ends. */
const UNKNOWN_LENGTH = HOUR;

/** What ends this early in the day belongs to the evening before. */
const SMALL_HOURS = 6 * HOUR;

/** Long descriptions would make an address that no calendar takes. */
const LONGEST_DESCRIPTION = 600;

/**
 * Nothing for an event without a day. It takes its days as a whole without a listed start, or with
 * one that locals dispute.
 */
export function calendarEntry(event: Event): CalendarEntry | null {
  const day = eventLocalDate(event);
  if (!day) return null;
  const place = event.venue ?? event.statedPlace;
  const isDisputed = event.communityStart?.status === 'disputed';
  return {
    title: event.title,
    time:
      hasListedTime(event) && !isDisputed
        ? timeOf(event)
        : { firstDay: day, lastDay: lastDayOf(event, day) },
    location: place ? placeLocationText(place) : event.locality ? localityText(event.locality) : '',
    notes: [
      isDisputed && formatEventWhen(event, new Date(), 'none'),
      shorten(event.description ?? ''),
      `${SALTMERE_WEB_ORIGIN}/event/${encodeURIComponent(event.id)}`,
    ]
      .filter(Boolean)
      .join('\n\n'),
  };
}

function lastDayOf(event: Event, firstDay: ZonedDate): ZonedDate {
  const end = parseEventTime(event.endTime);
  if (end === null) return firstDay;
  const lastDay = zonedDateOf(end - SMALL_HOURS, eventTimeZone(event));
  return zonedDateKey(lastDay) > zonedDateKey(firstDay) ? lastDay : firstDay;
}

function timeOf(event: Event) {
  const start = parseEventTime(event.startTime)!;
  const end = parseEventTime(event.endTime);
  return {
    start,
    end: end !== null && end > start ? end : start + UNKNOWN_LENGTH,
    timeZone: eventTimeZone(event),
  };
}

function shorten(text: string): string {
  const letters = [...text];
  return letters.length > LONGEST_DESCRIPTION
    ? `${letters
        .slice(0, LONGEST_DESCRIPTION - 1)
        .join('')
        .trimEnd()}…`
    : text;
}

/** The page on which Google Calendar takes a new event. */
export function googleCalendarUrl({ title, time, location, notes }: CalendarEntry): string {
  const fields = new URLSearchParams({ action: 'TEMPLATE', text: title });
  if ('firstDay' in time) {
    const { firstDay, lastDay } = time;
    fields.set('dates', `${compactDay(firstDay)}/${compactDay(addZonedDays(lastDay, 1))}`);
  } else {
    fields.set('dates', `${compactInstant(time.start)}/${compactInstant(time.end)}`);
    fields.set('ctz', time.timeZone);
  }
  if (location) fields.set('location', location);
  fields.set('details', notes);
  return `https://calendar.google.com/calendar/render?${fields}`;
}

const compactDay = (day: ZonedDate) => zonedDateKey(day).replaceAll('-', '');

const compactInstant = (instant: number) =>
  new Date(instant).toISOString().replace(/[-:]|\.\d+/g, '');
