/*
 * Turns the weekend's plan into a windowed list with a section for each day and a row for each
 * event. A day's groups are flattened into rows in their given order, and the headings for the
 * times of day travel inside the rows. Scrolling and the clock render this list often, so the
 * callbacks and per-event values passed to the memoized cards are kept stable between renders.
 */
import { type Box } from '@/cards/art/feed-art';
import { type ListWindow } from '@/cards/list/list-layout';
import { WindowedList } from '@/cards/list/WindowedList';
import { type CardSave } from '@/cards/saved/useCardFavorites';
import { useStableCardViews } from '@/cards/useStableCardViews';
import { useCardVaduvodu } from '@/cards/vaduvodu/useCardVaduvodu';
import { useStableCallbacks } from '@/common/hooks/useStableCallbacks';
import { type Event } from '@/data/events/event';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { Spacing } from '@/design/tokens';
import {
  canShareEvent,
  type ShareEvent,
  useShareAttempts,
} from '@/event-page/sharing/useEventShare';
import { ESTIMATED_HEIGHT_BESIDE_ART } from '@/feed/weekend/weekend-card-measures';
import { type WeekendWindow } from '@/feed/weekend/weekend-days';
import { type WeekendDay } from '@/feed/weekend/weekend-plan';
import { throughLine, TIME_OF_DAY_LABELS } from '@/feed/weekend/weekend-times';
import { WeekendDayHead } from '@/feed/weekend/WeekendDayHead';
import { WeekendEventCard } from '@/feed/weekend/WeekendEventCard';

interface WeekendDaysProps {
  days: readonly WeekendDay[];
  weekend: WeekendWindow;
  now: Date;
  artBox: Box;
  /**
   * Bounds of what is worth drawing, which the screen updates from its scroll and layout events.
   */
  window: ListWindow;
  saveOf: (eventId: string) => CardSave;
  onOpenEvent?: (id: string) => void;
  share?: ShareEvent;
}

/** The first card of each time of day carries that part's heading. */
const rowsOf = ({ key, groups }: WeekendDay) =>
  groups.flatMap(({ timeOfDay, events }) =>
    events.map((event, index) => ({
      id: event.id,
      event,
      part:
        index === 0
          ? { ...TIME_OF_DAY_LABELS[timeOfDay], testID: `weekend-part-${key}-${timeOfDay}` }
          : null,
    })),
  );

export function WeekendDays({
  days,
  weekend,
  now,
  artBox,
  window,
  saveOf,
  onOpenEvent,
  share,
}: WeekendDaysProps) {
  // All cards share one set of attempts, so failedFrom names a single event and at most that
  // event's card reports a failure.
  const { failedFrom, start } = useShareAttempts<string>(share);
  // Takes the event as an argument so that one function serves all the cards; a closure made per
  // row would be new on each render. The promise is dropped on purpose, since a failure shows
  // through failedFrom.
  const { onShare } = useStableCallbacks({
    onShare: (event: Event) => void start(event.id, event, now),
  });
  // Both lookups return an object for an event's id. Fresh objects on each render would defeat the
  // cards' memo, and adding one event to the Vaduvodu would redraw them all.
  const stableSaveOf = useStableCardViews(saveOf);
  const vaduvoduOf = useStableCardViews(useCardVaduvodu());
  // An event that canShareEvent turns down gets no onShare, and its card therefore has no share
  // button.
  return (
    <WindowedList
      estimatedRowHeight={artBox.height + ESTIMATED_HEIGHT_BESIDE_ART}
      renderItem={({ id, event, part }) => (
        <>
          {part ? (
            <GroupHeading aside={part.hours} label={part.title} testID={part.testID} />
          ) : null}
          <WeekendEventCard
            artBox={artBox}
            event={event}
            now={now}
            onOpenEvent={onOpenEvent}
            onShare={canShareEvent(event) ? onShare : undefined}
            save={stableSaveOf(id)}
            shareFailed={failedFrom === id}
            through={throughLine(event, weekend)}
            vaduvodu={vaduvoduOf(id)}
          />
        </>
      )}
      sectionGap={Spacing.five}
      sections={days.map((day) => ({
        key: day.key,
        items: rowsOf(day),
        header: <WeekendDayHead day={day} onOpenEvent={onOpenEvent} />,
        testID: `weekend-day-${day.key}`,
      }))}
      window={window}
    />
  );
}
