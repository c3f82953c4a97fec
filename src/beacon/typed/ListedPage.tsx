/*
 * Asks whether the typed event is one of those already listed, before sending or after the backend
 * has held it. Both cases use the same list and the same answer, postAsDifferent; the submitted
 * flag of the question changes only the words and test ids of the ways out.
 */
import { DifferentEventButton } from '@/beacon/listed/DifferentEventButton';
import { ListedEvents } from '@/beacon/listed/ListedEvents';
import { PostProblem } from '@/beacon/listed/PostProblem';
import { communityEventDetails } from '@/beacon/typed/community-draft';
import { type ListedQuestion } from '@/beacon/typed/community-post';
import { type CommunityForm } from '@/beacon/typed/useCommunityForm';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';

interface ListedPageProps {
  form: CommunityForm;
  question: ListedQuestion;
  onBack: () => void;
  onOpenEvent: (eventId: string) => void;
}

export function ListedPage({ form, question, onBack, onOpenEvent }: ListedPageProps) {
  const { listed, submitted } = question;
  // Taken from the draft in cleaned form, so a place typed with doubled spaces is shown with
  // single ones.
  const { date, place } = communityEventDetails(form.draft);
  return (
    <AccountPage
      backLabel={submitted ? 'Diru Durevi' : 'Preview'}
      onBack={onBack}
      testID="community-listed"
      title="Is it one of these?"
    >
      <ListedEvents date={date} listed={listed} onOpenEvent={onOpenEvent} place={place} />
      <PostProblem text={form.problem} />
      <DifferentEventButton onPress={form.postAsDifferent} posting={form.posting} />
      <Button
        disabled={form.posting}
        label={submitted ? 'Leave it for now' : 'Back to my details'}
        onPress={form.leaveQuestion}
        testID={submitted ? 'community-listed-leave' : 'community-listed-back'}
        variant="text"
      />
    </AccountPage>
  );
}
