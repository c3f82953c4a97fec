/**
 * Supplies the wording for event reminders: fixed labels and messages, plus sentences that name
 * how long before the start a reminder comes. Leads are counts of minutes, and one map turns them
 * into words for the offer, the confirmation and the hint alike.
 */
export const REMINDER_CHOICES_LABEL = 'Remind me';
export const REMINDER_OFF_LABEL = 'Off';
export const REMINDER_OFF_HINT = 'Turns the reminder off';
export const REMINDER_OTHER_TIMES = 'Other times';
export const REMINDER_NO_TIME = 'No reminder for this one: its start time isn’t listed.';
export const REMINDER_DENIED = 'Notifications are off for Saltmere, so there’s no reminder.';
export const REMINDER_BLOCKED =
  'Notifications are off for Saltmere. Turn them on in Settings to get reminders.';
export const REMINDER_OPEN_SETTINGS = 'Open Settings';
export const REMINDER_FAILED = 'Couldn’t set that reminder. Try again.';
export const REMINDER_UNAVAILABLE = 'It starts too soon for that reminder.';
export const REMINDER_NOTE = 'On this phone only. It may arrive a few minutes late.';

const LEAD_LABELS: ReadonlyMap<number, string> = new Map([
  [30, '30 min'],
  [60, '1 hour'],
  [120, '2 hours'],
  [1440, '1 day'],
]);

/**
 * Looks up an exact match only: 1440 gives "1 day", while 45 gives undefined. The sentence
 * builders below insert the result unchecked, so pass them only 30, 60, 120 or 1440.
 */
export function leadLabel(lead: number): string | undefined {
  return LEAD_LABELS.get(lead);
}

export function reminderOffer(lead: number): string {
  return `Remind me ${leadLabel(lead)} before`;
}

export function reminderSet(lead: number): string {
  return `Reminder ${leadLabel(lead)} before it starts`;
}

export function reminderChoiceHint(lead: number): string {
  return `Reminds you ${leadLabel(lead)} before it starts, on this phone`;
}
