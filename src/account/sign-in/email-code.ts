import { type EmailSignIn } from '@/auth/session/auth-client';

export const CODE_LENGTH = 6;
export const RESEND_INTERVAL_MS = 60_000;

const UNAVAILABLE = 'Email sign-in is not switched on yet.';

/** Stands in where the app has no backend to send codes. */
export const unavailableEmailSignIn: EmailSignIn = {
  sendCode: async () => {
    throw new Error(UNAVAILABLE);
  },
  verifyCode: async () => {
    throw new Error(UNAVAILABLE);
  },
};

function messageOf(failure: unknown): string {
  const { message, status } = (failure ?? {}) as { message?: unknown; status?: unknown };
  // Of a broken backend the sign-in library tells the whole answer, whose address has words too.
  if (typeof status === 'number' && status >= 500) return '';
  return typeof message === 'string' ? message : '';
}

export function isUnavailable(failure: unknown): boolean {
  return messageOf(failure) === UNAVAILABLE;
}

export function normalizeEmail(text: string): string {
  return text.trim().toLowerCase();
}

export function isEmailLike(text: string): boolean {
  return /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text.trim());
}

export function normalizeCode(text: string): string {
  return text.replace(/[^0-9]/g, '').slice(0, CODE_LENGTH);
}

export function isCompleteCode(text: string): boolean {
  return normalizeCode(text).length === CODE_LENGTH;
}

const JUST_SENT = 'A code was just sent. Wait a minute before asking for another.';

/** The first line with a word of the failure's message decides. */
const SENTENCES: readonly [words: readonly string[], sentence: string][] = [
  [
    ['access_denied', 'access denied'],
    'Google did not grant access. You can try again, or sign in with email instead.',
  ],
  [
    ['cannot sign in securely'],
    'This version of Saltmere cannot sign in with Google. Update the app, or use email instead.',
  ],
  [['without a code', 'could not be started'], "Google sign-in didn't finish. Please try again."],
  [['expired'], 'That code has expired. Send a new one and try again.'],
  [['security purposes', 'only request this after'], JUST_SENT],
  [['rate', 'too many', 'limit'], 'Too many attempts just now. Wait a minute and try again.'],
  [['invalid', 'incorrect', 'token'], "That code doesn't match. Check the email and try again."],
  [
    ['network', 'fetch', 'offline', 'connection'],
    "Couldn't reach Saltmere. Check your connection and try again.",
  ],
  [
    ['signups not allowed', 'signup is disabled'],
    'New accounts are not open just yet. Saltmere works without one.',
  ],
];

/** What a visitor reads in place of the backend's own words. */
export function signInErrorMessage(failure: unknown): string {
  const message = messageOf(failure).toLowerCase();
  const line = SENTENCES.find(([words]) => words.some((word) => message.includes(word)));
  return line?.[1] ?? 'Something went wrong on our side. Please try again in a moment.';
}

/** The last code went out, though its answer may have been lost. */
export function wasJustSent(failure: unknown): boolean {
  return signInErrorMessage(failure) === JUST_SENT;
}

/** How long to wait for the next code, for a visitor who asks too soon. */
export function resendWaitMessage(elapsedMs: number): string | null {
  // Below zero the phone's clock has been set back.
  if (elapsedMs < 0 || elapsedMs >= RESEND_INTERVAL_MS) return null;
  const seconds = Math.ceil((RESEND_INTERVAL_MS - elapsedMs) / 1000);
  return `A code is on its way. You can ask for another in ${seconds} seconds.`;
}
