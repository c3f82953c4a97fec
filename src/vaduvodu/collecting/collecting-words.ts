/**
 * Holds the wording of the collecting screen: constants for fixed text, and functions where a
 * count or a title has to be worked in.
 */
export const VADUVODU_DRAFT_STATE = 'Your Vaduvodu, only on this phone';
export const VADUVODU_DRAFT_STATE_BODY = 'Nothing is shared until you create a link.';
export const VADUVODU_EMPTY_BODY =
  'Tap + Vaduvodu on an event, or Add to your Vaduvodu on its page. One event is a plan; a few make a night of it.';
export const VADUVODU_FIND_EVENTS = 'Find events to add';
export const VADUVODU_ADD_MORE = 'Add more events';
export const VADUVODU_ADD_MORE_HINT =
  'Opens upcoming events to add, then brings you back to your Vaduvodu';
export const VADUVODU_SINGLE_NOTE = 'One event is a plan too. Add another to make a night of it.';
export const VADUVODU_REMOVE_PAST_HINT = 'Takes the events marked as over out of your Vaduvodu';
export const VADUVODU_CHANGED_NOTE =
  'Your Vaduvodu has changed since you created its link. Creating a link now makes a new one; the first keeps its events. To change that one, open it in My Vaduvodus.';

/**
 * Only exactly 1 takes the singular, so 0 would read "0 events are no longer on Saltmere"; the
 * screen shows the note only for counts above 0.
 */
export function vaduvoduPrunedNote(count: number): string {
  return count === 1
    ? 'One event is no longer on Saltmere, so it was taken out.'
    : `${count} events are no longer on Saltmere, so they were taken out.`;
}

/**
 * The count stands in brackets, so one wording serves for 1 and for 5.
 */
export function vaduvoduRemovePastLabel(count: number): string {
  return `Remove past events (${count})`;
}

/**
 * Unlike the label above, this has the number inside the sentence and needs a singular form.
 */
export function vaduvoduRemovedPastNote(count: number): string {
  return count === 1 ? 'Removed 1 past event.' : `Removed ${count} past events.`;
}

export function vaduvoduRemovedNote(title: string): string {
  return `Removed ${title}.`;
}
