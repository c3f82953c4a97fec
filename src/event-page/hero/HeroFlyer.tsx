import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { eventImageUri } from '@/cards/art/event-image';
import { ART_CORNER_RADIUS } from '@/cards/art/feed-art';
import { type FeedArt } from '@/cards/art/useFeedArt';
import { type Event } from '@/data/event';
import type * as Lens from '@/event-page/flyer/FlyerLens';
import { heroArtLayout } from '@/event-page/hero/hero-layout';
import { useReduceMotion } from '@/shell/reduce-motion';

interface HeroFlyerProps {
  event: Event;
  art: FeedArt;
  windowWidth: number;
  onFlyerLens?: (open: boolean) => void;
}

/** The event's flyer. A press shows it full screen. */
export function HeroFlyer({ event, art, windowWidth, onFlyerLens }: HeroFlyerProps) {
  const reduceMotion = useReduceMotion();
  const { width, stage, frame } = heroArtLayout(windowWidth, event.imageAspect);
  const [FlyerLens, setFlyerLens] = useState<typeof Lens.FlyerLens | null>(null);
  const [visible, setVisible] = useState(false);

  const report = useEffectEvent((open: boolean) => onFlyerLens?.(open));
  useEffect(() => {
    if (!visible) return;
    report(true);
    return () => report(false);
  }, [visible]);

  return (
    <View style={[styles.stage, { height: stage }]} testID={`event-hero-stage-${event.id}`}>
      <Pressable
        accessibilityHint="Opens the full flyer"
        accessibilityLabel={`${event.title} flyer`}
        // Browsers know no image buttons.
        accessibilityRole={Platform.OS === 'web' ? 'button' : 'imagebutton'}
        onPress={() => {
          setFlyerLens(() => loadFlyerLens());
          setVisible(true);
        }}
        style={({ pressed }) => [
          frame ? [frame, styles.corners] : { width, height: stage },
          pressed && styles.pressed,
        ]}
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
      </Pressable>
      {FlyerLens && (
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

/** Most pages are left without a look at the full flyer. */
function loadFlyerLens() {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would run at start
  return (require('@/event-page/flyer/FlyerLens') as typeof Lens).FlyerLens;
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center' },
  corners: { borderRadius: ART_CORNER_RADIUS, overflow: 'hidden' },
  pressed: { opacity: 0.7 },
});
