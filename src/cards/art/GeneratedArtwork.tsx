/*
 * Layers two triangular beams, a thin tide line and, on anything but a hero, the venue's initials.
 * The positions come from artworkRecipe and depend on the id alone, so one event gets the same
 * composition each time it is drawn. The sizes depend on isHero, and the colours on the category
 * and the current palette. Beam holds the geometry that both triangles share.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';

import { artworkRecipe, venueMonogram } from '@/cards/art/artwork-recipe';
import { type Event } from '@/data/events/event';
import { Text } from '@/design/Text';
import { categoryTint } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface GeneratedArtworkProps {
  event: Event;
  /**
   * Doubles the reach of the beams and leaves out the monogram.
   */
  isHero: boolean;
}

/** Two beams of a light over the water, placed by the event's id. */
export function GeneratedArtwork({ event, isHero }: GeneratedArtworkProps) {
  const colors = useSaltmereColors();
  // The second beam is worked out from the first: 8 degrees further round and 0.18 lower, but
  // never below the middle. The id "abc" gives an angle of -21 and an origin of 0.52, so its
  // second beam has -13 and 0.5; in a hero it is 320 × 0.68 = 217.6 long.
  const { angle, originY, tideY, secondBeamScale } = artworkRecipe(event.id);
  const reach = isHero ? 320 : 160;
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Beam
        angle={angle}
        color={categoryTint(event.category)}
        halfHeight={isHero ? 70 : 34}
        length={reach}
        opacity={0.55}
        originY={originY}
      />
      <Beam
        angle={angle + 8}
        color={colors.accentStrong}
        halfHeight={isHero ? 40 : 20}
        length={reach * secondBeamScale}
        opacity={0.35}
        originY={Math.min(originY + 0.18, 0.5)}
      />
      <View
        style={[
          styles.tide,
          {
            backgroundColor: colors.accentStrong,
            height: isHero ? 3 : 2,
            left: isHero ? '10%' : '44%',
            top: `${tideY * 100}%`,
          },
        ]}
      />
      {!isHero && event.venue && (
        <Text allowFontScaling={false} color="onAnchor" numberOfLines={1} style={styles.monogram}>
          {venueMonogram(event.venue.name)}
        </Text>
      )}
    </View>
  );
}

interface BeamProps {
  length: number;
  /**
   * The beam is twice this high at its far end and narrows to nothing at its origin.
   */
  halfHeight: number;
  angle: number;
  originY: number;
  color: string;
  opacity: number;
}

/** Widens to the right from a point just outside the frame, and turns about that point. */
function Beam({ length, halfHeight, angle, originY, color, opacity }: BeamProps) {
  // The tip is halfway down the left edge of the box, and the negative margin lifts the box so
  // that the tip sits at originY. A length of 160 and a half height of 34 give the points 0,34
  // then 160,0 then 160,68.
  return (
    <View
      style={[
        styles.beam,
        {
          height: halfHeight * 2,
          marginTop: -halfHeight,
          opacity,
          top: `${originY * 100}%`,
          transform: [{ rotate: `${angle}deg` }],
          width: length,
        },
      ]}
    >
      <Svg height={halfHeight * 2} width={length}>
        <Polygon fill={color} points={`0,${halfHeight} ${length},0 ${length},${halfHeight * 2}`} />
      </Svg>
    </View>
  );
}

/**
 * The beam's transform origin has to match the tip of its triangle; turned about the middle of the
 * box, the tip would move with every angle.
 */
const styles = StyleSheet.create({
  beam: { left: '-4%', position: 'absolute', transformOrigin: 'left center' },
  tide: { borderRadius: 2, opacity: 0.5, position: 'absolute', right: '10%' },
  monogram: {
    bottom: 8,
    fontSize: 12,
    fontWeight: '700',
    left: 10,
    letterSpacing: 0.7,
    lineHeight: 15,
    opacity: 0.6,
    position: 'absolute',
  },
});
