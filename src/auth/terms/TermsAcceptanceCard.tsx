/*
 * Shows the member what their standing with the Terms of Use calls for: a spinner while it is
 * checked, a retry when the check failed, and otherwise the question itself with its checkbox.
 * Standing, problem texts and actions come from the terms context; the only state held here is the
 * tick. Accepting goes out through the context, and the card changes when the context does: it
 * neither closes itself nor reports back to whoever shows it.
 */
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useTerms } from '@/auth/terms/terms-context';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Shown beside the box and also given to screen readers as the checkbox's name, so the two cannot
 * drift apart.
 */
const AGREE = 'I agree to the Saltmere Terms of Use';

interface TermsAcceptanceCardProps {
  /** Puts the question off; without it the card stands inside a page that can be left. */
  onNotNow?: () => void;
}

export function TermsAcceptanceCard({ onNotNow }: TermsAcceptanceCardProps) {
  const { standing, reading, reload } = useTerms();
  const colors = useSaltmereColors();
  // Made once for the three states, so that a slow check or a failed one can be left just like the
  // question.
  const notNow = onNotNow ? (
    <SecondaryButton label="Not Now" onPress={onNotNow} testID="terms-not-now" />
  ) : null;

  if (standing === 'checking') {
    return (
      <View style={styles.stack}>
        <ActivityIndicator
          aria-label="Checking the Terms of Use"
          color={colors.accentText}
          style={styles.spinner}
          testID="terms-checking"
        />
        {notNow}
      </View>
    );
  }

  // A retry keeps the standing at "failed" until its answer arrives, so this card stays up
  // meanwhile. The button is disabled by "reading" instead, which keeps further presses from
  // starting more reads.
  if (standing === 'failed') {
    return (
      <Card testID="terms-failed">
        <Text type="body">
          Saltmere couldn’t check the Terms of Use just now. Check your connection and try again.
        </Text>
        <SecondaryButton
          disabled={reading}
          label="Try Again"
          onPress={reload}
          testID="terms-retry"
        />
        {notNow}
      </Card>
    );
  }

  // "accepted" and "not-needed" end up here as well as "needed": whoever shows the card decides
  // whether there is anything to ask. The sheet, for one, is hidden for both.
  return <Acceptance notNow={notNow} />;
}

/**
 * The tick lives and dies with this component. It stays through an acceptance that didn't go
 * through, since the standing is still "needed", and is gone once the card has shown the spinner
 * or the failure in between.
 */
function Acceptance({ notNow }: { notNow: ReactNode }) {
  // The button needs the tick and no acceptance under way. A problem is shown below it while the
  // button can be pressed again.
  const { accept, accepting, acceptProblem, openTerms } = useTerms();
  const [agreed, setAgreed] = useState(false);
  const colors = useSaltmereColors();

  return (
    <Card testID="terms-acceptance">
      <Text accessibilityRole="header" maxFontSizeMultiplier={1.75} type="title">
        Before you contribute
      </Text>
      <Text type="body">
        Events shared as Beacons, Spotted photos and Posted by names are member contributions. To
        send one, read and accept the Saltmere Terms of Use, including the Virevedur Ediviz rules.
      </Text>
      <Text color="textMuted" type="body">
        A Virevedur Ediviz goes public when you confirm or post it. Saltmere removes content that
        breaks those rules, and members can report it.
      </Text>
      <ButtonFrame
        accessibilityHint="Opens the Terms of Use in your browser"
        accessibilityRole="link"
        onPress={openTerms}
        style={styles.link}
        testID="terms-read"
      >
        <Text color="accentText" style={styles.linkText} type="body">
          Read the Terms of Use
        </Text>
      </ButtonFrame>
      <ButtonFrame
        accessibilityLabel={AGREE}
        accessibilityRole="checkbox"
        aria-checked={agreed}
        onPress={() => setAgreed((before) => !before)}
        style={styles.agree}
        testID="terms-agree"
      >
        <View
          style={[
            styles.box,
            { borderColor: agreed ? colors.accentText : colors.fieldBorder },
            agreed && { backgroundColor: colors.accentText },
          ]}
        >
          {agreed ? (
            <Text color="background" style={styles.tick}>
              ✓
            </Text>
          ) : null}
        </View>
        <Text style={styles.agreeText} type="body">
          {AGREE}
        </Text>
      </ButtonFrame>
      <BeaconButton
        disabled={!agreed || accepting}
        label={accepting ? 'Accepting…' : 'Accept and Continue'}
        onPress={accept}
        testID="terms-accept"
      />
      {notNow}
      {acceptProblem ? (
        <Text color="textMuted" live testID="terms-problem" type="body">
          {acceptProblem}
        </Text>
      ) : null}
    </Card>
  );
}

/**
 * The frame around the failure and the question; the spinner takes only the stack's spacing and
 * stands without a frame.
 */
function Card({ testID, children }: { testID: string; children: ReactNode }) {
  const colors = useSaltmereColors();
  return (
    <View
      style={[
        styles.stack,
        styles.card,
        { backgroundColor: colors.surface, borderColor: colors.border },
      ]}
      testID={testID}
    >
      {children}
    </View>
  );
}

/**
 * The box is 26 wide, but the whole row around it takes the press and is at least 44 high, as is
 * the link. The label takes the rest of the row, so that long or enlarged text wraps beside the
 * box.
 */
const styles = StyleSheet.create({
  stack: { gap: Spacing.three },
  card: { padding: Spacing.four - Spacing.one, borderWidth: 1, borderRadius: SaltmereRadius.card },
  spinner: { padding: Spacing.four },
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  linkText: { fontWeight: '700', textDecorationLine: 'underline' },
  agree: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  box: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: SaltmereRadius.tag,
  },
  tick: { fontSize: 16, lineHeight: 20, fontWeight: '800' },
  agreeText: { flex: 1 },
});
