/*
 * Holds the stage's place while the films load, with plain blocks where the posters will be, and
 * presents itself to screen readers as a single busy progress indicator.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { NEIGHBOUR_SCALE, POSTER_GAP, posterSizeFor } from '@/movies/stage/stage-layout';

export function StageSkeleton({ fill }: { fill: boolean }) {
  const colors = useSaltmereColors();
  // The shelf falls back on the same sizes until its room is measured, so a window 360 wide gives
  // 259 × 389 in both.
  const poster = posterSizeFor(useWindowDimensions().width);
  const block = { borderRadius: SaltmereRadius.card, backgroundColor: colors.anchorSurface };
  // A strip of the neighbouring poster, about 335 high beside one of 389. It is false when
  // filling, which React draws as nothing.
  const side = !fill && (
    <View style={[block, { width: Spacing.four, height: poster.height * NEIGHBOUR_SCALE }]} />
  );
  return (
    <View
      accessibilityLabel="Loading films in theaters"
      accessibilityRole="progressbar"
      accessible
      aria-busy
      style={[styles.row, fill && StyleSheet.absoluteFill]}
      testID="movies-now-playing-loading"
    >
      {side}
      <View style={[block, fill ? styles.fillingPoster : poster]} />
      {side}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: POSTER_GAP },
  fillingPoster: { height: '82%', maxWidth: '88%', aspectRatio: 2 / 3 },
});
