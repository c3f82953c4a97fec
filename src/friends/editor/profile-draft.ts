/*
 * Turns a saved profile into editable fields, tells whether they differ from it, and words the
 * problem under a field. Problems come from two sources, the checks on the draft and what earlier
 * tries at saving brought back in Attempts, and both end in the same lines. These are pure
 * functions, so the caller keeps the draft and the attempts.
 */
import { type MemberCard, type Profile } from '@/data/members/member-records';
import {
  aboutProblem,
  cleanAbout,
  cleanDisplayName,
  HANDLE_MAX,
  handleAsTyped,
  nameProblem,
  nicknameProblem,
  type ProfileProblem,
  sameHandle,
  splitFullName,
  usernameProblem,
} from '@/data/members/member-text';
import {
  ABOUT_REFUSED,
  FIRST_NAME_MISSING,
  NAME_REFUSED,
  NICKNAME_REFUSED,
  NICKNAME_RESERVED,
  USERNAME_RESERVED,
  USERNAME_SHAPE,
  USERNAME_TAKEN,
} from '@/friends/editor/editor-words';

/** The editor’s fields, as typed. */
export interface ProfileDraft {
  firstName: string;
  lastName: string;
  nickname: string;
  handle: string;
  bio: string;
  discoverable: boolean;
  showsLikedEvents: boolean;
}

/**
 * A stored first name is used with its last name; otherwise the display name, or failing that the
 * suggested one, is split in two. Discovery starts on for a new profile, but for a saved one it is
 * on only if stored as exactly true.
 */
export function draftOf(saved: Profile | undefined, suggestedName?: string | null): ProfileDraft {
  return {
    ...(saved?.firstName
      ? { firstName: saved.firstName, lastName: saved.lastName ?? '' }
      : splitFullName(saved?.displayName ?? suggestedName ?? null)),
    nickname: saved?.nickname ?? '',
    handle: saved?.handle ?? '',
    bio: saved?.bio ?? '',
    discoverable: saved ? saved.discoverable === true : true,
    showsLikedEvents: saved?.showsLikedEvents === true,
  };
}

/** Never so for a name that the member has not confirmed as first and last. */
export function isUnchanged(draft: ProfileDraft, saved: Profile | undefined): boolean {
  if (!saved?.firstName || saved.nameConfirmed === false) return false;
  // Comparing with a draft of the saved profile, not the profile itself, makes a missing last name
  // "" on both sides; undefined would count as a change.
  const stored = draftOf(saved);
  return (
    cleanDisplayName(draft.firstName) === stored.firstName &&
    cleanDisplayName(draft.lastName) === stored.lastName &&
    cleanDisplayName(draft.nickname) === stored.nickname &&
    handleAsTyped(draft.handle) === stored.handle &&
    cleanAbout(draft.bio) === stored.bio &&
    draft.discoverable === stored.discoverable &&
    draft.showsLikedEvents === stored.showsLikedEvents
  );
}

/** For the older form, which knows one name. */
export function hasSameNames(username: string, name: string, saved?: MemberCard): boolean {
  // With nothing saved this is false, since the typed handle is a string and never equals
  // undefined.
  return handleAsTyped(username) === saved?.handle && cleanDisplayName(name) === saved.displayName;
}

/** What trying to save has shown so far. */
export interface Attempts {
  attempted: boolean;
  /**
   * Kept as the handle itself, not a flag, so the line goes once another is typed and returns if
   * this one is typed again.
   */
  takenHandle: string | null;
  refusal: ProfileProblem | null;
}

export type FieldProblems = Record<'name' | 'nickname' | 'handle' | 'bio', string | null>;

/**
 * A missing or bad name waits for the first try, so an untouched form doesn't open with a
 * complaint; the other fields can complain during typing.
 */
export function fieldProblems(draft: ProfileDraft, attempts: Attempts): FieldProblems {
  const { attempted, refusal } = attempts;
  return {
    name: attempted ? nameLine(draft, refusal) : null,
    nickname: nicknameLine([nicknameProblem(draft.nickname), refusal]),
    handle: handleLine(draft.handle, attempts),
    bio: aboutProblem(draft.bio) || refusal === 'bio-invalid' ? ABOUT_REFUSED : null,
  };
}

function nameLine({ firstName, lastName }: ProfileDraft, refusal: ProfileProblem | null) {
  if (!cleanDisplayName(firstName)) return FIRST_NAME_MISSING;
  return nameProblem(firstName, lastName) || refusal === 'name-invalid' ? NAME_REFUSED : null;
}

function nicknameLine(problems: (ProfileProblem | null)[]) {
  // The reserved line wins when the draft's check and the refusal name different problems.
  if (problems.includes('nickname-reserved')) return NICKNAME_RESERVED;
  return problems.includes('nickname-invalid') ? NICKNAME_REFUSED : null;
}

function handleLine(text: string, { attempted, takenHandle, refusal }: Attempts) {
  const typed = handleAsTyped(text);
  if (sameHandle(typed, takenHandle)) return USERNAME_TAKEN;
  const problems = [usernameProblem(text), refusal];
  if (problems.includes('handle-reserved')) return USERNAME_RESERVED;
  // One that is only too short may still be being typed.
  const canStillFit = typed.length <= HANDLE_MAX && /^\w*$/.test(typed);
  // Before a try, "ab" passes both parts of canStillFit and stays quiet; "a-b" fails the pattern,
  // so its problem shows at once. After a try, either one shows if it is invalid.
  return problems.includes('handle-invalid') && (attempted || !canStillFit) ? USERNAME_SHAPE : null;
}
