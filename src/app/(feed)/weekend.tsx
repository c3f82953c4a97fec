/*
 * Shows the events of the weekend and leads on to one of them or to `/vaduvodu`. The latter goes
 * through `openOnce`, as the links between pages do elsewhere in this group.
 */
import { WeekendScreen } from '@/feed/weekend/WeekendScreen';
import { openEvent } from '@/shell/open-event';
import { useOpenOnce } from '@/shell/open-once';
import { useGoBack } from '@/shell/useGoBack';
import { useRefocusToken } from '@/shell/useRefocusToken';

export default function WeekendRoute() {
  const goBack = useGoBack('/');
  const openOnce = useOpenOnce();
  const refocusToken = useRefocusToken({ countsAbsence: true });

  return (
    <WeekendScreen
      onBack={goBack}
      onOpenEvent={openEvent}
      onOpenVaduvodu={() => openOnce('/vaduvodu')}
      refocusToken={refocusToken}
    />
  );
}
