/*
 * Picks what stands in the middle of the hero: the flyer, the place's photo, its logo, or the
 * category's ring. The choice rests on the art's tier and on whether a place photo is at hand.
 * Load errors go back to the handlers in `art`, which the parent also gives to the atmosphere, and
 * a changed `art` leads to a new choice here.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { CategoryRing } from '@/cards/art/CategoryRing';
import { placeLogoUrl } from '@/cards/art/event-image';
import { type FeedArt } from '@/cards/art/useFeedArt';
import { type Event } from '@/data/events/event';
import { eventPlaceName } from '@/data/events/event-place';
import { hexAlpha } from '@/design/paint/color-alpha';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import {
  EDITORIAL_HERO_MARK,
  EDITORIAL_HERO_SYMBOL,
  IDENTITY_STAGE_HEIGHT,
} from '@/event-page/hero/hero-layout';
import { HeroFlyer } from '@/event-page/hero/HeroFlyer';

interface HeroStageProps {
  event: Event;
  art: FeedArt;
  onFlyerLens?: (open: boolean) => void;
}

interface StagePieceProps {
  event: Event;
  art: FeedArt;
  windowWidth: number;
}

/** The best art there is for an event: its flyer, its place, or else its category. */
export function HeroStage({ event, art, onFlyerLens }: HeroStageProps) {
  const { width: windowWidth } = useWindowDimensions();
  const piece = { event, art, windowWidth };
  // The flyer comes before a place photo even when both exist. It returns early because it brings
  // a stage of its own, with a height that depends on the flyer's shape.
  if (art.tier === 'event-image') return <HeroFlyer {...piece} onFlyerLens={onFlyerLens} />;
  // Only the category ring is hidden from screen readers. The photo is tested before the tier,
  // here and below, so a photo stays readable even if the tier is `generated`.
  return (
    <View
      aria-hidden={!art.placePhotoUri && art.tier === 'generated'}
      style={styles.stage}
      testID={`event-hero-stage-${event.id}`}
    >
      {art.placePhotoUri ? (
        <PlacePhoto {...piece} />
      ) : art.tier === 'generated' ? (
        <CategoryRing
          event={event}
          size={EDITORIAL_HERO_MARK}
          symbolSize={EDITORIAL_HERO_SYMBOL}
          testIdPrefix="event-hero"
        />
      ) : (
        <LogoPlate {...piece} />
      )}
    </View>
  );
}

function PlacePhoto({ event, art, windowWidth }: StagePieceProps) {
  const colors = useSaltmereColors();
  const place = event.venue?.name;
  // The label and the tag both say that this is the place, so that the photo is not taken for the
  // event's flyer. The width leaves 24 on either side up to a limit of 420: a window of 390 gives
  // 342, one of 1024 gives 420.
  return (
    <View
      accessibilityLabel={`A photo of ${place}, the place - not this event's flyer`}
      accessibilityRole="image"
      accessible
      style={[styles.photo, { width: Math.min(windowWidth - 48, 420) }]}
      testID={`event-hero-place-photo-${event.id}`}
    >
      <ArtPicture
        onError={art.onPlacePhotoError}
        recyclingKey={`${art.placePhotoUri}-hero`}
        testID={`event-hero-venue-photo-${event.id}`}
        uri={art.placePhotoUri}
      />
      <View style={[styles.tag, { backgroundColor: hexAlpha(colors.anchor, 0.72) }]}>
        <Text
          color="onAnchor"
          numberOfLines={1}
          style={styles.tagText}
          testID={`event-hero-place-label-${event.id}`}
          type="caption"
        >
          The place · {place}
        </Text>
      </View>
    </View>
  );
}

function LogoPlate({ event, art, windowWidth }: StagePieceProps) {
  // The key below is built from the logo and not from the event, so events that share a logo share
  // the key.
  const logo = placeLogoUrl(event);
  // The name comes from `eventPlaceName` and not from the venue, since a place that is only named
  // can have a logo too. The plate takes 62% of the window up to 260: a width of 390 gives 241.8,
  // and 500 gives 260.
  return (
    <View
      accessibilityLabel={`${eventPlaceName(event) ?? ''} logo`}
      accessibilityRole="image"
      accessible
      style={[styles.plate, { width: Math.min(windowWidth * 0.62, 260) }]}
      testID={`event-hero-plate-${event.id}`}
    >
      <ArtPicture
        fit="contain"
        onError={art.onLogoError}
        recyclingKey={`${logo}-hero`}
        style={styles.logo}
        testID={`event-hero-logo-${event.id}`}
        uri={logo}
      />
    </View>
  );
}

/**
 * The photo is 24 lower than its stage and centred, which leaves 12 above and below. The tag sits
 * in its bottom left corner and rounds only the corner that faces the picture. The plate's white
 * is fixed and does not follow the colour table.
 */
const styles = StyleSheet.create({
  stage: { height: IDENTITY_STAGE_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  photo: { height: IDENTITY_STAGE_HEIGHT - 24, overflow: 'hidden', borderRadius: 14 },
  tag: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    maxWidth: '90%',
    paddingHorizontal: Spacing.two + Spacing.half,
    paddingVertical: Spacing.one,
    borderTopRightRadius: 10,
  },
  tagText: { fontWeight: '700' },
  plate: {
    height: 120,
    padding: Spacing.three,
    borderRadius: 16,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 8px 20px rgba(5, 25, 45, 0.38)',
  },
  logo: { flex: 1 },
});
