import { useState } from 'react';

import { type BusinessEventStatus } from '@/data/business/business-records';
import { type BusinessResult } from '@/data/business/business-repository';

interface StatusChange {
  eventId: string;
  status: BusinessEventStatus;
  isMade: boolean;
}

interface Dashboard {
  reloading: boolean;
  reload: () => void;
}

/** What was pressed for an event stands until it has failed, or the dashboard was read with it. */
export function useStatusChanges({ reloading, reload }: Dashboard) {
  const [changes, setChanges] = useState<readonly StatusChange[]>([]);
  const isRead = !reloading && changes.some(({ isMade }) => isMade);
  if (isRead) setChanges(changes.filter(({ isMade }) => !isMade));

  return {
    /** What the event is to become, by the last press. */
    nextStatus: (eventId: string) =>
      changes.findLast((change) => change.eventId === eventId)?.status,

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
