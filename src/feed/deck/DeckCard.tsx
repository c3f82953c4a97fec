/*
 * Draws one event of a deck as a pressable card of fixed width, with a picture on top and its
 * origin, title, time and place below. The live state is worked out once in `DeckCard` and serves
 * both the badge and the spoken label. That label gathers the whole card into one sentence, so
 * decorative parts are hidden from screen readers. `DeckPicture` prefers the event's deck image
 * and falls back to the ordinary feed art when there is none or it fails to load.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { FEED_WELL_RADIUS } from '@/cards/art/feed-art';
import { FeedArtWell } from '@/cards/art/FeedArtWell';
import { useFeedArt } from '@/cards/art/useFeedArt';
import { CardTime } from '@/cards/CardTime';
import { CommunityBeaconMark } from '@/cards/CommunityBeaconMark';
import { formatEventWhen } from '@/cards/event-words';
import { LiveBadge } from '@/cards/LiveBadge';
import { originSpoken } from '@/cards/origin-spoken';
import { SocialFindMark } from '@/cards/SocialFindMark';
import { type Event } from '@/data/events/event';
import { eventPlaceName, eventWhereLine } from '@/data/events/event-place';
import { isCommunityBeacon } from '@/data/events/event-traits';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { hexAlpha } from '@/design/paint/color-alpha';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { CATEGORY_ART } from '@/discovery/category-art';
import { DECK_ART, deckArtFit, deckPicture } from '@/feed/deck/deck-rules';
import { getEventLiveState, liveStatusLabel } from '@/shell/live-state';

interface DeckCardProps {
  event: Event;
  now: Date;
  /**
   * Without it the card is still drawn, but it gives no hint about opening details.
   */
  onPress?: () => void;
  /** Stands above the title where a deck spans several days. */
  dateLine?: string;
}

export function DeckCard({ event, now, onPress, dateLine }: DeckCardProps) {
  const colors = useSaltmereColors();
  const { fontScale } = useWindowDimensions();
  // Large text gets one more line: a scale of 1.6 allows 3, while exactly 1.5 still allows 2. The
  // title's minimum height follows from it, 2 × 20 × 1 = 40 at normal size and 3 × 20 × 1.6 = 96
  // at 1.6, so a short title takes as much room as a long one.
  const titleLines = fontScale > 1.5 ? 3 : 2;
  const live = getEventLiveState(event, now);
  // Read out in this order, joined with commas. Parts that come out empty or undefined, such as a
  // missing `dateLine`, are filtered out first, so they leave no stray comma. The origin and live
  // status must stay in here, because their marks on the card are hidden from screen readers.
  const spoken = [
    originSpoken(event),
    event.title,
    dateLine,
    formatEventWhen(event, now, 'none'),
    liveStatusLabel(live),
    eventWhereLine(event),
  ];
  return (
    <ButtonFrame
      accessibilityHint={onPress ? 'Opens event details' : undefined}
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      onPress={onPress}
      pressedStyle={styles.pressed}
      style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.canvasKeyline }]}
      testID={`deck-card-${event.id}`}
    >
      <DeckPicture event={event} />
      <View style={styles.words}>
        <OriginRow event={event} />
        {dateLine ? (
          <Text color="accentText" numberOfLines={1} style={styles.date} type="caption">
            {dateLine}
          </Text>
        ) : null}
        <Text
          numberOfLines={titleLines}
          // That tall in any case: titles and times line up along the row.
          style={[styles.title, { minHeight: titleLines * styles.title.lineHeight * fontScale }]}
          testID={`deck-title-${event.id}`}
          type="body"
        >
          {event.title}
        </Text>
        <View style={styles.time}>
          <View style={styles.timeWords}>
            <CardTime
              event={event}
              now={now}
              tagTestID={`deck-time-tag-${event.id}`}
              testID={`deck-time-${event.id}`}
              variant="deck"
            />
          </View>
          <View aria-hidden importantForAccessibility="no-hide-descendants">
            <LiveBadge state={live} />
          </View>
        </View>
        <Text color="textMuted" numberOfLines={fontScale > 1 ? 2 : 1} type="meta">
          {eventWhereLine(event)}
        </Text>
      </View>
    </ButtonFrame>
  );
}

/**
 * A community beacon comes first: an event that is also a social find shows only the beacon mark.
 * The first check lets through beacons and social finds alone, so in the second branch
 * `socialFind` is sure to be set and the `!` holds.
 */
function OriginRow({ event }: { event: Event }) {
  if (!isCommunityBeacon(event) && !event.socialFind) return null;
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants">
      {isCommunityBeacon(event) ? (
        <CommunityBeaconMark />
      ) : (
        <SocialFindMark placeName={eventPlaceName(event)} socialFind={event.socialFind!} />
      )}
    </View>
  );
}

function DeckPicture({ event }: { event: Event }) {
  // Called before the choice below, since hooks must run in the same order on every render. It
  // also means the fallback art is at hand when the deck image fails.
  const art = useFeedArt(event);
  // Stays true while this card is mounted, so a failed image is not tried again on each clock
  // tick. The deck keys its cards by event id, so one event's failure does not carry over to
  // another.
  const [heroFailed, setHeroFailed] = useState(false);
  if (deckPicture(event, art.tier, heroFailed) === 'deck-hero') {
    return <DeckHero event={event} onError={() => setHeroFailed(true)} />;
  }
  // `fit` comes after the spread and replaces the one in `art`, because the deck's box has bounds
  // of its own. An aspect of 1.5 fills the box; 1.0 or an unknown aspect is shown whole. A
  // category without art of its own takes the icon of `other`.
  return (
    <FeedArtWell
      art={{ ...art, fit: deckArtFit(event.imageAspect) }}
      box={DECK_ART}
      event={event}
      fallbackMark={(CATEGORY_ART[event.category] ?? CATEGORY_ART.other).icon}
      testIdPrefix="deck-"
    />
  );
}

/**
 * The fit goes by the deck image's own aspect, not the feed image's. An aspect of 1.78 lies within
 * 1.25 to 2 and is cropped to cover the box; a square one is contained, with the anchor colour
 * showing at its sides. The plate marks a picture of the venue, so that it is not taken for one of
 * the event, and says "the venue" when no name is known.
 */
function DeckHero({ event, onError }: { event: Event; onError: () => void }) {
  const colors = useSaltmereColors();
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.hero, { backgroundColor: colors.anchor }]}
      testID={`deck-hero-${event.id}`}
    >
      <Image
        accessibilityLabel=""
        cachePolicy="memory-disk"
        contentFit={deckArtFit(event.deckImageAspect) === 'fill' ? 'cover' : 'contain'}
        onError={onError}
        recyclingKey={`${event.id}-deck-hero`}
        source={event.deckImageUrl}
        style={StyleSheet.absoluteFill}
        transition={160}
      />
      {event.deckImageRole === 'venue' ? (
        <View style={[styles.plate, { backgroundColor: hexAlpha(colors.anchor, 0.72) }]}>
          <Text color="onAnchor" numberOfLines={1} style={styles.plateText} type="caption">
            {`At ${event.venue?.name ?? 'the venue'}`}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The border lies inside the width, 1 on each side, so the card is 228 + 2 = 230 wide to leave the
 * picture its full 228. The plate may grow to 228 - 24 = 204 before its text is cut off.
 */
const styles = StyleSheet.create({
  card: {
    width: DECK_ART.width + 2,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
    overflow: 'hidden',
  },
  pressed: { opacity: 0.8 },
  words: { padding: Spacing.three - Spacing.one, gap: Spacing.one, flexGrow: 1 },
  date: { fontWeight: '700', textTransform: 'uppercase' },
  title: { fontWeight: '700', lineHeight: 20 },
  time: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Spacing.two },
  // As high as the live badge.
  timeWords: { flexShrink: 1, minHeight: 22, justifyContent: 'center' },
  hero: {
    width: DECK_ART.width,
    height: DECK_ART.height,
    borderRadius: FEED_WELL_RADIUS,
    overflow: 'hidden',
  },
  plate: {
    position: 'absolute',
    left: Spacing.two,
    bottom: Spacing.two,
    maxWidth: DECK_ART.width - 24,
    borderRadius: SaltmereRadius.tag,
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.half,
  },
  plateText: { fontWeight: '700' },
});
