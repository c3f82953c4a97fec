import { isTimeZoneName } from '@/common/zoned-time';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import { asDay, isRow, nonBlank, timeText } from '@/data/backend/row-fields';
import { type BusinessResult } from '@/data/business/business-repository';
import { type EventCategory, isEventCategory } from '@/data/events/event';
import { createDefaultEventRepository } from '@/data/events/event-repository';
import { createStoredRecords } from '@/platform/storage/stored-records';

/** What the backend no longer tells of an event while it is postponed. */
export interface PostponedDetails {
  category: EventCategory;
  description: string;
  price: string;
  ticketUrl: string;
  endTime: string | null;
  timeZone: string | null;
  /** The event’s day then. Not every event states one, and earlier versions didn’t keep it. */
  day: string | null;
}

function readDetails(stored: unknown): PostponedDetails | null {
  if (!isRow(stored) || !isEventCategory(stored.category)) return null;
  return {
    category: stored.category,
    description: nonBlank(stored.description) ?? '',
    price: nonBlank(stored.price) ?? '',
    ticketUrl: nonBlank(stored.ticketUrl) ?? '',
    endTime: timeText(stored.endTime),
    timeZone: isTimeZoneName(stored.timeZone) ? stored.timeZone : null,
    day: asDay(stored.day),
  };
}

const kept = createStoredRecords({ read: readDetails });

const keyOf = (member: string, businessId: string, eventId: string) =>
  `saltmere.business-postponed.v1:${member}:${businessId}:${eventId}`;

const DONE = { ok: true, value: null } as const;
const refused = (reason: string) => ({ ok: false, reason }) as const;

/**
 * Call it before the event is postponed, and postpone nothing when it fails: the details would be
 * lost. Of an event that can’t be read, those kept at an earlier try for its `day` will do. Never
 * rejects.
 */
export async function rememberPostponedDetails(
  member: string,
  businessId: string,
  eventId: string,
  getAccessToken?: AccessTokenGetter,
  day?: string,
): Promise<BusinessResult> {
  const events = createDefaultEventRepository(undefined, getAccessToken);
  const event = await events.getEvent(eventId).catch(() => 'unread' as const);
  if (event === 'unread') {
    const earlier = await readPostponedDetails(member, businessId, eventId, day);
    return earlier ? DONE : refused('network');
  }
  if (!event) return DONE;
  const details = {
    category: event.category,
    description: event.description ?? '',
    price: event.priceOrCover ?? '',
    ticketUrl: event.ticketUrl ?? '',
    endTime: event.endTime ?? null,
    timeZone: event.timeZone ?? null,
    day: event.localDate ?? null,
  };
  return kept.replace(keyOf(member, businessId, eventId), details).then(
    () => DONE,
    () => refused('details-not-kept'),
  );
}

/** Nothing when the event has another `day` by now: somebody has changed it on another phone. */
export async function readPostponedDetails(
  member: string,
  businessId: string,
  eventId: string,
  day?: string,
): Promise<PostponedDetails | null> {
  const details = await kept.load(keyOf(member, businessId, eventId)).catch(() => null);
  const isOld = day && details?.day && details.day !== day;
  return isOld ? null : details;
}

export function forgetPostponedDetails(member: string, businessId: string, eventId: string): void {
  kept.remove(keyOf(member, businessId, eventId)).catch(() => {});
}
