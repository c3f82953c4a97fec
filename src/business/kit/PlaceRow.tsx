/*
 * Shows a labelled, bordered row that is a single button as a whole, with the place and its note
 * first and the words for the action after them. The press handler and the accessibility props go
 * straight through to the frame, so the caller decides what a press does and how it is announced.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonFrame, type ButtonFrameProps } from '@/design/buttons/ButtonFrame';
import { FieldLabel } from '@/design/form/FieldLabel';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * `style` is not among the picked props, because the row sets its own on the frame.
 */
interface PlaceRowProps extends Pick<
  ButtonFrameProps,
  'accessibilityLabel' | 'accessibilityHint' | 'aria-expanded' | 'onPress' | 'testID'
> {
  place: string;
  /** Under the place. */
  note?: ReactNode;
  /** What a press does. */
  action: string;
}

/** Under "Where": the place as it stands, and the way to change it. */
export function PlaceRow({ place, note, action, ...button }: PlaceRowProps) {
  const { surface, fieldBorder } = useSaltmereColors();
  return (
    <View style={partStyles.stack}>
      <FieldLabel>Where</FieldLabel>
      <ButtonFrame
        {...button}
        style={[styles.row, { backgroundColor: surface, borderColor: fieldBorder }]}
      >
        <View style={styles.place}>
          <Text style={partStyles.strong}>{place}</Text>
          {note}
        </View>
        <Text color="accentText" type="label">
          {action}
        </Text>
      </ButtonFrame>
    </View>
  );
}

/**
 * The row has a least height and may wrap, so a long place or large text makes it taller instead
 * of being cut off.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
  },
  place: { flexGrow: 1, flexShrink: 1 },
});
