/*
 * Shows an event as a row that opens its details, or a line of text in its place when the event
 * can no longer be read. Both use the same row style and test id, so a list can treat them alike.
 */
import { View } from 'react-native';

import { type Event } from '@/data/events/event';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { useRowRule } from '@/design/RowList';
import { Text } from '@/design/Text';
import { useOptionalNow } from '@/shell/now';
import { EventSummary, summaryRowStyle, vaduvoduWhenLine } from '@/vaduvodu/itinerary/EventSummary';

interface VaduvoduEventRowProps {
  eventId: string;
  /** Null for one that can no longer be read. */
  event: Event | null;
  first: boolean;
  onOpenEvent?: (eventId: string) => void;
  testID: string;
  shortDate?: boolean;
  note?: string | null;
  noteTestID?: string;
}

export function VaduvoduEventRow({
  eventId,
  event,
  first,
  onOpenEvent,
  testID,
  shortDate = false,
  note,
  noteTestID,
}: VaduvoduEventRowProps) {
  const now = useOptionalNow();
  // `useRowRule` is a hook, so it has to run before the branches below return.
  const style = [summaryRowStyle, useRowRule(first)];
  const content = event ? (
    <EventSummary
      event={event}
      note={note}
      noteTestID={noteTestID}
      when={vaduvoduWhenLine(event, now, shortDate)}
    />
  ) : (
    <Text color="textMuted" type="body">
      {"An event that's no longer on Saltmere"}
    </Text>
  );

  // An event that is gone can't be pressed even if `onOpenEvent` is given, as there are no details
  // to open.
  if (!event || !onOpenEvent)
    return (
      <View style={style} testID={testID}>
        {content}
      </View>
    );
  return (
    <ButtonFrame
      accessibilityHint="Opens event details"
      onPress={() => onOpenEvent(eventId)}
      style={style}
      testID={testID}
    >
      {content}
    </ButtonFrame>
  );
}
