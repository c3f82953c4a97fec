/*
 * Holds the events that members saved and tells them when one of these is no longer plainly
 * listed. It also has the two seeding helpers that other kinds of marks use: one turns titles into
 * ids of coming events, the other turns ids into rows for one fixed member.
 */
import { type Feature, forMembers, type State } from '../../feature';
import { ids } from '../../ids';
import { GOOGLE_PEOPLE } from '../../program/people';
import { events, findEvent, statusNotice } from '../events';
import { eventMarkTable } from './event-marks';

export const eventFavorites = eventMarkTable('event_favorites');

const DELLA = ids.member(GOOGLE_PEOPLE.della.email);

/** The next event of each of these listings, for the one member who was here before. */
export function dellasPicks(state: State, titles: readonly string[]): string[] {
  // A title without a coming event is dropped, so the result can be shorter than the list of
  // titles. Where several events share a title, the first in table order is taken.
  return titles.flatMap((title) => {
    const now = state.now().getTime();
    const found = state
      .rows(events)
      .find((event) => event.title === title && Date.parse(event.starts_at) > now);
    return found ? [found.id] : [];
  });
}

/**
 * Spaces the marks an hour apart, going back from now: the first id is one hour old, the third
 * three hours.
 */
export function markForDella(state: State, eventIds: readonly string[]) {
  const now = state.now().getTime();
  return eventIds.map((event_id, turn) => ({
    event_id,
    user_id: DELLA,
    created_at: new Date(now - (turn + 1) * 3_600_000).toISOString(),
  }));
}

/**
 * Saved ids whose event cannot be found give no notice.
 */
export const favorites: Feature = {
  tables: [eventFavorites],
  functions: {
    my_saved_event_notices: forMembers({}, (_given, call) =>
      call
        .rows(eventFavorites)
        .filter(({ user_id }) => user_id === call.member.id)
        .map(({ event_id }) => findEvent(call, event_id))
        .filter((event) => event !== undefined && event.status !== 'listed')
        .map((event) => statusNotice(event!)),
    ),
  },
  seed(state) {
    // Looked up in the events table, which must be filled by then.
    const saved = dellasPicks(state, [
      '12th Annual Oyster Jubilee',
      'Symphony by the Sound: An Evening of Film Music',
      'Tidewrack Trivia Night',
      'Old Depot Farmers Market',
      'Kite Day on the Sand',
      'Tin Roof Stories',
      'Firehouse Seafood Boil',
      'Sunday Jazz Brunch',
    ]);
    state.rows(eventFavorites).push(...markForDella(state, saved));
  },
};
