/*
 * Keeps the versions of the terms and tells whether a member has accepted the one that holds.
 * Acceptance is stored on the member as the version's text, so adding a row makes all earlier
 * acceptances out of date without touching any member. contributionRefusal turns that into a
 * reason to refuse, and standing into what the member is shown.
 */
import { type Feature, forMembers, type Member, type State, type Table } from '../feature';
import { raised } from '../refusal';

interface TermsVersion {
  version: string;
}

/** The last row is the version that holds. */
const termsVersions: Table<TermsVersion> = {
  name: 'terms_versions',
  columns: { version: 'text' },
  key: ['version'],
};

/**
 * Needs at least one row, which the seed provides; with an empty table it throws.
 */
export function currentTermsVersion(state: State): string {
  return state.rows(termsVersions).at(-1)!.version;
}

/** Why the member can't contribute now, in the word that every contribution answers with. */
export function contributionRefusal(
  call: State & { member: Member },
): 'terms-required' | 'posting-restricted' | undefined {
  // The restriction goes first: a restricted member hears of that, and not of terms whose
  // acceptance wouldn't let them post.
  if (call.member.posting_restricted) return 'posting-restricted';
  return call.member.accepted_terms === currentTermsVersion(call) ? undefined : 'terms-required';
}

function standing(call: State & { member: Member }) {
  // A member who accepted an older version gets null for accepted_at, just like one who never
  // accepted any.
  const current = currentTermsVersion(call);
  const { accepted_terms, accepted_terms_at } = call.member;
  return [
    {
      current_version: current,
      accepted_at: accepted_terms === current ? accepted_terms_at : null,
    },
  ];
}

export const terms: Feature = {
  tables: [termsVersions],
  functions: {
    my_terms_acceptance: forMembers({}, (_given, call) => standing(call)),

    accept_terms: forMembers({ accepted_version: 'text' }, ({ accepted_version }, call) => {
      // The version that the member was shown has to be the one that holds now. If a new one came
      // in between, nothing is stored.
      if (accepted_version !== currentTermsVersion(call)) {
        throw raised(409, 'terms-changed');
      }
      // Both fields are set before standing reads them, so the answer shows the new acceptance.
      call.member.accepted_terms = accepted_version;
      call.member.accepted_terms_at = call.now().toISOString();
      return standing(call);
    }),
  },
  seed(state) {
    state.rows(termsVersions).push({ version: '2026-01-15' });
  },
};
