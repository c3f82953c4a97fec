/*
 * Paints the layers that lie between a card's ground colour and its content, in one of three ways
 * picked by the art's tier. All three let the most light through on the left, where the panel is,
 * and move towards the ground colour on the right to keep the words readable. An event's picture
 * and a place's logo are blurred and then veiled, while generated art is built from gradients
 * alone. No picture here has an error handler, so a change of tier has to arrive through the art.
 */
import { StyleSheet, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { artworkHash } from '@/cards/art/artwork-recipe';
import { placeLogoUrl } from '@/cards/art/event-image';
import {
  EDITORIAL_FIELD,
  EVENT_ATMOSPHERE_BLUR,
  EVENT_ATMOSPHERE_VEIL,
  VENUE_ATMOSPHERE,
} from '@/cards/art/feed-art';
import { glow } from '@/cards/art/glow';
import { LightLayers } from '@/cards/art/LightLayers';
import { type FeedArt } from '@/cards/art/useFeedArt';
import { type Event } from '@/data/events/event';
import { hexAlpha, tintAlpha } from '@/design/paint/color-alpha';
import { gradient, radialGradient } from '@/design/paint/gradient';
import { categoryTint } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface FeedCardAtmosphereProps {
  event: Event;
  art: FeedArt;
  /** The card's own colour, six digits. */
  ground: string;
}

/** Fills a card behind its content with the light of the art in its panel. */
export function FeedCardAtmosphere({ event, art, ground }: FeedCardAtmosphereProps) {
  // There is no fallback, so each tier needs its entry: a missing one would leave nothing to
  // render. The three are declared outside the component, which keeps their identity between
  // renders and their pictures mounted.
  const Look = { 'event-image': Picture, 'venue-logo': Place, generated: Field }[art.tier];
  return (
    <View pointerEvents="none" style={styles.fill}>
      <Look art={art} event={event} ground={ground} />
    </View>
  );
}

/** Lets the art show on the left and the card's colour on the right, under the words. */
function veil(ground: string, opacities: readonly number[]) {
  // Takes exactly four opacities, one for each place. [0, 0.14, 0.46, 0.54] is clear at the left
  // edge, 14% at 28, 46% at 48 and 54% at the right edge.
  const stops = [0, 28, 48, 100].map((at, i) => `${hexAlpha(ground, opacities[i]!)} ${at}%`);
  return gradient(`linear-gradient(90deg, ${stops.join(', ')})`);
}

/**
 * The flat coat and the veil add up. At the left edge only the coat of 12% covers the picture, so
 * 88% of it shows; at the right edge 0.88 × 0.46 is left, about 40%.
 */
function Picture({ event, art, ground }: FeedCardAtmosphereProps) {
  return (
    <View style={StyleSheet.absoluteFill} testID={`feed-atmosphere-image-${event.id}`}>
      <ArtPicture
        blur={EVENT_ATMOSPHERE_BLUR}
        recyclingKey={`${event.id}-atmosphere`}
        testID={`feed-atmosphere-picture-${event.id}`}
        uri={art.imageUri}
      />
      <View
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor: hexAlpha(ground, EVENT_ATMOSPHERE_VEIL.base) },
          veil(ground, EVENT_ATMOSPHERE_VEIL.stops),
        ]}
        testID={`feed-atmosphere-picture-veil-${event.id}`}
      />
    </View>
  );
}

function Place({ event, ground }: FeedCardAtmosphereProps) {
  const colors = useSaltmereColors();
  const logo = placeLogoUrl(event);
  // Ends with the same two stops as the base in Field, so both kinds of card pass into the ground
  // colour at the same place. The logo lies over this and under the veil.
  const base = gradient(
    `linear-gradient(100deg, ${colors.anchor} 0%, ${tintAlpha(event.category, 0.92)} 24%, ` +
      `${hexAlpha(ground, 0.86)} 45%, ${ground} 100%)`,
  );
  return (
    <View style={[StyleSheet.absoluteFill, base]} testID={`feed-atmosphere-venue-${event.id}`}>
      <View aria-hidden style={styles.logoBox} testID={`feed-atmosphere-logo-box-${event.id}`}>
        <ArtPicture
          blur={VENUE_ATMOSPHERE.blur}
          recyclingKey={`${logo}-atmosphere`}
          testID={`feed-atmosphere-logo-${event.id}`}
          uri={logo}
        />
      </View>
      <View
        style={[StyleSheet.absoluteFill, veil(ground, VENUE_ATMOSPHERE.veil)]}
        testID={`feed-atmosphere-veil-${event.id}`}
      />
    </View>
  );
}

function Field({ event, ground }: FeedCardAtmosphereProps) {
  const colors = useSaltmereColors();
  // Takes the lantern's places out, which leaves only opacities in strength.
  const { lanternX, ...strength } = EDITORIAL_FIELD;
  // LightLayers draws these in the order they are written, so the base must stay first or it would
  // cover the glows. The names end up in test ids. The lantern's place is the hash modulo three:
  // the id "a" hashes to 468,965,076, which leaves 0, so its lantern hangs at 40.
  const layers = {
    base: gradient(
      `linear-gradient(100deg, ${colors.anchor} 0%, ${colors.anchorSurface} 18%, ` +
        `${hexAlpha(colors.accentText, 0.9)} 31%, ${hexAlpha(ground, 0.86)} 45%, ${ground} 100%)`,
    ),
    'sea-glass': radialGradient({ radius: 84, x: MARK_CENTRE, y: '50%' }, [
      { color: hexAlpha(colors.accentStrong, strength.seaGlass), at: 0 },
      { color: hexAlpha(colors.accentStrong, strength.seaGlassMid), at: 55 },
      { color: hexAlpha(colors.accentStrong, 0), at: 100 },
    ]),
    lantern: glow(colors.lantern, strength.lantern, {
      radius: 64,
      x: lanternX[artworkHash(event.id) % lanternX.length]!,
      y: 0,
    }),
    accent: glow(categoryTint(event.category), strength.accent, { radius: 56, x: 16, y: '100%' }),
  };
  return (
    <View style={StyleSheet.absoluteFill} testID={`feed-atmosphere-field-${event.id}`}>
      <LightLayers eventId={event.id} layers={layers} />
    </View>
  );
}

/** Behind the panel's ring: the middle of a strip of 124 with 12 free on its left and 6 right. */
const MARK_CENTRE = 65;

/**
 * Both are negative and push the logo's box past the card's edges: 35% above and below makes it
 * 170% of the card's height, and 6% on each side 112% of its width. The clipping in fill cuts off
 * the rest.
 */
const { vertical, horizontal } = VENUE_ATMOSPHERE.overhang;

const styles = StyleSheet.create({
  fill: { bottom: 0, left: 0, overflow: 'hidden', position: 'absolute', right: 0, top: 0 },
  logoBox: {
    bottom: vertical,
    left: horizontal,
    opacity: VENUE_ATMOSPHERE.opacity,
    position: 'absolute',
    right: horizontal,
    top: vertical,
  },
});
