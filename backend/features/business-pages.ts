/*
 * Answers which business features are open, from a single seeded row, and which business an event
 * belongs to.
 */
import { type Feature, forEveryone, type Table } from '../feature';
import { findEvent } from './events';
import { businessProfiles } from './places';

/** Which of the features for businesses are open to everybody. */
interface BusinessRelease {
  pages: boolean;
  facebook: boolean;
}

const release: Table<BusinessRelease> = { name: 'business_release', columns: {}, key: [] };

export const businessPages: Feature = {
  tables: [release],
  functions: {
    business_release_state: forEveryone({}, (_given, call) => call.rows(release)[0]),

    event_business: forEveryone({ p_event: 'uuid' }, (given, call) => {
      // An unknown event, or one whose business has no profile, ends in null rather than a
      // refusal.
      const owner = findEvent(call, given.p_event)?.business_id;
      const found = call.rows(businessProfiles).find(({ id }) => id === owner);
      return found ? { name: found.name, slug: found.slug } : null;
    }),
  },
  seed(state) {
    // The table has no key, as it holds just this row; both features start closed.
    state.rows(release).push({ pages: false, facebook: false });
  },
};
