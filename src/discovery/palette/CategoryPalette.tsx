/*
 * Wraps a host view and slides a panel of categories in from the left edge over a dimmed screen.
 * The host is drawn by a render function that receives `open` and `expanded`. Opening and closing
 * run through one controls object, which is given the state setters and whose `progress` value
 * moves the panel and the dimming together. Position and size come from the palette rules, fed
 * with the window, the safe area, the anchor's top and the panel's measured height.
 */
import { type ReactNode, type RefObject, useEffect, useState } from 'react';
import {
  Animated,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  type View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useOnceTrue } from '@/common/hooks/useOnceTrue';
import { AppModal } from '@/design/modals/AppModal';
import { Backdrop } from '@/design/modals/Backdrop';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { createPaletteControls } from '@/discovery/palette/palette-controls';
import {
  PALETTE_MARGIN,
  PALETTE_PADDING,
  paletteContentHeight,
  paletteTop,
  paletteWidth,
} from '@/discovery/palette/palette-rules';
import { PaletteContent } from '@/discovery/palette/PaletteContent';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';
import { useCloseOnMove } from '@/platform/useCloseOnMove';

/**
 * Serves for placing the panel until its first layout reports the real height.
 */
const ASSUMED_HEIGHT = 640;
const BACKDROP_OPACITY = 0.25;
/** Room for the panel's shadow, which must be off the screen too. */
const SHADOW_REACH = 16;

/** Browsers would take a sideways move for a gesture of their own and end the drag. */
const SIDEWAYS_IS_OURS = { touchAction: 'pan-y' } as ViewStyle;

interface CategoryPaletteProps {
  /** The panel stands level with this view. */
  anchor: RefObject<View | null>;
  /** After each choice made in the panel. */
  onSelect?: () => void;
  onSignIn?: () => void;
  /**
   * Called on every render, whether or not the panel is mounted, so the host can open it from the
   * start.
   */
  children: (palette: { open: () => void; expanded: boolean }) => ReactNode;
}

/** Draws its host, and beside it the panel that shows every category at once. */
export function CategoryPalette({ anchor, onSelect, onSignIn, children }: CategoryPaletteProps) {
  const colors = useSaltmereColors();
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const reduceMotion = useReduceMotion();
  const [visible, setVisible] = useState(false);
  const [expanded, setExpanded] = useState(false);
  const [anchorTop, setAnchorTop] = useState<number | null>(null);
  const [panelHeight, setPanelHeight] = useState(ASSUMED_HEIGHT);
  // The initializer runs once, so one controls object and its `progress` last as long as the
  // component. It can hold the setters for good because React keeps them the same between renders.
  const [controls] = useState(() =>
    createPaletteControls({ setVisible, setExpanded, setAnchorTop }),
  );
  const { progress, open, close } = controls;
  useCloseOnMove(visible, close);
  const panelNeeded = useOnceTrue(visible);

  const width = paletteWidth(window.width);
  const room = { height: window.height, safeTop: insets.top, safeBottom: insets.bottom };

  // The controls outlive a single render, so they are told anew whenever the anchor, the width or
  // the motion setting changes. Without this they would go on working with old values.
  useEffect(() => {
    controls.follow({ anchor, width, reduceMotion });
  }, [anchor, controls, reduceMotion, width]);

  // With reduced motion the panel fades in place. Otherwise 0 puts it wholly off the screen: a
  // shift by its width and margin brings its right edge to the screen's left edge, and 16 more
  // hides the shadow. At 1 it stands at its resting place.
  const motion = reduceMotion
    ? { opacity: progress }
    : {
        transform: [
          {
            translateX: progress.interpolate({
              inputRange: [0, 1],
              outputRange: [-(width + PALETTE_MARGIN + SHADOW_REACH), 0],
            }),
          },
        ],
      };
  // Tied to the same value as the panel: halfway in, the dimming is 0.125.
  const dimming = progress.interpolate({ inputRange: [0, 1], outputRange: [0, BACKDROP_OPACITY] });

  // The backdrop is drawn before the panel, so a touch on the panel does not reach it and close
  // everything. The modal's own animation is off because `progress` does the moving. The slide is
  // a transform, which leaves the height given to `onLayout` unchanged.
  return (
    <>
      {children({ open, expanded })}
      {panelNeeded && (
        <AppModal
          animationType="none"
          aria-label="More Categories"
          navigationBarTranslucent
          onRequestClose={close}
          statusBarTranslucent
          transparent
          visible={visible}
        >
          <Animated.View
            style={[StyleSheet.absoluteFill, { backgroundColor: colors.anchor, opacity: dimming }]}
          />
          <Backdrop onPress={close} testID="category-palette-scrim" />
          <Animated.View
            {...controls.panHandlers}
            accessibilityViewIsModal
            onLayout={({ nativeEvent }) => setPanelHeight(nativeEvent.layout.height)}
            style={[
              styles.panel,
              {
                top: paletteTop(anchorTop, panelHeight, room),
                width,
                backgroundColor: colors.workspace,
                borderColor: colors.border,
              },
              motion,
            ]}
            testID="category-palette"
          >
            <ScrollView
              bounces={false}
              showsVerticalScrollIndicator={false}
              style={[{ maxHeight: paletteContentHeight(room) }, SIDEWAYS_IS_OURS]}
              testID="category-palette-scroll"
            >
              <PaletteContent
                onClose={close}
                onSelect={onSelect}
                onSignIn={onSignIn}
                width={width}
              />
            </ScrollView>
          </Animated.View>
        </AppModal>
      )}
    </>
  );
}

/**
 * `left` has to equal the margin counted in the slide distance, or the closed panel would not end
 * just off the screen.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: PALETTE_MARGIN,
    borderWidth: 1,
    borderRadius: 28,
    padding: PALETTE_PADDING,
    boxShadow: '0px 10px 24px rgba(11, 34, 53, 0.22)',
  },
});
