/*
 * Covers the pure helpers of email sign-in: checking an address, cleaning a code, wording a
 * failure and wording the wait for another code.
 */
import {
  isEmailLike,
  normalizeCode,
  resendWaitMessage,
  signInErrorMessage,
} from '@/account/sign-in/email-code';

// Spaces around the address are ignored, but after the @ there must be at least two non-empty
// parts joined by single dots.
it.each([
  ['ana@coast.example', true],
  [' Ana@mail.coast.example ', true],
  ['ana@coast', false],
  ['ana@coast..example', false],
  ['ana@coast.example.', false],
  ['ana@.example', false],
  ['ana b@coast.example', false],
  ['ana@b@coast.example', false],
  ['@coast.example', false],
])('takes %p for an address: %p', (text, expected) => {
  expect(isEmailLike(text)).toBe(expected);
});

// Separators go before the cut to six, so 12345678 becomes 123456. Full-width digits are outside
// 0-9 and are dropped, which leaves 456.
it.each([
  ['12-34 56 78', '123456'],
  ['123 456', '123456'],
  ['１２３456', '456'],
])('reads the code of %p', (text, code) => {
  expect(normalizeCode(text)).toBe(code);
});

const EXPIRED = 'That code has expired. Send a new one and try again.';
const ELSE = 'Something went wrong on our side. Please try again in a moment.';

// Several messages match more than one line, so these rows pin the order: 'expired' wins over
// 'invalid', and 'limit' over 'token'.
it.each<[unknown, string]>([
  [
    'access_denied',
    'Google did not grant access. You can try again, or sign in with email instead.',
  ],
  ['Token has expired or is invalid', EXPIRED],
  [
    'For SECURITY purposes, you can only request this after 59 seconds.',
    'A code was just sent. Wait a minute before asking for another.',
  ],
  ['token limit reached', 'Too many attempts just now. Wait a minute and try again.'],
  ['Invalid token', "That code doesn't match. Check the email and try again."],
  ['Network request failed', "Couldn't reach Saltmere. Check your connection and try again."],
  ['flow state not found', ELSE],
  [undefined, ELSE],
])('says for %p: %s', (message, sentence) => {
  expect(signInErrorMessage(message === undefined ? null : { message })).toBe(sentence);
});

it('finds no words in the answer of a broken backend', () => {
  // The address contains 'token', which would be worded as a wrong code if the status of 500 did
  // not blank the message first.
  const message = '{"status":500,"url":"https://backend.example/auth/v1/token?grant_type=pkce"}';
  expect(signInErrorMessage({ message, status: 500 })).toBe(ELSE);
});

// 60,000 less 59,500 leaves half a second, rounded up to 1. At 60,000 the wait is over, and a
// negative time means the clock was set back.
it.each([
  [20_000, 'A code is on its way. You can ask for another in 40 seconds.'],
  [59_500, 'A code is on its way. You can ask for another in 1 seconds.'],
  [60_000, null],
  [-3_600_000, null],
])('%p ms after the last code: %p', (elapsed, message) => {
  expect(resendWaitMessage(elapsed)).toBe(message);
});
