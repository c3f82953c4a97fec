/*
 * Asks which business an event is published under and hands the picked summary to onChoose. The
 * outer component draws the page frame with its back button in every state, and Choices fills it
 * with one body: the sign-in prompt, the loading text, the problem with a retry button, or a card
 * per business. Loading, retrying and signing in are left to the parent, which passes the results
 * down as props.
 */
import { type BusinessLoadState } from '@/business/entry/entry-rules';
import { OptionCard } from '@/business/kit/OptionCard';
import { SignInToPublish } from '@/business/kit/SignInToPublish';
import { businessCategoryLabel } from '@/data/business/business-categories';
import { type BusinessSummary } from '@/data/business/business-records';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';
import { Loading } from '@/design/Loading';
import { Notice } from '@/design/notices/Notice';

interface BusinessChooseScreenProps {
  state: BusinessLoadState;
  businesses: readonly BusinessSummary[];
  needsSignIn?: boolean;
  onBack: () => void;
  onChoose: (business: BusinessSummary) => void;
  onRetry: () => void;
  onSignIn: () => void;
}

export function BusinessChooseScreen(props: BusinessChooseScreenProps) {
  return (
    <AccountPage
      backLabel="Diru Durevi"
      onBack={props.onBack}
      subtitle="Choose who is publishing this event"
      testID="business-choose"
      title="Your businesses"
    >
      <Choices {...props} />
    </AccountPage>
  );
}

function Choices({
  state,
  businesses,
  needsSignIn,
  onChoose,
  onRetry,
  onSignIn,
}: BusinessChooseScreenProps) {
  // Tested before state, so a visitor who must sign in gets that prompt rather than the connection
  // problem that 'idle' or 'failed' would show.
  if (needsSignIn) {
    return (
      <SignInToPublish
        buttonTestID="business-choose-sign-in"
        onSignIn={onSignIn}
        testID="business-choose-signed-out"
      />
    );
  }
  if (state === 'loading')
    return <Loading testID="business-choose-loading" text="Finding your businesses…" />;
  // Takes in 'idle' as well as 'failed'.
  if (state !== 'loaded') {
    return (
      <>
        <Notice
          testID="business-choose-problem"
          text="We couldn’t load your businesses. Check your connection and try again."
          tone="problem"
        />
        <Button label="Try again" onPress={onRetry} testID="business-choose-retry" />
      </>
    );
  }
  // Keys and test ids come from business.id, so two businesses with the same name stay apart.
  return businesses.map((business) => (
    <OptionCard
      accessibilityLabel={`Publish as ${business.name}`}
      detail={businessCategoryLabel(business.category)}
      heading={business.name}
      key={business.id}
      onPress={() => onChoose(business)}
      testID={`business-choose-${business.id}`}
    />
  ));
}
