/** What stands in the way of a video, read from the messages of the player's page. */

export type VideoFailure = 'not-embeddable' | 'unavailable';
/**
 * Kept out of `VideoFailure` because it says nothing about the video itself, and so has no entry
 * in the text record.
 */
export type PlayerFailure = VideoFailure | 'unreachable';

export const PLAYER_FAILURE_TEXT: Record<VideoFailure, string> = {
  'not-embeddable': "This video can't play inside Saltmere.",
  unavailable: "This video isn't available right now.",
};
export const PLAYER_UNREACHABLE_TEXT =
  "Couldn't load YouTube's player. Check your connection and try again.";

/**
 * A code in neither list, such as 5, gives null.
 */
export function failureOfCode(code: number): VideoFailure | null {
  if ([101, 150, 153].includes(code)) return 'not-embeddable';
  return [100, 2].includes(code) ? 'unavailable' : null;
}

/**
 * The return type is only a claim about the parsed value. `150` or `[]` parses too, but has no
 * `type`, and so counts as no failure.
 */
function messageOf(data: unknown): { type?: unknown; code?: unknown } | null {
  try {
    return typeof data === 'string' ? JSON.parse(data) : null;
  } catch {
    return null;
  }
}

/**
 * `?? {}` lets a null message be taken apart as well. An error needs a numeric code: 150 gives
 * 'not-embeddable', "150" gives null.
 */
export function playerFailureOf(data: unknown): PlayerFailure | null {
  const { type, code } = messageOf(data) ?? {};
  if (type === 'unreachable') return 'unreachable';
  return type === 'error' && typeof code === 'number' ? failureOfCode(code) : null;
}
