/*
 * Draws one toast: the message beside the Vaduvodu mark, the Undo and Open actions where the toast
 * has them, and a detail line below. It keeps no timer and changes no draft; a press on Undo hands
 * the toast's own undo back to the parent, which decides what follows. One animated value drives
 * both the fade and the slide of the entrance.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';

import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { type TextLinkAction } from '@/design/buttons/TextLink';
import { Text } from '@/design/Text';
import { type ColorRole, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import {
  VADUVODU_TOAST_OPEN,
  VADUVODU_TOAST_OPEN_HINT,
  VADUVODU_TOAST_OPEN_LABEL,
  VADUVODU_TOAST_UNDO_ADD_HINT,
  VADUVODU_UNDO,
  VADUVODU_UNDO_HINT,
} from '@/vaduvodu/draft/draft-words';
import { type ToastUndo, type VaduvoduToast } from '@/vaduvodu/toast/toasts';

/**
 * The native driver runs the animation off the JavaScript thread but doesn't exist on web, hence
 * the platform check. It handles opacity and transform, not layout properties such as height, so
 * only the former may hang on this value.
 */
const ENTRANCE = { toValue: 1, duration: 180, useNativeDriver: Platform.OS !== 'web' };

interface ToastBarProps {
  toast: VaduvoduToast;
  /** Appears in place, without its entrance. */
  still: boolean;
  onUndo: (undo: ToastUndo) => void;
  onOpen: () => void;
}

export function ToastBar({
  toast: { message, detail, undo, open },
  still,
  onUndo,
  onOpen,
}: ToastBarProps) {
  const colors = useSaltmereColors();
  // Larger text widens the headline's minimum: 150 at scale 1, 225 at 1.5, and 240 from 1.6 on.
  // When the actions no longer fit beside it, the row wraps and they drop below the message.
  const { fontScale } = useWindowDimensions();
  // Made once per mount, so a toast that replaces another in a mounted bar changes the words
  // without a second entrance. A still bar starts at 1, already in place.
  const [entered] = useState(() => new Animated.Value(still ? 1 : 0));
  // For a still bar this runs from 1 to 1 and nothing moves. The cleanup stops an entrance that is
  // cut short by unmounting.
  useEffect(() => {
    const entrance = Animated.timing(entered, ENTRANCE);
    entrance.start();
    return () => entrance.stop();
  }, [entered]);
  // The bar starts 12 lower and rises to its place: at 0.5 it is 6 low and half opaque.
  const translateY = entered.interpolate({ inputRange: [0, 1], outputRange: [12, 0] });

  // Both kinds of undo show the same word. The hint tells them apart for a screen reader, and the
  // label adds the message, so that it is clear what would be undone.
  return (
    <Animated.View
      style={[
        styles.toast,
        {
          backgroundColor: colors.anchor,
          borderColor: colors.anchorBorder,
          opacity: entered,
          transform: [{ translateY }],
        },
      ]}
      testID="vaduvodu-toast"
    >
      <View style={styles.row}>
        <View style={[styles.headline, { minWidth: Math.min(150 * fontScale, 240) }]}>
          <VaduvoduMark active size={24} tone="onDark" />
          <Text color="onAnchor" style={styles.message} testID="vaduvodu-toast-message" type="body">
            {message}
          </Text>
        </View>
        <View style={styles.actions}>
          {undo && (
            <ToastAction
              accessibilityHint={
                undo.kind === 'take-out' ? VADUVODU_TOAST_UNDO_ADD_HINT : VADUVODU_UNDO_HINT
              }
              accessibilityLabel={`Undo: ${message}`}
              color="accentStrong"
              label={VADUVODU_UNDO}
              onPress={() => onUndo(undo)}
              testID="vaduvodu-toast-undo"
            />
          )}
          {open && (
            <ToastAction
              accessibilityHint={VADUVODU_TOAST_OPEN_HINT}
              accessibilityLabel={VADUVODU_TOAST_OPEN_LABEL}
              color="accentStrong"
              label={VADUVODU_TOAST_OPEN}
              onPress={onOpen}
              testID="vaduvodu-toast-open"
            />
          )}
        </View>
      </View>
      {detail ? (
        <Text
          color="onAnchorMuted"
          style={styles.detail}
          testID="vaduvodu-toast-detail"
          type="meta"
        >
          {detail}
        </Text>
      ) : null}
    </Animated.View>
  );
}

/**
 * Uses label and color for the text and passes the rest, such as onPress and the accessibility
 * props, to the frame.
 */
function ToastAction({ label, color, ...button }: TextLinkAction & { color: ColorRole }) {
  return (
    <ButtonFrame {...button} style={styles.action}>
      <Text color={color} style={styles.message} type="body">
        {label}
      </Text>
    </ButtonFrame>
  );
}

/**
 * The 44 by 44 minimum keeps a short word easy to press, and the headline's equal minHeight keeps
 * a one-line bar as tall without actions as with them. The automatic start margin holds the
 * actions at the end of the row, also once they have wrapped.
 */
const styles = StyleSheet.create({
  toast: {
    width: '100%',
    maxWidth: 480,
    paddingLeft: Spacing.three - Spacing.one,
    paddingRight: Spacing.two,
    paddingVertical: Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.28)',
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  headline: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
  },
  message: { flexShrink: 1, fontWeight: '700' },
  actions: { flexDirection: 'row', marginStart: 'auto' },
  action: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
  },
  detail: { paddingBottom: Spacing.two },
});
