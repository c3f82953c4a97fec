/*
 * Loads a business's dashboard and carries out changes of an event's status on it. An answer that
 * succeeds is kept in state, and changes made since it was read are laid over it before it is
 * returned. A status change is confirmed first, then takes its turn among the changes to the same
 * event, and its outcome either tells the event listings or becomes a notice. A change that seemed
 * to fail may still have arrived, so later readings are compared with it.
 */
import { useEffect, useEffectEvent } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { statusQuestion } from '@/business/dashboard/dashboard-words';
import { useStatusChanges } from '@/business/dashboard/useStatusChanges';
import { useBusinessAnswer } from '@/business/kit/useBusinessAnswer';
import { noteLateChange, useLateChanges } from '@/business/kit/useLateChanges';
import { changeInTurn, rememberChange } from '@/common/changes-under-way';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import {
  type BusinessDashboard,
  type BusinessEventStatus,
  type DashboardEvent,
  listedDay,
} from '@/data/business/business-records';
import { type BusinessResult } from '@/data/business/business-repository';
import { dashboardSubject } from '@/data/business/change-subjects';
import {
  forgetPostponedDetails,
  rememberPostponedDetails,
} from '@/data/business/postponed-details';
import { reasonText } from '@/data/business/reason-words';
import { announceListingChange } from '@/data/events/listing-changes';
import { confirm } from '@/platform/dialogs/dialogs';

/**
 * Tells whether a reading already shows the change. A removed event is recognised by its absence
 * from the list, any other status by the event's `when`.
 */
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
  const isShown = useIsShown();
  const { repository, ...reading } = useBusinessAnswer(
    businessId,
    (from, id) => from.dashboard(id),
    `${reloadToken} ${useLateChanges()}`,
  );
  const { answer } = reading;
  const member = user?.id ?? '';
  // Member and business together own the states below, so that one member's dashboard or failure
  // isn't taken for another's.
  const owner = `${member}:${businessId}`;
  const [dashboard, keep] = useOwnedState<BusinessDashboard | null>(owner, null);
  // Kept during render, so the new reading shows without an effect in between. The comparison ends
  // the repetition: once the value is kept, it is equal. A failed answer doesn't get here, and the
  // older dashboard stays.
  if (answer?.ok && answer.value !== dashboard) keep(answer.value);
  const { nextStatus, withChanges, follow } = useStatusChanges(reading);
  // Apart from the load’s: the reload that follows a change would wipe it.
  const [failed, setFailed] = useOwnedState<FailedChange<BusinessDashboard> | null>(owner, null);
  // Becomes null when there is no failure, and also once the dashboard shows the change that was
  // thought to have failed.
  const changeProblem = failureToSay(failed, dashboard);

  // Whoever leaves has seen it. One that comes while they are away is there when they return.
  const forgetFailure = useEffectEvent(() => setFailed(null));
  // The work is in the cleanup, which runs when focus is lost or the screen unmounts.
  useEffect(() => (isFocused ? () => forgetFailure() : undefined), [isFocused]);

  // The Feed would go on showing the event.
  const hasArrivedAfterAll = failed !== null && changeProblem === null;
  useEffect(() => {
    if (hasArrivedAfterAll) announceListingChange();
  }, [hasArrivedAfterAll]);

  async function setStatus(event: DashboardEvent, status: BusinessEventStatus) {
    const { eventId } = event;
    // Nothing is sent or marked as pending until the question has been answered with yes.
    if (!repository || !businessId || !(await confirm(statusQuestion(status, event)))) return;
    // An edit that is still on its way would put the event back, and change what is to be kept.
    const sent = changeInTurn(eventId, async (): Promise<BusinessResult> => {
      // False unless the event is being postponed; then it is the result of storing the details,
      // with the day that is listed now.
      const kept =
        status === 'postponed' &&
        (await rememberPostponedDetails(
          member,
          businessId,
          eventId,
          getAccessToken,
          listedDay(event),
        ));
      // Without its details stored, the event isn't postponed at all, and this failure is reported
      // as that of the whole change.
      if (kept && !kept.ok) return kept;
      const answer = await repository.setEventStatus(businessId, eventId, status, null);
      // Reached with `kept` false when the event was cancelled or removed, so details stored by an
      // earlier postponement are dropped, but only after the server has agreed.
      if (answer.ok && !kept) forgetPostponedDetails(member, businessId, eventId);
      return answer;
    });
    // The work is already under way here; `follow` marks the event as pending, waits, and then
    // reads the dashboard again.
    const changed = await follow(
      eventId,
      status,
      rememberChange(dashboardSubject(businessId), sent),
    );
    if (!isShown()) noteLateChange();
    if (changed.ok) {
      setFailed(null);
      announceListingChange();
    } else {
      const says = reasonText(changed.reason);
      // Kept with the message, so that any later dashboard can be tested for this very event and
      // status.
      const isMadeIn = (now: BusinessDashboard) => hasStatus(now, eventId, status);
      setFailed({ says, isMadeIn });
      // The callback reads the dashboard afresh and answers whether the change is there after all.
      // A reading that fails counts as not arrived.
      tellOnceClosed(says, async () => {
        const now = await repository.dashboard(businessId);
        const hasArrived = now.ok && isMadeIn(now.value);
        if (hasArrived) announceListingChange();
        return hasArrived;
      });
      onChangeFailed();
    }
  }

  // A failed load is named before a failed change, as the notice has room for one.
  const loadProblem = answer?.ok === false ? reasonText(answer.reason) : null;
  return {
    dashboard: dashboard && { ...dashboard, events: withChanges(dashboard.events) },
    notice: loadProblem ?? changeProblem,
    nextStatus,
    setStatus,
  };
}
