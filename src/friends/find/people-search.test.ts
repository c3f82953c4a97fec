/*
 * Checks how a typed text is turned into questions, and how two answers become one list or one
 * note. Plain functions stand in for the name search and the username lookup.
 */
import { type FindMemberResult } from '@/data/members/friends-repository-type';
import { ACTION_NEEDS_ACCOUNT } from '@/friends/kit/friends-words';
import { ANA, BO, CY } from '@test/fake-members';

import { FIND_PEOPLE_FAILED, FIND_PEOPLE_LIMIT, FIND_PEOPLE_NONE } from './discovery-words';
import { type NameSearch, planSearch, searchPeople } from './people-search';

// "Kerr" is asked both ways, while an at sign rules out the name and a space the username. "Bo"
// and a run of 41 letters are sound as neither.
test.each([
  [' Kerr ', true, 'Kerr', 'Kerr'],
  ['@@Bo_K', true, null, 'Bo_K'],
  ['Bo Kerr', true, 'Bo Kerr', null],
  ['Bo Kerr', false, null, null],
  ['Bo', true, null, null],
  ['x'.repeat(41), true, null, null],
])('%j, with the search by name open: %s', (text, isOpen, name, username) => {
  expect(planSearch(text, isOpen)).toEqual({ name, username });
});

const bo = { ...BO, relation: 'none' } as const;
const cy = { ...CY, relation: 'none' } as const;
const me = { ...ANA, relation: 'self' } as const;

// Each row gives the name search's answer, the lookup's answer, the expected members and the
// expected note. The last three rows fix which reason wins when both come back empty-handed.
test.each<[Partial<NameSearch>, FindMemberResult, object[], string | null]>([
  [{ members: [me, cy] }, { outcome: 'found', member: bo }, [cy, bo], null],
  [{ problem: 'failed' }, { outcome: 'found', member: bo }, [bo], null],
  [{}, { outcome: 'found', member: me }, [], FIND_PEOPLE_NONE],
  [{ problem: 'limit' }, { outcome: 'needs-account' }, [], FIND_PEOPLE_LIMIT],
  [{ problem: 'failed' }, { outcome: 'needs-account' }, [], ACTION_NEEDS_ACCOUNT],
  [{}, { outcome: 'failed' }, [], FIND_PEOPLE_FAILED],
])('both answers make one list, or one note: case %#', async (named, lookup, members, note) => {
  // A row names only what differs from an empty answer without a problem.
  const byName = async () => ({ members: [], problem: null, ...named });
  const found = await searchPeople(planSearch('bob', true), byName, async () => lookup);
  expect(found).toEqual({ members, note });
});

test('no lookup is spent on somebody whom the search found', async () => {
  const lookUp = jest.fn();
  // Capitals in the search must not matter: "BOB" still counts as the handle of the member already
  // found.
  await searchPeople(
    planSearch('BOB', true),
    async () => ({ members: [bo], problem: null }),
    lookUp,
  );
  expect(lookUp).not.toHaveBeenCalled();
});
