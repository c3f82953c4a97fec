/*
 * Stacks a blurred copy, a 45% coat of the anchor colour and the sharp flyer in one square; with
 * no flyer, or after it fails to load, the event's artwork in its hero variant takes the same
 * square.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { EventArtwork } from '@/cards/art/EventArtwork';
import { type Event } from '@/data/events/event';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** The whole of an event's flyer in a square, over a blurred copy of itself. */
export function EventPoster({ event }: { event: Event }) {
  const colors = useSaltmereColors();
  // Raised by the sharp picture alone, since the backdrop is given no error handler.
  const [failed, setFailed] = useState(false);
  // An empty url counts as no flyer too. Past this line the url is known to be a string for both
  // pictures.
  if (!event.imageUrl || failed) {
    return <EventArtwork event={event} style={styles.square} variant="hero" />;
  }
  return (
    <View
      accessible
      accessibilityLabel={`${event.title} flyer`}
      accessibilityRole="image"
      style={[styles.square, { backgroundColor: colors.anchor }]}
      testID={`event-poster-${event.id}`}
    >
      <ArtPicture blur={28} recyclingKey={`${event.id}-backdrop`} uri={event.imageUrl} />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.anchor, opacity: 0.45 }]} />
      <ArtPicture
        fit="contain"
        onError={() => setFailed(true)}
        recyclingKey={event.id}
        uri={event.imageUrl}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  square: { aspectRatio: 1, overflow: 'hidden', width: '100%' },
});
