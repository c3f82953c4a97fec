/*
 * Measures its own width and draws the wave from short rotated bars.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TITLE_WAVE, titleWaveSegments } from '@/feed/masthead/title-wave';

/** As wide as what holds it. */
export function TitleWave() {
  // No bars come from a width of 0, so the band is empty until its first layout.
  const [width, setWidth] = useState(0);
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.band}
      testID="discovery-deck-wave"
    >
      {titleWaveSegments(width).map(({ left, top, width: length, angle }) => (
        <View
          key={left}
          style={[styles.bar, { left, top, width: length, transform: [{ rotate: `${angle}deg` }] }]}
        />
      ))}
    </View>
  );
}

/**
 * The bars' centres run from 1.5 to 4.9, so with half a thickness on either side they just fill
 * the height of 6.4.
 */
const styles = StyleSheet.create({
  band: {
    height: 2 * TITLE_WAVE.amplitude + TITLE_WAVE.thickness,
    alignSelf: 'stretch',
    overflow: 'hidden',
  },
  bar: {
    position: 'absolute',
    height: TITLE_WAVE.thickness,
    borderRadius: TITLE_WAVE.thickness / 2,
    backgroundColor: TITLE_WAVE.color,
  },
});
