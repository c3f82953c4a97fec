/*
 * Shows a saved plan from top to bottom: whose it is, a summary, its progress, the events, and
 * what has changed. The list resolves the stored ids to events once and passes them to `Events`,
 * which picks between day groups and one flat list. `Changes` is independent of that, so a plan
 * with no events left can still tell what happened to it.
 */
import { StyleSheet, View } from 'react-native';

import { compareEventsByStartTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useOptionalNow } from '@/shell/now';
import { isChronological } from '@/vaduvodu/itinerary/event-order';
import {
  groupItineraryByDay,
  itineraryOverview,
  spokenItinerary,
} from '@/vaduvodu/itinerary/itinerary-days';
import {
  VADUVODU_CALENDAR_HELP,
  VADUVODU_NOTICES_HEADING,
  vaduvoduGoneHeading,
  vaduvoduUnavailableLine,
} from '@/vaduvodu/itinerary/itinerary-words';
import { type EntryChoices, ItineraryEntry } from '@/vaduvodu/itinerary/ItineraryEntry';
import { ItineraryGroup } from '@/vaduvodu/itinerary/ItineraryGroup';
import { listedOverlaps, overlapsByDay, showsOverlaps } from '@/vaduvodu/itinerary/overlaps';
import { planProgress, planProgressLineFor } from '@/vaduvodu/itinerary/plan-progress';
import { type ShownNotice, VaduvoduNoticeRow } from '@/vaduvodu/itinerary/VaduvoduNoticeRow';

interface EventsProps extends EntryChoices {
  /** In the stored order. */
  eventIds: readonly string[];
  /** Those that could be read. */
  events: ReadonlyMap<string, Event>;
  /** Explains rows that don't follow the clock. */
  orderNote: string;
  /**
   * Decides on overlap notes, the order note, the progress line and the calendar help.
   */
  kind?: VaduvoduKind | null;
}

interface ChangesProps {
  prefix: string;
  notices?: readonly ShownNotice[];
  /** Events that are gone beyond those in `notices`. */
  unavailableCount?: number;
}

interface VaduvoduItineraryListProps extends EventsProps, ChangesProps {
  /** Whose plan this is. */
  identity?: string;
}

/** A saved Vaduvodu, as its owner, a friend or anyone with its link sees it. */
export function VaduvoduItineraryList({
  identity,
  notices,
  unavailableCount,
  ...plan
}: VaduvoduItineraryListProps) {
  const { eventIds, events, kind, prefix } = plan;
  const now = useOptionalNow();
  // Drops ids that couldn't be read and keeps the stored order: `late`, `gone`, `early` becomes
  // `late`, `early`.
  const present = eventIds.flatMap((id) => events.get(id) ?? []);
  // Sorts a copy, because `sort` works in place and `Events` still needs the stored order to tell
  // whether it follows the clock.
  const overview = itineraryOverview([...present].sort(compareEventsByStartTime));
  const progress = now && planProgressLineFor(kind, planProgress(present, now), now);
  // Counts ids, not readable events, so a plan whose events are all gone still lists its rows.
  const hasEvents = eventIds.length > 0;
  // An empty list and a count of 0 both mean no changes.
  const hasChanges = Boolean(notices?.length || unavailableCount);
  if (!hasEvents && !hasChanges) return null;

  return (
    <View style={styles.column}>
      <View style={styles.head}>
        {identity ? (
          <Text color="textMuted" testID={`${prefix}-identity`} type="label">
            {identity}
          </Text>
        ) : null}
        {overview ? (
          <Text
            accessibilityLabel={spokenItinerary(overview)}
            testID={`${prefix}-plan-summary`}
            type="body"
          >
            {overview}
          </Text>
        ) : null}
        {progress ? (
          <Text color="textMuted" testID={`${prefix}-plan-progress`} type="meta">
            {progress}
          </Text>
        ) : null}
      </View>
      {hasEvents && <Events {...plan} present={present} />}
      {hasEvents && kind === 'outing' && plan.onOpenEvent && (
        <Text color="textMuted" testID={`${prefix}-calendar-help`} type="meta">
          {VADUVODU_CALENDAR_HELP}
        </Text>
      )}
      {hasChanges && (
        <Changes notices={notices} prefix={prefix} unavailableCount={unavailableCount} />
      )}
    </View>
  );
}

/**
 * `choices` gathers what each entry needs besides its event, so a new field in `EntryChoices`
 * reaches the rows without a change here.
 */
function Events({
  eventIds,
  events,
  present,
  orderNote,
  kind,
  ...choices
}: EventsProps & { present: readonly Event[] }) {
  const { prefix } = choices;
  // Judged by the readable events alone, so one that is gone doesn't break the time order.
  const inTimeOrder = isChronological(present);
  const days = inTimeOrder ? groupItineraryByDay(present) : [];
  const overlaps = showsOverlaps(kind) ? listedOverlaps(present) : [];
  // Lets each overlap note stand under the day it belongs to; the flat list shows all of
  // `overlaps` together.
  const overlapsOf = overlapsByDay(days, overlaps);
  // Only the day layout needs these apart, since an event that can't be read has no day. With
  // `early`, `gone`, `late` stored, the day holds `early` and `late`, and `gone` follows in a
  // group of its own.
  const missing = eventIds.filter((id) => !events.has(id));

  // `first` starts anew with each call, because every group has its own `RowList`. The id is the
  // key, so an id should stand only once in a group.
  const entries = (ids: readonly string[]) =>
    ids.map((id, place) => (
      <ItineraryEntry
        {...choices}
        event={events.get(id) ?? null}
        eventId={id}
        first={place === 0}
        key={id}
        shortDate={inTimeOrder}
      />
    ));

  // Reached when the stored order isn't by time, or when there was nothing to group. The rows then
  // keep their stored places, gone ones included.
  if (days.length === 0) {
    // The order note is for the first case only, and `options` goes without it.
    return (
      <View style={styles.section} testID={`${prefix}-events`}>
        {!inTimeOrder && kind !== 'options' && (
          <Text color="textMuted" testID={`${prefix}-order-note`} type="meta">
            {orderNote}
          </Text>
        )}
        <ItineraryGroup overlaps={overlaps} prefix={prefix}>
          {entries(eventIds)}
        </ItineraryGroup>
      </View>
    );
  }
  return (
    <View style={styles.column} testID={`${prefix}-events`}>
      {days.map((day) => (
        <ItineraryGroup
          heading={day.label}
          key={day.key}
          overlaps={overlapsOf.get(day.key)}
          prefix={prefix}
          testID={`${prefix}-day-${day.key}`}
        >
          {entries(day.events.map(({ id }) => id))}
        </ItineraryGroup>
      ))}
      {missing.length > 0 && (
        <ItineraryGroup heading={vaduvoduGoneHeading(missing.length)} testID={`${prefix}-gone`}>
          {entries(missing)}
        </ItineraryGroup>
      )}
    </View>
  );
}

/**
 * The defaults let either part be missing: notices without a count, or a count without notices.
 */
function Changes({ prefix, notices = [], unavailableCount = 0 }: ChangesProps) {
  // The line about unavailable events is told whether notices stand above it, which is why it can
  // say "2 other events" after a cancelled one.
  return (
    <View style={styles.section} testID={`${prefix}-notices`}>
      {notices.length > 0 && (
        <ItineraryGroup heading={VADUVODU_NOTICES_HEADING}>
          {notices.map((notice, place) => (
            <VaduvoduNoticeRow
              first={place === 0}
              key={place}
              notice={notice}
              testID={`${prefix}-notice-${place}`}
            />
          ))}
        </ItineraryGroup>
      )}
      {unavailableCount > 0 && (
        <Text color="textMuted" testID={`${prefix}-unavailable`} type="meta">
          {vaduvoduUnavailableLine(unavailableCount, notices.length > 0)}
        </Text>
      )}
    </View>
  );
}

/**
 * `column` sets the larger parts apart; `section` and `head` hold closer what belongs together.
 */
const styles = StyleSheet.create({
  column: { gap: Spacing.three },
  head: { gap: Spacing.one },
  section: { gap: Spacing.two },
});
