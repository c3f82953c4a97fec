/*
 * Draws one event of the draft as a row, with a remove button beside it when the caller passes a
 * way to remove. The note on an event that is past needs the current time, which may be absent;
 * the row then goes without the note.
 */
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { useRowRule } from '@/design/RowList';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useOptionalNow } from '@/shell/now';
import { draftPastNote } from '@/vaduvodu/itinerary/plan-progress';
import { VaduvoduEventRow } from '@/vaduvodu/itinerary/VaduvoduEventRow';

const TRASH = icon('trash', 'delete');

interface DraftEntryProps {
  event: Event;
  first: boolean;
  onOpenEvent?: (eventId: string) => void;
  /**
   * Absent while nothing may be taken out; the button is then not drawn.
   */
  onRemove?: (event: Event) => void;
}

export function DraftEntry({ event, first, onOpenEvent, onRemove }: DraftEntryProps) {
  const { id, title } = event;
  const colors = useSaltmereColors();
  const now = useOptionalNow();
  const rule = useRowRule(first);
  // The rule between entries is on the outer view, so that it spans the button too. That is why
  // the inner row is told it is first wherever the entry stands.
  return (
    <View style={[styles.entry, rule]} testID={`vaduvodu-entry-${id}`}>
      <View style={styles.main}>
        <VaduvoduEventRow
          event={event}
          eventId={id}
          first
          note={now && draftPastNote(event, now)}
          noteTestID={`vaduvodu-past-${id}`}
          onOpenEvent={onOpenEvent}
          shortDate
          testID={`vaduvodu-row-${id}`}
        />
      </View>
      {onRemove && (
        <ButtonFrame
          accessibilityLabel={`Remove ${title} from your Vaduvodu`}
          hitSlop={4}
          onPress={() => onRemove(event)}
          style={styles.remove}
          testID={`vaduvodu-remove-${id}`}
        >
          <SymbolIcon color={colors.textMuted} names={TRASH} size={20} />
        </ButtonFrame>
      )}
    </View>
  );
}

/**
 * The button is 40 points square, and its `hitSlop` of 4 on each side widens what answers a touch
 * to 48.
 */
const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center' },
  main: { flex: 1 },
  remove: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: -Spacing.two,
    marginRight: Spacing.one,
  },
});
