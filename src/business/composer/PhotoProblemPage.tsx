/*
 * Tells the organizer that the event itself went through and only its photo did not, then offers
 * another try or going on without it. Skipping and going back both call `leavePage`, and the skip
 * button is disabled while a try is under way.
 */
import { type Composer, PHOTO_PROBLEM } from '@/business/composer/useComposer';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';
import { ProblemNotice } from '@/design/notices/ProblemNotice';

export function PhotoProblemPage({
  composer,
  backLabel,
}: {
  composer: Composer;
  /**
   * Given by the caller, since this page follows both a new event and an edit.
   */
  backLabel: string;
}) {
  const { isEdit, busy, retryPhoto, leavePage } = composer;
  return (
    <AccountPage
      backLabel={backLabel}
      onBack={leavePage}
      testID="business-composer-photo-failed"
      title={isEdit ? 'Your changes are saved' : 'Your event is live'}
    >
      <ProblemNotice testID="event-photo-problem" text={PHOTO_PROBLEM} />
      <Button
        busy={busy}
        label="Try the photo again"
        onPress={retryPhoto}
        size="large"
        testID="event-photo-retry"
      />
      <Button
        disabled={busy}
        label="Continue without the photo"
        onPress={leavePage}
        testID="event-photo-skip"
        variant="secondary"
      />
    </AccountPage>
  );
}
