/*
 * Paints the backdrop of the hero to match the tier of art on its stage: the blurred flyer, the
 * place's logo over a colour wash, or a field of coloured lights. The tier picks one of three
 * components, which share the same props. The two that show a picture lay a veil of the anchor
 * colour over it. The whole backdrop is hidden from screen readers and takes no touches.
 */
import { StyleSheet, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { placeLogoUrl } from '@/cards/art/event-image';
import { EDITORIAL_FIELD, EVENT_ATMOSPHERE_BLUR, VENUE_ATMOSPHERE } from '@/cards/art/feed-art';
import { glow } from '@/cards/art/glow';
import { LightLayers } from '@/cards/art/LightLayers';
import { useEventImage } from '@/cards/art/useEventImage';
import { type FeedArt } from '@/cards/art/useFeedArt';
import { type Event } from '@/data/events/event';
import { hexAlpha, tintAlpha } from '@/design/paint/color-alpha';
import { gradient, radialGradient } from '@/design/paint/gradient';
import { categoryTint } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface HeroAtmosphereProps {
  event: Event;
  art: FeedArt;
}

/** Fills the hero, up behind the status bar, with the light of the art on its stage. */
export function HeroAtmosphere({ event, art }: HeroAtmosphereProps) {
  // The table needs an entry for each tier, since a missing one would leave `Look` undefined and
  // break the render. A place's photo has no entry: the backdrop follows the tier even while the
  // stage shows that photo.
  const Look = { 'event-image': Picture, 'venue-logo': Place, generated: Field }[art.tier];
  return (
    <View aria-hidden style={styles.fill}>
      <Look event={event} />
    </View>
  );
}

/** Keeps the controls and the flyer's edges clear of what lies behind them. */
function Veil({ stops }: { stops: readonly (readonly [at: number, opacity: number])[] }) {
  const { anchor } = useSaltmereColors();
  // Each pair becomes one colour stop, so `[30, 0.34]` gives the anchor colour at opacity 0.34,
  // placed at `30%`.
  const colors = stops.map(([at, opacity]) => `${hexAlpha(anchor, opacity)} ${at}%`);
  return (
    <View
      style={[StyleSheet.absoluteFill, gradient(`linear-gradient(180deg, ${colors.join(', ')})`)]}
    />
  );
}

function Picture({ event }: { event: Event }) {
  // Asks for the `card` copy, whereas the stage's art is asked for as `detail`. Errors go to this
  // hook's own handler, apart from those of the flyer on the stage.
  const picture = useEventImage(event, 'card');
  return (
    <View style={StyleSheet.absoluteFill} testID={`event-hero-atmosphere-art-${event.id}`}>
      <ArtPicture
        blur={EVENT_ATMOSPHERE_BLUR}
        onError={picture.onError}
        recyclingKey={`${event.id}-hero-atmosphere`}
        testID={`event-hero-atmosphere-picture-${event.id}`}
        uri={picture.uri}
      />
      <Veil
        stops={[
          [0, 0.62],
          [30, 0.34],
          [100, 0.42],
        ]}
      />
    </View>
  );
}

function Place({ event }: { event: Event }) {
  const colors = useSaltmereColors();
  const logo = placeLogoUrl(event);
  // The wash runs from the anchor colour at the top to the category's tint at the foot. It is the
  // background of the outer view, so it shows through the faded logo and remains if the logo does
  // not load.
  const wash = gradient(
    `linear-gradient(180deg, ${colors.anchor} 0%, ${colors.anchorSurface} 55%, ` +
      `${tintAlpha(event.category, 0.75)} 100%)`,
  );
  return (
    <View
      style={[StyleSheet.absoluteFill, wash]}
      testID={`event-hero-atmosphere-place-${event.id}`}
    >
      <View style={styles.logoBox}>
        <ArtPicture
          blur={VENUE_ATMOSPHERE.blur}
          recyclingKey={`${logo}-hero-atmosphere`}
          testID={`event-hero-atmosphere-logo-${event.id}`}
          uri={logo}
        />
      </View>
      <Veil
        stops={[
          [0, 0.55],
          [40, 0.12],
          [100, 0.2],
        ]}
      />
    </View>
  );
}

function Field({ event }: { event: Event }) {
  const colors = useSaltmereColors();
  const { seaGlass, seaGlassMid, lantern, accent } = EDITORIAL_FIELD;
  // The sea-glass light fades to opacity 0 at its rim, so its circle has no visible edge. The
  // lantern is centred on the top edge and the accent on the bottom left corner, so part of each
  // falls outside the field.
  const layers = {
    base: gradient(
      `linear-gradient(160deg, ${colors.anchor} 0%, ${colors.anchorSurface} 48%, ` +
        `${hexAlpha(colors.accentText, 0.9)} 100%)`,
    ),
    'sea-glass': radialGradient({ radius: 150, x: '50%', y: '58%' }, [
      { color: hexAlpha(colors.accentStrong, seaGlass), at: 0 },
      { color: hexAlpha(colors.accentStrong, seaGlassMid), at: 55 },
      { color: hexAlpha(colors.accentStrong, 0), at: 100 },
    ]),
    lantern: glow(colors.lantern, lantern, { radius: 120, x: '72%', y: 0 }),
    accent: glow(categoryTint(event.category), accent, { radius: 130, x: 0, y: '100%' }),
  };
  return (
    <View style={StyleSheet.absoluteFill} testID={`event-hero-atmosphere-editorial-${event.id}`}>
      <LightLayers eventId={event.id} layers={layers} testIdPrefix="event-hero-editorial" />
    </View>
  );
}

/**
 * The same two insets serve opposite sides, which keeps the logo's box centred. A negative inset
 * would reach past the hero, and `fill` cuts off whatever does.
 */
const { vertical, horizontal } = VENUE_ATMOSPHERE.overhang;

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  logoBox: {
    bottom: vertical,
    left: horizontal,
    opacity: VENUE_ATMOSPHERE.opacity,
    position: 'absolute',
    right: horizontal,
    top: vertical,
  },
});
