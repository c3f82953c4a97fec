/*
 * Fills in the submissions that the first events imply, so a member's history agrees with what is
 * listed. It reads the rows of events and venues, so those must be there before it runs. Times
 * count back from `state.now()`, and each submission goes in through `addSubmission`.
 */
import { addZonedDays, HOUR, toZonedIso, zonedDateKey, zonedDateOf } from '@/common/zoned-time';

import { type State } from '../../feature';
import { ids } from '../../ids';
import { MEMBERS } from '../../program/people';
import { sampleFacts, type SampleFlyerName } from '../../program/sample-flyers';
import { events } from '../events';
import { venues } from '../places';
import { addSubmission, type Submission } from './beacon-submissions';

/** One submission for every event that a member posted, and Della's that are not live. */
export function seedBeaconHistory(state: State): void {
  const today = zonedDateOf(state.now());
  const hoursAgo = (hours: number) => new Date(state.now().getTime() - hours * HOUR).toISOString();

  const posted = state.rows(events).filter(({ posted_by }) => posted_by !== null);
  // `turn` spreads the submissions out: the first was made 80 hours ago, the next 109, then 138.
  for (const [turn, event] of posted.entries()) {
    // Local time, cut up by position below: from `2026-03-14T18:30` the first ten characters give
    // the date, and 11 to 16 give `18:30`.
    const date = toZonedIso(Date.parse(event.starts_at));
    addSubmission(state, {
      id: ids.submission(event.id),
      member_id: event.posted_by!,
      capture_mode: event.community_evidence === 'typed' ? 'typed' : 'camera',
      created_at: hoursAgo(80 + turn * 29),
      status: 'live',
      event_id: event.id,
      published_dates: [date.slice(0, 10)],
      details: {
        event: event.title,
        date: date.slice(0, 10),
        place: state.rows(venues).find(({ id }) => id === event.venue_id)?.name ?? 'In town',
        venue_id: event.venue_id,
        start_time: event.start_time_known ? date.slice(11, 16) : null,
        end_time: null,
      },
    });
  }

  // `more` is spread last, so it can replace a default, as the unusable one does with its
  // `capture_mode`. `sample` stays on the row because the photo is drawn from it later.
  function addDellas(key: string, hours: number, name: SampleFlyerName, more: Partial<Submission>) {
    const sample = { name, day: zonedDateKey(today) };
    addSubmission(state, {
      id: ids.submission(key),
      member_id: ids.member(MEMBERS.della.email),
      capture_mode: 'library',
      created_at: hoursAgo(hours),
      sample,
      facts: sampleFacts(sample),
      ...more,
    });
  }

  addDellas('ready', 3, 'weekly', { status: 'ready' });
  // Confirmed but held for its place: no venue is tied to it, and its date is tomorrow, so it is
  // still to come.
  addDellas('held', 27, 'one-date', {
    status: 'confirmed',
    hold: 'place',
    details: {
      event: 'Harbor Crab Boil',
      date: zonedDateKey(addZonedDays(today, 1)),
      place: 'The green by the water',
      venue_id: null,
      start_time: '17:30',
      end_time: '21:00',
    },
  });
  addDellas('unusable', 50, 'unusable', { status: 'unusable', capture_mode: 'camera' });
}
