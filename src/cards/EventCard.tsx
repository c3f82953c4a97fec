import { Pressable, StyleSheet, Text, View } from 'react-native';

import { FeedArtWell } from '@/cards/art/FeedArtWell';
import { useFeedArt } from '@/cards/art/useFeedArt';
import { BusinessPostMark } from '@/cards/BusinessPostMark';
import { CARD_PADDING, CARD_TOP_MIN_HEIGHT } from '@/cards/card-measures';
import { CardCalendarButton } from '@/cards/CardCalendarButton';
import { CardFooter } from '@/cards/CardFooter';
import { CardTime } from '@/cards/CardTime';
import { CardCommunityRow } from '@/cards/community/CardCommunityRow';
import { type CardCommunity } from '@/cards/community/useCardCommunity';
import { CommunityBeaconMark } from '@/cards/CommunityBeaconMark';
import { formatEventTimeRange } from '@/cards/event-wording';
import { LiveBadge } from '@/cards/LiveBadge';
import { LiveProgressBar } from '@/cards/LiveProgressBar';
import { CardSaveButton } from '@/cards/saved/CardSaveButton';
import { type CardSave } from '@/cards/saved/useCardFavorites';
import { SocialFindMark } from '@/cards/SocialFindMark';
import { CardThumbsUpButton, CardThumbsUpNote } from '@/cards/thumbs-up/CardThumbsUp';
import { type CardThumbsUp } from '@/cards/thumbs-up/useCardThumbsUp';
import { useCalendarLaunch } from '@/common/calendar-launch';
import { type Event } from '@/data/event';
import { eventPlaceName, LOCATION_NOT_CONFIRMED } from '@/data/event-place';
import { isCommunityBeacon } from '@/data/event-traits';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { LiveText } from '@/platform/LiveText';
import { getEventLiveState, isActive } from '@/shell/live-state';

interface EventCardProps {
  /** A card stays with its event: lists key their cards by the event's id. */
  event: Event;
  now: Date;
  /** Opens the event. */
  onPress?: () => void;
  save?: CardSave;
  thumbsUp?: CardThumbsUp;
  community?: CardCommunity;
  /** Shows that an event is over. */
  markEnded?: boolean;
  /** The card lies on the feed's canvas. */
  onCanvas?: boolean;
}

/** One event in a list. */
export function EventCard({
  event,
  now,
  onPress,
  save,
  thumbsUp,
  community,
  markEnded = false,
  onCanvas = false,
}: EventCardProps) {
  const colors = useSaltmereColors();
  const art = useFeedArt(event);
  const calendar = useCalendarLaunch(event);
  const live = getEventLiveState(event, now);
  const ended = markEnded && live.status === 'ended';
  const fromCommunity = isCommunityBeacon(event);
  const ground = fromCommunity ? colors.communitySurface : colors.surface;

  const border = () => {
    if (isActive(live)) return colors.accentStrong;
    if (fromCommunity) return colors.communityBorder;
    return onCanvas ? colors.canvasKeyline : colors.border;
  };

  return (
    <View
      style={[styles.frame, { backgroundColor: ground, borderColor: border() }]}
      testID={`card-frame-${event.id}`}
    >
      <Pressable
        accessibilityHint={onPress && 'Opens event details'}
        accessibilityRole={onPress && 'button'}
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => pressed && styles.pressed}
        testID={`event-card-${event.id}`}
      >
        <View style={styles.top}>
          <View
            style={[styles.art, ended && styles.endedArt]}
            testID={ended ? `ended-artwork-${event.id}` : undefined}
          >
            <FeedArtWell art={art} event={event} />
          </View>
          <View style={styles.body}>
            <ProvenanceMark event={event} />
            <View style={styles.timeRow} testID={`time-row-${event.id}`}>
              {ended ? (
                <EndedTime event={event} now={now} />
              ) : (
                <CardTime
                  event={event}
                  now={now}
                  tagTestID={`community-time-tag-${event.id}`}
                  testID={`time-label-${event.id}`}
                />
              )}
              <LiveBadge state={live} />
            </View>
            <Text numberOfLines={2} style={[styles.title, { color: colors.text }]}>
              {event.title}
            </Text>
            <PlaceLine event={event} />
          </View>
        </View>
        <View style={styles.progress}>
          <LiveProgressBar state={live} />
        </View>
      </Pressable>
      <CardFooter
        actions={
          (save || calendar.available || thumbsUp) && (
            <>
              {save && <CardSaveButton eventId={event.id} save={save} />}
              {calendar.available && <CardCalendarButton calendar={calendar} eventId={event.id} />}
              {thumbsUp && <CardThumbsUpButton eventId={event.id} thumbsUp={thumbsUp} />}
            </>
          )
        }
        event={event}
        ground={ground}
      />
      {fromCommunity && community && (
        <View style={styles.community}>
          <CardCommunityRow community={community} eventId={event.id} />
        </View>
      )}
      {save?.note && (
        <LiveText
          style={[styles.note, { color: colors.textMuted }]}
          testID={`save-card-note-${event.id}`}
        >
          {save.note}
        </LiveText>
      )}
      {calendar.failureMessage && (
        <LiveText
          style={[styles.note, { color: colors.onUrgentSurface }]}
          testID={`calendar-card-note-${event.id}`}
        >
          {calendar.failureMessage}
        </LiveText>
      )}
      {thumbsUp && <CardThumbsUpNote eventId={event.id} thumbsUp={thumbsUp} />}
    </View>
  );
}

/** Where the event comes from: one mark at most. */
function ProvenanceMark({ event }: { event: Event }) {
  if (isCommunityBeacon(event)) {
    return <CommunityBeaconMark testID={`community-beacon-${event.id}`} />;
  }
  if (event.socialFind) {
    return (
      <SocialFindMark
        placeName={eventPlaceName(event)}
        socialFind={event.socialFind}
        testID={`social-find-${event.id}`}
      />
    );
  }
  return (
    event.business && (
      <BusinessPostMark name={event.business.name} testID={`business-post-${event.id}`} />
    )
  );
}

function EndedTime({ event, now }: { event: Event; now: Date }) {
  const colors = useSaltmereColors();
  return (
    <View style={styles.endedTime} testID={`ended-time-${event.id}`}>
      <Text style={[styles.ended, { color: colors.text }]}>Ended</Text>
      <Text numberOfLines={2} style={[SaltmereType.meta, { color: colors.textMuted }]}>
        {formatEventTimeRange(event, now)}
      </Text>
    </View>
  );
}

function PlaceLine({ event }: { event: Event }) {
  const colors = useSaltmereColors();
  const wraps = useLargeText();
  const lines = wraps ? 2 : 1;
  const name = eventPlaceName(event) ?? LOCATION_NOT_CONFIRMED;
  const town = event.venue?.city ?? event.locality?.name;
  return (
    <View style={[styles.place, wraps && styles.wrapping]}>
      <Text numberOfLines={lines} style={[styles.placeName, { color: colors.textMuted }]}>
        {name}
      </Text>
      {town && (
        <Text
          numberOfLines={lines}
          style={[styles.town, wraps && styles.ownLine, { color: colors.textMuted }]}
        >
          {/* One line of text begins with no plain space in a browser. */}
          {`\u00A0· ${town}`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: 20, borderWidth: 1, overflow: 'hidden' },
  pressed: { opacity: 0.92, transform: [{ scale: 0.99 }] },
  top: { flexDirection: 'row', minHeight: CARD_TOP_MIN_HEIGHT },
  art: { paddingLeft: CARD_PADDING, paddingTop: CARD_PADDING },
  endedArt: { opacity: 0.6 },
  body: {
    flex: 1,
    gap: 6,
    paddingBottom: Spacing.two,
    paddingHorizontal: CARD_PADDING,
    paddingTop: CARD_PADDING,
  },
  timeRow: {
    alignItems: 'center',
    columnGap: Spacing.two,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    minHeight: 26,
    rowGap: Spacing.one,
  },
  endedTime: {
    alignItems: 'baseline',
    columnGap: 8,
    flexDirection: 'row',
    flexShrink: 1,
    flexWrap: 'wrap',
  },
  ended: {
    ...SaltmereType.label,
    fontWeight: '800',
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
  title: { fontSize: 19, fontWeight: '800', letterSpacing: -0.4, lineHeight: 24 },
  place: { flexDirection: 'row', marginTop: 'auto' },
  wrapping: { flexWrap: 'wrap' },
  placeName: { ...SaltmereType.meta, flexShrink: 1, fontWeight: '600' },
  // Keeps its words while the name gives way.
  town: { ...SaltmereType.meta, flexShrink: 0, maxWidth: '70%' },
  ownLine: { maxWidth: '100%' },
  progress: { paddingHorizontal: CARD_PADDING },
  community: { paddingBottom: Spacing.two, paddingHorizontal: CARD_PADDING },
  note: {
    ...SaltmereType.caption,
    paddingBottom: Spacing.two,
    paddingHorizontal: CARD_PADDING,
  },
});
