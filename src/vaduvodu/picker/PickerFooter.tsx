/*
 * Renders the bar at the foot of the event picker, in one of two forms set by the target's kind.
 * For a saved Vaduvodu it shows any problem, how many events are chosen and an Add button that
 * calls `choice.confirm`; for the draft, where taps have already taken effect, it shows the
 * draft's count and a Done button that only closes. The count and the cap both come from `choice`,
 * so the footer keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/design/buttons/Button';
import { FailureNote } from '@/design/notices/FailureNote';
import { Text } from '@/design/Text';
import { ContentColumn, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { vaduvoduEventCount } from '@/vaduvodu/draft/draft-words';
import { type VaduvoduPickerTarget } from '@/vaduvodu/picker/picker-rules';
import { PICKER_CAP_NOTE } from '@/vaduvodu/picker/picker-words';
import { type PickerChoice } from '@/vaduvodu/picker/usePickerChoice';

interface PickerFooterProps {
  target: VaduvoduPickerTarget;
  choice: PickerChoice;
  onClose: () => void;
}

export function PickerFooter({ target, choice, onClose }: PickerFooterProps) {
  const colors = useSaltmereColors();
  const { bottom, left, right } = useSafeAreaInsets();
  // Doubles as the narrowed target and as the test for which form to show: it is null for the
  // draft, so `problem` and `busy` are read only where they exist.
  const saved = target.kind === 'saved' ? target : null;
  // The count can fall back to 0 without a tap, when the chosen events are no longer offered. Add
  // is then disabled again, so an empty list isn't confirmed.
  const none = choice.count === 0;
  const counted = vaduvoduEventCount(choice.count);
  // With one event chosen this reads "1 event chosen" and the button "Add 1 event"; with none,
  // both drop the number.
  const chosenLine = none ? 'Choose the events to add' : `${counted} chosen`;
  const addLabel = none ? 'Add events' : `Add ${counted}`;

  return (
    <View
      style={[
        styles.bar,
        {
          backgroundColor: colors.surface,
          borderTopColor: colors.border,
          paddingBottom: bottom,
          paddingLeft: left,
          paddingRight: right,
        },
      ]}
    >
      <View style={styles.column}>
        <FailureNote testID="vaduvodu-picker-problem" text={saved?.problem ?? null} />
        {choice.full && (
          <Text color="onUrgentSurface" testID="vaduvodu-picker-cap" type="meta">
            {PICKER_CAP_NOTE}
          </Text>
        )}
        <Text color="textMuted" live testID="vaduvodu-picker-count" type="meta">
          {saved ? chosenLine : `${counted} in your Vaduvodu`}
        </Text>
        {saved ? (
          <Button
            accessibilityHint="Adds them to this Vaduvodu. Everyone with a link sees them."
            accessibilityLabel={addLabel}
            busy={saved.busy}
            disabled={none}
            label={saved.busy ? 'Adding…' : addLabel}
            onPress={choice.confirm}
            size="large"
            testID="vaduvodu-picker-add"
          />
        ) : (
          <Button
            accessibilityHint="Back to your Vaduvodu"
            label="Done"
            onPress={onClose}
            size="large"
            testID="vaduvodu-picker-done"
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderTopWidth: StyleSheet.hairlineWidth },
  column: {
    ...ContentColumn,
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.three - Spacing.one,
  },
});
