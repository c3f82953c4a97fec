/*
 * Draws a line globe inside a tinted disc, hidden from screen readers as plain decoration.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Ellipse, Line } from 'react-native-svg';

import { useSaltmereColors } from '@/design/useSaltmereColors';

/** A small globe. */
export function WebsiteMark() {
  const colors = useSaltmereColors();
  // Half of the stroke lies outside the path, so the circle reaches 8 + 7.25 + 0.75 = 16, the very
  // edge of the view box; a wider pen would be clipped.
  const pen = { fill: 'none', stroke: colors.accentText, strokeWidth: 1.5 };
  return (
    <View aria-hidden style={[styles.disc, { backgroundColor: colors.accentSurface }]}>
      <Svg height={16} viewBox="0 0 16 16" width={16}>
        <Circle cx={8} cy={8} r={7.25} {...pen} />
        <Ellipse cx={8} cy={8} rx={2.85} ry={7.25} {...pen} />
        <Line x1={0.75} x2={15.25} y1={8} y2={8} {...pen} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
