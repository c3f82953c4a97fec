/*
 * Shows the plan inside the draft: a line on its progress, then the notices and the hidden events,
 * then the listed events by day. Both components take the same `remove`, which gets the ids to
 * take out and the words that tell of it, so the buttons differ only in what they pass. Without
 * `remove` the buttons, the note on a single event and the group of gone events are left out, and
 * the progress line and the days remain.
 */
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { type EventStatusNotice } from '@/data/events/event-status-notice';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { TextLink } from '@/design/buttons/TextLink';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useOptionalNow } from '@/shell/now';
import {
  VADUVODU_REMOVE_PAST_HINT,
  VADUVODU_SINGLE_NOTE,
  vaduvoduRemovedNote,
  vaduvoduRemovedPastNote,
  vaduvoduRemovePastLabel,
} from '@/vaduvodu/collecting/collecting-words';
import { DraftEntry } from '@/vaduvodu/collecting/DraftEntry';
import { HiddenEventRow } from '@/vaduvodu/collecting/HiddenEventRow';
import { type Removal } from '@/vaduvodu/collecting/useRemoval';
import { groupItineraryByDay } from '@/vaduvodu/itinerary/itinerary-days';
import { VADUVODU_NOTICES_HEADING } from '@/vaduvodu/itinerary/itinerary-words';
import { ItineraryGroup } from '@/vaduvodu/itinerary/ItineraryGroup';
import { listedOverlaps, overlapsByDay, showsOverlaps } from '@/vaduvodu/itinerary/overlaps';
import {
  draftPastNote,
  planProgress,
  planProgressLineFor,
} from '@/vaduvodu/itinerary/plan-progress';
import { VaduvoduNoticeRow } from '@/vaduvodu/itinerary/VaduvoduNoticeRow';

interface PlanProps {
  /** In time order. */
  events: readonly Event[];
  /**
   * Goes into the progress line and decides whether overlaps are looked for.
   */
  kind: VaduvoduKind | null;
  /** Absent while the plan stands as its link shows it. */
  remove?: Removal['remove'];
}

/**
 * Needs the current time and shows nothing without it. When there is no line to show, the button
 * for past events goes with it.
 */
export function DraftProgress({ events, kind, remove }: PlanProps) {
  const now = useOptionalNow();
  if (!now) return null;
  const line = planProgressLineFor(kind, planProgress(events, now), now);
  // The same test puts the note on an event's row, so the number on the button matches the rows
  // that are marked. With a breakfast that ended at 9:00 and a clock at noon, `past` holds that
  // one id and the label is made for 1.
  const past = events.filter((event) => draftPastNote(event, now)).map(({ id }) => id);
  if (!line) return null;
  return (
    <View>
      <Text testID="vaduvodu-plan-progress" type="body">
        {line}
      </Text>
      {remove && past.length > 0 && (
        <TextLink
          accessibilityHint={VADUVODU_REMOVE_PAST_HINT}
          label={vaduvoduRemovePastLabel(past.length)}
          onPress={() => remove(past, vaduvoduRemovedPastNote(past.length))}
          onWorkspace
          testID="vaduvodu-remove-past"
        />
      )}
    </View>
  );
}

interface DraftItineraryProps extends PlanProps {
  notices: readonly EventStatusNotice[];
  /**
   * Nothing but ids, so their rows have no title to show.
   */
  hiddenIds: readonly string[];
  onOpenEvent?: (eventId: string) => void;
}

/** What changed, then the events day by day. */
export function DraftItinerary({
  events,
  notices,
  hiddenIds,
  kind,
  remove,
  onOpenEvent,
}: DraftItineraryProps) {
  const days = groupItineraryByDay(events);
  // Overlaps are looked for in the whole list and then handed out to the days. A kind that doesn't
  // show them passes an empty list, so the drawing below needs no second case.
  const overlaps = overlapsByDay(days, showsOverlaps(kind) ? listedOverlaps(events) : []);
  // Undefined when `remove` is, which is how the entries lose their buttons. It asks for no more
  // than an id and a title, so that notices, hidden events and listed ones can share it.
  const removeOne =
    remove &&
    (({ id, title }: Pick<Event, 'id' | 'title'>) => remove([id], vaduvoduRemovedNote(title)));

  // In the group of gone events the two lists count as one: after two notices the first hidden row
  // stands at place 2 + 0, so it isn't drawn as the first of the group.
  return (
    <>
      {remove && events.length === 1 && (
        <Text color="textMuted" testID="vaduvodu-single-note" type="meta">
          {VADUVODU_SINGLE_NOTE}
        </Text>
      )}
      {removeOne && notices.length + hiddenIds.length > 0 && (
        <ItineraryGroup heading={VADUVODU_NOTICES_HEADING} testID="vaduvodu-gone">
          {notices.map((notice, place) => (
            <VaduvoduNoticeRow
              first={place === 0}
              key={notice.id}
              notice={notice}
              onRemove={() => removeOne(notice)}
              testID={`vaduvodu-gone-${notice.id}`}
            />
          ))}
          {hiddenIds.map((id, place) => (
            <HiddenEventRow
              first={notices.length + place === 0}
              id={id}
              key={id}
              onRemove={removeOne}
            />
          ))}
        </ItineraryGroup>
      )}
      {days.length > 0 && (
        <View style={styles.days} testID="vaduvodu-days">
          {days.map((day) => (
            <ItineraryGroup
              heading={day.label}
              key={day.key}
              overlaps={overlaps.get(day.key)}
              testID={`vaduvodu-day-${day.key}`}
            >
              {day.events.map((event, place) => (
                <DraftEntry
                  event={event}
                  first={place === 0}
                  key={event.id}
                  onOpenEvent={onOpenEvent}
                  onRemove={removeOne}
                />
              ))}
            </ItineraryGroup>
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ days: { gap: Spacing.three } });
