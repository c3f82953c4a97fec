/*
 * Assembles the places page from the session's location and a single read of places. The status of
 * that read selects what lies under the masthead: a skeleton, a failure notice, or the sections
 * with a possible note on unplaced events. The screen itself keeps only the chosen view and the
 * expanded sections, and both pulling to refresh and "Try again" go through the read's retry.
 */
import { useState } from 'react';

import { areaKey } from '@/common/geography';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { EmptyState } from '@/design/notices/EmptyState';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { LocationRecovery } from '@/discovery/location/LocationRecovery';
import { ExploreMasthead } from '@/explore/places/ExploreMasthead';
import { ExploreSkeleton } from '@/explore/places/ExploreSkeleton';
import { placeSections, type PlacesView } from '@/explore/places/place-sections';
import { exploreEmptyBody, exploreEmptyTitle, placesSummary } from '@/explore/places/place-words';
import { PlaceGroup } from '@/explore/places/PlaceGroup';
import { UnplacedNote } from '@/explore/places/UnplacedNote';
import { useExplorePlaces } from '@/explore/places/useExplorePlaces';

/**
 * The keys are the read's statuses other than "listed", so the status indexes the table directly;
 * a new status needs an entry here.
 */
const SUMMARIES = {
  recovering: 'No location yet',
  loading: 'Finding places…',
  failed: "Couldn't load places",
};

interface ExploreScreenProps {
  onOpenVenue?: (venueId: string) => void;
  onOpenSearch?: () => void;
  onBack: () => void;
  refocusToken?: number;
}

/** The places nearby that have something coming up. */
export function ExploreScreen({
  onOpenVenue,
  onOpenSearch,
  onBack,
  refocusToken,
}: ExploreScreenProps) {
  const { origin, area, openAreaChooser } = useDiscoverySession();
  const read = useExplorePlaces({ refocusToken });
  const [view, setView] = useState<PlacesView>('nearest');
  // The area's key is stored beside the expanded sections, so they count only where they were
  // opened. Going from 25 to 50 miles makes the keys differ and every section starts folded, with
  // no effect needed to reset the state. Returning before anything else is expanded finds the old
  // sections open again.
  const [expansions, setExpansions] = useState({ area: '', keys: [] as string[] });
  // The expand handler adds to this list, not to expansions.keys, so the first expansion in a new
  // area drops the keys of the old one.
  const expanded = expansions.area === areaKey(area) ? expansions.keys : [];

  const places = read.status === 'listed' ? read.places : null;
  // Zero hides the view chips and brings up the empty notice. Unplaced events are not counted, so
  // that notice and the note about them can appear together.
  const count = places ? places.withSomethingOn.length + places.moreNearby.length : 0;

  // The summary asserts that an origin exists whenever the read is listed; keep that true in
  // useExplorePlaces, or its wording gets null.
  return (
    <DestinationPage
      masthead={
        <ExploreMasthead
          onBack={onBack}
          onView={setView}
          summary={
            read.status === 'listed' ? placesSummary(count, origin!) : SUMMARIES[read.status]
          }
          view={count > 0 ? view : null}
        />
      }
      onRefresh={read.retry}
      refreshing={read.status === 'listed' && read.refreshing}
      scrollProps={{ testID: 'explore-scroll' }}
      testID="explore-page"
    >
      <LocationRecovery onWorkspace />
      {read.status === 'loading' && <ExploreSkeleton />}
      {read.status === 'failed' && (
        <EmptyState
          actions={[{ label: 'Try again', onPress: read.retry, testID: 'explore-retry' }]}
          announce
          body="Check your connection and try again."
          onWorkspace
          title={SUMMARIES.failed}
        />
      )}
      {places && origin && (
        <>
          {count === 0 && (
            <EmptyState
              actions={[
                {
                  label: 'Change location',
                  accessibilityHint: 'Choose another place or distance',
                  onPress: openAreaChooser,
                  testID: 'explore-change-location',
                },
              ]}
              body={exploreEmptyBody(origin)}
              onWorkspace
              title={exploreEmptyTitle(origin)}
            />
          )}
          {placeSections(places, view).map((section) => (
            <PlaceGroup
              expanded={expanded.includes(section.key)}
              key={section.key}
              onExpand={() =>
                setExpansions({ area: areaKey(area), keys: [...expanded, section.key] })
              }
              onOpenVenue={onOpenVenue}
              origin={origin}
              section={section}
            />
          ))}
          {places.unplacedCount > 0 && (
            <UnplacedNote
              count={places.unplacedCount}
              more={count > 0}
              onOpenSearch={onOpenSearch}
              origin={origin}
            />
          )}
        </>
      )}
    </DestinationPage>
  );
}
