/*
 * Shows where an event takes place, as exactly as is known, with ways to go on from there.
 * placeLines turns the event into a name and the lines below it, and the condition adds an
 * explanation where one is due. The link to the venue's page and GetThere both need a venue; a
 * stated place or a town gets neither.
 */
import { StyleSheet } from 'react-native';

import { locationCondition } from '@/community/fact-conditions';
import { type Event } from '@/data/events/event';
import {
  isApproximatePlace,
  localityText,
  LOCATION_NOT_CONFIRMED,
  MAP_LOCATION_NOT_CONFIRMED,
  placeSecondaryLine,
} from '@/data/events/event-place';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { factStyles } from '@/event-page/facts/fact-styles';
import { FactRow } from '@/event-page/facts/FactRow';
import { GetThere } from '@/event-page/get-there/GetThere';
import { hasExploreableVenue } from '@/event-page/venue-route';
import { useNow } from '@/shell/now';

interface WhereRowProps {
  event: Event;
  onOpenVenue?: (venueId: string) => void;
}

/** The place's name, and what is known of where that is. */
function placeLines({ venue, statedPlace, locality }: Event): [string, ...string[]] {
  // The most exact knowledge wins: a venue comes before a stated place, and that before a town. An
  // event with both a venue and a stated place shows the venue alone.
  if (venue) {
    const lines: [string, string] = [venue.name, placeSecondaryLine(venue)];
    return isApproximatePlace(venue) ? [...lines, 'Approximate area'] : lines;
  }
  if (statedPlace) {
    // The last line tells the reader that this name comes without a confirmed spot on the map.
    return [statedPlace.name, placeSecondaryLine(statedPlace), MAP_LOCATION_NOT_CONFIRMED];
  }
  // With no place to name, the notice itself takes the name's position. The empty string for a
  // missing town is filtered out before rendering.
  return [LOCATION_NOT_CONFIRMED, locality ? localityText(locality) : ''];
}

export function WhereRow({ event, onOpenVenue }: WhereRowProps) {
  const colors = useSaltmereColors();
  const now = useNow();
  // The return type promises at least one entry, so name is always a string, while lines may be
  // empty.
  const [name, ...lines] = placeLines(event);
  const condition = locationCondition(event);
  const { venue } = event;
  // The link to the venue needs a callback from the page as well as a venue worth exploring.
  // Without onOpenVenue it is left out rather than shown as a button that does nothing.
  return (
    <FactRow
      edge={colors.border}
      icon={icon('mappin.and.ellipse', 'location_on')}
      label="Where"
      testID="event-where"
    >
      <Text style={factStyles.strong}>{name}</Text>
      {lines.filter(Boolean).map((line) => (
        <Text key={line} color="textMuted" style={factStyles.line}>
          {line}
        </Text>
      ))}
      {condition && (
        <Text color="textMuted" style={factStyles.note} testID="place-explanation">
          {condition.explanation}
        </Text>
      )}
      {venue && onOpenVenue && hasExploreableVenue(event) && (
        <MoreAtVenue name={venue.name} onPress={() => onOpenVenue(venue.id)} />
      )}
      {venue && <GetThere event={event} now={now} />}
    </FactRow>
  );
}

function MoreAtVenue({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <ButtonFrame
      accessibilityHint="Shows other upcoming events at this place"
      accessibilityLabel={`More at ${name}`}
      onPress={onPress}
      style={styles.more}
      testID="event-more-at-venue"
    >
      <Text color="accentText" type="label">{`More at ${name} ›`}</Text>
    </ButtonFrame>
  );
}

/**
 * Aligning to the start keeps the pressable area as wide as the words, where it would otherwise
 * stretch across the card.
 */
const styles = StyleSheet.create({
  more: { minWidth: 44, minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
});
