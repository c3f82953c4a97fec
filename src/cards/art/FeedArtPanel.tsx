/*
 * Chooses one of four drawings from the tier and fit in the art it is given: a picture that fills
 * the strip, a picture shown whole, a logo on a plate, or the category's ring. Pictures report a
 * failed load through the handlers in that same art, so the step to another tier has to come back
 * in as a new prop. The whole picture alone keeps state, because its frame depends on the measured
 * size of the strip.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { CategoryRing } from '@/cards/art/CategoryRing';
import { placeLogoUrl } from '@/cards/art/event-image';
import {
  ART_CORNER_RADIUS,
  type Box,
  EDITORIAL_MARK_SIZE,
  EDITORIAL_SYMBOL_SIZE,
  FEED_ART_WIDTH,
  fittedSize,
} from '@/cards/art/feed-art';
import { type FeedArt } from '@/cards/art/useFeedArt';
import { type Event } from '@/data/events/event';
import { gradient } from '@/design/paint/gradient';

interface FeedArtPanelProps {
  event: Event;
  /**
   * Must belong to the same event: the picture's uri and handlers come from here, while the
   * aspect, the logo and the recycling keys come from the event.
   */
  art: FeedArt;
}

/** An event's art as a strip down a card's left side, over the card's atmosphere. */
export function FeedArtPanel({ event, art }: FeedArtPanelProps) {
  return (
    <View aria-hidden style={styles.panel} testID={`event-artwork-${event.id}`}>
      {art.tier === 'event-image' && art.fit === 'fill' && (
        <FillingPicture art={art} event={event} />
      )}
      {art.tier === 'event-image' && art.fit === 'whole' && (
        <WholePicture art={art} event={event} />
      )}
      {art.tier === 'venue-logo' && <LogoPlate art={art} event={event} />}
      {art.tier === 'generated' && (
        <View style={[styles.inset, styles.centred]} testID={`feed-editorial-${event.id}`}>
          <CategoryRing
            event={event}
            size={EDITORIAL_MARK_SIZE}
            symbolSize={EDITORIAL_SYMBOL_SIZE}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The fade follows the picture so that it lies on top. Its white goes from clear to 28% across the
 * last 22 points before the right edge.
 */
function FillingPicture({ event, art }: FeedArtPanelProps) {
  return (
    <>
      <ArtPicture
        onError={art.onImageError}
        recyclingKey={event.id}
        style={[StyleSheet.absoluteFill, styles.corners]}
        testID={`event-image-${event.id}`}
        uri={art.imageUri}
      />
      <View
        style={[
          styles.fade,
          gradient('linear-gradient(90deg, rgba(255, 255, 255, 0), rgba(255, 255, 255, 0.28))'),
        ]}
        testID={`event-image-fade-${event.id}`}
      />
    </>
  );
}

/** All of a wide or tall picture, as large as the strip lets it be. */
function WholePicture({ event, art }: FeedArtPanelProps) {
  // Null until the first layout, as the strip stretches to a card whose height isn't known
  // beforehand.
  const [area, setArea] = useState<Box | null>(null);
  // Without a size or an aspect the frame fills the area, and the contain fit still shows the
  // picture whole. With both, the frame hugs the picture, so the rounded corners cut the picture
  // and not the empty space beside it: 112 by 150 at an aspect of 0.5 gives 75 by 150.
  const fitted = area && event.imageAspect !== undefined && fittedSize(area, event.imageAspect);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        const { width, height } = layout;
        // Handing back the same object when the size is unchanged spares a render; a new one with
        // equal numbers would count as a change.
        setArea((now) => (now?.width === width && now.height === height ? now : { width, height }));
      }}
      style={[styles.whole, styles.centred]}
      testID={`event-image-whole-${event.id}`}
    >
      <View
        style={fitted ? [fitted, styles.corners] : StyleSheet.absoluteFill}
        testID={`event-image-frame-${event.id}`}
      >
        <ArtPicture
          fit="contain"
          onError={art.onImageError}
          recyclingKey={event.id}
          testID={`event-image-${event.id}`}
          uri={art.imageUri}
        />
      </View>
    </View>
  );
}

function LogoPlate({ event, art }: FeedArtPanelProps) {
  // Events at one place can share a logo, so the recycling key is made from the logo's url and not
  // from the event's id.
  const logo = placeLogoUrl(event);
  return (
    <View style={[styles.inset, styles.middle]} testID={`venue-logo-tile-${event.id}`}>
      <View style={styles.plate}>
        <ArtPicture
          fit="contain"
          onError={art.onLogoError}
          recyclingKey={`${logo}-logo`}
          style={styles.logo}
          testID={`venue-logo-${event.id}`}
          uri={logo}
        />
      </View>
    </View>
  );
}

/**
 * The insets decide the room inside the strip of 124: a whole picture gets 124 - 8 - 4 = 112. A
 * ring gets 124 - 12 - 6 = 106 and so has its middle at 12 + 53 = 65, the number
 * FeedCardAtmosphere puts its glow at; change them together.
 */
const styles = StyleSheet.create({
  panel: { alignSelf: 'stretch', overflow: 'hidden', width: FEED_ART_WIDTH },
  corners: { borderRadius: ART_CORNER_RADIUS, overflow: 'hidden' },
  fade: {
    borderBottomRightRadius: ART_CORNER_RADIUS,
    borderTopRightRadius: ART_CORNER_RADIUS,
    bottom: 0,
    overflow: 'hidden',
    position: 'absolute',
    right: 0,
    top: 0,
    width: 22,
  },
  whole: { bottom: 8, left: 8, position: 'absolute', right: 4, top: 8 },
  inset: { bottom: 0, left: 12, position: 'absolute', right: 6, top: 0 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  middle: { justifyContent: 'center' },
  plate: {
    backgroundColor: '#FFFFFF',
    borderRadius: 14,
    boxShadow: '0 6px 14px rgba(5, 25, 45, 0.35)',
    height: 72,
    padding: 8,
  },
  logo: { flex: 1 },
});
