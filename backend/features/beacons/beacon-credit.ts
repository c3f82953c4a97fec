/*
 * Keeps whether a member wants a name shown beside their posts, and which. The app reads and sets
 * it through the two functions, and other features ask `postedByName`; both ways go through
 * `creditOf`, so they agree on what a missing row means.
 */
import { type Feature, forContributors, forMembers, type State, type Table } from '../../feature';
import { ids } from '../../ids';
import { MEMBERS } from '../../program/people';
import { raised } from '../../refusal';

interface BeaconCredit {
  member_id: string;
  show_name: boolean;
  display_name: string | null;
}

/**
 * No columns and no `readers`: the app can't query this table, only call the functions.
 */
const credits: Table<BeaconCredit> = { name: 'beacon_credits', columns: {}, key: ['member_id'] };

const LONGEST_NAME = 40;

/**
 * A member without a row gets the same answer as one who chose to stay unnamed.
 */
function creditOf(state: State, memberId: string) {
  const own = state.rows(credits).find(({ member_id }) => member_id === memberId);
  return { show_name: own?.show_name ?? false, display_name: own?.display_name ?? null };
}

/** The name shown beside what a member posted, when they want one. */
export function postedByName(state: State, memberId: string | null): string | null {
  // A stored name stays hidden while `show_name` is false.
  const credit = memberId ? creditOf(state, memberId) : null;
  return credit?.show_name ? credit.display_name : null;
}

export const beaconCredit: Feature = {
  tables: [credits],
  functions: {
    my_beacon_credit: forMembers({}, (_given, call) => [creditOf(call, call.member.id)]),

    set_beacon_credit: forContributors(
      { show: 'boolean', name: 'text' },
      ({ show, name }, call) => {
        const chosen = name.trim();
        // Checked after trimming, so a name of blanks counts as none. That is refused only with
        // `show`; without it, null is stored.
        if (chosen.length > LONGEST_NAME || chosen.includes('@') || (show && !chosen)) {
          throw raised(400, 'A name has up to 40 characters and is no address');
        }
        const { id } = call.member;
        // The old row goes first, which keeps one per member; `creditOf` takes the first it finds
        // and would otherwise return the old choice.
        call.remove(credits, ({ member_id }) => member_id === id);
        call.rows(credits).push({ member_id: id, show_name: show, display_name: chosen || null });
        return [creditOf(call, id)];
      },
    ),
  },
  seed(state) {
    for (const { email, credit } of Object.values(MEMBERS)) {
      if (!credit) continue;
      state
        .rows(credits)
        .push({ member_id: ids.member(email), show_name: true, display_name: credit });
    }
  },
};
