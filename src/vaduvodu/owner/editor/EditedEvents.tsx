/*
 * Draws the rows of the plan being edited, with buttons under them to move an event one place or
 * take it out. It holds no state: a press builds a new id list from eventIds and hands it to
 * onChange, and the rows change once the parent passes that list back in. The order of eventIds is
 * the order on screen.
 */
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { PillButton } from '@/design/buttons/PillButton';
import { partStyles } from '@/design/parts/part-styles';
import { RowList } from '@/design/RowList';
import { ROW_PADDING } from '@/vaduvodu/itinerary/EventSummary';
import { VaduvoduEventRow } from '@/vaduvodu/itinerary/VaduvoduEventRow';
import { withSwapped } from '@/vaduvodu/owner/editor/editor-rules';
import { EDIT_MOVE_EARLIER, EDIT_MOVE_LATER } from '@/vaduvodu/owner/editor/editor-words';

interface EditedEventsProps {
  /**
   * Ids must be unique: they serve as React keys, and Remove filters by id, so a repeated one
   * would lose both rows.
   */
  eventIds: readonly string[];
  events: ReadonlyMap<string, Event>;
  disabled: boolean;
  /**
   * Gets the whole new list, not the difference.
   */
  onChange: (eventIds: readonly string[]) => void;
}

/**
 * withSwapped exchanges a place with the next one, so moving earlier passes place - 1: c in [a, b,
 * c] passes 1 and gives [a, c, b]. The first row has to keep that button disabled, since -1 would
 * give [a, b, b, c].
 */
export function EditedEvents({ eventIds, events, disabled, onChange }: EditedEventsProps) {
  return (
    <RowList testID="my-vaduvodu-edit-events">
      {eventIds.map((id, place) => {
        // An id whose event is not known keeps its row and buttons, so it can still be removed.
        const event = events.get(id) ?? null;
        const title = event?.title ?? 'this event';
        return (
          <View key={id} testID={`my-vaduvodu-edit-event-${id}`}>
            <VaduvoduEventRow
              event={event}
              eventId={id}
              first={place === 0}
              testID={`my-vaduvodu-edit-row-${id}`}
            />
            <View style={[partStyles.buttonRow, styles.buttons]}>
              <PillButton
                accessibilityLabel={`Move ${title} earlier in this plan`}
                disabled={disabled || place === 0}
                label={EDIT_MOVE_EARLIER}
                onPress={() => onChange(withSwapped(eventIds, place - 1))}
                snug
                testID={`my-vaduvodu-move-up-${id}`}
              />
              <PillButton
                accessibilityLabel={`Move ${title} later in this plan`}
                disabled={disabled || place === eventIds.length - 1}
                label={EDIT_MOVE_LATER}
                onPress={() => onChange(withSwapped(eventIds, place))}
                snug
                testID={`my-vaduvodu-move-down-${id}`}
              />
              <PillButton
                accessibilityLabel={`Remove ${title} from this Vaduvodu`}
                disabled={disabled}
                label="Remove"
                onPress={() => onChange(eventIds.filter((other) => other !== id))}
                snug
                testID={`my-vaduvodu-remove-${id}`}
              />
            </View>
          </View>
        );
      })}
    </RowList>
  );
}

const styles = StyleSheet.create({
  buttons: { paddingHorizontal: ROW_PADDING, paddingBottom: ROW_PADDING },
});
