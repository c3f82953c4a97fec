import { SALTMERE_WEB_ORIGIN } from '@/common/settings';
import { addZonedDays, type ZonedDate, zonedDateKey } from '@/common/zoned-time';
import { eventLocalDate, eventTimeZone, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { localityText, placeLocationText } from '@/data/events/event-place';
import { hasListedTime } from '@/data/events/event-traits';
import { type CalendarEntry } from '@/platform/outside/calendar';

/** How long an event stands in a calendar when nobody has said when it ends. */
const UNKNOWN_LENGTH = 60 * 60_000;

/** Long descriptions would make an address that no calendar takes. */
const LONGEST_DESCRIPTION = 600;

/** Nothing for an event without a day. Without a listed time it takes the whole day. */
export function calendarEntry(event: Event): CalendarEntry | null {
  const day = eventLocalDate(event);
  if (!day) return null;
  const place = event.venue ?? event.statedPlace;
  return {
    title: event.title,
    time: hasListedTime(event) ? timeOf(event) : { day },
    location: place ? placeLocationText(place) : event.locality ? localityText(event.locality) : '',
    notes: [
      shorten(event.description ?? ''),
      `${SALTMERE_WEB_ORIGIN}/event/${encodeURIComponent(event.id)}`,
    ]
      .filter(Boolean)
      .join('\n\n'),
  };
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
  if ('day' in time) {
    fields.set('dates', `${compactDay(time.day)}/${compactDay(addZonedDays(time.day, 1))}`);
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
