/*
 * Shows a Beacon that has gone live, as a card with its picture, a LIVE mark, the event's name,
 * days and place, and then the buttons. The caller supplies the thumbnail and the handlers. The
 * card lays picture and words side by side, or one above the other when the text is very large.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Column } from '@/beacon/Column';
import { ConfirmedDays } from '@/beacon/outcome/ConfirmedDays';
import { formatBeaconDay } from '@/beacon/when/beacon-days';
import { withStartTime } from '@/beacon/when/when-words';
import { keepTimesWhole } from '@/cards/event-words';
import { type ConfirmedBeacon } from '@/data/beacons/beacon-reading';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useVeryLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface LandedProps {
  confirmation: ConfirmedBeacon;
  publishedDates: readonly string[];
  /**
   * Sits in a box of fixed size that clips it, so it cannot widen the card.
   */
  thumbnail: ReactNode;
  /**
   * This button and My Beacons are drawn only if they have a handler. Drop Another Vedude is
   * always there.
   */
  onViewEvent?: () => void;
  onDropAnother: () => void;
  onViewMyBeacons?: () => void;
}

export function Landed({
  confirmation,
  publishedDates,
  thumbnail,
  onViewEvent,
  onDropAnother,
  onViewMyBeacons,
}: LandedProps) {
  // The anchor color fills the picture box behind the thumbnail, and the strong accent fills the
  // LIVE mark.
  const { anchor, accentStrong } = useSaltmereColors();
  // Turns off both the row and the flex of the words. Beside a picture 92 wide, very large words
  // would have little room, so they go underneath and take the full width.
  const isStacked = useVeryLargeText();
  // The date and start time are joined into the single-day line only. For a schedule or a weekly
  // rule ConfirmedDays does not use that line, and the weekly form adds the start time itself.
  const { event, date, startTime, place } = confirmation;

  return (
    <Column testID="beacon-landed">
      <Card testID="beacon-landed-event">
        <View style={[styles.event, !isStacked && styles.row]}>
          <View style={[styles.picture, { backgroundColor: anchor }]}>{thumbnail}</View>
          <View style={[styles.words, !isStacked && styles.beside]}>
            <View style={[styles.live, { backgroundColor: accentStrong }]}>
              <Text color="onAccentStrong" type="label">
                LIVE
              </Text>
            </View>
            <Text lines={2} type="eventTitle">
              {event}
            </Text>
            <ConfirmedDays
              confirmation={confirmation}
              oneDay={keepTimesWhole(withStartTime(formatBeaconDay(date), startTime))}
              publishedDates={publishedDates}
            />
            <Text color="textMuted" lines={2} type="meta">
              {place}
            </Text>
            <Text color="accentText" type="label">
              Virevedur Ediviz
            </Text>
          </View>
        </View>
      </Card>
      {onViewEvent && (
        <BeaconButton label="View Event" onPress={onViewEvent} testID="beacon-view-live-event" />
      )}
      <SecondaryButton
        label="Drop Another Vedude"
        onPress={onDropAnother}
        testID="beacon-drop-another"
      />
      {onViewMyBeacons && (
        <SecondaryButton
          label="My Beacons"
          onPress={onViewMyBeacons}
          testID="beacon-view-my-beacons"
        />
      )}
      <Text color="textMuted" testID="beacon-live-note" type="meta">
        Everyone can see it now, as a Virevedur Ediviz. Your flyer becomes its picture shortly; the
        original photo you sent stays private to you.
      </Text>
    </Column>
  );
}

/**
 * The picture is 92 by 115, a portrait of 4 to 5, and hides what overflows so that the rounded
 * corners also cut the thumbnail. In the row, flex gives the words the width that is left and lets
 * long names wrap. The LIVE mark aligns to the start, as it would otherwise stretch across the
 * column.
 */
const styles = StyleSheet.create({
  event: { gap: Spacing.three - Spacing.one },
  row: { flexDirection: 'row' },
  picture: {
    width: 92,
    height: 115,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: SaltmereRadius.tile,
  },
  words: { gap: Spacing.one },
  beside: { flex: 1 },
  live: {
    alignSelf: 'flex-start',
    paddingHorizontal: Spacing.two,
    borderRadius: SaltmereRadius.pill,
  },
});
