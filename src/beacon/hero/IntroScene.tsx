/*
 * Paints a still lighthouse at dusk in two separate parts: a sky that is positioned absolutely and
 * takes no room in the layout, and a scene of waves, light and tower that does. In the scene the
 * order of the children is the order of painting, so the light lies over the waves and the
 * lighthouse over both.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { around, Centre, Disc, LanternPoint, Wedge } from '@/beacon/hero/lantern-shapes';
import { MastheadLighthouse } from '@/design/brand/MastheadLighthouse';
import { hexAlpha } from '@/design/paint/color-alpha';
import { gradient, radialGradient } from '@/design/paint/gradient';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

const SCENE_HEIGHT = 150;
/** From under the status bar to just above the foot of the scene. */
const SKY_HEIGHT = 190;

/**
 * The height grows with the top inset: with an inset of 47 the sky is 237 tall, so the same 190
 * remains below the status bar.
 */
export function IntroSky() {
  const { anchor, anchorSurface, accentText, lantern } = useSaltmereColors();
  const { top } = useSafeAreaInsets();
  const dusk = `${anchor} 0%, ${anchorSurface} 52%, ${hexAlpha(accentText, 0.55)} 82%, ${hexAlpha(lantern, 0.42)} 100%`;
  // The glow ends in the lantern colour at zero opacity, so it keeps its hue right to the edge.
  const horizon = radialGradient({ radius: { x: '60%', y: '100%' }, x: '50%', y: '100%' }, [
    { color: hexAlpha(lantern, 0.32), at: 0 },
    { color: hexAlpha(lantern, 0), at: 100 },
  ]);
  return (
    <View
      style={[
        styles.sky,
        { height: top + SKY_HEIGHT },
        gradient(`linear-gradient(180deg, ${dusk})`),
      ]}
      testID="beacon-hero-sky"
    >
      <View style={[styles.horizon, horizon]} />
    </View>
  );
}

/**
 * Inside HeroBand, the scene's negative side margins cancel the padding of the band's content, so
 * the waves are measured against the full content width.
 */
export function IntroScene() {
  const { accentStrong } = useSaltmereColors();
  return (
    <View style={styles.scene} testID="beacon-hero-scene">
      <View style={[styles.wave, styles.upperWave, { backgroundColor: accentStrong }]} />
      <View style={[styles.wave, styles.lowerWave, { backgroundColor: accentStrong }]} />
      <View style={styles.tower}>
        <LanternPoint>
          <View style={styles.beam}>
            <Centre>
              <Wedge length={220} opacity={0.18} width={70} />
              <Wedge length={180} opacity={0.3} width={24} />
            </Centre>
          </View>
          <Disc opacity={0.3} size={84} />
        </LanternPoint>
        <MastheadLighthouse height={SCENE_HEIGHT} testID="beacon-hero-lighthouse" />
      </View>
    </View>
  );
}

/**
 * The beam's square of 440 has its middle on the lantern, so the longer wedge of 220 ends at the
 * square's edge and the turn of 6 degrees pivots on the lamp.
 */
const styles = StyleSheet.create({
  sky: { position: 'absolute', top: 0, left: 0, right: 0, justifyContent: 'flex-end' },
  horizon: { height: 90 },
  scene: {
    height: SCENE_HEIGHT,
    marginTop: -Spacing.four,
    marginHorizontal: -Spacing.three,
    alignItems: 'center',
  },
  wave: { position: 'absolute', height: 3, borderRadius: 1.5 },
  upperWave: { bottom: 16, left: '8%', right: '-4%', opacity: 0.75 },
  lowerWave: { bottom: 6, left: '22%', right: '14%', opacity: 0.35 },
  tower: { width: (SCENE_HEIGHT * 6) / 7, height: SCENE_HEIGHT },
  beam: { ...around(440), transform: [{ rotate: '6deg' }] },
});
