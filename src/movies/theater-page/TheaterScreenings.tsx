/*
 * Turns the state of a theater's screenings read into what the page shows: nothing, a skeleton, a
 * notice with a retry, or the screenings by day. The read belongs to the screen above, and this
 * code merely switches on its status. Once there are screenings, the day picked in the strip is
 * local state that narrows the groups below it.
 */
import { useState } from 'react';

import { type Event } from '@/data/events/event';
import { OFFLINE_ICON } from '@/design/destination/icons';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { RowListSkeleton } from '@/design/destination/RowListSkeleton';
import { InlineNotice } from '@/design/notices/InlineNotice';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { MovieDateStrip } from '@/movies/screenings/MovieDateStrip';
import {
  groupScreeningsByDay,
  type ScreeningChoice,
  stripDaysFor,
} from '@/movies/screenings/screening-days';
import { ScreeningGroups } from '@/movies/screenings/ScreeningList';
import { type ScreeningsRead } from '@/movies/screenings/useScreenings';
import { NO_SCREENINGS_MATCHED } from '@/movies/theater-page/theater-page-words';

interface OpensEvents {
  onOpenEvent: (eventId: string) => void;
}

export function TheaterScreenings({ read, onOpenEvent }: OpensEvents & { read: ScreeningsRead }) {
  switch (read.status) {
    case 'idle':
      return null;
    case 'loading':
      return (
        <LoadingPlaceholder
          accessibilityLabel="Loading screenings"
          testID="movies-theater-screenings-loading"
        >
          <RowListSkeleton rows={2} />
        </LoadingPlaceholder>
      );
    case 'failed':
      return (
        <InlineNotice
          action={{ label: 'Try again', onPress: read.retry }}
          announce
          body="Couldn't load the screenings here. Check your connection and try again."
          icon={OFFLINE_ICON}
          testID="movies-theater-screenings-failed"
        />
      );
    case 'listed':
      // An empty list is an answer, not a failure, so its notice offers no retry.
      return read.screenings.length > 0 ? (
        <ScreeningDays onOpenEvent={onOpenEvent} screenings={read.screenings} />
      ) : (
        <InlineNotice
          body={NO_SCREENINGS_MATCHED}
          icon={MOVIE_ICONS.film}
          testID="movies-theater-screenings-empty"
        />
      );
  }
}

/**
 * Mounted just while there are screenings to list. If the read goes back to loading or fails, the
 * chosen day is forgotten and the list starts again with all days.
 */
function ScreeningDays({ screenings, onOpenEvent }: OpensEvents & { screenings: Event[] }) {
  // The session's first day counts as today. The list of days must not be empty, as the assertion
  // hides that case from the type checker.
  const todayKey = useDiscoverySession().days[0]!.key;
  const [chosen, setChosen] = useState<ScreeningChoice>({ kind: 'all' });
  const groups = groupScreeningsByDay(screenings);
  // The strip is built from the days that have groups, so the days and the list come from the same
  // screenings.
  const keys = groups.map(({ key }) => key);
  // Undefined for "all", and also when a refresh has removed the chosen day. In both cases the
  // strip shows "all" and every group is listed, rather than an empty page. The choice itself is
  // kept, so the day is selected again if it comes back.
  const day = groups.find(({ key }) => chosen.kind === 'day' && key === chosen.key);
  return (
    <>
      <MovieDateStrip
        choice={day ? chosen : { kind: 'all' }}
        days={stripDaysFor(keys, todayKey)}
        daysWithScreenings={null}
        onChoose={setChosen}
        testIDPrefix="movies-theater-day"
        tone="onLight"
      />
      <ScreeningGroups
        groups={day ? [day] : groups}
        name="movies-theater-day-group"
        onOpenEvent={onOpenEvent}
        showPlace={false}
        todayKey={todayKey}
      />
    </>
  );
}
