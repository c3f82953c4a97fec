/*
 * Turns the state of the picker's list into what is shown below the search field. The switch
 * returns early for a missing area, a load in progress and a failure; a ready list falls through
 * to either a notice that nothing was found or a count, the events grouped by day and a link for
 * more. Each row gets its state from `choice.stateOf` and reports taps to `choice.toggle`, so
 * neither the list nor the rows hold the selection.
 */
import { TextLink } from '@/design/buttons/TextLink';
import { CALENDAR_ICON } from '@/design/destination/icons';
import { LoadingPlaceholder } from '@/design/destination/LoadingPlaceholder';
import { RowListSkeleton } from '@/design/destination/RowListSkeleton';
import { SEARCH_ICON } from '@/design/form/SearchField';
import { EmptyState } from '@/design/notices/EmptyState';
import { InlineNotice } from '@/design/notices/InlineNotice';
import { Text } from '@/design/Text';
import { vaduvoduEventCount } from '@/vaduvodu/draft/draft-words';
import { ItineraryGroup } from '@/vaduvodu/itinerary/ItineraryGroup';
import { type VaduvoduPickerTarget } from '@/vaduvodu/picker/picker-rules';
import { PICKER_NOTHING_COPY } from '@/vaduvodu/picker/picker-words';
import { PickerRow } from '@/vaduvodu/picker/PickerRow';
import { type PickerChoice } from '@/vaduvodu/picker/usePickerChoice';
import { type PickerEvents } from '@/vaduvodu/picker/usePickerEvents';

interface PickerResultsProps {
  list: PickerEvents;
  choice: PickerChoice;
  /**
   * Just the kind: the rows need it to pick their hints, while ids, cap and lock have already been
   * worked into `choice`.
   */
  target: VaduvoduPickerTarget['kind'];
}

export function PickerResults({ list, choice, target }: PickerResultsProps) {
  // There is no case for 'ready': it leaves the switch and goes on to the results below.
  switch (list.status) {
    case 'no-area':
      return (
        <EmptyState
          body="Choose where to look on the Feed, then come back to add events."
          testID="vaduvodu-picker-no-area"
          title="Nowhere to look yet"
        />
      );
    case 'loading':
      return (
        <LoadingPlaceholder
          accessibilityLabel="Loading upcoming events"
          testID="vaduvodu-picker-loading"
        >
          <RowListSkeleton rows={4} />
        </LoadingPlaceholder>
      );
    // Retrying calls the list's reload and leaves the scope, the search text and the chosen events
    // as they were.
    case 'failed':
      return (
        <EmptyState
          actions={[{ label: 'Try again', onPress: list.retry }]}
          announce
          body="Nothing has changed. Check your connection and try again."
          onWorkspace
          testID="vaduvodu-picker-failed"
          title="Couldn't load upcoming events"
        />
      );
  }
  // `resultCount` is taken before the list is cut to a batch, so 0 means that nothing matches, not
  // that nothing has been shown yet.
  if (list.resultCount === 0) return <NothingFound list={list} />;

  // Counts all matches, including those that "Show more events" has yet to reveal, so the number
  // can be higher than that of the rows on screen.
  const count = `${vaduvoduEventCount(list.resultCount)} ${list.scope === 'plan' ? "on your plan's days" : 'coming up'}`;
  // The count is live only during a search, when typing changes it. `first` restarts in each day's
  // group, since `place` is the index within the group.
  return (
    <>
      <Text color="textMuted" live={list.searching} testID="vaduvodu-picker-results" type="meta">
        {count}
      </Text>
      {list.groups.map(({ key, label, events }) => (
        <ItineraryGroup heading={label} key={key} testID={`vaduvodu-picker-day-${key}`}>
          {events.map((event, place) => (
            <PickerRow
              {...choice.stateOf(event.id)}
              event={event}
              first={place === 0}
              key={event.id}
              now={list.now}
              onToggle={choice.toggle}
              target={target}
            />
          ))}
        </ItineraryGroup>
      ))}
      {list.more && (
        <TextLink
          centered
          label="Show more events"
          onPress={list.grow}
          onWorkspace
          testID="vaduvodu-picker-more"
        />
      )}
    </>
  );
}

function NothingFound({ list: { searching, scope, setScope } }: { list: PickerEvents }) {
  // The copy depends on both the search and the scope. In the 'all' scope `widen` is null and the
  // notice has no action; in 'plan' its action switches to 'all' and keeps the typed text, so the
  // same search runs over more events.
  const { title, body, widen } = PICKER_NOTHING_COPY[searching ? 'searching' : 'browsing'][scope];
  return (
    <InlineNotice
      action={
        widen
          ? { label: widen, onPress: () => setScope('all'), testID: 'vaduvodu-picker-widen' }
          : undefined
      }
      announce={searching}
      body={body}
      icon={searching ? SEARCH_ICON : CALENDAR_ICON}
      onWorkspace
      testID="vaduvodu-picker-nothing"
      title={title}
    />
  );
}
