/*
 * Lets an owner draft, publish, edit, call off, remove and illustrate events. Publishing and
 * editing both build their columns through columnsFrom, so the same rules hold for a new event and
 * a changed one. Drafts and publications are found by business and client key: the draft goes away
 * on publishing, and the publication stays to answer a repeat. Changes to an existing event go
 * through ownEvent, which checks the removals and then the business before anything is written.
 */
import { randomUUID } from 'node:crypto';

import {
  parseZonedDateKey,
  SALTMERE_TIME_ZONE,
  zonedDateKey,
  zonedDateOf,
} from '@/common/zoned-time';
import { isEventCategory } from '@/data/events/event';

import { type Feature, forEveryone, type State, type Table } from '../../feature';
import { instantOf, listedAt, plain } from '../beacons/beacon-publishing';
import {
  type EventRow,
  events,
  findEvent,
  startFromMembers,
  timestamp,
  toEventRow,
} from '../events';
import { type BusinessRow, drafts, ownBusiness, refusal } from './business-rows';
import { fieldsFrom, linkFrom, textFrom, venueIdFrom } from './given-fields';
import { pictureFrom } from './media';

/** Outlives its event: a client key publishes once. */
const publications: Table<{ business_id: string; client_key: string; event_id: string }> = {
  name: 'business_publications',
  columns: {},
  key: ['business_id', 'client_key'],
};

/**
 * Remembers the ids of removed events, whose rows are gone, so that ownEvent can answer "removed"
 * and not "not-found".
 */
const removals: Table<{ event_id: string }> = {
  name: 'business_removals',
  columns: {},
  key: ['event_id'],
};

/**
 * Takes a 24-hour time with two digits on each side: "18:30" and "00:05" pass, "7:30" and "24:00"
 * are refused. Blank gives null, meaning no time.
 */
function clockFrom(given: unknown): string | null {
  const time = textFrom(given);
  if (time && !/^([01]\d|2[0-3]):[0-5]\d$/.test(time)) throw refusal('fields-invalid');
  return time;
}

/** The columns that an owner sets. Without a place, the event is at `venueId`. */
function columnsFrom(state: State, given: unknown, venueId: string | null) {
  const fields = fieldsFrom(given);
  const { category } = fields;
  const title = textFrom(fields.title);
  const day = textFrom(fields.date) ?? '';
  const start = clockFrom(fields.startTime);
  const end = clockFrom(fields.endTime);
  if (!title) throw refusal('title-required');
  // Day keys are compared as text. Today is accepted and yesterday is refused; this holds for
  // edits too, so an update needs a day that has not passed.
  if (!parseZonedDateKey(day) || day < zonedDateKey(zonedDateOf(state.now())))
    throw refusal('date-invalid');
  // A missing start must be stated on purpose with noSetTime set to true, so that a forgotten
  // field does not pass for an open time.
  if (!start && fields.noSetTime !== true) throw refusal('start-required');
  if (!isEventCategory(category)) throw refusal('fields-invalid');
  if (!fields.place && !venueId) throw refusal('place-required');
  // The values are worked out from top to bottom. venue_id stays last because it may add a venue,
  // and the ticket link above it can still be refused.
  return {
    title,
    category,
    categories: [category],
    description: textFrom(fields.description),
    price_or_cover: textFrom(fields.price),
    ticket_url: linkFrom(fields.ticketUrl, 'ticketUrl-invalid'),
    local_date: day,
    time_zone: SALTMERE_TIME_ZONE,
    start_time_known: start !== null,
    starts_at: timestamp(instantOf(day, start)),
    ends_at: start && end && timestamp(instantOf(day, end, end > start ? 0 : 1)),
    venue_id: fields.place ? venueIdFrom(state, fields.place) : venueId,
  };
}

/**
 * toEventRow fills the columns an owner does not set, working from a listing with placeholder
 * values. The spread of `columns` has to follow it, so that the real start, end and venue replace
 * what came from the placeholders.
 */
function addEvent(state: State, business: BusinessRow, columns: ReturnType<typeof columnsFrom>) {
  const { title, category, local_date: day, time_zone: timeZone } = columns;
  const listing = { key: randomUUID(), title, category, place: '', day, timeZone };
  const blank = { ...listing, startsAt: 0, endsAt: null, flyerName: '', repeats: null };
  const event: EventRow = {
    ...toEventRow(blank, state.origin, state.now().getTime()),
    ...columns,
    business_id: business.id,
    publication_basis: 'business',
    just_posted: true,
  };
  state.rows(events).push(event);
  return event;
}

/**
 * Finds an event that this business may change. The removals are checked first, because a removed
 * event has no row and would otherwise look as if it had never existed. An event of another
 * business gets the same answer as an unknown id.
 */
function ownEvent(state: State, business: BusinessRow, id: string): EventRow {
  if (state.rows(removals).some(({ event_id }) => event_id === id)) throw refusal('removed');
  const event = findEvent(state, id);
  if (event?.business_id !== business.id) throw refusal('not-found');
  return event;
}

/**
 * Builds the row test shared by drafts and publications. Both parts must match, so two businesses
 * can use the same client key.
 */
const keyed =
  (business_id: string, client_key: string) => (row: { business_id: string; client_key: string }) =>
    row.business_id === business_id && row.client_key === client_key;

export const businessPublishing: Feature = {
  tables: [drafts, publications, removals],
  functions: {
    business_event_save_draft: forEveryone(
      { p_business: 'text', p_client_key: 'text', p_fields: 'json' },
      ({ p_business, p_client_key: client_key, p_fields }, call) => {
        const business_id = ownBusiness(call, p_business).id;
        const fields = fieldsFrom(p_fields);
        // Saving again under the same key replaces all the fields of the draft and keeps its id.
        // The fields need only be an object here; their values are checked on publishing.
        const earlier = call.rows(drafts).find(keyed(business_id, client_key));
        if (earlier) earlier.fields = fields;
        else call.rows(drafts).push({ id: randomUUID(), business_id, client_key, fields });
      },
    ),

    business_draft_delete: forEveryone({ p_business: 'text', p_draft: 'text' }, (given, call) => {
      const business = ownBusiness(call, given.p_business);
      call.remove(
        drafts,
        ({ id, business_id }) => id === given.p_draft && business_id === business.id,
      );
    }),

    business_event_publish: forEveryone(
      { p_business: 'text', p_client_key: 'text', p_fields: 'json' },
      ({ p_business, p_client_key: client_key, p_fields }, call) => {
        const business = ownBusiness(call, p_business);
        // Comes before the fields are checked, so a repeated request gets its first event back
        // even if the date has passed since then.
        const earlier = call.rows(publications).find(keyed(business.id, client_key));
        if (earlier) {
          // The answer tells how the event stands now: "published" while it is listed, "cancelled"
          // or "postponed" if so marked, and "removed" once its row is gone.
          const status = findEvent(call, earlier.event_id)?.status ?? 'removed';
          return { status: status === 'listed' ? 'published' : status, eventId: earlier.event_id };
        }

        const columns = columnsFrom(call, p_fields, business.venue_id);
        // The same title on the same day at the same venue counts as the same event. The caller
        // gets that event's id; no publication is recorded and the draft stays.
        const listed = listedAt(call, columns.venue_id, columns.local_date).find(
          ({ title }) => plain(title) === plain(columns.title),
        );
        if (listed) return { status: 'already-listed', eventId: listed.id };

        const event_id = addEvent(call, business, columns).id;
        call.rows(publications).push({ business_id: business.id, client_key, event_id });
        // The draft goes last, after the event and its publication are stored. Having no draft
        // under this key is fine.
        call.remove(drafts, keyed(business.id, client_key));
        return { status: 'published', eventId: event_id };
      },
    ),

    business_event_update: forEveryone(
      { p_business: 'text', p_event: 'text', p_fields: 'json' },
      (given, call) => {
        const event = ownEvent(call, ownBusiness(call, given.p_business), given.p_event);
        // A cancelled event cannot be edited. A postponed one can, and the edit below lists it
        // again and clears its message.
        if (event.status === 'cancelled') throw refusal('not-found');
        // Without a new place the event stays at its own venue, even if the business has since
        // moved to another.
        const columns = columnsFrom(call, given.p_fields, event.venue_id);
        const named = event.community_start;
        Object.assign(event, columns, {
          status: 'listed',
          status_message: null,
          // The time that members have named goes along to another day.
          community_start:
            named &&
            startFromMembers(
              { day: columns.local_date, timeZone: columns.time_zone },
              named.local_start,
              named.supporters,
              named.against ?? 0,
            ),
        });
        return { eventId: event.id };
      },
    ),

    business_event_set_status: forEveryone(
      { p_business: 'text', p_event: 'text', p_status: 'text', p_message: 'text?' },
      ({ p_business, p_event, p_status, p_message }, call) => {
        const event = ownEvent(call, ownBusiness(call, p_business), p_event);
        if (p_status === 'removed') {
          // Compares the row itself, so exactly the event found above goes. Its id is then noted
          // for ownEvent.
          call.remove(events, (row) => row === event);
          call.rows(removals).push({ event_id: event.id });
        } else if (p_status === 'cancelled' || p_status === 'postponed') {
          Object.assign(event, { status: p_status, status_message: p_message });
        } else {
          throw refusal('fields-invalid');
        }
      },
    ),

    business_event_set_image: forEveryone(
      { p_business: 'text', p_event: 'text', p_url: 'text' },
      (given, call) => {
        // The owner and the picture are both checked before any field is set. The card, detail and
        // deck versions are cleared along with the aspect, as they belong to the former picture. A
        // blank address removes the picture.
        Object.assign(ownEvent(call, ownBusiness(call, given.p_business), given.p_event), {
          image_url: pictureFrom(call, given.p_url, 'image-invalid'),
          image_aspect: null,
          image_card_url: null,
          image_detail_url: null,
          deck_image_url: null,
        });
      },
    ),
  },
};
