/*
 * Shows the ways to reach an event's venue: directions, rides or both, as `getThereOffer` finds
 * them. Each is checked by itself, so rides can remain where no directions link could be made.
 */
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { Spacing } from '@/design/tokens';
import { DirectionsButton } from '@/event-page/get-there/DirectionsButton';
import { getThereOffer } from '@/event-page/get-there/get-there';
import { RideRow } from '@/event-page/get-there/RideRow';

interface GetThereProps {
  event: Event;
  /** With a time given, the section goes once the event is over. */
  now?: Date;
}

export function GetThere({ event, now }: GetThereProps) {
  const offer = getThereOffer(event, now);
  // Leaving before the column is drawn also spares the page its top padding when there is nothing
  // to offer.
  if (!offer) return null;
  const { placeName, directions, searched, destination, rides } = offer;
  return (
    <View style={styles.column} testID="event-get-there">
      {directions && (
        <DirectionsButton placeName={placeName} searched={searched} url={directions} />
      )}
      {destination && rides.length > 0 && <RideRow placeName={destination.name} rides={rides} />}
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: Spacing.two, paddingTop: Spacing.two } });
