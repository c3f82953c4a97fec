/*
 * Holds the wording for collecting events in a Vaduvodu: constants for labels, hints and toasts,
 * and functions where the words depend on a count or on whether an event is in the draft.
 * `vaduvoduEventCount` words a number of events for the account row here and for the entrances
 * that import it.
 */
import { counted } from '@/common/counted';

export const VADUVODU_ADD_LABEL = 'Add to Vaduvodu';
export const VADUVODU_ADDED_LABEL = 'In your Vaduvodu';
export const VADUVODU_ADD_HINT = 'Adds this event to your Vaduvodu';
export const VADUVODU_REMOVE_HINT = 'Removes it from your Vaduvodu';

export const VADUVODU_TOAST_ADDED = 'Added to your Vaduvodu';
export const VADUVODU_TOAST_REMOVED = 'Removed from your Vaduvodu';
export const VADUVODU_UNDO = 'Undo';
export const VADUVODU_TOAST_UNDO_ADD_HINT = 'Takes it back out of your Vaduvodu';
export const VADUVODU_UNDO_HINT = 'Puts it back in your Vaduvodu, where it was';
/**
 * The 100 is written out, so it has to change together with `VADUVODU_MOST_EVENTS` in the draft
 * rules.
 */
export const VADUVODU_UNDO_FULL =
  "There isn't room to put it back: a Vaduvodu holds up to 100 events.";
export const VADUVODU_TOAST_OPEN = 'Open';
export const VADUVODU_TOAST_OPEN_LABEL = 'Open your Vaduvodu';
export const VADUVODU_TOAST_OPEN_HINT = 'Goes to your Vaduvodu, where you can share it';
export const VADUVODU_PROMISE =
  'Collect things you might do. Share one link. Make a plan together.';
export const VADUVODU_VS_SAVED =
  'Saved is your own list. A Vaduvodu is a set of ideas to share with someone.';

export const VADUVODU_ACCOUNT_ROW = 'Your Vaduvodu';
export const VADUVODU_ACCOUNT_ROW_HINT = "Opens the Vaduvodu you're collecting on this phone";
export const MY_VADUVODUS_LABEL = 'My Vaduvodus';

export function vaduvoduEventCount(count: number): string {
  return counted(count, 'event');
}

/**
 * The count is tested first, so an empty draft gets the invitation even when `hasLink` is true.
 */
export function vaduvoduAccountRowDetail(count: number, hasLink: boolean): string {
  if (count === 0) return 'Collect things you might do, then share one link';
  return `${vaduvoduEventCount(count)} · ${hasLink ? 'Link made' : 'Only on this phone'}`;
}

/**
 * Gives the bare number, zero included: an empty draft reads 'Open your Vaduvodu (0)'.
 */
export function vaduvoduAccountOpenLabel(count: number): string {
  return `Open your Vaduvodu (${count})`;
}

/** What a screen reader says of a button that adds an event or takes it out. */
export function vaduvoduToggleWords(inDraft: boolean) {
  return inDraft
    ? { accessibilityLabel: VADUVODU_ADDED_LABEL, accessibilityHint: VADUVODU_REMOVE_HINT }
    : { accessibilityLabel: VADUVODU_ADD_LABEL, accessibilityHint: VADUVODU_ADD_HINT };
}
export const PLAN_WITH_FRIENDS_OPEN_HINT = 'Opens your Vaduvodu, where you can share it';
