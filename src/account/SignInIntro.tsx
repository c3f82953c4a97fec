/*
 * Draws the first page for a visitor who is signed out: what an account adds, the ways to sign in,
 * and below them help, privacy and credits. The sign-in buttons only call steps, which decides
 * what comes next and supplies the error shown under them. Browsing without an account goes to the
 * caller instead, and openUrl is handed on to the sections with links.
 */
import { StyleSheet, Text, View } from 'react-native';

import { CreditsSection } from '@/account/CreditsSection';
import { ErrorNote } from '@/account/ErrorNote';
import { HelpSection } from '@/account/HelpSection';
import { PrimaryButton, SecondaryButton } from '@/account/LargeButton';
import { PrivacySection } from '@/account/PrivacySection';
import { SignInStep } from '@/account/SignInStep';
import { type SignInSteps } from '@/account/useSignInSteps';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Each text is also its key in the list, so no two may be the same.
 */
const BENEFITS = [
  'Save events across devices.',
  "Find Vaduvodus you've made, and share them again.",
  'Keep credit for the Beacons you drop.',
];

interface SignInIntroProps {
  steps: SignInSteps;
  /**
   * Optional: when it is left out, the browse button is still drawn but has no handler.
   */
  onContinueAnonymously?: () => void;
  openUrl: (url: string) => Promise<void>;
}

export function SignInIntro({ steps, onContinueAnonymously, openUrl }: SignInIntroProps) {
  const colors = useSaltmereColors();

  // Only the Google button shows the busy state, since its request is made from this page; the
  // email button just leads to the step where an address is typed. The error sits right below
  // these two, above the way to go on without an account.
  return (
    <View style={styles.intro} testID="account-signed-out">
      <SignInStep
        text="Saltmere is open to everyone: the Feed, the Map, Search and every event, and a Vaduvodu you collect on this phone. An account adds:"
        title="Keep what you find"
      >
        <View style={styles.benefits} testID="account-benefits">
          {BENEFITS.map((benefit) => (
            <View key={benefit} style={styles.benefit}>
              <View style={[styles.dot, { backgroundColor: colors.accentStrong }]} />
              <Text style={[SaltmereType.body, styles.benefitText, { color: colors.text }]}>
                {benefit}
              </Text>
            </View>
          ))}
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
      </SignInStep>
      <HelpSection openUrl={openUrl} />
      <PrivacySection openUrl={openUrl} />
      <CreditsSection />
    </View>
  );
}

/**
 * The text takes the rest of the row so that a long benefit wraps beside its dot. The dot is 8
 * across with a radius of 4, and its top margin lowers it towards the middle of the first line.
 */
const styles = StyleSheet.create({
  intro: { gap: Spacing.five },
  benefits: { gap: Spacing.two },
  benefit: { flexDirection: 'row', gap: Spacing.two + Spacing.half },
  benefitText: { flex: 1 },
  dot: { width: 8, height: 8, marginTop: 7, borderRadius: 4 },
});
