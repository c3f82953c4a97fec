/*
 * Lists a venue's events as rows in a windowed list, and adds a notice where there is nothing more
 * to find. The two conditions are separate, so rows and notice can stand together.
 */
import { StyleSheet, View } from 'react-native';

import { type ListWindow } from '@/cards/list/list-layout';
import { WindowedList } from '@/cards/list/WindowedList';
import { type Event } from '@/data/events/event';
import { CALENDAR_ICON } from '@/design/destination/icons';
import { SectionHeading } from '@/design/destination/SectionHeading';
import { InlineNotice } from '@/design/notices/InlineNotice';
import { RowList } from '@/design/RowList';
import { Spacing } from '@/design/tokens';
import { VenueEventRow } from '@/performers/VenueEventRow';

export const NOTHING_HERE = 'Nothing is listed here right now.';
export const NOTHING_ELSE_HERE = 'Nothing else is listed here right now.';

const ROW_HEIGHT = 88;

interface UpcomingHereProps {
  events: readonly Event[];
  from?: string;
  window: ListWindow;
  onOpenEvent: (eventId: string) => void;
}

/**
 * `every` is true of an empty list, so one test covers two cases. With no events only the notice
 * shows; with just the event that matches `from`, its row shows with the notice below; with that
 * event and another, only the rows show. The wording goes by `from` alone, so an empty list still
 * says "Nothing else" to somebody who came from an event.
 */
export function UpcomingHere({ events, from, window, onOpenEvent }: UpcomingHereProps) {
  return (
    <View style={styles.section}>
      <SectionHeading title="Upcoming here" />
      {events.length > 0 && (
        <RowList>
          <WindowedList
            estimatedRowHeight={ROW_HEIGHT}
            gap={0}
            renderItem={(event, index) => (
              <VenueEventRow
                cameFrom={event.id === from}
                event={event}
                first={index === 0}
                onOpenEvent={onOpenEvent}
              />
            )}
            sections={[{ key: 'upcoming', items: events }]}
            window={window}
          />
        </RowList>
      )}
      {events.every(({ id }) => id === from) && (
        <InlineNotice
          body={from ? NOTHING_ELSE_HERE : NOTHING_HERE}
          icon={CALENDAR_ICON}
          testID="venue-nothing-listed"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: Spacing.three - Spacing.one },
});
