/*
 * The signed-out account screen: what an account adds, the ways to sign in or go on without one,
 * then help, legal pages and credits. Sign-in runs through steps, whose busy flag and error show
 * here, while leaving the screen is left to the two optional callbacks. The list of benefits and
 * the draft button depend on hooks whose answers can change while the screen is open.
 */
import { StyleSheet, View } from 'react-native';

import { PrimaryButton, SecondaryButton } from '@/account/LargeButton';
import { CreditsSection } from '@/account/sections/CreditsSection';
import { HelpSection } from '@/account/sections/HelpSection';
import { PrivacySection } from '@/account/sections/PrivacySection';
import { ErrorNote } from '@/account/sign-in/ErrorNote';
import { SignInStep } from '@/account/sign-in/SignInStep';
import { type SignInSteps } from '@/account/sign-in/useSignInSteps';
import { useBusinessPagesOpen } from '@/auth/useBusinessRelease';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { vaduvoduAccountOpenLabel } from '@/vaduvodu/draft/draft-words';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';

/**
 * The texts serve as React keys as well, so no two may be equal.
 */
const BENEFITS = [
  'Save events across devices.',
  "Find Vaduvodus you've made, and share them again.",
  'Keep credit for the Beacons you drop.',
];

/**
 * Kept apart from the list because it is rendered in either case: as a fourth benefit when
 * business pages are open, or unseen to hold the space.
 */
const BUSINESS_BENEFIT = 'Set up a business page and publish your events.';

interface SignInIntroProps {
  steps: SignInSteps;
  onContinueAnonymously?: () => void;
  /**
   * Without this callback the draft button stays hidden, even when something has been collected.
   */
  onOpenVaduvoduDraft?: () => void;
  openUrl: (url: string) => Promise<void>;
}

export function SignInIntro({
  steps,
  onContinueAnonymously,
  onOpenVaduvoduDraft,
  openUrl,
}: SignInIntroProps) {
  const businessPagesOpen = useBusinessPagesOpen();
  // A new array is built so that the shared BENEFITS is not changed. The list has 4 lines when
  // open and 3 otherwise, with the unseen line making up the height.
  const benefits = businessPagesOpen ? [...BENEFITS, BUSINESS_BENEFIT] : BENEFITS;
  // Without a draft the count is 0, which also hides the draft button.
  const collected = useVaduvoduDraft()?.count ?? 0;

  // The unseen line sits outside the account-benefits view, so a test that looks there finds just
  // the benefits on offer. It is hidden from screen readers as well as from sight.
  return (
    <View style={styles.intro} testID="account-signed-out">
      <SignInStep
        text="Saltmere is open to everyone: the Feed, the Map, Search and every event, and a Vaduvodu you collect on this phone. An account adds:"
        title="Keep what you find"
      >
        <View style={styles.benefits}>
          <View style={styles.benefits} testID="account-benefits">
            {benefits.map((benefit) => (
              <Benefit key={benefit} text={benefit} />
            ))}
          </View>
          {/* Keeps the line's room, or a late answer would move the buttons from under a finger. */}
          {!businessPagesOpen && (
            <View aria-hidden style={styles.unseen}>
              <Benefit text={BUSINESS_BENEFIT} />
            </View>
          )}
        </View>
        <PrimaryButton
          label="Continue with Email"
          onPress={steps.continueWithEmail}
          testID="account-continue-email"
        />
        <SecondaryButton
          busy={steps.busy}
          label="Continue with Google"
          onPress={steps.continueWithGoogle}
          testID="account-continue-google"
        />
        <ErrorNote error={steps.error} />
        <SecondaryButton
          label="Browse without an account"
          onPress={onContinueAnonymously}
          testID="account-continue-anonymously"
        />
        {collected > 0 && onOpenVaduvoduDraft && (
          <SecondaryButton
            label={vaduvoduAccountOpenLabel(collected)}
            onPress={onOpenVaduvoduDraft}
            testID="account-vaduvodu-draft"
          />
        )}
      </SignInStep>
      <HelpSection openUrl={openUrl} />
      <PrivacySection openUrl={openUrl} />
      <CreditsSection />
    </View>
  );
}

/**
 * Draws one benefit as a dot and a text that wraps in the width beside it.
 */
function Benefit({ text }: { text: string }) {
  const colors = useSaltmereColors();
  return (
    <View style={styles.benefit}>
      <View style={[styles.dot, { backgroundColor: colors.accentStrong }]} />
      <Text style={styles.benefitText} type="body">
        {text}
      </Text>
    </View>
  );
}

/**
 * The outer and inner views share the benefits style, so the gap above the unseen line equals the
 * gap between the listed ones and nothing shifts when it turns real. The dot's top margin lowers
 * it towards the middle of the first text line.
 */
const styles = StyleSheet.create({
  intro: { gap: Spacing.five },
  benefits: { gap: Spacing.two },
  benefit: { flexDirection: 'row', gap: Spacing.two + Spacing.half },
  unseen: { opacity: 0, pointerEvents: 'none' },
  benefitText: { flex: 1 },
  dot: { width: 8, height: 8, marginTop: 7, borderRadius: 4 },
});
