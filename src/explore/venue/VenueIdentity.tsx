/*
 * Fills the masthead with a venue's picture, name and secondary line, and a note where its
 * position is approximate. The hook offers a photo, a logo or nothing, and the first two get
 * different frames.
 */
import { StyleSheet, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { type EventVenue } from '@/data/events/event';
import { isApproximatePlace, placeSecondaryLine } from '@/data/events/event-place';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { SaltmereColors, SaltmereRadius, Spacing } from '@/design/tokens';
import { PlacePhoto } from '@/explore/venue/PlacePhoto';
import { usePlacePicture } from '@/explore/venue/usePlacePicture';

/**
 * The hook remembers failed images for as long as this component is mounted, so a caller that may
 * switch venues has to key it by venue id, as the venue page does. Each picture's wrapper is one
 * accessible image with its own label, so a screen reader meets it as a single element.
 */
export function VenueIdentity({ venue }: { venue: EventVenue }) {
  const picture = usePlacePicture(venue);
  return (
    <>
      {picture?.kind === 'photo' && (
        <View
          accessibilityLabel={`A photo of ${venue.name}, the place`}
          accessibilityRole="image"
          accessible
          style={styles.photo}
        >
          <PlacePhoto name={venue.name} picture={picture} testID="venue-page-photo" />
        </View>
      )}
      {picture?.kind === 'logo' && (
        <View
          accessibilityLabel={`${venue.name} logo`}
          accessibilityRole="image"
          accessible
          style={styles.plate}
        >
          <ArtPicture {...picture.image} style={styles.logo} testID="venue-page-logo" />
        </View>
      )}
      <MastheadTitle testID="venue-name">{venue.name}</MastheadTitle>
      <MastheadLine>{placeSecondaryLine(venue)}</MastheadLine>
      {isApproximatePlace(venue) && <MastheadLine>Approximate area</MastheadLine>}
    </>
  );
}

/**
 * The plate takes its colour from the light palette whatever the current scheme. Its width stops
 * growing at 260, which 62% reaches when the parent is about 419 wide.
 */
const styles = StyleSheet.create({
  photo: {
    width: '100%',
    maxWidth: 560,
    marginBottom: Spacing.two,
    overflow: 'hidden',
    borderRadius: SaltmereRadius.card,
  },
  plate: {
    width: '62%',
    maxWidth: 260,
    height: 104,
    marginBottom: Spacing.two,
    padding: Spacing.three - Spacing.one,
    borderRadius: SaltmereRadius.card,
    backgroundColor: SaltmereColors.light.logoPlate,
  },
  logo: { flex: 1 },
});
