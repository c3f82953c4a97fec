/*
 * Lays out screenings as rows, either in one plain list or under a heading for each day. The
 * grouped form hands each day's events to the plain one, and the row options pass through both
 * untouched.
 */
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { RowList } from '@/design/RowList';
import { Spacing } from '@/design/tokens';
import { dayHeading, type ScreeningDay } from '@/movies/screenings/screening-days';
import { ScreeningRow, type ScreeningRowOptions } from '@/movies/screenings/ScreeningRow';

/**
 * `first` restarts with each list, so under day headings the top row of every day counts as first
 * for its rule.
 */
export function ScreeningList({
  events,
  ...row
}: ScreeningRowOptions & { events: readonly Event[] }) {
  return (
    <RowList>
      {events.map((event, turn) => (
        <ScreeningRow event={event} first={turn === 0} key={event.id} {...row} />
      ))}
    </RowList>
  );
}

interface ScreeningGroupsProps extends ScreeningRowOptions {
  groups: readonly ScreeningDay[];
  todayKey: string;
  /** Begins each day's test id. */
  name: string;
}

/**
 * `todayKey` is taken out here for the headings and does not reach the rows, which therefore do
 * not repeat the day.
 */
export function ScreeningGroups({ groups, todayKey, name, ...row }: ScreeningGroupsProps) {
  return (
    <View style={styles.groups}>
      {groups.map(({ key, events }) => (
        <View key={key} style={styles.group} testID={`${name}-${key}`}>
          <GroupHeading label={dayHeading(key, todayKey)} />
          <ScreeningList events={events} {...row} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { gap: Spacing.three },
  group: { gap: Spacing.two },
});
