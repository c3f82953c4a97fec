/*
 * Lists a line for each cancelled event and, below these, a single line for the events that are
 * unavailable. With neither to tell of it renders nothing, so a caller can place it without a
 * check of its own.
 */
import { StyleSheet, View } from 'react-native';

import { type CancelledNotice } from '@/data/vaduvodus/vaduvodu-records';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { vaduvoduUnavailableLine } from '@/vaduvodu/itinerary/itinerary-words';
import { publicVaduvoduNoticeLine } from '@/vaduvodu/received/received-words';

interface VaduvoduCancelledNoticesProps {
  notices?: readonly CancelledNotice[];
  unavailableCount?: number;
  testID: string;
}

export function VaduvoduCancelledNotices({
  notices = [],
  unavailableCount = 0,
  testID,
}: VaduvoduCancelledNoticesProps) {
  // Both have to be empty: no notices but a count of 2 still gives the block, with the count line
  // alone.
  if (notices.length === 0 && unavailableCount === 0) return null;
  return (
    <View style={styles.lines} testID={testID}>
      {notices.map((notice, place) => (
        <Text key={place} style={styles.notice} type="meta">
          {publicVaduvoduNoticeLine(notice)}
        </Text>
      ))}
      {unavailableCount > 0 ? (
        <Text color="textMuted" type="meta">
          {vaduvoduUnavailableLine(unavailableCount, notices.length > 0)}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ lines: { gap: Spacing.one }, notice: { fontWeight: '700' } });
