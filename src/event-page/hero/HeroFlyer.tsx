/*
 * Shows the flyer on the hero's stage as a button and opens it full screen on a press. One
 * `visible` flag drives both the lens and the reports to `onFlyerLens`. The lens is first rendered
 * when it is first opened.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { eventImageUri } from '@/cards/art/event-image';
import { ART_CORNER_RADIUS } from '@/cards/art/feed-art';
import { type FeedArt } from '@/cards/art/useFeedArt';
import { useOnceTrue } from '@/common/hooks/useOnceTrue';
import { type Event } from '@/data/events/event';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FlyerLens } from '@/event-page/flyer/FlyerLens';
import { heroArtLayout } from '@/event-page/hero/hero-layout';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';

interface HeroFlyerProps {
  event: Event;
  art: FeedArt;
  windowWidth: number;
  onFlyerLens?: (open: boolean) => void;
}

/** The event's flyer. A press shows it full screen. */
export function HeroFlyer({ event, art, windowWidth, onFlyerLens }: HeroFlyerProps) {
  const reduceMotion = useReduceMotion();
  // In a window 390 wide, a flyer of aspect 0.75 gets a stage 440 high and a frame of 330 by 440.
  // Without an aspect `frame` is null.
  const { width, stage, frame } = heroArtLayout(windowWidth, event.imageAspect);
  const [visible, setVisible] = useState(false);
  // Most pages are left without a look at the full flyer, and never run its gesture libraries.
  const opened = useOnceTrue(visible);

  // An effect event calls the latest callback without being a dependency. Were `onFlyerLens` a
  // dependency, a parent passing a new function on each render would set off a false close and
  // open.
  const report = useEffectEvent((open: boolean) => onFlyerLens?.(open));
  useEffect(() => {
    if (!visible) return;
    report(true);
    // The cleanup runs on closing and also on unmounting, so a flyer that goes away while open is
    // still reported as closed.
    return () => report(false);
  }, [visible]);

  // With no known shape, the button fills the stage's width and height. The picture is fitted
  // inside whole, so it may not reach the edges, and the rounded corners are left off.
  return (
    <View style={[styles.stage, { height: stage }]} testID={`event-hero-stage-${event.id}`}>
      <ButtonFrame
        accessibilityHint="Opens the full flyer"
        accessibilityLabel={`${event.title} flyer`}
        // Browsers know no image buttons.
        accessibilityRole={Platform.OS === 'web' ? 'button' : 'imagebutton'}
        onPress={() => setVisible(true)}
        style={frame ? [frame, styles.corners] : { width, height: stage }}
        testID={`event-hero-art-${event.id}`}
      >
        <ArtPicture
          fit="contain"
          onError={art.onImageError}
          placeholderUri={eventImageUri(event, 'card')}
          recyclingKey={`${event.id}-hero`}
          testID={`event-image-${event.id}`}
          uri={art.imageUri}
        />
      </ButtonFrame>
      {opened && (
        <FlyerLens
          event={event}
          onClose={() => setVisible(false)}
          placeholderUri={art.imageUri}
          reduceMotion={reduceMotion}
          visible={visible}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center' },
  corners: { borderRadius: ART_CORNER_RADIUS, overflow: 'hidden' },
});
