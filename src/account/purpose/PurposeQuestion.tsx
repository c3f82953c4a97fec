/*
 * Asks the member one question in a modal over the screen and hands the choice to onAnswer. A card
 * passes 'business' or 'looking', while the text button and a close request, such as Android's
 * back button, both pass 'skipped'. Nothing is stored here and the modal does not take itself
 * away: the caller has to keep the answer and stop rendering the component.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { type AccountPurpose } from '@/account/purpose/account-purpose';
import { OptionCard } from '@/business/kit/OptionCard';
import { Button } from '@/design/buttons/Button';
import { AppModal } from '@/design/modals/AppModal';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

/**
 * Two keys belong to each choice: the purpose itself and the same word with Detail appended, as in
 * looking and lookingDetail. The cards build the second key from the first, so renaming one of the
 * pair breaks the lookup.
 */
export const ACCOUNT_PURPOSE_COPY = {
  question: 'What brings you to Saltmere?',
  business: 'I run a business or organize events',
  businessDetail:
    'Create your business page and publish events. Optional, and you can do it later from Account.',
  looking: 'I’m just looking for things to do',
  lookingDetail: 'Go straight to what’s happening near you.',
  skip: 'Skip for now',
} as const;

/** No `FullScreenModal`: that closes on a move, and the return after sign-in is one. */
export function PurposeQuestion({ onAnswer }: { onAnswer: (purpose: AccountPurpose) => void }) {
  const { background } = useSaltmereColors();
  // With reduced motion the modal appears at once instead of fading in.
  const reduceMotion = useReduceMotion();
  return (
    <AppModal
      animationType={reduceMotion ? 'none' : 'fade'}
      aria-label={ACCOUNT_PURPOSE_COPY.question}
      navigationBarTranslucent
      onRequestClose={() => onAnswer('skipped')}
      statusBarTranslucent
      transparent
    >
      <ScrollView
        contentContainerStyle={styles.centred}
        style={styles.dimming}
        testID="account-purpose"
      >
        <View accessibilityViewIsModal style={[styles.sheet, { backgroundColor: background }]}>
          <Text accessibilityRole="header" type="title">
            {ACCOUNT_PURPOSE_COPY.question}
          </Text>
          {(['business', 'looking'] as const).map((purpose) => (
            <OptionCard
              detail={ACCOUNT_PURPOSE_COPY[`${purpose}Detail`]}
              heading={ACCOUNT_PURPOSE_COPY[purpose]}
              key={purpose}
              onPress={() => onAnswer(purpose)}
              testID={`account-purpose-${purpose}`}
            />
          ))}
          <Button
            label={ACCOUNT_PURPOSE_COPY.skip}
            onPress={() => onAnswer('skipped')}
            testID="account-purpose-skip"
            variant="text"
          />
        </View>
      </ScrollView>
    </AppModal>
  );
}

/**
 * flexGrow makes the content at least as tall as the window, so a short sheet sits in the middle,
 * while a taller one, as with large text, still scrolls. On a wide screen the sheet stops growing
 * at 440.
 */
const styles = StyleSheet.create({
  dimming: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  centred: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.six,
  },
  sheet: {
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
    gap: Spacing.three,
    padding: Spacing.four,
    borderRadius: SaltmereRadius.card,
  },
});
