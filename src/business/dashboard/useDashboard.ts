import { useAuth } from '@/auth/AuthProvider';
import { statusQuestion } from '@/business/dashboard/dashboard-words';
import { useBusinessAnswer } from '@/business/kit/useBusinessAnswer';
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
import { announcePublishedEvent } from '@/data/events/published-event';
import { confirm } from '@/platform/dialogs/dialogs';

/** The last dashboard that was read stays while it is read again, and when that fails. */
export function useDashboard(
  businessId: string | undefined,
  reloadToken: number,
  onChangeFailed: () => void,
) {
  const { user, getAccessToken } = useAuth();
  const { repository, answer, reload } = useBusinessAnswer(
    businessId,
    (from, id) => from.dashboard(id),
    reloadToken,
  );
  const member = user?.id ?? '';
  const [dashboard, keep] = useOwnedState<BusinessDashboard | null>(
    `${member}:${businessId}`,
    null,
  );
  if (answer?.ok && answer.value !== dashboard) keep(answer.value);
  // Apart from the load’s: the reload that follows a change would wipe it.
  const [changeRefusal, setChangeRefusal] = useOwnedState<string | null>(
    `${member}:${businessId}:${reloadToken}`,
    null,
  );

  async function setStatus(event: DashboardEvent, status: BusinessEventStatus) {
    const { eventId } = event;
    if (!repository || !businessId || !(await confirm(statusQuestion(status, event)))) return;
    if (status === 'postponed')
      await rememberPostponedDetails(member, businessId, eventId, getAccessToken);
    const changed = await repository.setEventStatus(businessId, eventId, status, null);
    if (changed.ok && status !== 'postponed') forgetPostponedDetails(member, businessId, eventId);
    setChangeRefusal(changed.ok ? null : changed.reason);
    // The Feed would go on showing it.
    if (changed.ok) announcePublishedEvent();
    else onChangeFailed();
    reload();
  }

  const reason = changeRefusal ?? (answer?.ok === false ? answer.reason : null);
  return { dashboard, notice: reason === null ? null : reasonText(reason), setStatus };
}
