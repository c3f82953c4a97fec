/*
 * Draws one event as a card, memoized so that a render of the list reaches it only when one of its
 * props is a different value. Art, time, title and place form a single pressable area that opens
 * the event. The actions lie outside that area, so that no button sits inside another, and
 * messages about saving and sharing come last. The border, the badge and the time all depend on
 * the now that is passed in.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { type Box } from '@/cards/art/feed-art';
import { FeedArtWell } from '@/cards/art/FeedArtWell';
import { useFeedArt } from '@/cards/art/useFeedArt';
import { CARD_PADDING } from '@/cards/card-measures';
import { CardTime } from '@/cards/CardTime';
import { CommunityBeaconMark } from '@/cards/CommunityBeaconMark';
import { LiveBadge } from '@/cards/LiveBadge';
import { SocialFindMark } from '@/cards/SocialFindMark';
import { type Event } from '@/data/events/event';
import { eventPlaceName, eventWhereLine } from '@/data/events/event-place';
import { isCommunityBeacon } from '@/data/events/event-traits';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { CATEGORY_ART } from '@/discovery/category-art';
import { deckArtFit } from '@/feed/deck/deck-rules';
import { WEEKEND_CARD_BORDER, WEEKEND_CARD_RADIUS } from '@/feed/weekend/weekend-card-measures';
import { weekendTimeLabel } from '@/feed/weekend/weekend-times';
import { WeekendActions, type WeekendCardActions } from '@/feed/weekend/WeekendActions';
import { getEventLiveState, isActive } from '@/shell/live-state';

/**
 * onShare is taken out and declared again because here it receives the event. That lets the list
 * give the same function to all its cards; the card binds its own event only when it passes the
 * handler on to the actions.
 */
interface WeekendEventCardProps extends Omit<WeekendCardActions, 'onShare'> {
  event: Event;
  now: Date;
  artBox: Box;
  /** How long an event of several days runs. */
  through?: string | null;
  onOpenEvent?: (eventId: string) => void;
  onShare?: (event: Event) => void;
  /**
   * Belongs to the latest attempt from this card and not to the event itself.
   */
  shareFailed?: boolean;
}

/** A tall card: the art on top, the words below it, then what can be done. */
export const WeekendEventCard = memo(function WeekendEventCard({
  event,
  now,
  artBox,
  through,
  onOpenEvent,
  onShare,
  shareFailed = false,
  ...actions
}: WeekendEventCardProps) {
  const colors = useSaltmereColors();
  // Runs once each time the card is drawn, which the screen's tests use to tell which cards were
  // drawn again.
  const art = useFeedArt(event);
  // Uses the list's now instead of a clock of its own, so that all cards agree on the moment. A
  // new Date is a new prop, so each tick gets past the memo and lets the live state change.
  const live = getEventLiveState(event, now);
  const fromCommunity = isCommunityBeacon(event);
  // An active event's accent border wins over this one. A community event that is active therefore
  // keeps its community surface but not its community border.
  const restingBorder = fromCommunity ? colors.communityBorder : colors.border;
  // Stays undefined without onOpenEvent, and that one value then removes the press, the role and
  // the hint, leaving a plain area rather than a button that does nothing.
  const onPress = onOpenEvent && (() => onOpenEvent(event.id));
  // For an event with the id "other", id('card') gives "weekend-card-other", which picks out one
  // card's part among many.
  const id = (part: string) => `weekend-${part}-${event.id}`;

  // The community mark goes before the social-find mark, and the two never stand together. A
  // category without art of its own takes the icon of "other". Where through is null or empty, its
  // line is left out and the time label is told so. The spread at the actions carries save and
  // vaduvodu only, as onShare was taken out above.
  return (
    <View
      style={[
        styles.frame,
        {
          backgroundColor: fromCommunity ? colors.communitySurface : colors.surface,
          borderColor: isActive(live) ? colors.accentStrong : restingBorder,
        },
      ]}
      testID={id('card')}
    >
      <Pressable
        accessibilityHint={onPress && 'Opens event details'}
        accessibilityRole={onPress && 'button'}
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => [styles.body, pressed && styles.pressed]}
        testID={id('event')}
      >
        <FeedArtWell
          art={{ ...art, fit: deckArtFit(event.imageAspect) }}
          box={artBox}
          event={event}
          fallbackMark={(CATEGORY_ART[event.category] ?? CATEGORY_ART.other).icon}
          testIdPrefix="weekend-"
        />
        <View style={styles.words}>
          {fromCommunity ? <CommunityBeaconMark testID={id('community-beacon')} /> : null}
          {!fromCommunity && event.socialFind ? (
            <SocialFindMark
              placeName={eventPlaceName(event)}
              socialFind={event.socialFind}
              testID={id('social-find')}
            />
          ) : null}
          <View style={styles.timeRow}>
            <CardTime
              event={event}
              label={weekendTimeLabel(event, now, Boolean(through))}
              now={now}
              tagTestID={id('time-tag')}
              testID={id('time')}
            />
            <LiveBadge state={live} />
          </View>
          <Text lines={2} style={styles.title} testID={id('title')}>
            {event.title}
          </Text>
          <Text color="textMuted" lines={2} testID={id('where')} type="meta">
            {eventWhereLine(event)}
          </Text>
          {through ? (
            <Text color="accentText" testID={id('through')} type="label">
              {through}
            </Text>
          ) : null}
        </View>
      </Pressable>
      <WeekendActions eventId={event.id} onShare={onShare && (() => onShare(event))} {...actions} />
      {actions.save?.note ? (
        <Text color="textMuted" live style={styles.note} testID={id('save-note')} type="caption">
          {actions.save.note}
        </Text>
      ) : null}
      {shareFailed ? (
        <Text
          color="onUrgentSurface"
          live
          style={styles.note}
          testID={id('share-failed')}
          type="caption"
        >
          {"Couldn't open sharing."}
        </Text>
      ) : null}
    </View>
  );
});

/**
 * The time row may wrap, so that in a narrow card or with large text the live badge moves below
 * the time instead of squeezing it. A title of two lines takes 2 × 24 = 48 points at the normal
 * text size.
 */
const styles = StyleSheet.create({
  frame: {
    borderRadius: WEEKEND_CARD_RADIUS,
    borderWidth: WEEKEND_CARD_BORDER,
    overflow: 'hidden',
  },
  body: { padding: CARD_PADDING, gap: CARD_PADDING },
  pressed: { opacity: 0.92 },
  words: { gap: Spacing.one },
  timeRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: Spacing.two,
    rowGap: Spacing.one,
  },
  title: { fontSize: 19, fontWeight: '800', letterSpacing: -0.4, lineHeight: 24 },
  note: { paddingHorizontal: CARD_PADDING, paddingBottom: Spacing.two },
});
