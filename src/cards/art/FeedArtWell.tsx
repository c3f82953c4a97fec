/*
 * Draws an event's art in a box of known size, 104 square unless the caller gives another. The art
 * is first reduced to one of four looks, which settles the ground colour, the border and the
 * layers inside. Every look is handed the same bundle of event, art, box and test id maker. Failed
 * loads go back through the art's own handlers and no state is held here, so the next look appears
 * when the caller passes new art.
 */
import { Image, type ImageSource } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { CategoryRing } from '@/cards/art/CategoryRing';
import { EditorialField } from '@/cards/art/EditorialField';
import { placeLogoUrl } from '@/cards/art/event-image';
import {
  type Box,
  EVENT_ATMOSPHERE_BLUR,
  FEED_WELL_RADIUS,
  FEED_WELL_SIZE,
  fittedSize,
  wellMarkSizes,
} from '@/cards/art/feed-art';
import { type FeedArt } from '@/cards/art/useFeedArt';
import { type Event } from '@/data/events/event';
import { hexAlpha } from '@/design/paint/color-alpha';
import { Text } from '@/design/Text';
import { useSaltmereColors } from '@/design/useSaltmereColors';

const SQUARE: Box = { width: FEED_WELL_SIZE, height: FEED_WELL_SIZE };

interface FeedArtWellProps {
  event: Event;
  art: FeedArt;
  /**
   * Sets the size of the well and also feeds the sums for the fitted frame and the centre mark,
   * which is why it has to be in plain numbers.
   */
  box?: Box;
  /**
   * Goes before every test id of the well, so that two wells showing one event can be told apart.
   */
  testIdPrefix?: string;
  /** Takes the place of the category's ring on generated art. */
  fallbackMark?: ImageSource | number;
}

/**
 * An event's small picture in a list: its own, else its venue's photo, else its place's logo, else
 * generated art.
 */
export function FeedArtWell({
  event,
  art,
  box = SQUARE,
  testIdPrefix = '',
  fallbackMark,
}: FeedArtWellProps) {
  const colors = useSaltmereColors();
  const look = chooseLook(art);
  // With the prefix "top-" and an event whose id is 7, id('event-image') gives
  // "top-event-image-7".
  const parts = { event, art, box, id: (name: string) => `${testIdPrefix}${name}-${event.id}` };
  return (
    <View
      aria-hidden
      style={[
        styles.well,
        box,
        { backgroundColor: look === 'logo' ? '#FFFFFF' : colors.anchor },
        (look === 'logo' || look === 'generated') && {
          borderColor: colors.border,
          borderWidth: 1,
        },
      ]}
      testID={parts.id('event-artwork')}
    >
      {look === 'picture' &&
        (art.fit === 'fill' ? <FullPicture {...parts} /> : <WholePicture {...parts} />)}
      {look === 'photo' && <PlacePhoto {...parts} />}
      {look === 'logo' && <PlaceLogo {...parts} />}
      {look === 'generated' && (
        <>
          <View style={StyleSheet.absoluteFill} testID={parts.id('feed-editorial')}>
            <EditorialField box={box} event={event} testIdPrefix={testIdPrefix} />
          </View>
          <CentrePiece {...parts} fallbackMark={fallbackMark} testIdPrefix={testIdPrefix} />
        </>
      )}
    </View>
  );
}

/**
 * The order matters, because the tier has no value for a place's photo. Art of the tier
 * 'venue-logo' that also carries a photo shows the photo, and its logo appears only once
 * placePhotoUri is gone. The event's own picture comes before both.
 */
function chooseLook(art: FeedArt): 'picture' | 'photo' | 'logo' | 'generated' {
  if (art.tier === 'event-image') return 'picture';
  if (art.placePhotoUri) return 'photo';
  return art.tier === 'venue-logo' ? 'logo' : 'generated';
}

interface LookProps {
  event: Event;
  art: FeedArt;
  box: Box;
  /** The test id of one of the well's things. */
  id: (name: string) => string;
}

function FullPicture({ event, art, id }: LookProps) {
  return (
    <ArtPicture
      onError={art.onImageError}
      recyclingKey={event.id}
      testID={id('event-image')}
      uri={art.imageUri}
    />
  );
}

/** All of a wide or tall picture, over a blurred copy that fills the well. */
function WholePicture({ event, art, box, id }: LookProps) {
  // The backdrop loads the same uri with no error handler, so a failure is reported once, by the
  // sharp picture. Its recycling key differs from the sharp one's to keep the two views apart. In
  // a well of 104 an aspect of 2 gives a frame of 104 by 52, which leaves 26 above and below for
  // the blur; with no aspect the frame is the whole box and the contain fit does the work.
  const colors = useSaltmereColors();
  return (
    <>
      <ArtPicture
        blur={EVENT_ATMOSPHERE_BLUR}
        recyclingKey={`${event.id}-backdrop`}
        testID={id('event-image-backdrop')}
        uri={art.imageUri}
      />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: hexAlpha(colors.anchor, 0.3) }]} />
      <View style={[StyleSheet.absoluteFill, styles.centred]} testID={id('event-image-whole')}>
        <View
          style={event.imageAspect === undefined ? box : fittedSize(box, event.imageAspect)}
          testID={id('event-image-frame')}
        >
          <ArtPicture
            fit="contain"
            onError={art.onImageError}
            recyclingKey={event.id}
            testID={id('event-image')}
            uri={art.imageUri}
          />
        </View>
      </View>
    </>
  );
}

function PlacePhoto({ art, id }: LookProps) {
  // The band tells the reader that the photo is of the place and not of the event. It comes after
  // the photo to lie over it, and is 15 high: a line of 11 with 2 above and below.
  const colors = useSaltmereColors();
  return (
    <>
      <ArtPicture
        onError={art.onPlacePhotoError}
        recyclingKey={`${art.placePhotoUri}-place`}
        testID={id('venue-photo')}
        uri={art.placePhotoUri}
      />
      <View
        style={[styles.band, { backgroundColor: hexAlpha(colors.anchor, 0.72) }]}
        testID={id('venue-photo-label')}
      >
        <Text color="onAnchor" style={styles.bandText}>
          THE PLACE
        </Text>
      </View>
    </>
  );
}

function PlaceLogo({ event, art, id }: LookProps) {
  // In a well of 104 the logo has 82 each way, after a border of 1 and a padding of 10 on both
  // sides.
  const logo = placeLogoUrl(event);
  return (
    <View style={styles.logoArea} testID={id('venue-logo-tile')}>
      <ArtPicture
        fit="contain"
        onError={art.onLogoError}
        recyclingKey={`${logo}-logo`}
        style={styles.logo}
        testID={id('venue-logo')}
        uri={logo}
      />
    </View>
  );
}

interface CentrePieceProps extends LookProps {
  fallbackMark: FeedArtWellProps['fallbackMark'];
  testIdPrefix: string;
}

/**
 * A caller's mark takes the medallion size, which is larger than the ring's: 64 against 52 in a
 * well of 104, and 32 against 26 in one of 52. The test is for undefined and not for a falsy
 * value, since a mark may be a number.
 */
function CentrePiece({ event, box, id, fallbackMark, testIdPrefix }: CentrePieceProps) {
  const { mark, symbol, medallion } = wellMarkSizes(box);
  return (
    <View style={[StyleSheet.absoluteFill, styles.centred]}>
      {fallbackMark === undefined ? (
        <CategoryRing
          event={event}
          size={mark}
          symbolSize={symbol}
          testIdPrefix={`${testIdPrefix}feed-editorial`}
        />
      ) : (
        <Image
          draggable={false}
          accessibilityLabel=""
          accessible={false}
          contentFit="contain"
          source={fallbackMark}
          style={{ height: medallion, width: medallion }}
          testID={id('feed-editorial-medallion')}
        />
      )}
    </View>
  );
}

/**
 * The well has to clip, or the layers that fill it would show square corners past its rounded
 * ones.
 */
const styles = StyleSheet.create({
  well: { borderRadius: FEED_WELL_RADIUS, overflow: 'hidden' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  band: { bottom: 0, left: 0, paddingVertical: 2, position: 'absolute', right: 0 },
  bandText: {
    fontSize: 8,
    fontWeight: '800',
    letterSpacing: 0.8,
    lineHeight: 11,
    textAlign: 'center',
  },
  logoArea: { flex: 1, padding: 10 },
  logo: { flex: 1 },
});
