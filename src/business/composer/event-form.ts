import { type Clock, clockOf, NO_CLOCK, readClock } from '@/beacon/when/clock';
import { storedPlaceMatch, storedRows, storedTexts } from '@/business/kit/stored-fields';
import { parseZonedDateKey, toZonedIso, zonedDateKey, zonedDateOf } from '@/common/zoned-time';
import { type Row } from '@/data/backend/row-fields';
import {
  type BusinessEventFields,
  type BusinessPlaceMatch,
  type DashboardEvent,
  type EventDraft,
  type UsualPlace,
} from '@/data/business/business-records';
import { type PostponedDetails } from '@/data/business/postponed-details';
import { parseEventTime } from '@/data/events/chronology';
import { type Event, type EventCategory, isEventCategory } from '@/data/events/event';
import { lacksSourceTime } from '@/data/events/event-traits';

/** Its texts are as they were typed. */
export interface BusinessEventForm {
  /** Goes with every try to publish this event, so that it is published once. */
  clientKey: string;
  /** The names and days that went out with it, and were not answered. */
  unanswered: Pick<BusinessEventFields, 'title' | 'date'>[];
  title: string;
  date: string | null;
  start: Clock;
  end: Clock;
  noSetTime: boolean;
  category: EventCategory;
  description: string;
  price: string;
  ticketUrl: string;
  venue: BusinessPlaceMatch | null;
  /** With `city`: a place that is not listed yet. */
  newPlace: string;
  city: string;
}

/** Keeps whatever can still be read. */
export function toEventForm(clientKey: string, given: Row = {}): BusinessEventForm {
  return {
    ...storedTexts(given, ['title', 'description', 'price', 'ticketUrl', 'newPlace', 'city']),
    clientKey,
    unanswered: storedRows(given.unanswered).map((sent) => storedTexts(sent, ['title', 'date'])),
    date: parseZonedDateKey(given.date) && String(given.date),
    start: readClock(given.start),
    end: readClock(given.end),
    noSetTime: given.noSetTime === true,
    category: isEventCategory(given.category) ? given.category : 'other',
    venue: storedPlaceMatch(given.venue),
  };
}

function placeOfDraft(place: BusinessEventFields['place'], usual: UsualPlace | null) {
  if (!place?.venueId) return { newPlace: place?.name, city: place?.city };
  const otherName =
    usual?.venueId === place.venueId ? usual.name : 'The place saved with this draft';
  return { venue: { venue_id: place.venueId, name: place.name || otherName } };
}

export function formOfDraft(
  { clientKey, fields }: EventDraft,
  usual: UsualPlace | null,
): BusinessEventForm {
  return toEventForm(clientKey, {
    ...fields,
    start: clockOf(fields.startTime),
    end: clockOf(fields.endTime),
    ...placeOfDraft(fields.place, usual),
  });
}

/** None for an instant that can’t be read. */
function clockAt(instant: string | null | undefined, zone: string | null | undefined): Clock {
  const time = parseEventTime(instant);
  return time === null ? NO_CLOCK : clockOf(toZonedIso(time, zone ?? undefined).slice(11, 16));
}

/** Its place stays empty: without a new one, the event stays where it is. */
export function formOfEvent(clientKey: string, event: Event): BusinessEventForm {
  const { startTime, timeZone } = event;
  // A time that members have named is not the organizer's.
  const noSetTime = lacksSourceTime(event);
  // The backend writes instants in UTC, where a coast evening is the next day.
  const time = parseEventTime(startTime);
  return toEventForm(clientKey, {
    title: event.title,
    date: event.localDate ?? (time === null ? null : zonedDateKey(zonedDateOf(time, timeZone))),
    noSetTime,
    start: noSetTime ? NO_CLOCK : clockAt(startTime, timeZone),
    end: clockAt(event.endTime, timeZone),
    category: event.category,
    description: event.description,
    price: event.priceOrCover,
    ticketUrl: event.ticketUrl,
  });
}

export function formOfPostponed(
  clientKey: string,
  event: DashboardEvent,
  details: PostponedDetails | null,
): BusinessEventForm {
  const noSetTime = event.startTimeKnown === false;
  return toEventForm(clientKey, {
    ...details,
    title: event.title,
    noSetTime,
    start: noSetTime ? NO_CLOCK : clockAt(event.startsAt, details?.timeZone),
    end: clockAt(details?.endTime, details?.timeZone),
  });
}
