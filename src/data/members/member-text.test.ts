/*
 * Checks the rules for what members type about themselves, and the helpers that choose which name
 * others see. Tables pair each text with the problem expected, null meaning that it is accepted.
 * The samples sit close to the limits, so a change of a length, of the cleaning or of the order of
 * checks shows up here.
 */
import { initialOf, matchedBy, realNameBeside, shownName } from './member-names';
import {
  aboutProblem,
  handleProblem,
  nameProblem,
  nicknameProblem,
  splitFullName,
  usernameProblem,
} from './member-text';

// The rows '' and '@' are where the two checks differ: nothing is left after the at sign, which
// only the optional handle allows. 'sysadmin' passes because staff words must match whole.
test.each([
  ['  @Sam_K ', null, null],
  ['x'.repeat(20), null, null],
  ['sysadmin', null, null],
  ['', 'handle-invalid', null],
  ['@', 'handle-invalid', null],
  ['@@sam', 'handle-invalid', 'handle-invalid'],
  ['ab', 'handle-invalid', 'handle-invalid'],
  ['x'.repeat(21), 'handle-invalid', 'handle-invalid'],
  ['ab-c', 'handle-invalid', 'handle-invalid'],
  ['Admin', 'handle-reserved', 'handle-reserved'],
  ['Saltmere_fan', 'handle-reserved', 'handle-reserved'],
])('the handle %j: %s where one is needed, %s where not', (text, needed, optional) => {
  expect([handleProblem(text), usernameProblem(text)]).toEqual([needed, optional]);
});

// The joining space counts: 25 + 1 + 14 is 40 and fits, 25 + 1 + 15 is 41 and does not.
test.each([
  ['a'.repeat(25), 'b'.repeat(14), null],
  ['🦀'.repeat(40), null, null],
  ['ليلى', 'حداد', null],
  ['Ada\u2028Mae', ' ', null],
  ['a'.repeat(25), 'b'.repeat(15), 'name-invalid'],
  [' ', 'Lovelace', 'name-invalid'],
  ['Ada', 'at@home', 'name-invalid'],
  ['\u200b', null, 'name-invalid'],
  ['Ada\u202e', null, 'name-invalid'],
])('the name %j %j: %s', (first, last, problem) => {
  expect(nameProblem(first, last)).toBe(problem);
});

test.each([
  ['  ', null],
  ['Admiral', null],
  ['Ad-min!', 'nickname-reserved'],
  ['The Salt Mere Crew', 'nickname-reserved'],
  ['@admin', 'nickname-invalid'],
])('the nickname %j: %s', (text, problem) => {
  expect(nicknameProblem(text)).toBe(problem);
});

test('an about line counts code points, and may hold an at sign', () => {
  // Each crab is one code point but two UTF-16 units, so 160 of them fit although their length is
  // 320.
  const lines = ['', 'me@home\nand away', '🦀'.repeat(160), 'a'.repeat(161), 'a\u200bb'];
  expect(lines.map(aboutProblem)).toEqual([null, null, null, 'bio-invalid', 'bio-invalid']);
});

test('a full name is split at its first space', () => {
  expect(splitFullName(' Ada  Mae Lovelace')).toEqual({
    firstName: 'Ada',
    lastName: 'Mae Lovelace',
  });
  expect(splitFullName(null)).toEqual({ firstName: '', lastName: '' });
});

describe('names as others see them', () => {
  const sam = { displayName: 'Samuel Kerr', nickname: ' Sammy ', handle: 'Skipper' };

  test('a nickname stands in for the name, unless it is blank', () => {
    const blank = { ...sam, nickname: ' ' };
    expect([shownName(sam), realNameBeside(sam)]).toEqual(['Sammy', 'Samuel Kerr']);
    expect([shownName(blank), realNameBeside(blank)]).toEqual(['Samuel Kerr', null]);
  });

  test('the initial is the first letter or digit of any script', () => {
    expect(['…émile', '🦀 4th', 'ليلى', '🦀'].map(initialOf)).toEqual(['É', '4', 'ل', '•']);
  });

  // 'sam' fits both Sammy and Samuel, and the nickname wins. 'skip' finds nothing, as part of a
  // handle is not enough.
  test.each([
    ['sam', 'nickname'],
    ['KERR', 'name'],
    ['@@skipper', 'username'],
    ['skip', null],
    ['@', null],
  ])('a search for %j matched by %s', (query, why) => {
    expect(matchedBy(sam, query)).toBe(why);
  });
});
