/*
 * Lets members put a photo on their profile and decides who may write and read the stored files.
 * The path in the profile row ties this together: a photo can be set once its file is stored in
 * the member's own folder, and others can read just the file that the row names, so changing the
 * row closes the former one to them.
 */
import { type Feature, forContributors, type MemberCall } from '../../feature';
import { ids } from '../../ids';
import { drawPortrait } from '../../pictures/portrait';
import { renderPng } from '../../pictures/render';
import { type PlannedProfile, PROFILES } from '../../program/profiles';
import { raised } from '../../refusal';
import { storedFiles } from '../../storage';
import { needProfile, profileOf, visibleProfile } from './member-rows';

const BUCKET = 'member-photos';

/**
 * Gives a string even when the path has another shape: undefined would equal the missing
 * member_ref of a caller without a profile, and isOwn would let them in.
 */
const ownerOf = (path: string) => /^([0-9a-f]{32})\/[0-9a-f]{32}$/.exec(path)?.[1] ?? '';

const isOwn = (path: string, call: MemberCall) =>
  ownerOf(path) === profileOf(call, call.member.id)?.member_ref;

export const memberPhotos: Feature = {
  buckets: {
    [BUCKET]: {
      maxBytes: 5 * 1024 * 1024,
      types: ['image/jpeg', 'image/png'],
      writes: isOwn,
      // Of others only the present photo, and only for those who see the profile.
      reads: (path, call) =>
        isOwn(path, call) || visibleProfile(call, ownerOf(path))?.photo === path,
    },
  },
  functions: {
    set_my_profile_photo: forContributors({ photo: 'text?' }, ({ photo }, call) => {
      const profile = needProfile(call);
      const isStored = call.rows(storedFiles).some(({ place }) => place === `${BUCKET}/${photo}`);
      // Null skips both checks and clears the photo.
      if (photo !== null && !(isStored && isOwn(photo, call))) {
        throw raised(400, 'photo-invalid');
      }
      // Read before the row is changed in place, or the answer would be the new path.
      const previous = profile.photo;
      profile.photo = photo;
      return previous;
    }),
  },
  seed(state) {
    for (const { email, looks } of Object.values<PlannedProfile>(PROFILES)) {
      if (!looks) continue;
      // The profile rows must be seeded before this runs.
      const profile = profileOf(state, ids.member(email))!;
      profile.photo = `${profile.member_ref}/${ids.ref(`photo ${email}`)}`;
      state.rows(storedFiles).push({
        place: `${BUCKET}/${profile.photo}`,
        type: 'image/png',
        bytes: () => renderPng(drawPortrait(looks), 320),
      });
    }
  },
};
