import { isReminderLead } from '@/cards/reminders/reminder-rules';
import { isRow } from '@/data/backend/row-fields';
import { phoneStorage } from '@/platform/storage/storage';

export interface StoredReminder {
  lead: number;
  /** The event's own, when the reminder was set or moved last. */
  startTime: string;
  /** In milliseconds since the epoch. */
  fireAt: number;
  title: string;
  body: string;
}

/** One member's reminders, by event. */
export type StoredReminders = ReadonlyMap<string, StoredReminder>;

export interface ReminderStorage {
  load: (accountId: string) => Promise<StoredReminders>;
  save: (accountId: string, reminders: StoredReminders) => Promise<void>;
}

export const REMINDER_STORAGE_PREFIX = 'saltmere.event-reminders.v1:';

function isStoredReminder(value: unknown): value is StoredReminder {
  if (!isRow(value)) return false;
  const { lead, startTime, fireAt, title, body } = value;
  return (
    isReminderLead(lead) &&
    typeof fireAt === 'number' &&
    [startTime, title, body].every((text) => typeof text === 'string')
  );
}

function readReminders(text: string | null): StoredReminders {
  const stored: unknown = JSON.parse(text ?? '{}');
  if (!isRow(stored)) return new Map();
  return new Map(
    Object.entries(stored).filter((entry): entry is [string, StoredReminder] =>
      isStoredReminder(entry[1]),
    ),
  );
}

export const asyncReminderStorage: ReminderStorage = {
  async load(accountId) {
    try {
      return readReminders(await phoneStorage.getItem(REMINDER_STORAGE_PREFIX + accountId));
    } catch {
      return new Map();
    }
  },
  async save(accountId, reminders) {
    const key = REMINDER_STORAGE_PREFIX + accountId;
    if (reminders.size === 0) await phoneStorage.removeItem(key);
    else await phoneStorage.setItem(key, JSON.stringify(Object.fromEntries(reminders)));
  },
};
