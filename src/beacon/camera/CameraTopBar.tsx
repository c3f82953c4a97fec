/*
 * Draws the bar with the close button, a centred title and, when onTorch is given, a switch for
 * the light. The torch state belongs to the parent: a press only reports the opposite of the
 * current value, and the switch changes its look once the new value comes back as a prop. Both
 * side slots have the same fixed width, and the right one is rendered even when it is empty, so
 * the title stays in the middle.
 */
import { StyleSheet, View } from 'react-native';

import { CAMERA_TEXT_MAX_SCALE } from '@/beacon/camera/camera-frame';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface CameraTopBarProps {
  onClose: () => void;
  /**
   * Drives the fill, the label colour and aria-checked together, so what is seen and what is
   * announced agree.
   */
  torch: boolean;
  /** Without it there is no switch. */
  onTorch?: (on: boolean) => void;
}

export function CameraTopBar({ onClose, torch, onTorch }: CameraTopBarProps) {
  const { onAnchor, lantern } = useSaltmereColors();
  return (
    <View style={styles.bar}>
      <View style={styles.slot}>
        <ButtonFrame
          accessibilityLabel="Close camera"
          onPress={onClose}
          style={styles.close}
          testID="beacon-camera-close"
        >
          {['45deg', '-45deg'].map((rotate) => (
            <View
              key={rotate}
              style={[styles.stroke, { backgroundColor: onAnchor, transform: [{ rotate }] }]}
            />
          ))}
        </ButtonFrame>
      </View>
      <Text
        accessibilityRole="header"
        color="onAnchor"
        maxFontSizeMultiplier={CAMERA_TEXT_MAX_SCALE}
        numberOfLines={1}
        style={styles.title}
        type="heading"
      >
        Take Photo
      </Text>
      <View style={styles.slot}>
        {onTorch && (
          <ButtonFrame
            accessibilityLabel="Light"
            accessibilityRole="switch"
            aria-checked={torch}
            hitSlop={4}
            onPress={() => onTorch(!torch)}
            style={[
              styles.light,
              torch
                ? { borderColor: lantern, backgroundColor: lantern }
                : { borderColor: onAnchor },
            ]}
            testID="beacon-camera-light"
          >
            <Text
              color={torch ? 'anchor' : 'onAnchor'}
              maxFontSizeMultiplier={CAMERA_TEXT_MAX_SCALE}
              type="label"
            >
              Light
            </Text>
          </ButtonFrame>
        )}
      </View>
    </View>
  );
}

/**
 * The strokes are absolute, so both lie in the centre of the close button, and turning them by 45
 * and -45 degrees makes the cross. The light is at least 36 points high, and its hitSlop of 4 on
 * each side brings the touch height to 44.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: Spacing.three },
  slot: { width: 76 },
  title: { flex: 1, textAlign: 'center' },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  stroke: { position: 'absolute', width: 22, height: 2.5, borderRadius: SaltmereRadius.pill },
  light: {
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: SaltmereRadius.pill,
  },
});
