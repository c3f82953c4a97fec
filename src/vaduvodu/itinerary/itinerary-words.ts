/**
 * Holds the fixed labels for plan notices and the lines that depend on a count or a kind.
 */
export const VADUVODU_NOTICES_HEADING = 'What changed';
export const VADUVODU_NOTICE_REMOVE = 'Remove';
export const VADUVODU_ADD_TO_MINE = 'Add to my Vaduvodu';
export const VADUVODU_ADD_TO_MINE_HINT =
  "Adds it to the Vaduvodu you're making on this phone. This one doesn't change.";
export const VADUVODU_CALENDAR_HELP = 'Open an event to add it to your calendar.';

export function vaduvoduGoneHeading(count: number): string {
  return `No longer on Saltmere (${count})`;
}

/**
 * Any kind other than 'cancelled' is worded as postponed.
 */
export function vaduvoduEventNoticeLine(kind: string, title: string): string {
  return `${kind === 'cancelled' ? 'Cancelled' : 'Postponed'}: ${title}`;
}

/**
 * Below notices, "other" sets these events apart from those already named: 3 gives "3 other events
 * are no longer available."
 */
export function vaduvoduUnavailableLine(count: number, belowNotices: boolean): string {
  const other = belowNotices ? ' other' : '';
  return count === 1
    ? `One${other} event is no longer available.`
    : `${count}${other} events are no longer available.`;
}
