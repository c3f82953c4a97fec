/*
 * Shows the dates of one performer under a heading, switching on the status that
 * `usePerformerAppearances` reports: a loading sign, a failure with a retry button, or the list.
 * It reads nothing itself; the retry button calls the `retry` that came with the state. The list
 * keeps the order of the events it is given.
 */
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { PillButton } from '@/design/buttons/PillButton';
import { SectionHeading } from '@/design/destination/SectionHeading';
import { Loading } from '@/design/Loading';
import { RowList } from '@/design/RowList';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { type PerformerAppearances } from '@/performers/page/usePerformerAppearances';
import { PerformerAppearanceRow } from '@/performers/PerformerAppearanceRow';

export const UPCOMING_APPEARANCES = 'Upcoming appearances';
export const NO_UPCOMING_APPEARANCES = 'No upcoming appearances on Saltmere right now.';
export const NO_OTHER_APPEARANCES = 'No other upcoming appearances on Saltmere right now.';
const LOAD_FAILED = "Couldn't load upcoming appearances. Check your connection and try again.";

interface ListProps {
  /**
   * The event from which the person came. It still gets its row, marked through `cameFrom`, but
   * does not count as another date.
   */
  fromEventId?: string;
  onOpenEvent?: (eventId: string) => void;
}

/**
 * The status "unknown" matches no branch and would leave the heading alone; `PerformerScreen`
 * shows its own notice in that case.
 */
export function Appearances({ state, ...list }: ListProps & { state: PerformerAppearances }) {
  return (
    <View style={styles.section} testID="performer-appearances">
      <SectionHeading title={UPCOMING_APPEARANCES} />
      {state.status === 'loading' && (
        <Loading label="Loading upcoming appearances" testID="performer-loading" />
      )}
      {state.status === 'failed' && <LoadFailed onRetry={state.retry} />}
      {state.status === 'listed' && <AppearanceList {...list} events={state.events} />}
    </View>
  );
}

function LoadFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={[styles.section, styles.leading]} testID="performer-load-failed">
      <Text color="textMuted" live type="body">
        {LOAD_FAILED}
      </Text>
      <PillButton label="Try again" onPress={onRetry} primary testID="performer-retry" />
    </View>
  );
}

/**
 * `every` is true for an empty list, so one test serves two messages. No events gives the "no
 * upcoming" line; the event come from alone gives its row and the "no other" line; one further
 * date removes the line. Without `fromEventId`, a list with rows never shows it.
 */
function AppearanceList({ events, fromEventId, onOpenEvent }: ListProps & { events: Event[] }) {
  return (
    <>
      {events.length > 0 && (
        <RowList>
          {events.map((event, index) => (
            <PerformerAppearanceRow
              cameFrom={event.id === fromEventId}
              event={event}
              first={index === 0}
              key={event.id}
              onOpenEvent={onOpenEvent}
            />
          ))}
        </RowList>
      )}
      {events.every(({ id }) => id === fromEventId) && (
        <Text color="textMuted" testID="performer-no-appearances" type="body">
          {events.length > 0 ? NO_OTHER_APPEARANCES : NO_UPCOMING_APPEARANCES}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: Spacing.three - Spacing.one },
  leading: { alignItems: 'flex-start' },
});
