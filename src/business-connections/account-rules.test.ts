/*
 * Tries users with anonymous, linked and missing providers, with and without an email.
 */
import { isRealAccount } from '@/business-connections/account-rules';

// The email decides when no provider is named, so an anonymous user fails in spite of having one.
test.each([
  [{ provider: 'anonymous', email: 'a@b.example' }, false],
  [{ providers: ['anonymous'], email: 'a@b.example' }, false],
  [{ provider: 'google', providers: ['anonymous', 'google'] }, true],
  [{ email: '  ' }, false],
  [{ email: 'a@b.example' }, true],
])('whether %j is a real account', (user, isReal) => {
  expect(isRealAccount({ id: 'ann', ...user })).toBe(isReal);
});
