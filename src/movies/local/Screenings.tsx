/*
 * Chooses what stands under the date strip: a failure notice, a loading skeleton, an empty
 * message, one day's list or groups by day. The read's status is settled first, then whether
 * anything is listed at all, and only then the choice, so each later branch can rely on the
 * earlier ones. The events arrive already filtered for the choice and are only grouped here.
 */
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { TextLink } from '@/design/buttons/TextLink';
import { OFFLINE_ICON } from '@/design/destination/icons';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { RowListSkeleton } from '@/design/destination/RowListSkeleton';
import { InlineNotice } from '@/design/notices/InlineNotice';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { noScreeningsLine } from '@/movies/local/local-words';
import {
  dayLongLabel,
  groupScreeningsByDay,
  type ScreeningChoice,
} from '@/movies/screenings/screening-days';
import { ScreeningGroups, ScreeningList } from '@/movies/screenings/ScreeningList';
import { type ScreeningsRead } from '@/movies/screenings/useScreenings';
import { useLiveRegion } from '@/platform/accessibility/live-region';

interface ScreeningsProps {
  read: ScreeningsRead;
  choice: ScreeningChoice;
  /** Those of the choice. */
  events: readonly Event[];
  todayKey: string;
  /**
   * Null when there is no origin; the closing message then says "here".
   */
  place: string | null;
  /** Reads out that a choice has nothing. */
  announce: boolean;
  onSeeAll: () => void;
  onOpenEvent: (eventId: string) => void;
}

export function Screenings(props: ScreeningsProps) {
  const { read, choice, events, todayKey, place, announce, onSeeAll, onOpenEvent } = props;
  if (read.status === 'failed') {
    return (
      <InlineNotice
        action={{ label: 'Try again', onPress: read.retry }}
        announce
        body="Check your connection and try again. The theaters below still have their own showtimes."
        icon={OFFLINE_ICON}
        onWorkspace
        testID="movies-screenings-failed"
        title="Couldn't load screenings"
      />
    );
  }
  // Past this point the read is known to be listed, which is what makes read.screenings available
  // below.
  if (read.status !== 'listed') {
    return (
      <LoadingPlaceholder
        accessibilityLabel="Loading screenings"
        testID="movies-screenings-loading"
      >
        <RowListSkeleton rows={3} />
      </LoadingPlaceholder>
    );
  }
  // Nothing is listed on any day, so no "see all" link is offered: it would lead to another empty
  // list.
  if (read.screenings.length === 0) {
    return <Empty announce={announce} text={noScreeningsLine(place)} />;
  }
  // An empty day does offer the link, since other days are known to have screenings. For today the
  // text ends in "today"; for March 9 it ends in "on Monday, March 9."
  if (choice.kind === 'day') {
    if (events.length > 0) return <ScreeningList events={events} onOpenEvent={onOpenEvent} />;
    const day = choice.key === todayKey ? 'today' : `on ${dayLongLabel(choice.key)}`;
    return (
      <Empty announce={announce} onSeeAll={onSeeAll} text={`No film screenings listed ${day}.`} />
    );
  }
  const groups = groupScreeningsByDay(events);
  // Reached when the sections above hold everything. If the only screening is on Saturday and
  // today has none, the weekend section shows it and this list is left empty, hence "Nothing
  // else".
  if (groups.length === 0) {
    return (
      <Empty announce={announce} text={`Nothing else listed around ${place ?? 'here'} yet.`} />
    );
  }
  return (
    <ScreeningGroups
      groups={groups}
      name="movies-day-group"
      onOpenEvent={onOpenEvent}
      todayKey={todayKey}
    />
  );
}

interface EmptyProps {
  text: string;
  announce: boolean;
  onSeeAll?: () => void;
}

function Empty({ text, announce, onSeeAll }: EmptyProps) {
  // Called on every render to keep the hook order fixed, with null standing for silence. The same
  // flag sets the view's own live region.
  useLiveRegion(announce ? text : null);
  return (
    <View
      accessibilityLiveRegion={announce ? 'polite' : undefined}
      style={styles.empty}
      testID="movies-screenings-empty"
    >
      <Text color="textMuted" type="meta">
        {text}
      </Text>
      {onSeeAll && (
        <TextLink
          label="See all upcoming screenings"
          onPress={onSeeAll}
          onWorkspace
          testID="movies-show-all"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ empty: { gap: Spacing.one } });
