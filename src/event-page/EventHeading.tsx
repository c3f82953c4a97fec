/*
 * Shows the top of the event sheet: marks, host, time, title and place, followed by the notes that
 * answer a press on a button over the art. Such a note can appear out of the reader's sight, so
 * the heading counts the ones on show and, when that count changes, hands its own view to
 * `onAnswer`. The screen's scroller can then bring the end of the heading into view.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { CategoryPill } from '@/cards/CategoryPill';
import { CommunityBeaconMark } from '@/cards/CommunityBeaconMark';
import { formatEventDate, formatEventTimeRange, keepTimesWhole } from '@/cards/event-words';
import { LiveBadge } from '@/cards/LiveBadge';
import { FavoriteNotes } from '@/cards/saved/FavoriteNotes';
import { type FavoriteControl } from '@/cards/saved/useFavorites';
import { SocialFindMark } from '@/cards/SocialFindMark';
import { type Event } from '@/data/events/event';
import { eventWhereLine } from '@/data/events/event-place';
import { communityTimeTag, isCommunityBeacon } from '@/data/events/event-traits';
import { Text } from '@/design/Text';
import { ContentColumn, Spacing } from '@/design/tokens';
import { useLargeText } from '@/design/useLargeText';
import { CalendarChoices } from '@/event-page/calendar/CalendarChoices';
import { type DetailCalendar } from '@/event-page/calendar/useDetailCalendar';
import { EventBusinessLink } from '@/event-page/EventBusinessLink';
import { ReadFailedNote } from '@/event-page/ReadFailedNote';
import { ShareFailedNote } from '@/event-page/sharing/ShareFailedNote';
import { getEventLiveState, liveStatusLabel } from '@/shell/live-state';

interface EventHeadingProps {
  event: Event;
  now: Date;
  favorite: FavoriteControl;
  /** While the event can still go into a calendar. */
  calendar?: DetailCalendar;
  /**
   * True only for a share begun over the art; the plan section shows the note for its own button.
   */
  shareFailed: boolean;
  /** Leads down to the local notes. */
  jump?: ReactNode;
  /** The answer to a button over the art has come up at the end of that view. */
  onAnswer: (view: View) => void;
  /** While the page shows a list's copy because the event couldn't be read. */
  onRetry?: () => void;
}

export function EventHeading({
  event,
  now,
  favorite,
  calendar,
  shareFailed,
  jump,
  onAnswer,
  onRetry,
}: EventHeadingProps) {
  // The tag may be missing, so its separating dot is part of the tag's own text and goes with it.
  const tag = communityTimeTag(event);
  // Covers the whole heading. The notes are its last children, so the end of this view is where an
  // answer appears.
  const heading = useRef<View>(null);
  // A count instead of a yes or no, so that a second note is reported while the first still
  // stands: open calendar choices give 1, and a failed share after that gives 2, which runs the
  // effect again. The retry note is left out because it comes from reading the event and not from
  // a press.
  const answers = [
    calendar?.open,
    calendar?.failureMessage,
    favorite.showSignIn,
    favorite.showFailed,
    shareFailed,
  ].filter(Boolean).length;
  // An effect event sees the latest `onAnswer` without making it a dependency. As a plain
  // dependency, a new callback from the parent could scroll the page again with no new answer.
  const tellOfAnswer = useEffectEvent(() => {
    if (answers > 0 && heading.current) onAnswer(heading.current);
  });
  // Also runs on mount, where a count of 0 is stopped by the check above. The same check keeps
  // quiet when the last note goes away.
  useEffect(() => tellOfAnswer(), [answers]);

  return (
    <View ref={heading} style={styles.heading} testID="event-heading">
      <MetaRow event={event} jump={jump} now={now} />
      <EventBusinessLink eventId={event.id} />
      <Text color="accentText" style={styles.time} testID="event-heading-time" type="body">
        {keepTimesWhole(`${formatEventDate(event)} · ${formatEventTimeRange(event, now)}`)}
        {tag && (
          <Text color="textMuted" testID="event-heading-community-tag">
            {` · ${tag}`}
          </Text>
        )}
      </Text>
      <Text accessibilityRole="header" type="title">
        {event.title}
      </Text>
      <Text color="textMuted" testID="event-heading-place" type="body">
        {eventWhereLine(event)}
      </Text>
      <FavoriteNotes control={favorite} />
      {calendar && <CalendarChoices calendar={calendar} />}
      {shareFailed && <ShareFailedNote />}
      {onRetry && <ReadFailedNote onRetry={onRetry} />}
    </View>
  );
}

/**
 * The category and its mark stand at the start, the live badge and the jump at the end. A
 * community beacon takes precedence over a social find, so an event that is both shows just the
 * beacon mark.
 */
function MetaRow({ event, now, jump }: Pick<EventHeadingProps, 'event' | 'now' | 'jump'>) {
  // Read once for both the badge and the alignment. With a live label or a jump present, the start
  // group moves to the top of the row, level with the first line of the trail; otherwise it stays
  // centred.
  const live = getEventLiveState(event, now);
  // With large text the start group's basis becomes 'auto' in place of the zero that `flex: 1`
  // sets. It then claims the width of its content, and the trail wraps to the next line instead of
  // squeezing it.
  const wraps = useLargeText();
  return (
    <View style={styles.meta}>
      <View
        style={[
          styles.metaStart,
          (liveStatusLabel(live) !== null || Boolean(jump)) && styles.metaTop,
          wraps && styles.ownWidth,
        ]}
      >
        <CategoryPill category={event.category} testID="event-category" />
        {isCommunityBeacon(event) ? (
          <CommunityBeaconMark testID="community-beacon-hero" />
        ) : (
          event.socialFind && (
            <SocialFindMark
              placeName={event.socialFind.postedBy}
              socialFind={event.socialFind}
              testID="social-find-hero"
            />
          )
        )}
      </View>
      <View style={styles.metaTrail} testID="event-meta-trail">
        <LiveBadge state={live} />
        {jump}
      </View>
    </View>
  );
}

/**
 * The order inside `metaStart` and `ownWidth` matters: the latter is applied later in the style
 * array and so overrides the basis. The automatic left margin keeps the trail at the right edge
 * even when it has wrapped onto a line of its own.
 */
const styles = StyleSheet.create({
  heading: {
    ...ContentColumn,
    paddingHorizontal: Spacing.three,
    paddingTop: Spacing.three + Spacing.one,
    gap: Spacing.two,
  },
  meta: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.two },
  metaStart: {
    flex: 1,
    // The longest category fits: on a narrow phone the trail takes the next line.
    minWidth: 150,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Spacing.two,
  },
  metaTop: { alignSelf: 'flex-start' },
  ownWidth: { flexBasis: 'auto' },
  // Beside the category, however many lines the marks after it take.
  metaTrail: {
    alignSelf: 'flex-start',
    minHeight: 26,
    maxWidth: '100%',
    marginLeft: 'auto',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: Spacing.two,
  },
  time: { fontWeight: '700' },
});
