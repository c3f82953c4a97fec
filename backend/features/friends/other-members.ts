/*
 * Finds other members by handle, name or member_ref, and shows as much of them as the caller may
 * see. The three lookups go through one filter that applies the blocking and visibility rules, and
 * then add how each member found stands to the caller. Liked events take a way of their own, since
 * they also depend on a choice of the profile's owner. Seeding adds the thumbs-up that these lists
 * are made from.
 */
import { sameHandle } from '@/data/members/member-text';

import { type Feature, forMembers, type MemberCall } from '../../feature';
import { ids } from '../../ids';
import { type PlannedProfile, PROFILES } from '../../program/profiles';
import { events, isOver } from '../events';
import { dellasPicks } from '../marks/favorites';
import { eventThumbsUp } from '../marks/thumbs-up';
import { venues } from '../places';
import {
  cardOf,
  friendshipOf,
  needProfile,
  type ProfileRow,
  profiles,
  relationOf,
  seesProfile,
  visibleProfile,
} from './member-rows';

/**
 * Refuses callers without a profile with 409 before any row is looked at. Callers can find
 * themselves even when not discoverable, because their relation to themselves is 'self' and not
 * 'none'.
 */
function find(call: MemberCall, matches: (profile: ProfileRow) => boolean) {
  needProfile(call);
  return call.rows(profiles).filter((profile) => matches(profile) && seesProfile(call, profile));
}

function withRelation(call: MemberCall, profile: ProfileRow) {
  return { ...cardOf(profile), relation: relationOf(call, call.member.id, profile.member_id) };
}

/**
 * Joins the member's thumbs-up to the events, drops those that are over or that the caller may not
 * see, and puts the earliest start first.
 */
function likedEvents(call: MemberCall, memberId: string) {
  const liked = call.rows(eventThumbsUp).filter(({ user_id }) => user_id === memberId);
  return call
    .rows(events)
    .filter((event) => liked.some(({ event_id }) => event_id === event.id))
    .filter((event) => events.sees!(event, call) && !isOver(event, call))
    .sort((a, b) => a.starts_at.localeCompare(b.starts_at))
    .map((event) => {
      // An event without a known venue stays in the list, with null for the venue's name and city.
      const venue = call.rows(venues).find(({ id }) => id === event.venue_id);
      return {
        event_id: event.id,
        occurrence_id: null,
        title: event.title,
        category: event.category,
        starts_at: event.starts_at,
        start_time_known: event.start_time_known,
        ends_at: event.ends_at,
        time_zone: event.time_zone,
        local_date: event.local_date,
        time_qualifier: event.time_qualifier,
        venue_name: venue?.name ?? null,
        venue_city: venue?.city ?? null,
      };
    });
}

/** Finding other members, and what their profiles show. */
export const otherMembers: Feature = {
  functions: {
    find_member: forMembers({ member_handle: 'text' }, ({ member_handle }, call) =>
      find(call, ({ handle }) => sameHandle(handle, member_handle)).map((profile) =>
        withRelation(call, profile),
      ),
    ),

    search_members: forMembers({ query: 'text' }, ({ query }, call) =>
      find(
        call,
        ({ display_name, nickname, handle }) =>
          sameHandle(handle, query) ||
          [display_name, nickname].some((name) =>
            name?.toLowerCase().includes(query.toLowerCase()),
          ),
      ).map((profile) => withRelation(call, profile)),
    ),

    member_profile: forMembers({ member: 'text' }, ({ member }, call) =>
      find(call, ({ member_ref }) => member_ref === member).map((profile) => {
        // A request still waiting has a row but no accepted_at, so since is null and the bio stays
        // back, just as for strangers.
        const since = friendshipOf(call, call.member.id, profile.member_id)?.accepted_at ?? null;
        // Callers have no friendship with themselves, so their own bio needs the second test.
        const isClose = since !== null || profile.member_id === call.member.id;
        return { ...withRelation(call, profile), bio: isClose ? profile.bio : null, since };
      }),
    ),

    member_liked_events: forMembers({ member: 'text' }, ({ member }, call) => {
      // A member who is unknown, blocked or hidden gives the same empty list as one who keeps
      // their likes private, so the answer does not tell which it was. Unlike find, this does not
      // ask the caller for a profile.
      const profile = visibleProfile(call, member);
      const shows = profile && (profile.shows_liked_events || profile.member_id === call.member.id);
      return shows ? likedEvents(call, profile.member_id) : [];
    }),
  },
  seed(state) {
    const created_at = state.now().toISOString();
    for (const { email, likes = [] } of Object.values<PlannedProfile>(PROFILES)) {
      // The events must be seeded first, since the titles are looked up among them; a title with
      // no coming event adds no row.
      for (const event_id of dellasPicks(state, likes)) {
        state.rows(eventThumbsUp).push({ event_id, user_id: ids.member(email), created_at });
      }
    }
  },
};
