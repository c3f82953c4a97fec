/*
 * Seeds the starting businesses, some events and one draft. The businesses go in first; the draft
 * then points to one of them through an id made from the same slug.
 */
import { addZonedDays, zonedDateOf } from '@/common/zoned-time';

import { type Feature } from '../../feature';
import { ids } from '../../ids';
import { BUSINESSES, EVENTS_OFF, OWNERS } from '../../program/businesses';
import { place } from '../../program/plan';
import { events, toEventRow } from '../events';
import { BLANK_BUSINESS, businesses, drafts, venueOf } from './business-rows';

export const firstBusinesses: Feature = {
  seed(state) {
    for (const [slug, { owner, venue, fields }] of Object.entries(BUSINESSES)) {
      const usual = venueOf(state, { venue_id: venue ? ids.venue(venue) : null });
      // Later spreads win: blank defaults, then the venue's address and pictures, then the listed
      // fields. A business that lists its own city therefore keeps it over the venue's.
      state.rows(businesses).push({
        ...BLANK_BUSINESS,
        ...(usual && {
          venue_id: usual.id,
          street: usual.address,
          city: usual.city,
          logoUrl: usual.logo_url,
          coverUrl: usual.photo_url,
        }),
        ...fields,
        id: ids.business(slug),
        slug,
        owner_id: ids.member(OWNERS[owner].email),
        client_key: slug,
      });
    }

    const now = state.now();
    for (const { on, ...listing } of EVENTS_OFF) {
      // Dates are relative to the day of seeding: with 3 for `on`, the event falls three days
      // after today's zoned date.
      const planned = place(listing, addZonedDays(zonedDateOf(now), on));
      state.rows(events).push(toEventRow(planned, state.origin, now.getTime()));
    }

    state.rows(drafts).push({
      id: ids.business('first draft'),
      business_id: ids.business('tidewrack-brewing'),
      client_key: ids.business('key of the first draft'),
      fields: { title: 'Stout and Oyster Night', startTime: '18:30', category: 'food-deals' },
    });
  },
};
