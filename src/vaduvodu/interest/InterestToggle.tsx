/*
 * Draws the pill with which a friend marks an event as interesting or takes the mark back. It
 * holds no state of its own: the caller passes `marked` and `busy` and makes the change in
 * `onPress`. The visible words are the same in both states, so the ground, border, ink, icon and
 * spoken hint have to carry the difference.
 */
import { StyleSheet } from 'react-native';

import { thumbsUpIcon } from '@/cards/thumbs-up/thumbs-up-words';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import {
  INTEREST_MARK_HINT,
  INTEREST_TOGGLE,
  INTEREST_UNMARK_HINT,
  interestToggleLabel,
} from '@/vaduvodu/interest/interest-words';

// Only iOS has a filled thumb, and in the dark the two grounds are close.
const MARKED_ICON = { ...thumbsUpIcon(true), android: 'check', web: 'check' } as const;

interface InterestToggleProps {
  testID: string;
  /** Of the event. */
  title: string;
  marked: boolean;
  busy: boolean;
  onPress: () => void;
}

/**
 * `testID`, `busy` and `onPress` stay together in `button` and reach `ButtonFrame` unchanged.
 */
export function InterestToggle({ title, marked, ...button }: InterestToggleProps) {
  const colors = useSaltmereColors();
  // A color role, not a color: `Text` takes the role itself, while the icon gets `colors[ink]`, so
  // both follow one choice.
  const ink = marked ? 'onAccentSurface' : 'accentText';
  const look = marked
    ? { backgroundColor: colors.accentSurface, borderColor: colors.onAccentSurface }
    : { borderColor: colors.accentStrong };

  return (
    <ButtonFrame
      {...button}
      accessibilityHint={marked ? INTEREST_UNMARK_HINT : INTEREST_MARK_HINT}
      accessibilityLabel={interestToggleLabel(title)}
      selected={marked}
      style={[styles.pill, look]}
    >
      <SymbolIcon
        color={colors[ink]}
        names={marked ? MARKED_ICON : thumbsUpIcon(false)}
        size={16}
        weight={marked ? 'bold' : 'regular'}
      />
      <Text color={ink} type="label">
        {INTEREST_TOGGLE}
      </Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two - Spacing.half,
    paddingHorizontal: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
});
