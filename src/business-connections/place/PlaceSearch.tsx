/*
 * Lets a person search for a venue and pick one from the rows that come back. The text in the
 * field and the query last asked are separate state: typing changes only the first, and submitting
 * copies it, trimmed, into the second, which triggers a new read through `useAnswer`. The answer
 * then decides what shows below the button: loading, a failure with a retry, a line for no
 * results, or the choices. The picked venue is not held here; it comes in as `selectedVenueId` and
 * a press goes out through `onSelect`.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Aside } from '@/business-connections/kit/Aside';
import { ChoiceRow } from '@/business-connections/kit/ChoiceRow';
import { Field } from '@/business-connections/kit/Field';
import { importStyles } from '@/business-connections/kit/import-styles';
import { LoadFailure } from '@/business-connections/kit/LoadFailure';
import { placeDetail } from '@/business-connections/place/place-words';
import { useAnswer } from '@/business-connections/useAnswer';
import { FAILURE_NOTICE } from '@/business-connections/words/connections-words';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { type PlaceSuggestion } from '@/data/business/imports-records';
import { Button } from '@/design/buttons/Button';
import { Loading } from '@/design/Loading';

interface PlaceSearchProps {
  connectionId: string;
  repository: BusinessConnectionsRepository;
  /**
   * With null no row is marked, since no row's `venueId` equals it.
   */
  selectedVenueId: string | null;
  onSelect: (suggestion: PlaceSuggestion) => void;
  testID?: string;
}

/** Begins with the places that the service suggests for the Page. Typing alone asks nothing. */
export function PlaceSearch({
  connectionId,
  repository,
  selectedVenueId,
  onSelect,
  testID = 'business-place-search',
}: PlaceSearchProps) {
  const [typed, setTyped] = useState('');
  // An object and not a bare string, so that each search hands `refresh` a new identity even when
  // the words are the same as before. Asking again after a failure depends on this.
  const [asked, setAsked] = useState({ query: '' });
  const { answer } = useAnswer({
    owner: repository,
    key: connectionId,
    refresh: asked,
    read: () => repository.placeSuggestions(connectionId, asked.query),
  });
  // Trimmed, so that "  Town Hall " is asked as "Town Hall". The keyboard's submit key gets here
  // without the button's `disabled` check, so a blank field sets the query back to '' and asks for
  // the opening suggestions again.
  const search = () => setAsked({ query: typed.trim() });

  // The line for no results needs a query that isn't empty: an opening list without suggestions
  // shows just the field and the button, as nobody has searched yet.
  return (
    <View style={importStyles.section} testID={testID}>
      <Field
        label={COPY.placeSearchLabel}
        onChangeText={setTyped}
        onSubmitEditing={search}
        placeholder={COPY.placeSearchPlaceholder}
        testID={`${testID}-input`}
        value={typed}
      />
      <Button
        accessibilityHint={COPY.placeSearchHint}
        disabled={typed.trim() === ''}
        label={COPY.placeSearch}
        onPress={search}
        style={importStyles.start}
        testID={`${testID}-submit`}
        variant="secondary"
      />
      {answer ? null : <Loading testID={`${testID}-loading`} text={COPY.placeLoading} />}
      {answer && !answer.ok ? (
        <LoadFailure
          onRetry={search}
          retryTestID={`${testID}-retry`}
          testID={`${testID}-failed`}
          text={
            answer.failure === 'signed_out'
              ? FAILURE_NOTICE.signed_out
              : COPY.placeSuggestionsFailed
          }
        />
      ) : null}
      {answer?.ok && answer.value.length === 0 && asked.query !== '' ? (
        <Aside live testID={`${testID}-none`}>
          {COPY.placeNoResults}
        </Aside>
      ) : null}
      {answer?.ok ? (
        <View>
          {answer.value.map((place) => (
            <ChoiceRow
              detail={placeDetail(place)}
              key={place.venueId}
              label={place.name}
              note={place.match === 'page-address' ? COPY.placeMatchesPage : null}
              onPress={() => onSelect(place)}
              selected={place.venueId === selectedVenueId}
              testID={`${testID}-place-${place.venueId}`}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}
