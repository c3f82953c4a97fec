/*
 * Shows what is left of the evening as sections of cards, each with its directions. Today's events
 * are sorted into sections by a minute that is held still, then flattened for the card views and
 * the counts, while the running minute decides how many are on now. The masthead, the list and the
 * empty state all draw on these same values, so they change together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EventsFailed } from '@/cards/list/EventsFailed';
import { ESTIMATED_CARD_HEIGHT, ListCard } from '@/cards/list/ListCard';
import { useListWindow } from '@/cards/list/useListWindow';
import { WindowedList } from '@/cards/list/WindowedList';
import { useCardViews } from '@/cards/useCardViews';
import { type Event } from '@/data/events/event';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { LocationRecovery } from '@/discovery/location/LocationRecovery';
import { dayCountLabel } from '@/discovery/ranges/range-words';
import { FeedSkeleton } from '@/feed/FeedSkeleton';
import { EmptyTonight } from '@/feed/tonight/EmptyTonight';
import {
  tonightEmpty,
  tonightEvents,
  type TonightSections,
  tonightSections,
} from '@/feed/tonight/tonight-rules';
import {
  TONIGHT_SECTIONS,
  type TonightSection,
  tonightSummary,
} from '@/feed/tonight/tonight-words';
import { TonightDirections } from '@/feed/tonight/TonightDirections';
import { TonightMasthead } from '@/feed/tonight/TonightMasthead';
import { useTonightEvents } from '@/feed/tonight/useTonightEvents';
import { getEventLiveState, isActive } from '@/shell/live-state';
import { useNow } from '@/shell/now';

/**
 * An estimate for one row: the card and some room for the directions under it.
 */
const ESTIMATED_ENTRY_HEIGHT = ESTIMATED_CARD_HEIGHT + Spacing.five;

interface TonightScreenProps {
  onOpenEvent?: (id: string) => void;
  onOpenEventCommunity?: (id: string) => void;
  onBack: () => void;
  /**
   * A change of this number means the person came back; for the snapshot its size does not matter.
   */
  refocusToken: number;
}

/** The minute at which the list came or the person came back: no card moves while they watch. */
function useSnapshotMinute(now: Date, events: readonly Event[] | null, refocusToken: number): Date {
  // The minute is stored with the list and the token it was taken for, so a later render can tell
  // whether either has changed.
  const [taken, setTaken] = useState({ now, events, refocusToken });
  // The list is compared by identity, so a new array takes a new minute even if it holds the same
  // events. A change of now alone is left out here, and that is what keeps the cards still.
  if (taken.events !== events || taken.refocusToken !== refocusToken) {
    // Setting state during the render makes React render again before it shows anything, so the
    // old minute never appears with the new list. On the second pass the stored values match and
    // the condition is false; without it this would loop.
    setTaken({ now, events, refocusToken });
  }
  return taken.now;
}

/**
 * A section without events is dropped together with its heading. The others keep the order of
 * TONIGHT_SECTIONS.
 */
const listSections = (sections: TonightSections) =>
  TONIGHT_SECTIONS.filter(({ list }) => sections[list].length > 0).map((section) => ({
    key: section.key,
    items: sections[section.list],
    header: <SectionHead count={sections[section.list].length} section={section} />,
    testID: `tonight-section-${section.key}`,
  }));

/** What can still be done this evening. */
export function TonightScreen({
  onOpenEvent,
  onOpenEventCommunity,
  onBack,
  refocusToken,
}: TonightScreenProps) {
  const session = useDiscoverySession();
  const needsLocation = needsLocationRecovery(session);
  const now = useNow();
  const { today, events, loadFailed, refreshing, reload } = useTonightEvents();
  // Takes now but may return an earlier minute. A dinner that ended at 19:00 stays in its section
  // at 19:30 if the list came at 18:00, until a new list or a return.
  const at = useSnapshotMinute(now, events, refocusToken);
  // Null events make the sections, the list and the empty kind null too, which keeps "still
  // loading" apart from "nothing found".
  const sections = events && tonightSections(events, today.key, at);
  const list = sections && tonightEvents(sections);
  const empty = sections && tonightEmpty(sections, at, today.timeZone);
  const { viewsOf } = useCardViews(list, refocusToken, { onOpen: onOpenEventCommunity });
  // The listeners go to the page's scroller and the window to the list, so both must come from the
  // same call.
  const { window, listeners } = useListWindow();

  return (
    <DestinationPage
      bodyTestID="tonight-body"
      masthead={
        <TonightMasthead
          onBack={onBack}
          onNowCount={list?.filter((event) => isActive(getEventLiveState(event, now))).length ?? 0}
          summary={tonightSummary({
            needsLocation,
            failed: loadFailed,
            selection: session.selectedCategories,
            empty,
            count: list?.length ?? null,
          })}
          today={today}
        />
      }
      onRefresh={reload}
      refreshing={refreshing}
      scrollProps={{ ...listeners, testID: 'tonight-scroller' }}
      testID="tonight-screen"
    >
      {events || loadFailed || needsLocation ? null : (
        <LoadingPlaceholder accessibilityLabel="Loading tonight" testID="tonight-loading">
          <FeedSkeleton />
        </LoadingPlaceholder>
      )}
      <LocationRecovery onWorkspace />
      {loadFailed ? (
        <EventsFailed onRetry={reload} testID="tonight-load-failed" title="Couldn't load tonight" />
      ) : null}
      <WindowedList
        estimatedRowHeight={ESTIMATED_ENTRY_HEIGHT}
        renderItem={(event) => (
          <View testID={`tonight-entry-${event.id}`}>
            <ListCard event={event} markEnded onOpenEvent={onOpenEvent} {...viewsOf(event.id)} />
            <TonightDirections event={event} />
          </View>
        )}
        sections={sections ? listSections(sections) : []}
        window={window}
      />
      {empty ? <EmptyTonight kind={empty} onBack={onBack} /> : null}
    </DestinationPage>
  );
}

/**
 * The count is that of this one section, not of the evening.
 */
function SectionHead({ section, count }: { section: TonightSection; count: number }) {
  return (
    <View style={styles.head}>
      <GroupHeading aside={dayCountLabel(count)} icon={section.icon} label={section.title} />
      {section.note ? (
        <Text color="textMuted" testID={`tonight-section-note-${section.key}`} type="meta">
          {section.note}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ head: { gap: Spacing.one } });
