import { isUuid } from '@/common/uuid';
import { CONTRIBUTION_REFUSALS, type RefusalRule } from '@/data/backend/refusals';
import { asDay, asRow, nonBlank, oneOf } from '@/data/backend/row-fields';
import { BEACON_HOLDS, type BeaconHold } from '@/data/beacons/beacon-reading';
import { type TimeSpan, toTimeSpan } from '@/data/beacons/row-values';
import { type EventCategory } from '@/data/events/event';

/** An event typed by hand, without a photo. */
export interface TypedBeaconSubmission {
  /** The same on every attempt of one post, so that a repeat makes no second event. */
  clientKey: string;
  event: string;
  date: string;
  place: string;
  startTime: string | null;
  venueId: string | null;
  description: string | null;
  category: EventCategory | null;
  link: string | null;
  /** The member said that it is none of the events listed at the venue that day. */
  distinctFromListed: boolean;
}

export interface TypedBeaconResult {
  submissionId: string;
  status: 'published' | 'held';
  eventId: string | null;
  /** False when the key named a submission that an earlier attempt made. */
  created: boolean;
  hold: BeaconHold | null;
  closerLook: boolean;
  venueId: string | null;
}

export type TypedBeaconRefusal =
  | 'needs-account'
  | 'daily-limit'
  | 'terms-required'
  | 'posting-restricted'
  | 'unavailable'
  | 'key-taken'
  | 'venue-unavailable'
  | 'invalid-link'
  | 'description-too-long'
  | 'invalid-category'
  | 'incomplete';

export type TypedBeaconAnswer =
  { ok: true; result: TypedBeaconResult } | { ok: false; refusal: TypedBeaconRefusal };

/** An event that is listed at a venue on a day. */
export interface TypedBeaconListing extends TimeSpan {
  id: string;
  title: string;
  date: string;
}

const asUuid = (value: unknown) => (isUuid(value) ? (value as string) : null);

export function toTypedResult(value: unknown): TypedBeaconResult | null {
  const row = asRow(value) ?? {};
  const submissionId = asUuid(row.submissionId);
  const status = oneOf(['published', 'held'], row.status);
  const isPublished = status === 'published';
  const eventId = isPublished ? asUuid(row.eventId) : null;
  if (!submissionId || !status || (isPublished && !eventId)) return null;
  return {
    submissionId,
    status,
    eventId,
    created: row.created === true,
    hold: isPublished ? null : (oneOf(BEACON_HOLDS, row.hold) ?? 'pending'),
    closerLook: row.closerLook === true,
    venueId: asUuid(row.venueId),
  };
}

export function toTypedListing(value: unknown): TypedBeaconListing | null {
  const row = asRow(value) ?? {};
  const id = asUuid(row.id);
  const title = nonBlank(row.title);
  const date = asDay(row.local_date);
  return id && title && date ? { id, title, date, ...toTimeSpan(row) } : null;
}

export const TYPED_REFUSALS: readonly RefusalRule<TypedBeaconRefusal>[] = [
  { status: 429, word: 'daily-limit' },
  ...CONTRIBUTION_REFUSALS,
  { status: 404, code: 'PT404', word: 'key-taken' },
  { status: 400, messagePrefix: 'Choose a venue', word: 'venue-unavailable' },
  { status: 400, messagePrefix: 'A link', word: 'invalid-link' },
  { status: 400, messagePrefix: 'A description', word: 'description-too-long' },
  { status: 400, messagePrefix: 'Choose a category', word: 'invalid-category' },
  { status: 400, word: 'incomplete' },
];
