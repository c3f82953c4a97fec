/*
 * Cleans and judges the names, handles and about lines that members type. Each check returns null
 * for a text that may stand, or a word from PROFILE_PROBLEMS, and profileProblem runs them in
 * order over a whole form. Handles are compared in lower case, while names and about lines go
 * through cleanText first and are measured in code points.
 */
import { cleanText, countCodePoints, hasRefusedCharacter } from '@/common/typed-text';

/** What a member may call themselves. The backend holds to the same rules, in the same words. */

export const HANDLE_PATTERN = /^[a-z0-9_]{3,20}$/;
/**
 * Same as HANDLE_PATTERN but for capitals, for a handle as typed. The upper bound in both has to
 * agree with HANDLE_MAX.
 */
export const USERNAME_PATTERN = /^[A-Za-z0-9_]{3,20}$/;
export const HANDLE_MAX = 20;
export const DISPLAY_NAME_MAX = 40;
/**
 * nicknameProblem measures through displayNameProblem, which reads DISPLAY_NAME_MAX, so a separate
 * limit here would need a check of its own.
 */
export const NICKNAME_MAX = DISPLAY_NAME_MAX;
export const ABOUT_MAX = 160;

const PRODUCT_WORD = 'saltmere';

const STAFF_WORDS = [
  'admin',
  'support',
  'moderator',
  'official',
  'staff',
  'help',
  'team',
  'root',
  'system',
];

export const RESERVED_HANDLES: readonly string[] = [PRODUCT_WORD, ...STAFF_WORDS];

export const PROFILE_PROBLEMS = [
  'handle-invalid',
  'handle-reserved',
  'name-invalid',
  'nickname-invalid',
  'nickname-reserved',
  'bio-invalid',
] as const;
export type ProfileProblem = (typeof PROFILE_PROBLEMS)[number];

type HandleProblem = 'handle-invalid' | 'handle-reserved';

export function handleAsTyped(text: string): string {
  return text.trim().replace(/^@/, '');
}

export function normalizeHandle(text: string): string {
  return handleAsTyped(text).toLowerCase();
}

export function withoutAtSigns(text: string): string {
  return text.replace(/^@+/, '');
}

/**
 * Two missing handles are not the same handle, so null never matches null.
 */
export function sameHandle(a: string | null, b: string | null): boolean {
  return a !== null && b !== null && a.toLowerCase() === b.toLowerCase();
}

/** Of a handle that must be given. */
export function handleProblem(text: string): HandleProblem | null {
  const handle = normalizeHandle(text);
  if (!HANDLE_PATTERN.test(handle)) return 'handle-invalid';
  // Staff words are refused only as the whole handle, the product word also at its start: 'admin'
  // and 'saltmere_fan' are reserved, 'sysadmin' is not.
  return RESERVED_HANDLES.includes(handle) || handle.startsWith(PRODUCT_WORD)
    ? 'handle-reserved'
    : null;
}

/** Of a handle that may be left empty. */
export function usernameProblem(text: string): HandleProblem | null {
  const typed = handleAsTyped(text);
  if (!typed) return null;
  // The pattern is tested before lowercasing, since some characters beyond ASCII, such as the
  // Kelvin sign, turn into plain letters in lower case and would then pass.
  return USERNAME_PATTERN.test(typed) ? handleProblem(typed) : 'handle-invalid';
}

export function cleanDisplayName(text: string): string {
  return cleanText(text);
}

export function displayNameProblem(text: string): 'name-invalid' | null {
  const name = cleanText(text);
  const fits = name !== '' && countCodePoints(name) <= DISPLAY_NAME_MAX;
  return fits && !name.includes('@') && !hasRefusedCharacter(name) ? null : 'name-invalid';
}

export function nameProblem(firstName: string, lastName: string | null): 'name-invalid' | null {
  // The first name is judged alone so that a last name cannot make up for a blank one; then both
  // are measured together, with the space between them.
  return displayNameProblem(firstName) ?? displayNameProblem(`${firstName} ${lastName ?? ''}`);
}

export function splitFullName(text: string | null): { firstName: string; lastName: string } {
  // Splitting '' gives [''], so null or blank text yields two empty names.
  const [firstName = '', ...rest] = cleanText(text ?? '').split(' ');
  return { firstName, lastName: rest.join(' ') };
}

export function nicknameProblem(text: string): 'nickname-invalid' | 'nickname-reserved' | null {
  if (!cleanText(text)) return null;
  if (displayNameProblem(text)) return 'nickname-invalid';
  // Spaces and punctuation are taken out before comparing, so 'Ad-min!' is read as 'admin' and
  // 'The Salt Mere Crew' as 'thesaltmerecrew'. The product word is refused anywhere, a staff word
  // only when nothing else remains, which lets 'Admiral' through.
  const bare = text.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '');
  return bare.includes(PRODUCT_WORD) || STAFF_WORDS.includes(bare) ? 'nickname-reserved' : null;
}

export function cleanAbout(text: string): string {
  return cleanText(text);
}

/**
 * An empty text is no problem, and unlike names it may hold an at sign.
 */
export function aboutProblem(text: string): 'bio-invalid' | null {
  const about = cleanText(text);
  return countCodePoints(about) > ABOUT_MAX || hasRefusedCharacter(about) ? 'bio-invalid' : null;
}

export interface ProfileTexts {
  firstName: string;
  lastName?: string | null;
  nickname?: string | null;
  handle?: string | null;
  bio?: string | null;
}

/** The first problem of a whole profile, from the top of its form. */
export function profileProblem(texts: ProfileTexts): ProfileProblem | null {
  return (
    nameProblem(texts.firstName, texts.lastName ?? null) ??
    nicknameProblem(texts.nickname ?? '') ??
    usernameProblem(texts.handle ?? '') ??
    aboutProblem(texts.bio ?? '')
  );
}
