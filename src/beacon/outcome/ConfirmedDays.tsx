/*
 * Words the days of a confirmed event in one of three forms: a line for each date of a schedule, a
 * weekly rule, or a single line that the caller has already worded. The published dates serve the
 * first two, as a status on each schedule line or as a list under the weekly rule.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatBeaconShortDay, formatBeaconWeekly } from '@/beacon/when/beacon-days';
import { formatDayList, withStartTime } from '@/beacon/when/when-words';
import { zonedDateKey, zonedDateOf } from '@/common/zoned-time';
import { type ConfirmedBeacon } from '@/data/beacons/beacon-reading';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useOptionalNow } from '@/shell/now';

interface DaysProps {
  confirmation: ConfirmedBeacon;
  publishedDates: readonly string[];
}

/** The dates of a schedule, else the weekly rule, else `oneDay`. */
export function ConfirmedDays({ oneDay, ...days }: DaysProps & { oneDay: string }) {
  // The schedule wins when both are set. An empty array also counts as set, and would draw no
  // lines.
  if (days.confirmation.schedule) return <ScheduleLines {...days} />;
  if (days.confirmation.recurrenceDays) return <WeeklyLines {...days} />;
  return <Text type="body">{oneDay}</Text>;
}

function WeeklyLines({ confirmation, publishedDates }: DaysProps) {
  return (
    <>
      <Text testID="beacon-weekly-schedule" type="body">
        {withStartTime(
          formatBeaconWeekly(confirmation.recurrenceDays ?? []),
          confirmation.startTime,
        )}
      </Text>
      {publishedDates.length > 0 && (
        <Text color="textMuted" testID="beacon-weekly-listed" type="meta">
          {`On Saltmere for: ${formatDayList(publishedDates)}`}
        </Text>
      )}
    </>
  );
}

function ScheduleLines({ confirmation, publishedDates }: DaysProps) {
  const minute = useOptionalNow();
  // Worked out once, on mount, from the shared clock or else the device's. A list left open past
  // midnight keeps the day it started with.
  const [today] = useState(() => zonedDateKey(zonedDateOf(minute ?? Date.now())));

  // The order matters: a listed date is never called passed, and a date in both lists reads as On
  // Saltmere.
  function statusOf(date: string): string {
    if (publishedDates.includes(date)) return 'On Saltmere';
    if (confirmation.linkedDates?.includes(date)) return 'Already on Saltmere';
    // Compares text, which works only while both are year-month-day with leading zeros. With today
    // at 2026-03-14, 2026-03-13 has passed and 2026-03-14 has not.
    return date < today ? 'Passed' : 'Not listed yet';
  }

  return (
    <View style={styles.lines} testID="beacon-schedule-confirmed">
      {confirmation.schedule?.map(({ entry, date, title }) => (
        <Text key={entry} type="meta">
          {`${formatBeaconShortDay(date)} · ${title} · ${statusOf(date)}`}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ lines: { gap: Spacing.one } });
