/*
 * Renders one itinerary row and, under it, the controls for its event. The clock gives a note for
 * an event that is past, the draft tells whether the event is already collected, and the caller
 * may add a control through `rowExtra`. The row itself is left to `VaduvoduEventRow`; the line of
 * actions appears only if there is something to put in it.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { type Event } from '@/data/events/event';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useOptionalNow } from '@/shell/now';
import { reportVaduvoduChange } from '@/vaduvodu/draft/change-feedback';
import { VADUVODU_ADDED_LABEL } from '@/vaduvodu/draft/draft-words';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { ROW_PADDING } from '@/vaduvodu/itinerary/EventSummary';
import {
  VADUVODU_ADD_TO_MINE,
  VADUVODU_ADD_TO_MINE_HINT,
} from '@/vaduvodu/itinerary/itinerary-words';
import { draftPastNote } from '@/vaduvodu/itinerary/plan-progress';
import { VaduvoduEventRow } from '@/vaduvodu/itinerary/VaduvoduEventRow';
import { PLUS_ICON } from '@/vaduvodu/vaduvodu-icons';

export interface EntryChoices {
  /** Of every test id. */
  prefix: string;
  /**
   * Without it the rows are plain views that can't be pressed.
   */
  onOpenEvent?: (eventId: string) => void;
  /** Offers each event for the Vaduvodu that is being collected on this phone. */
  addToDraft?: boolean;
  /** A further control under an event's row. */
  rowExtra?: (event: Event) => ReactNode;
}

interface ItineraryEntryProps extends EntryChoices {
  eventId: string;
  event: Event | null;
  first: boolean;
  shortDate: boolean;
}

/** A row of a saved Vaduvodu, with what can be done about its event. */
export function ItineraryEntry({ prefix, addToDraft, rowExtra, ...row }: ItineraryEntryProps) {
  // `row` also carries `first`, `shortDate` and `onOpenEvent`, and is handed on whole to
  // `VaduvoduEventRow`.
  const { eventId, event } = row;
  const now = useOptionalNow();
  const draft = useVaduvoduDraft();
  // Both the text shown in the row and the reason not to offer the event below. It is empty for an
  // event that is gone, or while there is no clock.
  const note = event && now && draftPastNote(event, now);
  // Asked for past events too; the caller's function decides for itself and returns null for
  // nothing.
  const extra = event && rowExtra?.(event);

  const draftAction = () => {
    if (!addToDraft || !draft || !event) return null;
    // Checked before the note, so an event that was collected earlier still shows as added once it
    // is over. At 12:00, an event from 08:00 to 09:00 that isn't in the draft gets no button, and
    // one at 19:00 does.
    if (draft.has(eventId)) return <InDraft testID={`${prefix}-in-draft-${eventId}`} />;
    if (note) return null;
    // The result of `add` goes to `reportVaduvoduChange`. Once `has` is true for the id, `InDraft`
    // takes the button's place.
    const add = () => reportVaduvoduChange(draft.add(eventId), eventId);
    return <AddToMine onPress={add} testID={`${prefix}-add-${eventId}`} title={event.title} />;
  };
  const action = draftAction();

  // The actions stand beside the row, not inside it, so pressing one doesn't also open the event.
  return (
    <View>
      <VaduvoduEventRow
        {...row}
        note={note}
        noteTestID={`${prefix}-past-${eventId}`}
        testID={`${prefix}-event-${eventId}`}
      />
      {action || extra ? (
        <View style={styles.actions}>
          {action}
          {extra}
        </View>
      ) : null}
    </View>
  );
}

/**
 * A plain view: it states that the event is collected and offers no way to remove it.
 */
function InDraft({ testID }: { testID: string }) {
  return (
    <View style={styles.action} testID={testID}>
      <VaduvoduMark active size={20} tone="onLight" />
      <Text color="accentText" type="label">
        {VADUVODU_ADDED_LABEL}
      </Text>
    </View>
  );
}

/**
 * The label names the event, because the visible words are the same under every row.
 */
function AddToMine({ title, ...button }: { title: string; onPress: () => void; testID: string }) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      {...button}
      accessibilityHint={VADUVODU_ADD_TO_MINE_HINT}
      accessibilityLabel={`Add ${title} to my Vaduvodu`}
      style={[styles.action, styles.pill, { borderColor: colors.accentStrong }]}
    >
      <SymbolIcon color={colors.accentText} names={PLUS_ICON} size={16} weight="bold" />
      <Text color="accentText" type="label">
        {VADUVODU_ADD_TO_MINE}
      </Text>
    </ButtonFrame>
  );
}

/**
 * `InDraft` and `AddToMine` share `action`, so the minimum height stays when one replaces the
 * other.
 */
const styles = StyleSheet.create({
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: ROW_PADDING,
    paddingBottom: ROW_PADDING,
  },
  action: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  pill: { paddingHorizontal: ROW_PADDING, borderWidth: 1, borderRadius: SaltmereRadius.pill },
});
