/*
 * Turns what is typed as a username or a name into the message to show for it, or null when there
 * is nothing to say. The checks run in order and the first that matches wins, so their order
 * decides the wording.
 */
import { countCodePoints } from '@/common/typed-text';
import {
  cleanDisplayName,
  DISPLAY_NAME_MAX,
  displayNameProblem,
  HANDLE_MAX,
  HANDLE_PATTERN,
  handleProblem,
  withoutAtSigns,
} from '@/data/members/member-text';

/**
 * Capitals are lowered here, so they do not reach the character check in handleFieldMessage as
 * errors.
 */
export function typedHandle(text: string): string {
  return withoutAtSigns(text).toLowerCase();
}

/** What is only missing or too short is said once the member has tried to save. */
export function handleFieldMessage(
  handle: string,
  attempted: boolean,
  taken: string | null,
): string | null {
  // Compared with the exact username that was refused, so the message goes as soon as the text
  // differs.
  if (handle === taken) return 'That username is taken. Try another.';
  if (handle === '') return attempted ? 'Choose a username, 3 to 20 characters.' : null;
  if (/[^a-z0-9_]/.test(handle)) return 'Use only lowercase letters, numbers and underscores.';
  if (handle.length > HANDLE_MAX) return 'A username can be up to 20 characters.';
  // Wrong characters and excess length have returned by now, so a mismatch is put down to being
  // too short.
  if (!HANDLE_PATTERN.test(handle)) {
    return attempted ? 'A username needs at least 3 characters.' : null;
  }
  return handleProblem(handle) ? 'That username is kept for Saltmere. Choose another.' : null;
}

export function nameFieldMessage(name: string, attempted: boolean): string | null {
  // Length is measured on the cleaned name, so a name that cleans to nothing counts as missing.
  const length = countCodePoints(cleanDisplayName(name));
  if (length === 0) return attempted ? 'Add the name friends will see.' : null;
  if (length > DISPLAY_NAME_MAX) return `Keep it to ${DISPLAY_NAME_MAX} characters or fewer.`;
  if (name.includes('@')) return "A name can't include @.";
  return displayNameProblem(name)
    ? 'That name has a hidden character in it. Try typing it again.'
    : null;
}
