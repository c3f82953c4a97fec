/*
 * Draws the search field and, below it, either the matches for what was typed or the recent
 * places. The typed text lives here, while the parent owns whether the field has been used and
 * hears of focus and of the first letter. That flag comes back as isUsed and is handed to the
 * place table. A pick from either list goes to the same onPick.
 */
import { useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextLink } from '@/design/buttons/TextLink';
import { GroupHeading } from '@/design/destination/GroupHeading';
import { TextField } from '@/design/form/TextField';
import { Spacing } from '@/design/tokens';
import { PlaceMatches } from '@/discovery/area-chooser/PlaceMatches';
import { PlaceRows } from '@/discovery/area-chooser/PlaceRows';
import { type RecentPlaces } from '@/discovery/area-chooser/useRecentPlaces';
import { type PlaceResult, placeResults } from '@/discovery/places/place-results';
import { usePlaceTable } from '@/discovery/places/usePlaceTable';

interface PlaceFinderProps {
  /**
   * When absent or without places, nothing shows under a blank field.
   */
  recent?: RecentPlaces;
  onPick: (result: PlaceResult) => void;
  /** The field has been used. */
  isUsed: boolean;
  onFocus: () => void;
  onFirstLetter: () => void;
}

/** Finds a place of the country by its name, or offers those picked before. */
export function PlaceFinder({ recent, onPick, isUsed, onFocus, onFirstLetter }: PlaceFinderProps) {
  const [text, setText] = useState('');
  // A letter shows at once, even when finding its places takes a moment.
  const query = useDeferredValue(text);
  // Taken from the deferred query and not from text, so the lists switch together with the
  // results. A lone space counts as blank.
  const isQuery = query.trim() !== '';
  const table = usePlaceTable(isUsed);

  function type(next: string) {
    // Here text is still the value before this change: going from blank to “g” calls
    // onFirstLetter, “g” to “gu” does not, and a letter typed after clearing calls it again.
    if (text === '') onFirstLetter();
    setText(next);
  }

  return (
    <>
      <TextField
        accessibilityLabel="Search U.S. towns and cities"
        autoCapitalize="words"
        autoComplete="off"
        autoCorrect={false}
        clearButtonMode="while-editing"
        onChangeText={type}
        onFocus={onFocus}
        placeholder="Search U.S. towns and cities"
        returnKeyType="search"
        style={styles.field}
        testID="area-search-input"
        value={text}
      />
      {isQuery && <PlaceMatches onPick={onPick} query={query} table={table} />}
      {!isQuery && recent && recent.places.length > 0 && (
        <View style={styles.recent} testID="area-recent">
          <GroupHeading label="Recent places" />
          <PlaceRows
            onPick={onPick}
            results={placeResults(recent.places)}
            rowTestID="area-recent-"
          />
          <TextLink label="Clear recent places" onPress={recent.clear} testID="area-recent-clear" />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: { minHeight: 48, fontSize: 16 },
  recent: { gap: Spacing.two, marginTop: Spacing.two },
});
