/*
 * Checks that the code is taken from the query before the fragment, that a refusal beats a code
 * beside it, and that an error's description is raised rather than its bare name.
 */
import { readAuthorizationCode } from '@/auth/oauth/oauth-return';

const link = 'saltmere://auth/callback';

it.each([
  [`${link}?code=abc`, 'abc'],
  [`${link}#code=abc`, 'abc'],
  [`${link}?code=query#code=fragment`, 'query'],
])('reads the code of %s', (url, code) => {
  expect(readAuthorizationCode(url)).toBe(code);
});

it.each([
  [`${link}?error=access_denied&code=abc`, 'access_denied'],
  [`${link}?error=server_error&error_description=Try%20later`, 'Try later'],
  [`${link}?error=server_error#error_description=Try+later`, 'Try later'],
  [link, 'Google sign-in came back without a code.'],
])('refuses %s', (url, message) => {
  expect(() => readAuthorizationCode(url)).toThrow(message);
});
