/*
 * Renders the row that names where an event happens and, while `choosingPlace` is on, a card with
 * ways to change it: the usual place, a search match, or a typed name and city. It keeps no state:
 * what it shows comes from `composer`, and what is pressed or typed goes back through the
 * composer's functions. A typed name or city also clears `venue`, because the rules in event-rules
 * put a venue before typed text and would otherwise go on naming the old one.
 */
import { isAtUsualPlace, placeLabelOf } from '@/business/composer/event-rules';
import { type Composer } from '@/business/composer/useComposer';
import { PlaceMatches } from '@/business/kit/PlaceMatches';
import { PlaceRow } from '@/business/kit/PlaceRow';
import { Field } from '@/business-connections/kit/Field';
import { type BusinessPlaceMatch, type UsualPlace } from '@/data/business/business-records';
import { Button } from '@/design/buttons/Button';
import { FieldHint } from '@/design/form/FieldHint';
import { Card } from '@/design/parts/Card';

export function EventPlaceChooser({ composer }: { composer: Composer }) {
  const { opened, form, choosingPlace, placeQuery, matches, change, choosePlace } = composer;
  const { usualPlace } = opened;
  // The label and the "usual" note come from the same form and places, so they change together.
  // With no place given and a usual place known, the row shows that place's name and `isUsual` is
  // true, which also hides the button that would choose it again.
  const place = placeLabelOf(form, opened);
  const isUsual = isAtUsualPlace(form, opened);

  return (
    <>
      <PlaceRow
        accessibilityHint="Chooses where this event happens"
        accessibilityLabel={`Where: ${place}${isUsual ? ', your usual place' : ''}`}
        action={choosingPlace ? 'Done' : 'Choose another place'}
        aria-expanded={choosingPlace}
        note={
          isUsual ? <FieldHint testID="event-place-usual-note">Your usual place</FieldHint> : null
        }
        onPress={() => composer.setChoosingPlace(!choosingPlace)}
        place={place}
        testID="event-place"
      />
      {choosingPlace ? (
        <Card>
          {usualPlace && !isUsual ? (
            <Button
              label={`Use your usual place: ${usualPlace.name}`}
              onPress={() => choosePlace(matchOf(usualPlace))}
              testID="event-place-use-usual"
              variant="secondary"
            />
          ) : null}
          <Field
            label="Search places on Saltmere"
            onChangeText={composer.setPlaceQuery}
            testID="event-place-search"
            value={placeQuery}
          />
          <PlaceMatches matches={matches} onChoose={choosePlace} testID="event-place-match" />
          <FieldHint>Or a place Saltmere doesn’t list yet:</FieldHint>
          <Field
            label="Place name"
            onChangeText={(newPlace) => change({ newPlace, venue: null })}
            testID="event-new-place"
            value={form.newPlace}
          />
          <Field
            label="City"
            onChangeText={(city) => change({ city, venue: null })}
            testID="event-new-city"
            value={form.city}
          />
        </Card>
      ) : null}
    </>
  );
}

/**
 * Puts the usual place in the shape of a search match, so that `choosePlace` takes both: `{
 * venueId: 'v1', name: 'Hall' }` becomes `{ venue_id: 'v1', name: 'Hall' }`.
 */
const matchOf = ({ venueId, ...place }: UsualPlace): BusinessPlaceMatch => ({
  venue_id: venueId,
  ...place,
});
