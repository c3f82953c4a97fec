/*
 * Draws one event as a card: a pressable area with artwork, provenance, time, title, place and
 * progress, then a footer of action buttons with notes beneath. The live state is worked out once
 * per render from the event and `now`, and drives the border, the badge, the progress bar and, if
 * asked for, the ended look. Saving, thumbs up, comments, community and vaduvodu are optional
 * props, and a feature left out takes up no room. Buttons and notes lie outside the pressable
 * area, so that using them is not a press on the event.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { FeedArtWell } from '@/cards/art/FeedArtWell';
import { useFeedArt } from '@/cards/art/useFeedArt';
import { BusinessPostMark } from '@/cards/BusinessPostMark';
import { useCalendarLaunch } from '@/cards/calendar/calendar-launch';
import { CardCalendarButton } from '@/cards/calendar/CardCalendarButton';
import { CARD_PADDING, CARD_TOP_MIN_HEIGHT } from '@/cards/card-measures';
import { CardFooter } from '@/cards/CardFooter';
import { CardTime } from '@/cards/CardTime';
import { type CardComments, CardCommentsButton } from '@/cards/community/CardCommentsButton';
import { CardCommunityRow } from '@/cards/community/CardCommunityRow';
import { type CardCommunity } from '@/cards/community/useCardCommunity';
import { CommunityBeaconMark } from '@/cards/CommunityBeaconMark';
import { formatEventTimeRange, keepTimesWhole } from '@/cards/event-words';
import { LiveBadge } from '@/cards/LiveBadge';
import { LiveProgressBar } from '@/cards/LiveProgressBar';
import { CardSaveButton } from '@/cards/saved/CardSaveButton';
import { type CardSave } from '@/cards/saved/useCardFavorites';
import { SocialFindMark } from '@/cards/SocialFindMark';
import { CardThumbsUpButton, CardThumbsUpNote } from '@/cards/thumbs-up/CardThumbsUpButton';
import { type CardThumbsUp } from '@/cards/thumbs-up/useCardThumbsUp';
import {
  CardVaduvoduCorner,
  VADUVODU_CORNER_DEPTH,
  VADUVODU_CORNER_INSET,
} from '@/cards/vaduvodu/CardVaduvoduCorner';
import { type CardVaduvodu } from '@/cards/vaduvodu/useCardVaduvodu';
import { VaduvoduSwipe } from '@/cards/vaduvodu/VaduvoduSwipe';
import { type Event } from '@/data/events/event';
import { eventPlaceName, LOCATION_NOT_CONFIRMED } from '@/data/events/event-place';
import { isCommunityBeacon } from '@/data/events/event-traits';
import { Text } from '@/design/Text';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useLargeText, useVeryLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { getEventLiveState, isActive } from '@/shell/live-state';

interface EventCardProps {
  /** A card stays with its event: lists key their cards by the event's id. */
  event: Event;
  /**
   * The live state is worked out against this time, not a clock read here, so the badge, border
   * and progress bar move on only when the caller passes a later one.
   */
  now: Date;
  /** Opens the event. */
  onPress?: () => void;
  /**
   * Gives the save button and, when it carries a note, the line of text beneath the footer.
   */
  save?: CardSave;
  thumbsUp?: CardThumbsUp;
  /**
   * Drawn only if the event is also a community beacon; for other events it is ignored.
   */
  community?: CardCommunity;
  /**
   * Adds the corner control and the swipe, and makes the text keep clear of that corner.
   */
  vaduvodu?: CardVaduvodu;
  comments?: CardComments;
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
  vaduvodu,
  comments,
  markEnded = false,
  onCanvas = false,
}: EventCardProps) {
  const colors = useSaltmereColors();
  const art = useFeedArt(event);
  // Unlike the other actions this one is not handed in: the card asks for it itself, and the
  // result supplies both the button and the failure note.
  const calendar = useCalendarLaunch(event);
  const live = getEventLiveState(event, now);
  // Both halves are needed: without `markEnded` an event that is over keeps its ordinary time
  // label and its artwork at full strength.
  const ended = markEnded && live.status === 'ended';
  const fromCommunity = isCommunityBeacon(event);
  const provenance = provenanceMarkOf(event);
  // The frame and the footer get the same ground, so the two must change together.
  const ground = fromCommunity ? colors.communitySurface : colors.surface;

  // The first match wins. A community event that is on therefore takes the accent border, and
  // shows the community one only while it is not active.
  const border = () => {
    if (isActive(live)) return colors.accentStrong;
    if (fromCommunity) return colors.communityBorder;
    return onCanvas ? colors.canvasKeyline : colors.border;
  };

  // At very large text the title and place leave the narrow column beside the artwork and go
  // beneath it, across the card.
  const stacks = useVeryLargeText();
  // Keeps the provenance and time rows out from under the corner control by padding their right
  // side. When the card stacks this is false, and the whole body starts below the corner instead,
  // so the rows can use their full width.
  const beside = vaduvodu && !stacks && styles.clearOfCorner;
  // Made once and placed in one of two spots below, so that both layouts show the same title and
  // place.
  const naming = (
    <>
      <Text lines={2} style={styles.title}>
        {event.title}
      </Text>
      <PlaceLine event={event} />
    </>
  );

  // Held as a value so that it can be returned bare or inside the swipe. Without `onPress` the
  // pressable is disabled and also loses its button role and hint, so a screen reader does not
  // offer an action that isn't there.
  const card = (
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
          <View style={[styles.body, vaduvodu && stacks && styles.belowCorner]}>
            {provenance && <View style={beside}>{provenance}</View>}
            <View style={[styles.timeRow, beside]} testID={`time-row-${event.id}`}>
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
            {stacks ? null : naming}
          </View>
        </View>
        {stacks ? <View style={styles.naming}>{naming}</View> : null}
        <View style={styles.progress}>
          <LiveProgressBar state={live} />
        </View>
      </Pressable>
      {vaduvodu && <CardVaduvoduCorner eventId={event.id} vaduvodu={vaduvodu} />}
      <CardFooter
        actions={
          (save || calendar.available || thumbsUp || comments) && (
            <>
              {save && <CardSaveButton eventId={event.id} save={save} />}
              {calendar.available && <CardCalendarButton calendar={calendar} eventId={event.id} />}
              {thumbsUp && <CardThumbsUpButton eventId={event.id} thumbsUp={thumbsUp} />}
              {comments && <CardCommentsButton comments={comments} eventId={event.id} />}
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
        <Text color="textMuted" live style={styles.note} testID={`save-card-note-${event.id}`}>
          {save.note}
        </Text>
      )}
      {calendar.failureMessage && (
        <Text
          color="onUrgentSurface"
          live
          style={styles.note}
          testID={`calendar-card-note-${event.id}`}
        >
          {calendar.failureMessage}
        </Text>
      )}
      {thumbsUp && <CardThumbsUpNote eventId={event.id} thumbsUp={thumbsUp} />}
    </View>
  );

  // The swipe and the corner control share one `vaduvodu` object. Swiping is enabled only while it
  // is not selected, so a second swipe on a card already added does not call `onPress` again.
  if (!vaduvodu) return card;
  return (
    <VaduvoduSwipe
      enabled={!vaduvodu.selected}
      onAdd={vaduvodu.onPress}
      testID={`vaduvodu-swipe-${event.id}`}
    >
      {card}
    </VaduvoduSwipe>
  );
}

/** Where the event comes from: one mark at most. */
function provenanceMarkOf(event: Event) {
  // Tested first, so an event that is a beacon and also carries a social find or a business shows
  // the beacon mark alone.
  if (isCommunityBeacon(event)) {
    return <CommunityBeaconMark testID={`community-beacon-${event.id}`} />;
  }
  // Comes before the business, which is left unnamed when both are present. The place's name goes
  // along so that the mark can leave out a poster who is called the same.
  if (event.socialFind) {
    return (
      <SocialFindMark
        placeName={eventPlaceName(event)}
        socialFind={event.socialFind}
        testID={`social-find-${event.id}`}
        wraps
      />
    );
  }
  // With no business this hands back the empty value itself, and the caller's `&&` then skips the
  // padded wrapper too, leaving no gap in the column.
  return (
    event.business && (
      <BusinessPostMark name={event.business.name} testID={`business-post-${event.id}`} />
    )
  );
}

/**
 * Stands in for `CardTime` in the time row once the card shows its event as ended. The time range
 * drops below the word when the two don't fit side by side.
 */
function EndedTime({ event, now }: { event: Event; now: Date }) {
  return (
    <View style={styles.endedTime} testID={`ended-time-${event.id}`}>
      <Text style={styles.ended}>Ended</Text>
      <Text color="textMuted" lines={2} type="meta">
        {keepTimesWhole(formatEventTimeRange(event, now))}
      </Text>
    </View>
  );
}

/**
 * The place's name, or fixed wording when the event has none, so this line is there on every card.
 * The town follows only if one is known.
 */
function PlaceLine({ event }: { event: Event }) {
  // A separate test from the one that moves the title under the artwork: here large text puts the
  // town on its own line and allows each part two lines.
  const wraps = useLargeText();
  const lines = wraps ? 2 : 1;
  const name = eventPlaceName(event) ?? LOCATION_NOT_CONFIRMED;
  // The venue's city goes before the locality's name. With neither, the separating dot is left out
  // along with the town.
  const town = event.venue?.city ?? event.locality?.name;
  return (
    <View style={[styles.place, wraps && styles.stacked]}>
      <Text color="textMuted" lines={lines} style={styles.placeName}>
        {name}
      </Text>
      {town && (
        <Text color="textMuted" lines={lines} style={[styles.town, wraps && styles.ownLine]}>
          {/* One line of text begins with no plain space in a browser. */}
          {wraps ? town : `\u00A0· ${town}`}
        </Text>
      )}
    </View>
  );
}

/**
 * In a style array the later entry wins, so `belowCorner` has to follow `body` to replace its top
 * padding. The automatic top margin of `place` pushes that line to the foot of the column when the
 * artwork is the taller side.
 */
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
  clearOfCorner: { paddingRight: VADUVODU_CORNER_INSET },
  belowCorner: { paddingTop: VADUVODU_CORNER_DEPTH },
  // Clear of the swipe's hint on the card's edge.
  naming: { gap: 6, paddingBottom: Spacing.two, paddingHorizontal: Spacing.three },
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
  stacked: { flexDirection: 'column' },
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
