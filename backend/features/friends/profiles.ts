/*
 * Creates, changes and shows a member's own profile. Both forms check their input first and then
 * meet in saveProfile, which keeps handles unique, adds the row on the first save and works out
 * the display name from first and last name. The options call changes a profile that already
 * exists. Answers leave out the internal member_id, and the seed builds its rows with the same
 * helper as a first save.
 */
import {
  aboutProblem,
  displayNameProblem,
  handleProblem,
  profileProblem,
  sameHandle,
  splitFullName,
} from '@/data/members/member-text';

import { type Feature, forContributors, forMembers, type MemberCall } from '../../feature';
import { ids } from '../../ids';
import { type PlannedProfile, PROFILES } from '../../program/profiles';
import { raised } from '../../refusal';
import { cardOf, needProfile, profileOf, type ProfileRow, profiles } from './member-rows';

type Names = Pick<ProfileRow, 'handle' | 'first_name' | 'last_name' | 'name_confirmed'>;

/**
 * A new profile starts closed: not discoverable and with likes kept private. The member_ref is
 * derived from the member's id.
 */
function newProfile(member_id: string, names: Names): ProfileRow {
  return {
    member_id,
    member_ref: ids.ref(`member ${member_id}`),
    display_name: fullName(names),
    nickname: null,
    bio: null,
    photo: null,
    discoverable: false,
    shows_liked_events: false,
    ...names,
  };
}

/**
 * The trim removes the space left by a missing last name: 'Ann' with null gives 'Ann ' and then
 * 'Ann'.
 */
const fullName = ({ first_name, last_name }: Names) => `${first_name} ${last_name ?? ''}`.trim();

/**
 * An empty last name becomes null, the one form in which the row records that there is none.
 */
function splitName(name: string) {
  const { firstName, lastName } = splitFullName(name);
  return { first_name: firstName, last_name: lastName || null };
}

function refuseFor(problem: string | null): void {
  if (problem) throw raised(400, problem);
}

/**
 * Overwrites just the fields in given, so the older form leaves nickname, bio and the two switches
 * as they were. The display name is worked out anew on each save and cannot drift from its parts.
 */
function saveProfile(call: MemberCall, given: Names & Partial<ProfileRow>): ProfileRow {
  const { id } = call.member;
  const rows = call.rows(profiles);
  // Tested before a row is added, so a refused first save leaves no half-made profile. The
  // member's own row is passed over, or saving again with the same handle would fail.
  if (rows.some((other) => other.member_id !== id && sameHandle(other.handle, given.handle))) {
    throw raised(409, 'handle-taken');
  }
  if (!profileOf(call, id)) rows.push(newProfile(id, given));
  return Object.assign(needProfile(call), given, { display_name: fullName(given) });
}

/**
 * Takes member_id out by naming it; a field added to ProfileRow later will show up in the answer
 * unless it is taken out here too.
 */
function ownView({ member_id: _private, ...profile }: ProfileRow) {
  return profile;
}

/** A member’s own profile, by the editor and by the older form. */
export const ownProfiles: Feature = {
  tables: [profiles],
  functions: {
    friends_c2_status: forMembers({}, () => true),

    my_profile: forMembers({}, (_given, call) => {
      const profile = profileOf(call, call.member.id);
      return profile ? [ownView(profile)] : [];
    }),

    save_my_profile: forContributors(
      {
        new_first_name: 'text',
        new_last_name: 'text?',
        new_nickname: 'text?',
        new_handle: 'text?',
        new_discoverable: 'boolean',
        new_bio: 'text?',
        new_shows_liked_events: 'boolean',
      },
      (given, call) => {
        const { new_first_name: firstName, new_last_name: lastName } = given;
        const { new_nickname: nickname, new_handle: handle, new_bio: bio } = given;
        refuseFor(profileProblem({ firstName, lastName, nickname, handle, bio }));
        const saved = saveProfile(call, {
          first_name: firstName,
          last_name: lastName,
          name_confirmed: true,
          nickname,
          handle,
          bio,
          discoverable: given.new_discoverable,
          shows_liked_events: given.new_shows_liked_events,
        });
        return [ownView(saved)];
      },
    ),

    set_my_profile: forContributors(
      { new_handle: 'text', new_display_name: 'text' },
      ({ new_handle: handle, new_display_name: name }, call) => {
        // The name is checked once the handle has passed, so a request with two faults reports the
        // handle.
        refuseFor(handleProblem(handle) ?? displayNameProblem(name));
        // Using this form after the newer one sets name_confirmed back to false, because the name
        // has been split again.
        return [cardOf(saveProfile(call, { handle, ...splitName(name), name_confirmed: false }))];
      },
    ),

    my_profile_options: forMembers({}, (_given, call) => {
      const profile = profileOf(call, call.member.id);
      // Without a profile the answer is an empty list, not a refusal.
      return profile ? [{ bio: profile.bio, discoverable: profile.discoverable, open: true }] : [];
    }),

    set_my_profile_options: forContributors(
      { new_bio: 'text', discoverable: 'boolean' },
      ({ new_bio, discoverable }, call) => {
        refuseFor(aboutProblem(new_bio));
        // Needs an existing profile, else 409. An empty bio is stored as null.
        Object.assign(needProfile(call), { bio: new_bio || null, discoverable });
        return 'saved';
      },
    ),
  },
  seed(state) {
    for (const planned of Object.values<PlannedProfile>(PROFILES)) {
      // A planned member with an empty list of likes still shows liked events; one with no list at
      // all does not.
      const { email, name, handle = null, nickname = null, about = null, hidden, likes } = planned;
      state.rows(profiles).push({
        ...newProfile(ids.member(email), { handle, ...splitName(name), name_confirmed: true }),
        nickname,
        bio: about,
        discoverable: !hidden,
        shows_liked_events: likes !== undefined,
      });
    }
  },
};
