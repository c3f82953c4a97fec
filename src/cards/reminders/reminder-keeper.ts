import { type ReminderNotifier } from '@/cards/reminders/reminder-notifier';
import {
  availableLeads,
  reminderContent,
  reminderFireAt,
  reminderStart,
} from '@/cards/reminders/reminder-rules';
import {
  type ReminderStorage,
  type StoredReminder,
  type StoredReminders,
} from '@/cards/reminders/reminder-storage';
import { DAY, MINUTE } from '@/common/zoned-time';
import { type Event } from '@/data/events/event';
import { type GoingEntry } from '@/data/marks/going-repository';
import { isUpcomingOrCurrent } from '@/shell/live-state';

const GOING_CHECK_MS = 300_000;

/** What is over is kept for as long as the phone's clock may be wrong: past that, no backend answers. */
const CLOCK_ERROR_MS = 90 * DAY;

export type SetReminderOutcome =
  | 'set'
  | 'off'
  /** Notifications are off; the phone may ask the member again. */
  | 'denied'
  /** Notifications are off, and only the phone's settings turn them on. */
  | 'blocked'
  | 'failed'
  /** The member's reminders are not loaded yet, or the event is too close for this lead. */
  | 'unavailable';

export interface KeptReminders {
  /** The member's id; null while signed out or still loading. */
  member: string | null;
  /** Those that are to come. */
  reminders: StoredReminders;
  /** Events whose reminder is being set. */
  busy: ReadonlySet<string>;
}

export const NO_REMINDERS: KeptReminders = {
  member: null,
  reminders: new Map(),
  busy: new Set(),
};

interface ReminderKeeperOptions {
  notifier: ReminderNotifier;
  storage: ReminderStorage;
  clock: () => number;
  /** Told of each change. */
  onChange: (kept: KeptReminders) => void;
}

/**
 * Keeps the phone's notifications in line with one member's reminders. Everything is done in turn,
 * and on behalf of the member who asked: it comes to nothing once another one's are open.
 */
export function createReminderKeeper({
  notifier,
  storage,
  clock,
  onChange,
}: ReminderKeeperOptions) {
  let kept = NO_REMINDERS;
  /** With the silent ones. */
  let all = NO_REMINDERS.reminders;
  let lastTask: Promise<unknown> = Promise.resolve();
  /** A logical clock, to tell a stale answer from a newer change. */
  let moment = 0;
  /** When each reminder was set or followed its event last. */
  const changedAt = new Map<string, number>();
  let listAskedAt = 0;
  let goingReadAt = 0;

  function inTurn<Result>(task: () => Promise<Result>): Promise<Result> {
    const result = lastTask.then(task);
    lastTask = result.catch(() => {});
    return result;
  }

  function change(changes: Partial<KeptReminders>) {
    kept = { ...kept, ...changes };
    onChange(kept);
  }

  function take(member: string | null, reminders: StoredReminders) {
    all = reminders;
    const toCome = [...all].filter(([, { silent, fireAt }]) => !silent && fireAt > clock());
    change({ member, reminders: new Map(toCome) });
  }

  async function keep(member: string, reminders: StoredReminders) {
    take(member, reminders);
    await storage.save(member, reminders).catch(() => {});
  }

  function markBusy(eventId: string, isBusy: boolean) {
    const others = [...kept.busy].filter((id) => id !== eventId);
    change({ busy: new Set(isBusy ? [...others, eventId] : others) });
  }

  const cancel = (eventId: string) => notifier.cancel(eventId).catch(() => {});
  const schedule = (eventId: string, { title, body, fireAt }: StoredReminder) =>
    notifier.schedule({ eventId, title, body, fireAt });

  function plan(event: Event, start: number, lead: number): StoredReminder {
    const fireAt = reminderFireAt(start, lead);
    return { lead, startTime: event.startTime, fireAt, ...reminderContent(event, lead) };
  }

  /**
   * The reminder as the event now has it, silent while there is nothing to remind of: an event that
   * is postponed, or whose start is wrong, may come back. Nothing when the member no longer goes.
   */
  async function follow(
    eventId: string,
    reminder: StoredReminder,
    event: Event | null | undefined,
  ): Promise<StoredReminder | null> {
    const now = clock();
    const start = event ? reminderStart(event) : null;
    const next = event && start !== null ? plan(event, start, reminder.lead) : null;
    const hasCome = !reminder.silent && next?.fireAt === reminder.fireAt;
    const isDone = reminder.fireAt <= now && (hasCome || reminder.silent === 'done');

    if (next && next.fireAt > now && !isDone) {
      const keys = ['fireAt', 'title', 'body', 'silent'] as const;
      if (keys.every((key) => next[key] === reminder[key])) return next;
      return schedule(eventId, next).then(
        () => next,
        () => reminder,
      );
    }
    // Phones may be minutes late: one whose time has come can still be on its way.
    const isOnItsWay = next !== null && isDone && now < reminder.fireAt + reminder.lead * MINUTE;
    if (!isOnItsWay) await cancel(eventId);

    const isOver = isDone || (event && !isUpcomingOrCurrent(event, now));
    const isLongPast = reminder.fireAt <= now - CLOCK_ERROR_MS;
    if (event === undefined || (isOver && isLongPast)) return null;
    return { ...reminder, silent: isDone ? 'done' : 'waiting' };
  }

  async function choose(
    member: string,
    event: Event,
    lead: number | null,
  ): Promise<SetReminderOutcome> {
    if (kept.member !== member) return 'unavailable';
    const reminders = new Map(all);
    if (lead === null) {
      await cancel(event.id);
      reminders.delete(event.id);
      await keep(member, reminders);
      return 'off';
    }
    const start = reminderStart(event);
    const isTooLate = () => !availableLeads(event, clock()).includes(lead);
    if (start === null || isTooLate()) return 'unavailable';

    let permission = await notifier.permission();
    if (!permission.granted && permission.canAskAgain) {
      permission = await notifier.requestPermission();
    }
    if (!permission.granted) return permission.canAskAgain ? 'denied' : 'blocked';
    // The phone's question may have stood for a while.
    if (isTooLate()) return 'unavailable';

    const reminder = plan(event, start, lead);
    try {
      await schedule(event.id, reminder);
    } catch {
      return 'failed';
    }
    changedAt.set(event.id, ++moment);
    await keep(member, reminders.set(event.id, reminder));
    return 'set';
  }

  return {
    /** Loads and schedules a member's reminders; null cancels all. Returns a function that aborts. */
    open(member: string | null): () => void {
      let wanted = true;
      void inTurn(async () => {
        const reminders = member === null ? NO_REMINDERS.reminders : await storage.load(member);
        if (!wanted) return;
        const fromAnother = kept.member !== null && kept.member !== member;
        take(member, reminders);

        const scheduled = await notifier.scheduledEventIds().catch(() => []);
        const isRight = (id: string) => all.has(id) && all.get(id)!.silent !== 'waiting';
        const right = new Set(fromAnother ? [] : scheduled.filter(isRight));
        await Promise.all(scheduled.filter((id) => !right.has(id)).map(cancel));
        for (const [eventId, reminder] of kept.reminders) {
          if (!right.has(eventId)) await schedule(eventId, reminder).catch(() => {});
        }
      });
      return () => {
        wanted = false;
      };
    },

    async set(member: string, event: Event, lead: number | null): Promise<SetReminderOutcome> {
      if (kept.member !== member || kept.busy.has(event.id)) return 'unavailable';
      markBusy(event.id, true);
      try {
        return await inTurn(() => choose(member, event, lead));
      } finally {
        markBusy(event.id, false);
      }
    },

    forget(member: string, eventIds: readonly string[]): Promise<void> {
      return inTurn(async () => {
        if (kept.member !== member) return;
        await Promise.all(eventIds.map(cancel));
        const reminders = new Map(all);
        eventIds.forEach((id) => reminders.delete(id));
        await keep(member, reminders);
      });
    },

    followEvent(member: string, event: Event): Promise<void> {
      return inTurn(async () => {
        const reminder = all.get(event.id);
        if (kept.member !== member || !reminder) return;
        const reminders = new Map(all);
        const next = await follow(event.id, reminder, event);
        changedAt.set(event.id, ++moment);
        if (next) reminders.set(event.id, next);
        else reminders.delete(event.id);
        await keep(member, reminders);
      });
    },

    /** Given the going list as it is asked for: what changes meanwhile is newer than its answer. */
    async followGoing(member: string, going: Promise<readonly GoingEntry[]>): Promise<void> {
      const askedAt = ++moment;
      goingReadAt = clock();
      const entries = await going.catch(() => null);
      if (!entries) return;
      await inTurn(async () => {
        if (kept.member !== member || askedAt < listAskedAt) return;
        listAskedAt = askedAt;
        const events = new Map(entries.map(({ eventId, event }) => [eventId, event]));
        const reminders = new Map<string, StoredReminder>();
        for (const [eventId, reminder] of all) {
          const newer = (changedAt.get(eventId) ?? 0) > askedAt;
          const next = newer ? reminder : await follow(eventId, reminder, events.get(eventId));
          if (next) reminders.set(eventId, next);
        }
        await keep(member, reminders);
      });
    },

    hasReminders: () => all.size > 0,

    /** The going list was last asked for a while ago. */
    isGoingCheckDue: () => Math.abs(clock() - goingReadAt) >= GOING_CHECK_MS,
  };
}
