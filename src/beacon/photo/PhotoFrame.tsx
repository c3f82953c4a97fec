import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export const BEACON_PHOTO_MAX_HEIGHT = 480;
const NARROWEST_ASPECT = 0.5;

/** A box of a photo's shape, which its children fill. */
export function PhotoFrame({ aspect, children }: { aspect: number; children: ReactNode }) {
  const { anchor } = useSaltmereColors();
  const aspectRatio = Math.max(aspect, NARROWEST_ASPECT);
  return (
    <View style={[styles.frame, { backgroundColor: anchor }]}>
      {/* A `maxHeight` beside an aspect narrows the box on phones, and not in the browser. */}
      <View style={{ width: '100%', maxWidth: BEACON_PHOTO_MAX_HEIGHT * aspectRatio }}>
        <View style={{ aspectRatio }}>{children}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', overflow: 'hidden', borderRadius: SaltmereRadius.card },
});
