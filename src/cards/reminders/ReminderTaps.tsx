import { router, useNavigationContainerRef } from 'expo-router';
import { useEffect } from 'react';

import {
  defaultReminderNotifier,
  type ReminderNotifier,
} from '@/cards/reminders/reminder-notifier';
import { eventAppPath } from '@/common/event-links';
import { type Page } from '@/shell/tab-state';

interface ReminderTapsProps {
  notifier?: ReminderNotifier | null;
  open?: (eventId: string) => void;
}

/** Opens the event of each reminder that is tapped. */
export function ReminderTaps({ notifier = defaultReminderNotifier(), open }: ReminderTapsProps) {
  const navigation = useNavigationContainerRef();

  useEffect(() => {
    if (!notifier) return;
    const openPage = (eventId: string) => {
      const push = () => {
        // Often the app was left on the very page, where the reminder was set.
        const page = navigation.getCurrentRoute() as Page | undefined;
        const { id } = (page?.params ?? {}) as { id?: string };
        if (page?.name === 'event/[id]' && id === eventId) return;
        router.push(eventAppPath(eventId));
      };
      if (navigation.isReady()) {
        push();
        return;
      }
      // The tap that opened the app comes before there are pages.
      const stopWaiting = navigation.addListener('ready', () => {
        stopWaiting();
        push();
      });
    };
    const launchedBy = notifier.takeLaunchEventId();
    if (launchedBy) (open ?? openPage)(launchedBy);
    return notifier.onTap(open ?? openPage);
  }, [notifier, open, navigation]);

  return null;
}
