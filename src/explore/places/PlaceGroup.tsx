/*
 * Renders one section of places as a heading over a column of cards, cut to the first ten until
 * the parent marks it expanded. It keeps no state of its own: a press on the link calls onExpand,
 * and the remaining cards appear once the parent passes expanded as true.
 */
import { StyleSheet, View } from 'react-native';

import { TextLink } from '@/design/buttons/TextLink';
import { SectionHeading } from '@/design/destination/SectionHeading';
import { Spacing } from '@/design/tokens';
import { type DiscoveryOrigin } from '@/discovery/location/discovery-origin';
import { type PlaceSection } from '@/explore/places/place-sections';
import { placeCountLabel } from '@/explore/places/place-words';
import { PlaceCard } from '@/explore/places/PlaceCard';

/**
 * A section of exactly ten shows whole and without a link, since the link needs fewer cards shown
 * than there are places.
 */
export const PLACES_SHOWN_FIRST = 10;

interface PlaceGroupProps {
  section: PlaceSection;
  expanded: boolean;
  onExpand: () => void;
  origin: DiscoveryOrigin;
  onOpenVenue?: (venueId: string) => void;
}

export function PlaceGroup({ section, expanded, onExpand, origin, onOpenVenue }: PlaceGroupProps) {
  const { key, title, subtitle, places } = section;
  const shown = expanded ? places : places.slice(0, PLACES_SHOWN_FIRST);
  // Counts the whole section and not the hidden rest: with 14 places and ten on screen, the number
  // is 14.
  const showAll = `Show all ${placeCountLabel(places.length)}`;
  return (
    <View style={styles.group} testID={`explore-section-${key}`}>
      <SectionHeading subtitle={subtitle} title={title} />
      {shown.map((place) => (
        <PlaceCard key={place.venue.id} onOpenVenue={onOpenVenue} origin={origin} place={place} />
      ))}
      {shown.length < places.length && (
        <TextLink
          accessibilityLabel={`${showAll}: ${title}`}
          label={showAll}
          onPress={onExpand}
          onWorkspace
          testID={`explore-show-all-${key}`}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: Spacing.three - Spacing.one, marginBottom: Spacing.two },
});
