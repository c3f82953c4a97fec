import { createContext, type ReactNode, use, useEffect, useMemo, useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useMemberRepository } from '@/auth/useMemberRepository';
import {
  createReminderKeeper,
  type KeptReminders,
  NO_REMINDERS,
  type SetReminderOutcome,
} from '@/cards/reminders/reminder-keeper';
import {
  defaultReminderNotifier,
  type ReminderNotifier,
} from '@/cards/reminders/reminder-notifier';
import { asyncReminderStorage, type ReminderStorage } from '@/cards/reminders/reminder-storage';
import { type Event } from '@/data/events/event';
import { onListingChange } from '@/data/events/listing-changes';
import { createDefaultGoingRepository, type GoingEntry } from '@/data/marks/going-repository';
import { onAppActiveChange } from '@/platform/app-state';

export interface Reminders {
  /** A member is signed in, on a phone that can remind them. */
  available: boolean;
  /** How many minutes before the start the event's reminder comes. */
  leadFor: (eventId: string) => number | null;
  /** Without a lead it takes the reminder away. */
  setReminder: (event: Event, lead: number | null) => Promise<SetReminderOutcome>;
  forget: (eventIds: readonly string[]) => Promise<void>;
  /** Drops, moves and silences reminders as the going list says. Handed over while that is still being read. */
  reconcile: (going: Promise<readonly GoingEntry[]>) => Promise<void>;
  /** Does the same for one event, which has just been read. */
  syncEvent: (event: Event) => Promise<void>;
  /** Events whose reminder is being set. */
  busy: ReadonlySet<string>;
  openSettings: () => void;
}

const UNAVAILABLE: Reminders = {
  available: false,
  leadFor: () => null,
  setReminder: async () => 'unavailable',
  forget: async () => {},
  reconcile: async () => {},
  syncEvent: async () => {},
  busy: NO_REMINDERS.busy,
  openSettings: () => {},
};

const RemindersContext = createContext(UNAVAILABLE);

export function useReminders(): Reminders {
  return use(RemindersContext);
}

interface RemindersProviderProps {
  children: ReactNode;
  /** Null reminds nobody. It, the storage and the clock are taken as they are at first. */
  notifier?: ReminderNotifier | null;
  storage?: ReminderStorage;
  createGoingRepository?: typeof createDefaultGoingRepository;
  clock?: () => number;
}

/** The member's reminders, which follow the events they are going to. */
export function RemindersProvider({
  children,
  notifier = defaultReminderNotifier(),
  storage = asyncReminderStorage,
  createGoingRepository = createDefaultGoingRepository,
  clock = Date.now,
}: RemindersProviderProps) {
  const { status, user } = useAuth();
  const going = useMemberRepository(createGoingRepository);
  const member = user?.id ?? null;
  const restoring = status === 'restoring';
  const [kept, setKept] = useState<KeptReminders>(NO_REMINDERS);
  const [keeper] = useState(
    () => notifier && createReminderKeeper({ notifier, storage, clock, onChange: setKept }),
  );

  useEffect(() => {
    if (!restoring) return keeper?.open(member);
  }, [keeper, restoring, member]);

  const reminders = useMemo<Reminders>(() => {
    if (!notifier || !keeper || member === null) return UNAVAILABLE;
    const { reminders: own, busy } = kept.member === member ? kept : NO_REMINDERS;
    return {
      available: kept.member === member,
      leadFor: (eventId) => own.get(eventId)?.lead ?? null,
      setReminder: (event, lead) => keeper.set(member, event, lead),
      forget: (eventIds) => keeper.forget(member, eventIds),
      reconcile: (going) => keeper.followGoing(member, going),
      syncEvent: (event) => keeper.followEvent(member, event),
      busy,
      openSettings: () => void notifier.openSettings().catch(() => {}),
    };
  }, [notifier, keeper, member, kept]);

  useEffect(() => {
    if (!keeper || member === null || !going) return;
    const check = () => void keeper.followGoing(member, going.listMyGoing());
    check();
    const stopListening = onListingChange(() => {
      if (keeper.hasReminders()) check();
    });
    const stopWatching = onAppActiveChange((active) => {
      if (active && keeper.isGoingCheckDue()) check();
    });
    return () => {
      stopListening();
      stopWatching();
    };
  }, [keeper, member, going]);

  return <RemindersContext value={reminders}>{children}</RemindersContext>;
}
