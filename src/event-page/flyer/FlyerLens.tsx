/*
 * Covers the screen with a modal that stacks a close button, the zoomable flyer and a caption.
 * Whether it shows is up to the parent: the close button, the system's close request, the
 * accessibility escape and the stage's taps all end in the same `onClose`, and nothing here hides
 * the modal by itself. The gesture root sits inside the modal because on Android a modal's content
 * lies outside the app's own root view. `reduceMotion` is handed down, so the modal's fade and the
 * stage's movements go together.
 */
import { StatusBar } from 'expo-status-bar';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { eventImageUri } from '@/cards/art/event-image';
import { type Event } from '@/data/events/event';
import { AppModal } from '@/design/modals/AppModal';
import { hexAlpha } from '@/design/paint/color-alpha';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { flyerCaption } from '@/event-page/flyer/flyer-image';
import { FlyerStage } from '@/event-page/flyer/FlyerStage';
import { HeroControl } from '@/event-page/hero/HeroControl';
import { useCloseOnMove } from '@/platform/useCloseOnMove';

interface FlyerLensProps {
  event: Event;
  visible: boolean;
  onClose: () => void;
  reduceMotion: boolean;
  /** Shown until the full flyer has loaded. */
  placeholderUri?: string;
}

/** An event's flyer over the whole screen, to be zoomed and read. */
export function FlyerLens({
  event,
  visible,
  onClose,
  reduceMotion,
  placeholderUri = eventImageUri(event, 'detail'),
}: FlyerLensProps) {
  const colors = useSaltmereColors();
  const { top, bottom, left, right } = useSafeAreaInsets();
  useCloseOnMove(visible, onClose);
  // The bands add spacing to the side insets, while the stage between them gets the bare insets as
  // margins: it leaves its own room around the flyer when it works out the frame.
  const sides = { paddingLeft: left + Spacing.three, paddingRight: right + Spacing.three };

  return (
    <AppModal
      animationType={reduceMotion ? 'none' : 'fade'}
      aria-label={`${event.title} flyer`}
      navigationBarTranslucent
      onRequestClose={onClose}
      statusBarTranslucent
      testID="flyer-lens"
      transparent
      visible={visible}
    >
      <StatusBar style="light" />
      <GestureHandlerRootView style={styles.fill}>
        <View
          onAccessibilityEscape={onClose}
          style={[styles.fill, { backgroundColor: colors.anchor }]}
          testID="flyer-lens-surface"
        >
          <View style={[styles.closeBand, sides, { paddingTop: top + 6 }]}>
            <HeroControl
              accessibilityLabel="Close flyer"
              icon={icon('xmark', 'close')}
              iconSize={18}
              onPress={onClose}
              testID="flyer-lens-close"
            />
          </View>
          <View style={[styles.fill, { marginLeft: left, marginRight: right }]}>
            <FlyerStage
              event={event}
              onClose={onClose}
              placeholderUri={placeholderUri}
              reduceMotion={reduceMotion}
            />
          </View>
          <View
            style={[
              styles.captionBand,
              sides,
              { backgroundColor: hexAlpha(colors.anchor, 0.86), paddingBottom: bottom + 16 },
            ]}
            testID="flyer-lens-caption"
          >
            <Text color="onAnchor" numberOfLines={2} type="heading">
              {event.title}
            </Text>
            <Text color="onAnchorMuted" type="meta">
              {flyerCaption(event)}
            </Text>
          </View>
        </View>
      </GestureHandlerRootView>
    </AppModal>
  );
}

/**
 * The close band comes before the stage in the tree, so without its `zIndex` a zoomed flyer that
 * spills out of the stage would be drawn over the button. With `box-none` the band itself takes no
 * touches, and a finger beside the button still reaches what lies under it.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Both bands lie over a zoomed flyer.
  closeBand: {
    zIndex: 1,
    alignItems: 'flex-end',
    paddingBottom: 6,
    pointerEvents: 'box-none',
  },
  captionBand: { zIndex: 1, gap: Spacing.half, paddingTop: Spacing.three },
});
