import { useEffect, useEffectEvent } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { statusQuestion } from '@/business/dashboard/dashboard-words';
import { useBusinessAnswer } from '@/business/kit/useBusinessAnswer';
import { useLateChanges } from '@/business/kit/useLateChanges';
import { rememberChange } from '@/common/changes-under-way';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import {
  type BusinessDashboard,
  type BusinessEventStatus,
  type DashboardEvent,
} from '@/data/business/business-records';
import {
  forgetPostponedDetails,
  rememberPostponedDetails,
} from '@/data/business/postponed-details';
import { reasonText } from '@/data/business/reason-words';
import { announceListingChange } from '@/data/events/listing-changes';
import { confirm } from '@/platform/dialogs/dialogs';

function hasStatus(
  { events }: BusinessDashboard,
  eventId: string,
  status: BusinessEventStatus,
): boolean {
  const event = events.find((each) => each.eventId === eventId);
  return status === 'removed' ? !event : event?.when === status;
}

/** The last dashboard that was read stays while it is read again, and when that fails. */
export function useDashboard(
  businessId: string | undefined,
  reloadToken: number,
  isFocused: boolean,
  onChangeFailed: () => void,
) {
  const { user, getAccessToken } = useAuth();
  const tellOnceClosed = useTellOnceClosed();
  const { repository, answer, reload } = useBusinessAnswer(
    businessId,
    (from, id) => from.dashboard(id),
    `${reloadToken} ${useLateChanges()}`,
  );
  const member = user?.id ?? '';
  const owner = `${member}:${businessId}`;
  const [dashboard, keep] = useOwnedState<BusinessDashboard | null>(owner, null);
  if (answer?.ok && answer.value !== dashboard) keep(answer.value);
  // Apart from the load’s: the reload that follows a change would wipe it.
  const [failed, setFailed] = useOwnedState<FailedChange<BusinessDashboard> | null>(owner, null);
  const changeProblem = failureToSay(failed, dashboard);

  // Whoever leaves has seen it. One that comes while they are away is there when they return.
  const forgetFailure = useEffectEvent(() => setFailed(null));
  useEffect(() => (isFocused ? () => forgetFailure() : undefined), [isFocused]);

  // The Feed would go on showing the event.
  const hasArrivedAfterAll = failed !== null && changeProblem === null;
  useEffect(() => {
    if (hasArrivedAfterAll) announceListingChange();
  }, [hasArrivedAfterAll]);

  async function setStatus(event: DashboardEvent, status: BusinessEventStatus) {
    const { eventId } = event;
    if (!repository || !businessId || !(await confirm(statusQuestion(status, event)))) return;
    // Its details would be lost with it.
    const kept =
      status === 'postponed' &&
      (await rememberPostponedDetails(member, businessId, eventId, getAccessToken));
    const changed =
      kept && !kept.ok
        ? kept
        : await rememberChange(
            eventId,
            repository.setEventStatus(businessId, eventId, status, null),
          );
    if (changed.ok && !kept) forgetPostponedDetails(member, businessId, eventId);
    if (changed.ok) {
      setFailed(null);
      announceListingChange();
    } else {
      const says = reasonText(changed.reason);
      const isMadeIn = (now: BusinessDashboard) => hasStatus(now, eventId, status);
      setFailed({ says, isMadeIn });
      tellOnceClosed(says, async () => {
        const now = await repository.dashboard(businessId);
        const hasArrived = now.ok && isMadeIn(now.value);
        if (hasArrived) announceListingChange();
        return hasArrived;
      });
      onChangeFailed();
    }
    reload();
  }

  const loadProblem = answer?.ok === false ? reasonText(answer.reason) : null;
  return { dashboard, notice: loadProblem ?? changeProblem, setStatus };
}
