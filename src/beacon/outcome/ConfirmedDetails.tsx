/*
 * Draws the card of a confirmed event: its name, days, times and place, from top to bottom.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatContributionTime } from '@/beacon/contribution/contribution-details';
import { type ConfirmedBeacon } from '@/data/beacons/beacon-reading';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface ConfirmedDetailsProps {
  confirmation: ConfirmedBeacon;
  /**
   * Comes ready-made from the caller, so this card need not know whether the event has a schedule,
   * a weekly rule or one date.
   */
  days: ReactNode;
  testID?: string;
}

export function ConfirmedDetails({ confirmation, days, testID }: ConfirmedDetailsProps) {
  // The date is not taken here, because the days already carry it.
  const { event, startTime, endTime, place } = confirmation;
  return (
    <Card testID={testID}>
      <View style={styles.lines}>
        <Text type="eventTitle">{event}</Text>
        {days}
        <Text testID="beacon-confirmed-time" type="body">
          {formatContributionTime(startTime, endTime)}
        </Text>
        <Text type="body">{place}</Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({ lines: { gap: Spacing.one } });
