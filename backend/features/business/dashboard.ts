/*
 * Gathers what an owner sees on opening a business: its details, usual place, Facebook imports,
 * drafts and events. The one function, business_dashboard, first resolves the business through
 * ownBusiness and hands that row to each helper, so the id that was sent is not used again. Every
 * event then passes through dashboardEvent, which joins the event row with its marks, notes and
 * venue. Nothing is written here; the answer is put together anew on each call.
 */
import { type BusinessDashboard, type DashboardEvent } from '@/data/business/business-records';

import { crowd } from '../../crowd';
import { type Call, type Feature, forEveryone, type Table } from '../../feature';
import { type EventRow } from '../events';
import { countMarks, type EventMark } from '../marks/event-marks';
import { eventFavorites } from '../marks/favorites';
import { eventGoing } from '../marks/going';
import { eventThumbsUp } from '../marks/thumbs-up';
import { visibleNotes } from '../notes/note-rows';
import { detailsOf, drafts, eventsOf, ownBusiness, venueOf, whenOf } from './business-rows';
import { importsOf } from './facebook-page';

function dashboardEvent(call: Call, event: EventRow): DashboardEvent {
  // Counts one event's rows in a mark table, so no running total has to be kept in step. The going
  // and likes figures add a crowd number to this count, while saves show the count alone.
  const marks = (table: Table<EventMark>) => countMarks(call.rows(table), event.id).count;
  return {
    eventId: event.id,
    title: event.title,
    localDate: event.local_date ?? event.starts_at,
    venueName: venueOf(call, event)?.name ?? null,
    fromFacebook: event.source_url?.startsWith('https://www.facebook.com/') ?? false,
    when: whenOf(call, event),
    going: marks(eventGoing) + crowd(event, 'going', 140),
    likes: marks(eventThumbsUp) + crowd(event, 'thumbs', 60),
    saves: marks(eventFavorites),
    comments: visibleNotes(call, event.id).length,
    startTimeKnown: event.start_time_known,
    startsAt: event.starts_at,
  };
}

export const businessDashboard: Feature = {
  functions: {
    business_dashboard: forEveryone({ p_business: 'text' }, (given, call): BusinessDashboard => {
      const business = ownBusiness(call, given.p_business);
      const venue = venueOf(call, business);
      return {
        business: {
          ...detailsOf(business),
          usualPlace: venue
            ? {
                venueId: venue.id,
                name: venue.name,
                address: venue.address,
                city: venue.city,
                state: venue.state,
              }
            : null,
        },
        ...importsOf(call, business),
        drafts: call
          .rows(drafts)
          .filter(({ business_id }) => business_id === business.id)
          .map(({ id, client_key, fields }) => ({ id, clientKey: client_key, fields })),
        events: eventsOf(call, business).map((event) => dashboardEvent(call, event)),
      };
    }),
  },
};
