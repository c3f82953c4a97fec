import { isReminderLead } from '@/cards/reminders/reminder-rules';
import { isRow } from '@/data/backend/row-fields';
import { createStoredRecords } from '@/platform/storage/stored-records';

export interface StoredReminder {
  lead: number;
  /** The event's own, when the reminder was set or moved last. */
  startTime: string;
  /** In milliseconds since the epoch. */
  fireAt: number;
  title: string;
  body: string;
  /** Nothing is to come: for now, as the event cannot be reminded of, or because it has come. */
  silent?: 'waiting' | 'done';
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

function readReminders(stored: unknown): StoredReminders {
  if (!isRow(stored)) return new Map();
  return new Map(
    Object.entries(stored).filter((entry): entry is [string, StoredReminder] =>
      isStoredReminder(entry[1]),
    ),
  );
}

const records = createStoredRecords<StoredReminders>({
  read: readReminders,
  write: Object.fromEntries,
});

/** The keys whose last read failed, each with the events that were saved under it since. */
const unread = new Map<string, Set<string>>();

/** Reminders that could not be read are not the member’s to lose by setting another. */
async function withUnread(key: string, reminders: StoredReminders): Promise<StoredReminders> {
  const savedSince = unread.get(key);
  if (!savedSince) return reminders;
  for (const eventId of reminders.keys()) savedSince.add(eventId);
  const stored = [...((await records.load(key)) ?? [])];
  return new Map([...stored.filter(([eventId]) => !savedSince.has(eventId)), ...reminders]);
}

export const asyncReminderStorage: ReminderStorage = {
  async load(accountId) {
    const key = REMINDER_STORAGE_PREFIX + accountId;
    try {
      const stored = await records.load(key);
      unread.delete(key);
      return stored ?? new Map();
    } catch {
      unread.set(key, new Set());
      return new Map();
    }
  },
  async save(accountId, reminders) {
    const key = REMINDER_STORAGE_PREFIX + accountId;
    const all = await withUnread(key, reminders);
    await (all.size === 0 ? records.remove(key) : records.replace(key, all));
  },
};
