/*
 * Draws one plain rounded rectangle, the piece that skeletons are built from, and fills it by tone
 * through the current colours.
 */
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';

import { type ColorRole } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export const SKELETON_LINE_RADIUS = 6;

/** "band" stands on a dark masthead, "quiet" is for secondary lines. */
export type SkeletonTone = 'accent' | 'band' | 'quiet';

/**
 * Record makes the compiler ask for a fill whenever a tone is added.
 */
const FILLS: Record<SkeletonTone, ColorRole> = {
  accent: 'accentSurface',
  band: 'anchorSurface',
  quiet: 'border',
};

interface SkeletonBlockProps {
  width: DimensionValue;
  height: number;
  radius?: number;
  tone?: SkeletonTone;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** It never moves: no shimmer, no pulse. */
export function SkeletonBlock({
  width,
  height,
  radius = SKELETON_LINE_RADIUS,
  tone = 'accent',
  style,
  testID,
}: SkeletonBlockProps) {
  const colors = useSaltmereColors();
  // The caller's style comes last, so it can override the size, radius and fill set here.
  return (
    <View
      style={[{ width, height, borderRadius: radius, backgroundColor: colors[FILLS[tone]] }, style]}
      testID={testID}
    />
  );
}
