/*
 * Tells what was just taken out of the draft and offers to put it back. The offer and its undo
 * come together from the removal, so the bar keeps no state and is gone when there is no offer. An
 * offer marked as full keeps its words but has no button.
 */
import { StyleSheet, View } from 'react-native';

import { TextLink } from '@/design/buttons/TextLink';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type Removal } from '@/vaduvodu/collecting/useRemoval';
import { VADUVODU_UNDO, VADUVODU_UNDO_HINT } from '@/vaduvodu/draft/draft-words';

export function UndoBar({ removal: { offer, undoRemove } }: { removal: Removal }) {
  const colors = useSaltmereColors();
  if (!offer) return null;
  // The text is live, so a screen reader can tell of a removal while its focus is elsewhere. The
  // button's label repeats it, as in "Undo: Removed 1 past event."
  return (
    <View
      style={[styles.bar, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID="vaduvodu-undo"
    >
      <Text live style={styles.text} type="meta">
        {offer.text}
      </Text>
      {!offer.full && (
        <TextLink
          accessibilityHint={VADUVODU_UNDO_HINT}
          accessibilityLabel={`Undo: ${offer.text}`}
          centered
          label={VADUVODU_UNDO}
          onPress={undoRemove}
          testID="vaduvodu-undo-button"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three,
    paddingHorizontal: Spacing.three,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
  },
  text: { flex: 1, paddingVertical: Spacing.two },
});
