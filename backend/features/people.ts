/*
 * Seeds the members that the program starts with, from three lists of people. It needs a terms
 * version to be in place already, because currentTermsVersion reads the last one and each member
 * is entered as having accepted it.
 */
import { type Feature } from '../feature';
import { ids } from '../ids';
import { OWNERS } from '../program/businesses';
import { GOOGLE_PEOPLE, MEMBERS } from '../program/people';
import { PROFILES } from '../program/profiles';
import { addMember } from '../sessions';
import { currentTermsVersion } from './terms';

export const people: Feature = {
  seed(state) {
    // All of them joined 200 days before the present time of the state, counted in days of
    // 86,400,000 milliseconds.
    const joined = new Date(state.now().getTime() - 200 * 86_400_000).toISOString();
    // Where a key stands in more than one list, the later list wins: OWNERS over PROFILES over
    // MEMBERS.
    for (const [key, { email, name }] of Object.entries({ ...MEMBERS, ...PROFILES, ...OWNERS })) {
      const isGoogle = key in GOOGLE_PEOPLE;
      addMember(state, {
        id: ids.member(email),
        email,
        name,
        avatar_url: isGoogle ? `${state.origin}/pictures/people/${key}.png` : null,
        provider: isGoogle ? 'google' : 'email',
        created_at: joined,
        accepted_terms: currentTermsVersion(state),
        accepted_terms_at: joined,
      });
    }
  },
};
