import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { CAMERA_TEXT_MAX_SCALE } from '@/beacon/camera/camera-frame';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface CameraBottomBarProps {
  ready: boolean;
  busy: boolean;
  onCapture: () => void;
  onChooseFromPhotos: () => void;
}

export function CameraBottomBar({
  ready,
  busy,
  onCapture,
  onChooseFromPhotos,
}: CameraBottomBarProps) {
  const { accentStrong, anchor, anchorSurface, lantern, onAnchor } = useSaltmereColors();
  return (
    <View style={styles.bar}>
      <View style={styles.slot}>
        <ButtonFrame
          accessibilityLabel="Choose from Photos"
          disabled={busy}
          onPress={onChooseFromPhotos}
          style={styles.choose}
          testID="beacon-camera-choose-photo"
        >
          <View aria-hidden style={[styles.tile, { backgroundColor: anchorSurface }]}>
            <View style={[styles.sun, { backgroundColor: lantern }]} />
            <View style={[styles.hill, { backgroundColor: accentStrong }]} />
          </View>
          <Text
            color="onAnchor"
            maxFontSizeMultiplier={CAMERA_TEXT_MAX_SCALE}
            numberOfLines={2}
            style={styles.caption}
            type="caption"
          >
            Choose from Photos
          </Text>
        </ButtonFrame>
      </View>
      <ButtonFrame
        accessibilityLabel="Take photo"
        busy={busy}
        disabled={!ready}
        onPress={onCapture}
        pressedStyle={styles.dimmed}
        style={[styles.ring, { borderColor: onAnchor }, (busy || !ready) && styles.dimmed]}
        testID="beacon-camera-shutter"
      >
        <View style={[styles.disc, { backgroundColor: onAnchor }]}>
          {busy && <ActivityIndicator aria-hidden color={anchor} />}
        </View>
      </ButtonFrame>
      <View style={styles.slot} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.two,
  },
  slot: { flex: 1, alignItems: 'center' },
  choose: { alignItems: 'center', gap: Spacing.one },
  tile: { width: 48, height: 48, overflow: 'hidden', borderRadius: SaltmereRadius.tile },
  sun: { position: 'absolute', top: 9, right: 9, width: 11, height: 11, borderRadius: 6 },
  hill: { position: 'absolute', top: 27, left: -12, width: 60, height: 60, borderRadius: 30 },
  caption: { textAlign: 'center' },
  ring: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: 38,
  },
  disc: { width: 60, height: 60, justifyContent: 'center', borderRadius: 30 },
  dimmed: { opacity: 0.5 },
});
