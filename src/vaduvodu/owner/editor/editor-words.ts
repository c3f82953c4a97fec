/**
 * Holds the fixed texts of the edit form: labels for its field and buttons, and what it says when
 * there is nothing to add or save.
 */
export const EDIT_TITLE_LABEL = 'Name';
export const EDIT_SORT_BY_TIME = 'Sort by time';
export const EDIT_MOVE_EARLIER = 'Move earlier';
export const EDIT_MOVE_LATER = 'Move later';
export const EDIT_ADD_FROM_DRAFT = 'Add events from your Vaduvodu draft';
export const EDIT_DRAFT_NOTHING_NEW =
  "Your Vaduvodu draft has nothing to add that isn't already here.";
export const EDIT_NEEDS_AN_EVENT =
  'A Vaduvodu needs at least one event. To remove them all, delete it instead.';
