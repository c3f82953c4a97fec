/*
 * Checks the initial, the sign-in line and the build line against tables of inputs, missing ones
 * included.
 */
import { buildIdentity, initialFor, signedInWith } from '@/account/identity/identity-words';

// Quotes, emoji and underscores are passed over until a letter or digit turns up; without one the
// result is a bullet.
it.each([
  [{ name: '«émile»' }, 'É'],
  [{ name: '🦀 7 seas' }, '7'],
  [{ name: 'Жанна' }, 'Ж'],
  [{ email: '_ana@coast.example' }, 'A'],
  [{ name: '🦀' }, '•'],
  [{}, '•'],
])('the initial of %j is %s', (user, initial) => {
  expect(initialFor(user)).toBe(initial);
});

it.each([
  [{}, null],
  [{ provider: 'apple' }, 'Signed in with Apple'],
  [{ providers: ['email', 'google'] }, 'Signed in with Email and Google'],
  [{ providers: ['apple', 'email', 'google'] }, 'Signed in with Apple, Email and Google'],
])('%j: %p', (user, words) => {
  expect(signedInWith(user)).toBe(words);
});

// A blank label or an empty version drops out together with its separator.
it.each([
  [undefined, '2.4.0', 'Saltmere 2.4.0'],
  [' preview ', '2.4.0', 'Saltmere 2.4.0 · preview'],
  [' ', '', 'Saltmere'],
])('builds %p of %p as %p', (label, version, line) => {
  expect(buildIdentity(label, version)).toBe(line);
});
