/*
 * Shows one venue as a page, with the status from useVenueEvents deciding what stands in the
 * masthead and the body. A listed read supplies the place for VenueIdentity and for the caller's
 * actions, and the events for UpcomingHere. One useListWindow call serves both ends of the list:
 * its listeners go on the page's scroll view and its window to the rows, so they must stay a pair.
 * Pulling to refresh and "Try again" both call the same retry.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useListWindow } from '@/cards/list/useListWindow';
import { TextLink } from '@/design/buttons/TextLink';
import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { RowListSkeleton } from '@/design/destination/RowListSkeleton';
import { SkeletonBlock } from '@/design/destination/SkeletonBlock';
import { EmptyState } from '@/design/notices/EmptyState';
import { Spacing } from '@/design/tokens';
import { type VenuePlace } from '@/explore/venue/read-venue';
import { UpcomingHere } from '@/explore/venue/UpcomingHere';
import { useVenueEvents } from '@/explore/venue/useVenueEvents';
import { VenueIdentity } from '@/explore/venue/VenueIdentity';

interface VenueEventsScreenProps {
  /**
   * A missing or blank id is answered as 'unknown', not as a failure.
   */
  venueId?: string;
  fromEventId?: string;
  /**
   * Passed on to the hook as its refresh value; a change asks for a new read.
   */
  refocusToken?: number;
  onOpenEvent: (eventId: string) => void;
  onBack: () => void;
  /** What stands above the list: the ways to get there. */
  actions?: (place: VenuePlace) => ReactNode;
  /**
   * Without it the link to other places is left out.
   */
  onExplorePlaces?: () => void;
}

/** One place, and what is coming up there. */
export function VenueEventsScreen({
  venueId,
  fromEventId,
  refocusToken,
  onOpenEvent,
  onBack,
  actions,
  onExplorePlaces,
}: VenueEventsScreenProps) {
  // UpcomingHere compares this with event ids exactly and picks its wording by whether it is set.
  // So ' late ' must become 'late', and a blank string must become undefined.
  const from = fromEventId?.trim() || undefined;
  // Kept whole as well as destructured, because `place`, `events` and `refreshing` exist only on
  // the 'listed' variant and are reached after a check of the status.
  const read = useVenueEvents(venueId, { from, refocusToken });
  const { status, retry } = read;
  const { window, listeners } = useListWindow();

  // On 'failed' and 'unknown' the masthead has no name to show and keeps just its own controls.
  // The link to other places waits for an answer, so it is absent while loading and after a
  // failure; it is centred only beneath the "Nothing listed here" message.
  return (
    <DestinationPage
      masthead={
        <DestinationMasthead onBack={onBack}>
          {status === 'loading' && (
            <View aria-hidden style={styles.identityBars}>
              <SkeletonBlock height={26} tone="band" width="64%" />
              <SkeletonBlock height={14} tone="band" width="42%" />
            </View>
          )}
          {status === 'listed' && (
            <VenueIdentity key={read.place.venue.id} venue={read.place.venue} />
          )}
        </DestinationMasthead>
      }
      onRefresh={retry}
      refreshing={status === 'listed' && read.refreshing}
      scrollProps={{ ...listeners, testID: 'venue-scroll' }}
      testID="venue-page"
    >
      {status === 'loading' && (
        <LoadingPlaceholder accessibilityLabel="Loading what's on here">
          <SkeletonBlock height={17} width="38%" />
          <RowListSkeleton rows={3} />
        </LoadingPlaceholder>
      )}
      {status === 'failed' && (
        <EmptyState
          actions={[{ label: 'Try again', onPress: retry, testID: 'venue-retry' }]}
          announce
          body="Check your connection and try again."
          onWorkspace
          title="Couldn't load this place"
        />
      )}
      {status === 'unknown' && (
        <EmptyState
          body="Saltmere has nothing coming up at this place right now, or the link may be out of date."
          title="Nothing listed here"
        />
      )}
      {status === 'listed' && (
        <>
          {actions?.(read.place)}
          <UpcomingHere
            events={read.events}
            from={from}
            onOpenEvent={onOpenEvent}
            window={window}
          />
        </>
      )}
      {(status === 'listed' || status === 'unknown') && onExplorePlaces && (
        <TextLink
          accessibilityHint="Shows other places near your discovery location"
          accessibilityLabel="Explore more places"
          centered={status === 'unknown'}
          label="Explore more places ›"
          onPress={onExplorePlaces}
          onWorkspace
          testID="venue-explore-places"
        />
      )}
    </DestinationPage>
  );
}

const styles = StyleSheet.create({ identityBars: { gap: Spacing.two } });
