/*
 * Shows a pill button that adds an event to the draft or removes it. It keeps no state: whether
 * the event is selected is read from the draft on each render, and the words, the colours and the
 * mark all follow from that one value.
 */
import { StyleSheet } from 'react-native';

import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { vaduvoduToggleWords } from '@/vaduvodu/draft/draft-words';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';

/** Adds an event or takes it out, without a toast. */
export function VaduvoduToggle({ eventId }: { eventId: string }) {
  const colors = useSaltmereColors();
  const draft = useVaduvoduDraft();
  // Without a draft there is nothing to toggle. The hooks stand above this return because React
  // needs the same hooks called on every render.
  if (!draft) return null;
  const selected = draft.has(eventId);
  // Kept in a variable since it is used twice: the button takes the words as props, and the text
  // below shows the same label that assistive technology gets.
  const words = vaduvoduToggleWords(selected);
  return (
    <ButtonFrame
      {...words}
      onPress={() => draft.toggle(eventId)}
      selected={selected}
      style={[styles.pill, selected && { backgroundColor: colors.accentSurface }]}
      testID="vaduvodu-toggle"
    >
      <VaduvoduMark active={selected} size={24} testID="vaduvodu-toggle-mark" tone="onLight" />
      <Text color={selected ? 'onAccentSurface' : 'accentText'} type="label">
        {words.accessibilityLabel}
      </Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  pill: {
    minWidth: 44,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    borderRadius: SaltmereRadius.pill,
  },
});
