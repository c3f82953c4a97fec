/*
 * Shows the lamp being lit, either as an animation or in its still, lit state. The animated
 * version reads six shared values from useLandingTimeline: the timeline decides when things
 * happen, and the styles here decide how far they go. Both versions take the glow and the core
 * from the same constants, so those two come to rest looking like the still light.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { around, Centre, Disc, LanternPoint, Wedge } from '@/beacon/hero/lantern-shapes';
import { useLandingTimeline } from '@/beacon/hero/useLandingTimeline';
import { useSaltmereColors } from '@/design/useSaltmereColors';

const GLOW = { size: 68, opacity: 0.38 };
const CORE = { size: 22, opacity: 0.7 };
const RAY_DEGREES = [0, 45, 90, 135, 180, 225, 270, 315];

/** The light coming on. It fills the lighthouse's box. */
export function LandingLight() {
  const { lantern } = useSaltmereColors();
  const { bloom, harbor, beamFade, beamSweep, rays, pulse } = useLandingTimeline();
  const harborStyle = useAnimatedStyle(() => ({
    opacity: harbor.get(),
    transform: [{ scale: interpolate(harbor.get(), [0, 1], [0.6, 1]) }],
  }));
  // The view turns about its own middle, which lies on the lantern, so the wedges sweep around the
  // lamp with their tips fixed. At 0 degrees they point right.
  const beamStyle = useAnimatedStyle(() => ({
    opacity: beamFade.get(),
    transform: [{ rotate: `${beamSweep.get()}deg` }],
  }));
  // The ring fades as it grows from about 41 across to 163 (68 × 2.4). It has vanished at its
  // widest, so the next round can start small without a visible jump back.
  const pulseStyle = useAnimatedStyle(() => ({
    opacity: interpolate(pulse.get(), [0, 1], [0.6, 0]),
    transform: [{ scale: interpolate(pulse.get(), [0, 1], [0.6, 2.4]) }],
  }));
  // Overshoots before it settles: at a bloom of 0.6 the glow has 1.15 times its size and an
  // opacity of 0.6, and at 1 it is back to 68 across at 0.38.
  const glowStyle = useAnimatedStyle(() => ({
    opacity: interpolate(bloom.get(), [0, 0.6, 1], [0, 0.6, GLOW.opacity]),
    transform: [{ scale: interpolate(bloom.get(), [0, 0.6, 1], [0.5, 1.15, 1]) }],
  }));
  const coreStyle = useAnimatedStyle(() => ({ opacity: bloom.get() * CORE.opacity }));

  return (
    <>
      <Animated.View style={[styles.box, harborStyle]} testID="beacon-landed-harbor">
        <Harbor />
      </Animated.View>
      <LanternPoint>
        <Animated.View style={[styles.beam, beamStyle]} testID="beacon-landed-beam">
          <Centre>
            <Wedge length={170} opacity={0.32} width={64} />
            <Wedge length={140} opacity={0.4} width={22} />
          </Centre>
        </Animated.View>
        <View testID="beacon-landed-rays">
          {RAY_DEGREES.map((degrees) => (
            <Ray degrees={degrees} key={degrees} rays={rays} />
          ))}
        </View>
        <Animated.View
          style={[styles.pulse, { borderColor: lantern }, pulseStyle]}
          testID="beacon-landed-pulse"
        />
        <Animated.View style={[styles.glow, { backgroundColor: lantern }, glowStyle]} />
        <Animated.View style={[styles.core, { backgroundColor: lantern }, coreStyle]} />
      </LanternPoint>
    </>
  );
}

/** The light lit and still. */
export function LitGlow() {
  return (
    <View style={styles.box} testID="beacon-landed-glow">
      <Harbor />
      <LanternPoint>
        <Disc {...GLOW} />
        <Disc {...CORE} />
      </LanternPoint>
    </View>
  );
}

/**
 * The discs overlap, so two layers of 0.1 add up to about 0.19 within the inner 150 and stay at
 * 0.1 in the ring around it.
 */
function Harbor() {
  return (
    <View style={styles.harbor}>
      <Disc opacity={0.1} size={240} />
      <Disc opacity={0.1} size={150} />
    </View>
  );
}

/**
 * A component of its own because useAnimatedStyle is a hook, which can't be called in the loop
 * over the angles.
 */
function Ray({ degrees, rays }: { degrees: number; rays: SharedValue<number> }) {
  const { lantern } = useSaltmereColors();
  // The order of the transforms matters. Turning first makes the shift run along the ray's own
  // direction: at 90 degrees it travels straight down, from 14 to 50 away from the lamp. With the
  // shift first, the rays would move to the right together.
  const flight = useAnimatedStyle(() => ({
    opacity: interpolate(rays.get(), [0, 0.25, 1], [0, 0.9, 0]),
    transform: [
      { rotate: `${degrees}deg` },
      { translateX: interpolate(rays.get(), [0, 1], [14, 50]) },
      { scaleX: interpolate(rays.get(), [0, 0.4, 1], [0.3, 1, 0.6]) },
    ],
  }));
  return <Animated.View style={[styles.ray, { backgroundColor: lantern }, flight]} />;
}

const styles = StyleSheet.create({
  box: { position: 'absolute', width: '100%', height: '100%', pointerEvents: 'none' },
  harbor: { position: 'absolute', left: '50%', top: '22%', marginTop: 20 },
  beam: around(340),
  ray: { position: 'absolute', left: -7, top: -1.5, width: 14, height: 3, borderRadius: 1.5 },
  pulse: { ...around(GLOW.size), borderRadius: GLOW.size / 2, borderWidth: 2 },
  glow: { ...around(GLOW.size), borderRadius: GLOW.size / 2 },
  core: { ...around(CORE.size), borderRadius: CORE.size / 2 },
});
