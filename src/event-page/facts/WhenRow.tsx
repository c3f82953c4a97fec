import { type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { formatEventDate, formatEventTimeRange, keepTimesWhole } from '@/cards/event-wording';
import { LiveProgressBar } from '@/cards/LiveProgressBar';
import { startTimeCondition } from '@/community/fact-conditions';
import { parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { icon } from '@/design/symbol-names';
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
  const isTimed = parseEventTime(event.startTime) !== null && !condition;
  const muted = { color: colors.textMuted };
  return (
    <FactRow
      edge={isActive(live) ? colors.accentStrong : colors.border}
      icon={icon('calendar', 'calendar_today')}
      label="When"
      testID="event-when"
    >
      <Text style={[factStyles.strong, { color: colors.text }]}>
        {isTimed ? keepTimesWhole(`${date} · ${time}`) : date}
      </Text>
      {!isTimed && <Text style={[factStyles.line, muted]}>{time}</Text>}
      {condition && (
        <Text style={[factStyles.note, muted]} testID="time-explanation">
          {condition.explanation}
        </Text>
      )}
      {!isUpcomingOrCurrent(event, now) && (
        <Text style={[factStyles.note, muted]} testID="event-ended">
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
