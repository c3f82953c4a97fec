/*
 * Checks `toAuthUser` with three tables: fields that are read or left out, values of the wrong
 * type, and sessions that yield nobody. The first two spread their row over the id `ana`, so a row
 * names only what differs from a bare user.
 */
import { type SessionUser, toAuthUser } from '@/auth/auth-user';

it.each<[string, Partial<SessionUser>, object]>([
  ['nothing but an id', {}, {}],
  ['an address as it stands', { email: 'Ana@Coast.example' }, { email: 'Ana@Coast.example' }],
  ['an empty address', { email: '' }, {}],
  [
    'profile data, trimmed',
    {
      user_metadata: { full_name: ' Ana Reyes ', avatar_url: ' ', picture: 'https://p.example/a' },
    },
    { name: 'Ana Reyes', avatarUrl: 'https://p.example/a' },
  ],
  ['a blank full name', { user_metadata: { full_name: ' ', name: 'Ana' } }, { name: 'Ana' }],
  ['a name that is no text', { user_metadata: { full_name: 7 } }, {}],
  [
    'providers, each once',
    { app_metadata: { provider: 'google', providers: ['google', 'email', ' google ', '', 3] } },
    { provider: 'google', providers: ['google', 'email'] },
  ],
  [
    'providers from the linked identities',
    { identities: [{ provider: 'email' }, { provider: null }, { provider: 'google' }] },
    { providers: ['email', 'google'] },
  ],
  [
    'the one provider',
    { app_metadata: { provider: 'email', providers: [] } },
    { provider: 'email', providers: ['email'] },
  ],
  ['a blank time of creation', { created_at: ' ' }, {}],
  [
    'a time of creation',
    { created_at: '2026-01-01T00:00:00Z' },
    { createdAt: '2026-01-01T00:00:00Z' },
  ],
])('reads %s', (_, user, expected) => {
  // `toEqual` counts a key holding undefined as absent, so a row can't tell an omitted field from
  // an undefined one.
  expect(toAuthUser({ user: { id: 'ana', ...user } as SessionUser })).toEqual({
    id: 'ana',
    ...expected,
  });
});

// Damaged profile fields cost only themselves: in `[null, 7]` neither entry yields a provider, so
// the list is empty and its key is left out, but the member remains.
it.each<object>([
  { email: { address: 'ana@coast.example' } },
  { identities: { provider: 'google' } },
  { identities: [null, 7] },
  { app_metadata: 'google', user_metadata: 7, created_at: 2026 },
])('leaves out what has the wrong type in %j', (user) => {
  expect(toAuthUser({ user: { id: 'ana', ...user } as SessionUser })).toEqual({ id: 'ana' });
});

// Without a usable id there is no member at all, whatever else the session holds.
it.each<unknown>([null, {}, { user: null }, { user: { id: {} } }, { user: { id: '' } }])(
  'reads nobody in %j',
  (session) => expect(toAuthUser(session as { user: SessionUser })).toBeNull(),
);
