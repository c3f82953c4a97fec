/*
 * Measures the room there is, fits the flyer's frame into it and lets the gestures move that
 * frame. The layout gives `area`, the aspect turns it into `art`, and both go to
 * `useFlyerGestures`, whose animated style comes back onto the frame. A picture that can't be
 * loaded is replaced by its smaller copy, and failing that by a message.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { type Event } from '@/data/events/event';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { lensImageUri } from '@/event-page/flyer/flyer-image';
import { lensFrame } from '@/event-page/flyer/flyer-zoom';
import { focalOrigin } from '@/event-page/flyer/focal-origin';
import { useFlyerGestures } from '@/event-page/flyer/useFlyerGestures';

interface FlyerStageProps {
  event: Event;
  reduceMotion: boolean;
  placeholderUri: string | undefined;
  onClose: () => void;
}

/**
 * Compared by identity, not by its numbers: as long as `area` is this very object, the frame is
 * stretched by a plain style instead of being given a size of zero. A first layout of 0 by 0
 * leaves it in place.
 */
const UNMEASURED = { width: 0, height: 0, focalOrigin: { x: 0, y: 0 } };

/** The flyer as large as the lens lets it be, under the fingers that zoom and move it. */
export function FlyerStage({ event, reduceMotion, placeholderUri, onClose }: FlyerStageProps) {
  const colors = useSaltmereColors();
  const [area, setArea] = useState(UNMEASURED);
  // The first loading error sets this and the second sets `copyFailed`. Where the event has no
  // separate copy, `lensImageUri` gives undefined after the first error, and the message shows at
  // once.
  const [fellBack, setFellBack] = useState(false);
  const [copyFailed, setCopyFailed] = useState(false);
  const [loadedAspect, setLoadedAspect] = useState<number>();

  const uri = lensImageUri(event, fellBack);
  const failed = uri === undefined || copyFailed;
  // The event's own aspect comes first, so the frame needn't change shape once the picture loads.
  // An area of 390 by 640 and an aspect of 0.5 give 312 by 624; with no aspect yet, the frame
  // takes the whole padded box.
  const art = lensFrame(area, event.imageAspect ?? loadedAspect);
  const { gesture, zoomed } = useFlyerGestures({ art, area, failed, reduceMotion, onClose });

  return (
    <GestureDetector gesture={gesture}>
      <View
        collapsable={false}
        onLayout={({ nativeEvent: { layout } }) => {
          const { width, height } = layout;
          // Returning the same object lets React skip the render when a layout event brings no new
          // size.
          setArea((now) =>
            now.width === width && now.height === height
              ? now
              : { width, height, focalOrigin: focalOrigin(layout) },
          );
        }}
        // In the browser, a tap that closes the lens would go on to press what lies beneath it.
        onTouchEnd={(touch) => touch.preventDefault()}
        style={styles.stage}
        testID="flyer-lens-stage"
      >
        {failed ? (
          <View
            style={[styles.failed, { backgroundColor: colors.urgentSurface }]}
            testID="flyer-lens-failed"
          >
            <Text color="onUrgentSurface" live type="body">
              {"Couldn't load the flyer."}
            </Text>
          </View>
        ) : (
          <Animated.View
            accessibilityLabel={`${event.title} flyer`}
            accessibilityRole="image"
            accessible
            style={[area === UNMEASURED ? styles.unmeasured : art, zoomed]}
            testID="flyer-lens-frame"
          >
            <ArtPicture
              fades={!reduceMotion}
              fit="contain"
              onError={() => (fellBack ? setCopyFailed(true) : setFellBack(true))}
              onLoad={({ width, height }) => {
                // A height of 0 would make the aspect Infinity or NaN, so such a size is passed
                // over. A picture of 1200 by 1600 gives 0.75.
                if (width > 0 && height > 0) setLoadedAspect(width / height);
              }}
              placeholderUri={placeholderUri}
              recyclingKey={`${event.id}-lens`}
              testID="flyer-lens-image"
              uri={uri}
            />
          </Animated.View>
        )}
      </View>
    </GestureDetector>
  );
}

/**
 * The stage has to centre its child, as the zoom arithmetic takes the frame to stand in the
 * middle. `unmeasured` keeps the same margin, `Spacing.two`, that `lensFrame` takes off each side.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  unmeasured: {
    position: 'absolute',
    top: Spacing.two,
    bottom: Spacing.two,
    left: Spacing.two,
    right: Spacing.two,
  },
  failed: {
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.two,
    borderRadius: SaltmereRadius.tile,
  },
});
