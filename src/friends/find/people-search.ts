/*
 * Turns typed text into at most two questions, a search by name and a lookup by username, and
 * joins their answers. `planSearch` decides what can be asked, `searchPeople` asks in order, and
 * `mergeResults` makes one list. A note comes back only when that list is empty.
 */
import { isSearchable } from '@/data/members/friend-discovery-repository';
import { type FindMemberResult } from '@/data/members/friends-repository-type';
import { type FoundMember } from '@/data/members/member-records';
import { HANDLE_PATTERN, sameHandle, withoutAtSigns } from '@/data/members/member-text';
import {
  FIND_PEOPLE_FAILED,
  FIND_PEOPLE_LIMIT,
  FIND_PEOPLE_NONE,
} from '@/friends/find/discovery-words';
import { ACTION_NEEDS_ACCOUNT } from '@/friends/kit/friends-words';

export interface NameSearch {
  members: FoundMember[];
  problem: 'limit' | 'failed' | null;
}

/** What a typed text is asked as. One plain word can be both. */
export interface SearchPlan {
  name: string | null;
  username: string | null;
}

export function planSearch(text: string, discoveryIsOpen: boolean): SearchPlan {
  const typed = text.trim();
  const username = withoutAtSigns(typed);
  return {
    name: discoveryIsOpen && !typed.startsWith('@') && isSearchable(typed) ? typed : null,
    username: HANDLE_PATTERN.test(username.toLowerCase()) ? username : null,
  };
}

/** Each member once, and never oneself. */
export function mergeResults(named: FoundMember[], lookedUp: FoundMember | null): FoundMember[] {
  // Compared by `memberRef`, so the same member from both answers keeps the place the name search
  // gave.
  const isNew = lookedUp && !named.some(({ memberRef }) => memberRef === lookedUp.memberRef);
  // Oneself is taken out after merging, which covers both sources.
  return (isNew ? [...named, lookedUp] : named).filter(({ relation }) => relation !== 'self');
}

/**
 * The order is the priority: a limit outranks a missing account, which outranks a failure. Without
 * any of these, nobody matched.
 */
function whyNobody(...words: (string | null | undefined)[]): string {
  if (words.includes('limit')) return FIND_PEOPLE_LIMIT;
  if (words.includes('needs-account')) return ACTION_NEEDS_ACCOUNT;
  return words.includes('failed') ? FIND_PEOPLE_FAILED : FIND_PEOPLE_NONE;
}

export async function searchPeople(
  { name, username }: SearchPlan,
  searchNames: (name: string) => Promise<NameSearch>,
  findUsername: (username: string) => Promise<FindMemberResult>,
): Promise<{ members: FoundMember[]; note: string | null }> {
  // Awaited before the lookup, not beside it, because its result decides whether the lookup is
  // needed.
  const named: NameSearch = name ? await searchNames(name) : { members: [], problem: null };
  // Lookups are limited by the day: none is spent on somebody who is listed already.
  const isListed = named.members.some(({ handle }) => sameHandle(handle, username));
  const lookup = username && !isListed ? await findUsername(username) : null;
  const members = mergeResults(named.members, lookup?.outcome === 'found' ? lookup.member : null);
  // One found member is enough to drop the note, even if the other question failed.
  return { members, note: members.length > 0 ? null : whyNobody(named.problem, lookup?.outcome) };
}
