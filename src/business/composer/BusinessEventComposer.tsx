/*
 * Opens a new event, an existing one or a saved draft for a business member and shows the page
 * that fits the state. A signed-out visitor gets the sign-in page, a load under way gets a waiting
 * page, and a failed load gets its problem with a retry. Once the load succeeds, ComposerForm runs
 * useComposer on the result and switches between the form, review and photo problem pages.
 */
import { useAuth } from '@/auth/AuthProvider';
import { useBusinessRepository } from '@/auth/useBusinessRepository';
import { type ComposerFrame, EventFormPage } from '@/business/composer/EventFormPage';
import { EventReviewPage } from '@/business/composer/EventReviewPage';
import { openComposer } from '@/business/composer/open-composer';
import { PhotoProblemPage } from '@/business/composer/PhotoProblemPage';
import { type ComposerRequest, useComposer } from '@/business/composer/useComposer';
import { SignInToPublish } from '@/business/kit/SignInToPublish';
import { useOpeningTime } from '@/business/kit/useOpeningTime';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';
import { Loading } from '@/design/Loading';
import { ProblemNotice } from '@/design/notices/ProblemNotice';

interface BusinessEventComposerProps {
  /**
   * Without it there is no subject, so a signed-in member stays on the waiting page.
   */
  businessId?: string;
  /** The event to edit. */
  eventId?: string;
  /** The client key of the draft to go on from. */
  draftKey?: string;
  backLabel?: string;
  isFocused?: boolean;
  onBack: () => void;
  onPublished: ComposerRequest['onPublished'];
  onSignIn?: () => void;
}

export function BusinessEventComposer({
  businessId,
  eventId,
  draftKey,
  backLabel = 'Your business',
  isFocused = true,
  onBack,
  onPublished,
  onSignIn,
}: BusinessEventComposerProps) {
  const { status, user, getAccessToken } = useAuth();
  const repository = useBusinessRepository();
  const subject = user && businessId ? { member: user.id, businessId, eventId, draftKey } : null;
  // Text compares by value, while subject is a new object on each render. Undefined ids drop out,
  // so a new event gives {"member":"m1","businessId":"b1"}. The key is set only when repository
  // and subject both exist, which the assertions in read rely on.
  const key = repository && subject && JSON.stringify(subject);
  const {
    value: opened,
    reloading,
    reload,
  } = useKeyedLoad(
    { owner: repository, key, read: () => openComposer(repository!, subject!, getAccessToken) },
    { newKey: 'clear' },
  );
  const frame = { title: eventId ? 'Edit event' : 'Add an event', backLabel, onBack };

  // Must come before the loading test: without a user, subject is null and the waiting page would
  // show instead of sign-in.
  if (status === 'signed-out') {
    return (
      <AccountPage {...frame} testID="business-composer-signed-out">
        <SignInToPublish buttonTestID="event-sign-in" onSignIn={onSignIn} />
      </AccountPage>
    );
  }
  if (!repository || !subject || !opened || reloading) {
    return (
      <AccountPage {...frame} testID="business-composer">
        <Loading text="One moment…" />
      </AccountPage>
    );
  }
  if ('problem' in opened) {
    return (
      <AccountPage {...frame} testID="business-composer">
        <ProblemNotice testID="event-load-problem" text={opened.problem} />
        <Button label="Try again" onPress={reload} testID="event-load-retry" />
      </AccountPage>
    );
  }
  // The key remounts the form when the member, business, event or draft changes, so no state
  // carries over from one to another.
  return (
    <ComposerForm
      frame={frame}
      isFocused={isFocused}
      key={key}
      onPublished={onPublished}
      opened={opened}
      repository={repository}
      subject={subject}
    />
  );
}

/**
 * A component of its own, because useComposer needs the opened result and a hook can't follow the
 * early returns above. It stays mounted while the pages switch, so its hook state outlives each
 * page.
 */
function ComposerForm({ frame, ...request }: ComposerRequest & { frame: ComposerFrame }) {
  const composer = useComposer(request);
  const now = useOpeningTime();
  if (composer.page === 'photo-problem')
    return <PhotoProblemPage backLabel={frame.backLabel} composer={composer} />;
  if (composer.page === 'review') return <EventReviewPage composer={composer} />;
  return <EventFormPage composer={composer} frame={frame} now={now} />;
}
