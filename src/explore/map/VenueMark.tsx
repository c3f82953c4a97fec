/*
 * Draws a square mark for a venue through VenueLogoPlate, with a tile of initials as the fallback.
 */
import { StyleSheet, View } from 'react-native';

import { venueMonogram } from '@/cards/art/artwork-recipe';
import { VenueLogoPlate } from '@/cards/art/VenueLogoPlate';
import { type EventVenue } from '@/data/events/event';
import { Text } from '@/design/Text';
import { SaltmereColors, SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** The venue's logo, or else its initials. */
export function VenueMark({ venue, size = 44 }: { venue: EventVenue; size?: number }) {
  const colors = useSaltmereColors();
  // The corner is a quarter of the size, rounded: 44 gives 11, and 30 gives 8.
  const tile = { width: size, height: size, borderRadius: Math.round(size / 4) };
  // The initials ignore the system's text size because the tile can't grow with them. They are
  // hidden from screen readers, being only a picture of the name.
  return (
    <VenueLogoPlate
      fades
      fallback={
        <View
          aria-hidden
          style={[styles.tile, tile, { backgroundColor: colors.anchor }]}
          testID={`venue-monogram-${venue.id}`}
        >
          <Text allowFontScaling={false} color="onAnchor" style={styles.monogram}>
            {venueMonogram(venue.name)}
          </Text>
          <View style={styles.tide} />
        </View>
      }
      // One venue's broken logo says nothing of the next one's.
      key={venue.id}
      size={size}
      venue={venue}
    />
  );
}

/**
 * The stroke under the initials is inset in percent, so it scales with the tile: at 44 it is about
 * 25 wide. The font size is fixed and doesn't follow the size prop.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center' },
  monogram: { fontSize: 15, fontWeight: '800', letterSpacing: 0.8 },
  tide: {
    position: 'absolute',
    left: '22%',
    right: '22%',
    bottom: '20%',
    height: 2,
    borderRadius: SaltmereRadius.tag,
    backgroundColor: SaltmereColors.light.accentStrong,
    opacity: 0.8,
  },
});
