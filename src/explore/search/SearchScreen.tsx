/*
 * Runs the search page: typed text goes into the masthead at once, and a deferred copy drives the
 * search, the summary and the cards. The session decides whether a location is needed first, and
 * the search hook supplies results in batches along with a key that names the current search. That
 * key resets the scroll position and identifies the list, so both start afresh with each new
 * search. Below the masthead, the prompt, skeleton, failure, no-results and list parts each appear
 * on their own condition.
 */
import { useDeferredValue, useEffect, useRef, useState } from 'react';
import { Platform, type ScrollView } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { DatedCard, ESTIMATED_DATED_CARD_HEIGHT } from '@/cards/list/DatedCard';
import { EventsFailed } from '@/cards/list/EventsFailed';
import { useListWindow } from '@/cards/list/useListWindow';
import { WindowedList } from '@/cards/list/WindowedList';
import { useCardViews } from '@/cards/useCardViews';
import { TextLink } from '@/design/buttons/TextLink';
import { DestinationPage } from '@/design/destination/DestinationPage';
import { EmptyState } from '@/design/notices/EmptyState';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { needsLocationRecovery } from '@/discovery/location/location-words';
import { LocationRecovery } from '@/discovery/location/LocationRecovery';
import { noResultsWords, promptWords, searchSummary } from '@/explore/search/search-words';
import { SearchDestinations } from '@/explore/search/SearchDestinations';
import { SearchMasthead } from '@/explore/search/SearchMasthead';
import { SearchMoviesLink } from '@/explore/search/SearchMoviesLink';
import { useEventSearch } from '@/explore/search/useEventSearch';
import { FeedSkeleton } from '@/feed/FeedSkeleton';
import { type DestinationActions } from '@/feed/masthead/FeedDestinations';

// The browser takes every move of the list for a drag, and would leave the field as results change.
const KEYBOARD_DISMISS_MODE = Platform.OS === 'web' ? 'none' : 'on-drag';

interface SearchScreenProps extends DestinationActions {
  onOpenEvent?: (id: string) => void;
  onBack: () => void;
  refocusToken: number;
}

/** A visitor's words go along into an account; a member's leave with the member. */
function useTypedText() {
  const member = useAuth().user?.id;
  const [typed, setTyped] = useState('');
  const [typedBy, setTypedBy] = useState(member);
  // Set during render and not in an effect, so React renders again before anything is committed
  // and the former member's words do not reach the screen. The next pass finds both ids equal and
  // stops.
  if (typedBy !== member) {
    // An undefined id means a visitor. Signing in from there keeps the words; signing out, or
    // changing from one member to another, clears them.
    if (typedBy !== undefined) setTyped('');
    setTypedBy(member);
  }
  // The const assertion keeps this a pair; without it the type would be an array of either member.
  return [typed, setTyped] as const;
}

/**
 * What is left over after the named props is the set of destination actions. It goes whole to the
 * tiles, and its onOpenMovies also serves the film link.
 */
export function SearchScreen({
  onOpenEvent,
  onBack,
  refocusToken,
  ...destinations
}: SearchScreenProps) {
  const session = useDiscoverySession();
  const needsLocation = needsLocationRecovery(session);
  const [typed, setTyped] = useTypedText();
  // A letter shows at once, even when its cards take a moment.
  const text = useDeferredValue(typed);
  // Works from the deferred text, so the results, the summary and the quoted words belong together
  // even while the field is a letter ahead.
  const { events, loadFailed, reload, hasTerms, found, batchKey, shown, showMore } =
    useEventSearch(text);
  const { viewsOf } = useCardViews(events, refocusToken);
  // The list can ask for the next batch itself from layout and size changes, through the same
  // function as the button. It is undefined once every result is shown.
  const { window, listeners } = useListWindow(showMore);

  const scrollRef = useRef<ScrollView>(null);
  // Depends on the key and not on the text: going from "jazz" to "jazz!" leaves the terms the
  // same, and showing more leaves the key alone, so neither throws the reader back to the top.
  useEffect(() => {
    scrollRef.current?.scrollTo({ y: 0, animated: false });
  }, [batchKey]);

  // Holds back the skeleton and the prompt while a location is missing or the load has failed,
  // leaving those states to their own notices. The film link waits only for the location, so a
  // failed load does not hide it.
  const searchable = !needsLocation && !loadFailed;
  // The list stays mounted throughout and is given an empty array when there is nothing to show,
  // so the notices above it need no branch around it.
  return (
    <DestinationPage
      masthead={
        <SearchMasthead
          onBack={onBack}
          onChangeText={setTyped}
          summary={searchSummary({ needsLocation, failed: loadFailed, hasTerms, text, found })}
          text={typed}
        />
      }
      pinMasthead
      scrollProps={{
        ...listeners,
        keyboardDismissMode: KEYBOARD_DISMISS_MODE,
        testID: 'search-scroller',
      }}
      scrollRef={scrollRef}
      testID="search-screen"
    >
      {needsLocation ? null : (
        <SearchMoviesLink onOpenMovies={destinations.onOpenMovies} query={text} />
      )}
      {searchable && hasTerms && !events ? <FeedSkeleton /> : null}
      <LocationRecovery onWorkspace />
      {loadFailed ? (
        <EventsFailed
          body="Check your connection and try again."
          onRetry={reload}
          testID="search-load-failed"
        />
      ) : null}
      {searchable && !hasTerms ? (
        <>
          <EmptyState {...promptWords(session.origin)} testID="search-prompt" />
          <SearchDestinations {...destinations} />
        </>
      ) : null}
      {hasTerms && found === 0 ? (
        <EmptyState {...noResultsWords(text, session.origin)} testID="search-no-results" />
      ) : null}
      <WindowedList
        estimatedRowHeight={ESTIMATED_DATED_CARD_HEIGHT}
        listKey={batchKey}
        renderItem={(event) => (
          <DatedCard
            event={event}
            onOpenEvent={onOpenEvent}
            testID={`search-result-${event.id}`}
            {...viewsOf(event.id)}
          />
        )}
        sections={[{ key: 'results', items: shown }]}
        window={window}
      />
      {showMore ? (
        <TextLink
          centered
          label="Show more results"
          onPress={showMore}
          onWorkspace
          testID="search-show-more"
        />
      ) : null}
    </DestinationPage>
  );
}
