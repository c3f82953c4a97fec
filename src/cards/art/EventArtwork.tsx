/*
 * Shows an event's artwork in layers. Generated art is always drawn at the bottom, and the chosen
 * tier decides whether the event's picture or the place's logo goes over it. A picture that fails
 * to load reports back, and the next render chooses the tier again with that failure known.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { type ArtworkVariant, placeLogoUrl, resolveArtworkTier } from '@/cards/art/event-image';
import { GeneratedArtwork } from '@/cards/art/GeneratedArtwork';
import { useEventImage } from '@/cards/art/useEventImage';
import { type Event } from '@/data/events/event';
import { SaltmereColors, SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Sets both the height and the width of a tile, which keeps it square.
 */
export const ARTWORK_TILE_SIZE = 96;

interface EventArtworkProps {
  event: Event;
  variant?: ArtworkVariant;
  /** The caller's layout, which has the last word. */
  style?: StyleProp<ViewStyle>;
}

/** An event's picture, its place's logo or generated art, as a square tile or a wide hero. */
export function EventArtwork({ event, variant = 'tile', style }: EventArtworkProps) {
  const colors = useSaltmereColors();
  const image = useEventImage(event, variant === 'hero' ? 'detail' : 'card');
  // Stays true until the component is mounted afresh, so a caller that moves on to another event
  // should key it by the event.
  const [logoFailed, setLogoFailed] = useState(false);
  // Worked out anew on each render from the two failures and the variant; it is not stored, so it
  // can't fall out of step with them.
  const tier = resolveArtworkTier(event, { imageFailed: image.failed, logoFailed }, variant);
  const logo = placeLogoUrl(event);
  return (
    <View
      aria-hidden
      style={[styles[variant], { backgroundColor: colors.anchor }, style]}
      testID={`event-artwork-${event.id}`}
    >
      <GeneratedArtwork event={event} isHero={variant === 'hero'} />
      {tier === 'event-image' && (
        <ArtPicture
          onError={image.onError}
          recyclingKey={event.id}
          testID={`event-image-${event.id}`}
          uri={image.uri}
        />
      )}
      {tier === 'venue-logo' && (
        <View
          style={[StyleSheet.absoluteFill, styles.plate, { borderColor: colors.border }]}
          testID={`venue-logo-tile-${event.id}`}
        >
          <ArtPicture
            fit="contain"
            onError={() => setLogoFailed(true)}
            recyclingKey={`${logo}-logo`}
            style={styles.logo}
            testID={`venue-logo-${event.id}`}
            uri={logo}
          />
        </View>
      )}
    </View>
  );
}

/**
 * `tile` and `hero` are looked up by the variant's name and must keep matching it. The logo's
 * plate takes its ground from the light palette whatever palette is in use, while its border
 * follows the current one.
 */
const styles = StyleSheet.create({
  tile: {
    borderRadius: SaltmereRadius.tile,
    height: ARTWORK_TILE_SIZE,
    overflow: 'hidden',
    width: ARTWORK_TILE_SIZE,
  },
  hero: { aspectRatio: 16 / 9, overflow: 'hidden', width: '100%' },
  plate: {
    backgroundColor: SaltmereColors.light.logoPlate,
    borderRadius: SaltmereRadius.tile,
    borderWidth: 1,
    padding: 10,
  },
  logo: { flex: 1 },
});
