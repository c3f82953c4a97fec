/**
 * Holds the words of the going button, its hints and failure notes, and of the list of events the
 * member goes to. Fixed texts are constants; texts that depend on a number are built by functions.
 * Some tests spell these sentences out letter by letter, so new wording has to be changed there
 * too.
 */
export const GOING_LABEL = "I'm going";
export const GOING_ACTIVE_LABEL = 'Going';
export const GOING_ACCOUNT_NOTE = "Sign in to say you're going.";
export const GOING_FAILED_NOTE = "That didn't go through. Check your connection and try again.";
export const GOING_CLOSED_NOTE = 'This event has ended or is no longer listed.';
export const GOING_LOAD_FAILED_NOTE = "Couldn't load this. Tap to try again.";
export const GOING_ADD_HINT = 'Counts you as going. Others see only the total, never who.';
export const GOING_REMOVE_HINT = 'Takes you out of the going count.';
export const GOING_RELOAD_HINT = 'Loads it again';

export const GOING_LIST_SUBTITLE = 'Events you plan to go to, soonest first.';
export const GOING_LIST_SIGNED_OUT = "Sign in on Account to see what you're going to.";
export const GOING_LIST_EMPTY = "Nothing yet. Tap I'm going on an event and it will be here.";
export const GOING_LIST_FAILED =
  "Couldn't load what you're going to. Check your connection and try again.";
export const GOING_LIST_RETRY = 'Try again';
export const GOING_LIST_REMOVE = 'Remove';
export const GOING_LIST_REMOVE_HINT = "Takes back that you're going";
/**
 * Follows the button's note: rewording that one changes both places.
 */
export const GOING_LIST_REMOVE_FAILED = GOING_FAILED_NOTE;

/**
 * Has no word for zero; `GoingToggle` asks for this text only when the count is above 0.
 */
export function goingCount(count: number): string {
  return `${count} going`;
}

/** What the list says of marks whose events it can't show. */
export function goingListRest(count: number): string {
  return count === 1
    ? "One event you said you're going to is over or no longer listed."
    : `${count} events you said you're going to are over or no longer listed.`;
}

/**
 * Needs the same count as `goingListRest`, so that sentence and button agree: 1 gives "Remove it",
 * 2 gives "Remove them".
 */
export function goingListRestAction(count: number): string {
  return count === 1 ? 'Remove it' : 'Remove them';
}
