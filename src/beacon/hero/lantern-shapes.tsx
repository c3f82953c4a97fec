import { type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { useSaltmereColors } from '@/design/useSaltmereColors';

/** A point without a size, where the light sits in the lighthouse's picture. */
export function LanternPoint({ children }: { children: ReactNode }) {
  return <View style={styles.point}>{children}</View>;
}

/** A square centred on its parent's origin, so that it turns and grows about that point. */
export function around(size: number) {
  return {
    position: 'absolute',
    left: -size / 2,
    top: -size / 2,
    width: size,
    height: size,
  } satisfies ViewStyle;
}

export function Disc({ size, opacity }: { size: number; opacity?: number }) {
  const { lantern } = useSaltmereColors();
  return (
    <View style={[around(size), { borderRadius: size / 2, backgroundColor: lantern, opacity }]} />
  );
}

/** Its tip is at its parent's origin, and it widens to the right. */
export function Wedge({ length, width, opacity }: Record<'length' | 'width' | 'opacity', number>) {
  const { lantern } = useSaltmereColors();
  return (
    <View
      style={[
        styles.wedge,
        {
          top: -width / 2,
          borderTopWidth: width / 2,
          borderBottomWidth: width / 2,
          borderRightWidth: length,
          borderRightColor: lantern,
          opacity,
        },
      ]}
    />
  );
}

/** The middle of a parent that has a size, as the origin of what it holds. */
export function Centre({ children }: { children: ReactNode }) {
  return <View style={styles.centre}>{children}</View>;
}

const styles = StyleSheet.create({
  point: { position: 'absolute', left: '33%', top: '22%', pointerEvents: 'none' },
  centre: { position: 'absolute', left: '50%', top: '50%' },
  wedge: {
    position: 'absolute',
    left: 0,
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
  },
});
