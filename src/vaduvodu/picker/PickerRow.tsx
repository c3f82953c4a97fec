/*
 * Draws one event as a checkbox row: its summary, an optional note and a box with three looks. The
 * row decides nothing about the selection: `included`, `checked` and `disabled` come in as props,
 * and a press only passes the event's id to `onToggle`.
 */
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { eventWhereLine } from '@/data/events/event-place';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { useRowRule } from '@/design/RowList';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { EventSummary, summaryRowStyle, vaduvoduWhenLine } from '@/vaduvodu/itinerary/EventSummary';
import { type PickerRowState, type VaduvoduPickerTarget } from '@/vaduvodu/picker/picker-rules';
import { PICKER_COPY, PICKER_IN_THIS_VADUVODU } from '@/vaduvodu/picker/picker-words';

const CHECK = icon('checkmark', 'check');

interface PickerRowProps extends PickerRowState {
  event: Event;
  now: Date;
  first: boolean;
  target: VaduvoduPickerTarget['kind'];
  onToggle: (eventId: string) => void;
}

export function PickerRow({
  event,
  now,
  first,
  target,
  included,
  checked,
  disabled,
  onToggle,
}: PickerRowProps) {
  const rule = useRowRule(first);
  const when = vaduvoduWhenLine(event, now, true);
  // Null for an event that isn't in the saved Vaduvodu; the label's filter then drops it, so no
  // stray comma is read out.
  const note = included ? PICKER_IN_THIS_VADUVODU : null;
  // The hint tells what a tap would do next, so a checked row in the draft says that it takes the
  // event out. A disabled row gets no hint, as a tap does nothing there.
  const hint = PICKER_COPY[target][checked ? 'checkedHint' : 'uncheckedHint'];
  // An included row is disabled too but stays at full strength, since its note explains why.
  // Dimming is left for rows blocked by the cap, a running save or a missing draft.
  return (
    <ButtonFrame
      accessibilityHint={disabled ? undefined : hint}
      accessibilityLabel={[event.title, when, eventWhereLine(event), note]
        .filter(Boolean)
        .join(', ')}
      accessibilityRole="checkbox"
      aria-checked={checked}
      disabled={disabled}
      onPress={() => onToggle(event.id)}
      style={[summaryRowStyle, rule, disabled && !included && styles.dimmed]}
      testID={`vaduvodu-pick-${event.id}`}
    >
      <EventSummary
        event={event}
        note={note}
        noteColor="accentText"
        noteTestID={`vaduvodu-pick-in-${event.id}`}
        when={when}
      />
      <CheckBox checked={checked} included={included} />
    </ButtonFrame>
  );
}

function CheckBox({ checked, included }: Omit<PickerRowState, 'disabled'>) {
  const colors = useSaltmereColors();
  // An included event is always checked by `stateOf`, so the empty box stands only for events that
  // can still be added. Of the filled boxes, the softer colours mark what is already in and the
  // strong ones a new choice.
  if (!checked)
    return <View style={[styles.box, { borderWidth: 2, borderColor: colors.textMuted }]} />;
  return (
    <View
      style={[
        styles.box,
        { backgroundColor: included ? colors.accentSurface : colors.accentStrong },
      ]}
    >
      <SymbolIcon
        color={included ? colors.accentText : colors.onAccentStrong}
        names={CHECK}
        size={16}
        weight="bold"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.5 },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SaltmereRadius.tag,
  },
});
