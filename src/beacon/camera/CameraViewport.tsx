/*
 * Measures the space left under the instruction, sizes the viewfinder to fit it and draws four
 * corner marks over the children. The first render has no measurement yet, so the styles fall back
 * to full width at the camera's shape and to insets in percent. The layout event then stores the
 * area, and both the viewport and the guide are computed from it.
 */
import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';

import {
  CAMERA_ASPECT,
  CAMERA_TEXT_MAX_SCALE,
  cameraViewport,
  guideFrame,
  type Size,
} from '@/beacon/camera/camera-frame';
import { Text } from '@/design/Text';
import { ContentColumn, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** Gives the viewfinder as much of the remaining height as its shape allows. */
export function CameraViewport({ children }: { children: ReactNode }) {
  const { anchorSurface } = useSaltmereColors();
  const [area, setArea] = useState<Size>();
  // An area of 390 by 600 gives 390 by 520, as the width is the tighter limit. In 390 by 400 the
  // height is, and the result is 300 by 400.
  const viewport = area && cameraViewport(area);

  function measure({ nativeEvent }: LayoutChangeEvent) {
    const { width, height } = nativeEvent.layout;
    // An unchanged size sets nothing, since a new object would cause another render for no reason.
    // While area is undefined the first comparison is already true, so area.height is not read.
    if (width !== area?.width || height !== area.height) setArea({ width, height });
  }

  return (
    <View style={styles.column}>
      <Text
        color="onAnchor"
        maxFontSizeMultiplier={CAMERA_TEXT_MAX_SCALE}
        style={styles.instruction}
        testID="beacon-camera-instruction"
        type="body"
      >
        Fit the whole flyer in the frame
      </Text>
      <View onLayout={measure} style={styles.area} testID="beacon-camera-area">
        <View
          style={[
            styles.viewport,
            viewport ?? styles.unmeasured,
            { backgroundColor: anchorSurface },
          ]}
          testID="beacon-camera-viewport"
        >
          {children}
          <FramingGuide viewport={viewport} />
        </View>
      </View>
    </View>
  );
}

const [STROKE, CURVE] = [3, SaltmereRadius.tag];

/**
 * Each entry draws just the two borders that meet in its corner, and rounds that corner alone.
 */
const CORNERS: readonly ViewStyle[] = [
  { top: 0, left: 0, borderTopWidth: STROKE, borderLeftWidth: STROKE, borderTopLeftRadius: CURVE },
  {
    top: 0,
    right: 0,
    borderTopWidth: STROKE,
    borderRightWidth: STROKE,
    borderTopRightRadius: CURVE,
  },
  {
    bottom: 0,
    left: 0,
    borderBottomWidth: STROKE,
    borderLeftWidth: STROKE,
    borderBottomLeftRadius: CURVE,
  },
  {
    bottom: 0,
    right: 0,
    borderBottomWidth: STROKE,
    borderRightWidth: STROKE,
    borderBottomRightRadius: CURVE,
  },
];

/**
 * Without a viewport the 3% insets of styles.guide apply; afterwards guideFrame overrides them,
 * because the later style wins. A viewport of 390 by 520 gives 12 at the sides and 16 at the ends.
 * Touches pass through the guide to the children.
 */
function FramingGuide({ viewport }: { viewport?: Size }) {
  const { onAnchor } = useSaltmereColors();
  return (
    <View
      aria-hidden
      style={[styles.guide, viewport && guideFrame(viewport)]}
      testID="beacon-camera-guide"
    >
      {CORNERS.map((corner, turn) => (
        <View key={turn} style={[styles.corner, corner, { borderColor: onAnchor }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    flex: 1,
    ...ContentColumn,
    gap: Spacing.two,
  },
  instruction: { paddingHorizontal: Spacing.two, textAlign: 'center' },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  viewport: { overflow: 'hidden' },
  unmeasured: { width: '100%', aspectRatio: CAMERA_ASPECT },
  guide: {
    position: 'absolute',
    top: '3%',
    bottom: '3%',
    left: '3%',
    right: '3%',
    pointerEvents: 'none',
  },
  corner: { position: 'absolute', width: 28, height: 28, opacity: 0.95 },
});
