/*
 * Shows the draft as it would be posted and offers the post itself. Nothing is edited here: the
 * shown values are derived from the draft on each render, and the buttons call back into the form.
 * The draft's submitted flag and the form's isBeingPosted, posting and signedOut flags decide the
 * labels and which ways out remain.
 */
import { ContributionPreview } from '@/beacon/contribution/ContributionPreview';
import { PostProblem } from '@/beacon/listed/PostProblem';
import { communityEventDetails, normalizeCommunityLink } from '@/beacon/typed/community-draft';
import { type CommunityForm } from '@/beacon/typed/useCommunityForm';
import { EVENT_CATEGORY_LABELS } from '@/data/events/event';
import { AccountPage } from '@/design/AccountPage';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { Button } from '@/design/buttons/Button';
import { SecondTapGuard } from '@/design/buttons/SecondTapGuard';
import { FieldHint } from '@/design/form/FieldHint';
import { Text } from '@/design/Text';

export function PreviewPage({ form, onBack }: { form: CommunityForm; onBack: () => void }) {
  const { draft, posting, isBeingPosted, signedOut } = form;
  const link = normalizeCommunityLink(draft.link);
  const postLabel = signedOut ? 'Sign in to post' : 'Post';
  // Once the backend holds the draft, editing would make the page differ from what is held, so the
  // second button starts over instead.
  const otherWay = draft.submitted
    ? { label: 'Start over', onPress: form.startOver, testID: 'community-start-over' }
    : { label: 'Edit', onPress: form.edit, testID: 'community-edit' };

  return (
    <AccountPage
      backLabel={draft.submitted || isBeingPosted ? 'Diru Durevi' : 'Enter details'}
      onBack={onBack}
      subtitle="Check it over, then post."
      testID="community-review"
      title="Preview"
    >
      <ContributionPreview
        description={draft.description}
        details={communityEventDetails(draft)}
        poster={{ kind: 'member' }}
      />
      <Text testID="community-review-category" type="body">
        {`Category: ${EVENT_CATEGORY_LABELS[draft.category]}`}
      </Text>
      {link ? <Text testID="community-review-link" type="body">{`Your link: ${link}`}</Text> : null}
      <FieldHint testID="community-review-note">
        Saltmere will show that a member added these details, and that Saltmere hasn’t checked them.
      </FieldHint>
      <PostProblem text={form.problem} />
      <SecondTapGuard>
        <BeaconButton
          disabled={posting}
          label={posting ? 'Posting…' : postLabel}
          onPress={form.post}
          testID="community-post"
        />
        {signedOut ? (
          <FieldHint testID="community-sign-in-note">
            You’ll come right back here, with everything you entered.
          </FieldHint>
        ) : null}
        <Button {...otherWay} disabled={posting} variant="text" />
      </SecondTapGuard>
    </AccountPage>
  );
}
