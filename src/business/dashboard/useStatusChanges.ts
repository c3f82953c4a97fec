import { useState } from 'react';

import {
  type BusinessDashboard,
  type BusinessEventStatus,
  type DashboardEvent,
} from '@/data/business/business-records';
import { type BusinessResult } from '@/data/business/business-repository';

interface StatusChange {
  eventId: string;
  status: BusinessEventStatus;
  isMade: boolean;
}

interface DashboardReading {
  answer?: BusinessResult<BusinessDashboard>;
  reloading: boolean;
  reload: () => void;
}

/** What was pressed for an event stands until it has failed, or the dashboard was read with it. */
export function useStatusChanges({ answer, reloading, reload }: DashboardReading) {
  const [changes, setChanges] = useState<readonly StatusChange[]>([]);
  const isRead = answer?.ok && !reloading && changes.some(({ isMade }) => isMade);
  if (isRead) setChanges(changes.filter(({ isMade }) => !isMade));

  const lastOf = (eventId: string, isMade: boolean) =>
    changes.findLast((change) => change.eventId === eventId && change.isMade === isMade)?.status;

  return {
    /** What the event is to become, by the last press. */
    nextStatus: (eventId: string) => lastOf(eventId, false),

    /** The events as they have become since they were read. */
    withChanges: (events: DashboardEvent[]) =>
      events.flatMap((event) => {
        const when = lastOf(event.eventId, true) ?? event.when;
        return when === 'removed' ? [] : { ...event, when };
      }),

    async follow(eventId: string, status: BusinessEventStatus, sent: Promise<BusinessResult>) {
      const change = { eventId, status, isMade: false };
      const made = { ...change, isMade: true };
      setChanges((all) => [...all, change]);
      const answer = await sent;
      setChanges((all) => all.flatMap((each) => (each !== change ? each : answer.ok ? made : [])));
      reload();
      return answer;
    },
  };
}
