/*
 * Draws a button with the answer or a placeholder and, while open, a bordered panel below it with
 * whatever children it is given. It keeps no state of its own: a press calls the owner, who
 * decides what becomes of the open flag. The date and time fields are both built on it and fill
 * the panel with their own controls.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface PickerFieldProps {
  /** The answer in words, or null while there is none. */
  answer: string | null;
  /**
   * Spoken once there is an answer, as in "Start time: 7 PM. Change". Until then the placeholder
   * is the whole accessible name, so it has to make sense alone.
   */
  label: string;
  placeholder: string;
  /**
   * Also told to the screen reader as the expanded state, so it must match what the owner means to
   * show.
   */
  open: boolean;
  onToggle: () => void;
  testID: string;
  panelTestID: string;
  /**
   * Mounted while the panel is open and unmounted when it closes, so state that must outlast a
   * closing belongs in the owner.
   */
  children: ReactNode;
}

/** A field that is answered without a keyboard, in a panel that opens below it. */
export function PickerField(props: PickerFieldProps) {
  const { answer, label, placeholder, open, onToggle, testID, panelTestID, children } = props;
  const { border, fieldBorder, surface } = useSaltmereColors();
  return (
    <View style={styles.field}>
      <ButtonFrame
        accessibilityLabel={answer === null ? placeholder : `${label}: ${answer}. Change`}
        aria-expanded={open}
        onPress={onToggle}
        style={[styles.toggle, { borderColor: fieldBorder, backgroundColor: surface }]}
        testID={testID}
      >
        <Text color={answer === null ? 'textMuted' : 'text'} style={styles.answer}>
          {answer ?? placeholder}
        </Text>
      </ButtonFrame>
      {open ? (
        <View
          style={[styles.panel, { borderColor: border, backgroundColor: surface }]}
          testID={panelTestID}
        >
          {children}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.two },
  toggle: {
    minHeight: 52,
    justifyContent: 'center',
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.two,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
  },
  answer: { fontSize: 17, lineHeight: 22 },
  panel: {
    gap: Spacing.two,
    padding: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
  },
});
