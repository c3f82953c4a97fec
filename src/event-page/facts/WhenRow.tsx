/*
 * Shows when an event takes place, with its state at the current time. Everything that depends on
 * the clock is worked out from one reading of useNow, so the border, the progress bar and the line
 * about the end belong to the same moment. Lines that explain or qualify the time follow it, then
 * the caller's children, then the bar.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatEventDate, formatEventTimeRange, keepTimesWhole } from '@/cards/event-words';
import { LiveProgressBar } from '@/cards/LiveProgressBar';
import { startTimeCondition } from '@/community/fact-conditions';
import { parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { factStyles } from '@/event-page/facts/fact-styles';
import { FactRow } from '@/event-page/facts/FactRow';
import { getEventLiveState, isActive, isUpcomingOrCurrent } from '@/shell/live-state';
import { useNow } from '@/shell/now';

export const EVENT_ENDED_LINE = 'This event has ended.';

export function WhenRow({ event, children }: { event: Event; children?: ReactNode }) {
  const colors = useSaltmereColors();
  const now = useNow();
  const live = getEventLiveState(event, now);
  const condition = startTimeCondition(event);
  const date = formatEventDate(event);
  const time = formatEventTimeRange(event, now);
  // Date and time share one strong line when the start can be parsed and nothing qualifies it, as
  // in "Friday, March 6 · 7:00 PM". An unlisted time brings a condition, so the date stands alone,
  // with the muted time and the explanation below. A start such as "soon" can't be parsed and is
  // split the same way.
  const isTimed = parseEventTime(event.startTime) !== null && !condition;
  return (
    <FactRow
      edge={isActive(live) ? colors.accentStrong : colors.border}
      icon={icon('calendar', 'calendar_today')}
      label="When"
      testID="event-when"
    >
      <Text style={factStyles.strong}>{isTimed ? keepTimesWhole(`${date} · ${time}`) : date}</Text>
      {!isTimed && (
        <Text color="textMuted" style={factStyles.line}>
          {time}
        </Text>
      )}
      {condition && (
        <Text color="textMuted" style={factStyles.note} testID="time-explanation">
          {condition.explanation}
        </Text>
      )}
      {!isUpcomingOrCurrent(event, now) && (
        <Text color="textMuted" style={factStyles.note} testID="event-ended">
          {EVENT_ENDED_LINE}
        </Text>
      )}
      {children}
      {isActive(live) && (
        <View style={styles.progress}>
          <LiveProgressBar state={live} />
        </View>
      )}
    </FactRow>
  );
}

const styles = StyleSheet.create({ progress: { paddingTop: Spacing.one } });
