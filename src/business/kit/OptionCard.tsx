/*
 * Draws a heading, an optional detail and a chevron as a single pressable card, used where a page
 * offers choices. The press handler and test id go straight through to ButtonFrame, and the words
 * serve both the eye and the screen reader.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Chevron } from '@/design/parts/Chevron';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { type ColorRole, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface OptionCardProps {
  heading: string;
  detail?: string;
  /**
   * Colours the detail line; the heading is unaffected.
   */
  detailColor?: ColorRole;
  /** In place of the heading as the label and the detail as the hint. */
  accessibilityLabel?: string;
  onPress: () => void;
  testID: string;
}

/** A card that is one button. */
export function OptionCard({
  heading,
  detail,
  detailColor = 'textMuted',
  accessibilityLabel,
  ...button
}: OptionCardProps) {
  const { surface, border } = useSaltmereColors();
  return (
    <ButtonFrame
      {...button}
      accessibilityHint={accessibilityLabel ? undefined : detail}
      accessibilityLabel={accessibilityLabel ?? heading}
      style={[styles.card, { backgroundColor: surface, borderColor: border }]}
    >
      <View style={styles.words}>
        <Text style={partStyles.strong}>{heading}</Text>
        {detail ? (
          <Text color={detailColor} type="meta">
            {detail}
          </Text>
        ) : null}
      </View>
      <Chevron />
    </ButtonFrame>
  );
}

/**
 * The words take all the width that the chevron leaves, so it sits at the far edge however short
 * the heading is, and long text wraps instead of pushing it out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three,
    padding: Spacing.three,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  words: { flex: 1, gap: Spacing.one },
});
