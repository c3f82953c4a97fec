/*
 * Asks whether the business has one place, several places or a service area, and shows the fields
 * that fit the answer. For one place the member either takes a venue from the matches or types an
 * address, and the chosen venue hides the address fields. Answers go straight into the draft
 * through `change`, and Next sets the following step without checking them here.
 */
import { View } from 'react-native';

import { joined } from '@/business/kit/joined';
import { PlaceMatches } from '@/business/kit/PlaceMatches';
import { type SetupWizard } from '@/business/setup/useSetupWizard';
import { ChoiceRow } from '@/business-connections/kit/ChoiceRow';
import { Field } from '@/business-connections/kit/Field';
import { Button } from '@/design/buttons/Button';
import { FieldHint } from '@/design/form/FieldHint';
import { ProblemNotice } from '@/design/notices/ProblemNotice';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';

/**
 * The `presence` values are stored in the draft and sent with the business, so they must stay as
 * they are: `readSetupDraft` reads a value it doesn't know as 'place'. `as const` keeps them
 * literal types, which `change` needs.
 */
const PRESENCES = [
  {
    presence: 'place',
    label: 'One place',
    detail: 'A bar, venue, shop or other fixed location',
    testID: 'business-presence-place',
  },
  {
    presence: 'multiple',
    label: 'Different places',
    detail: 'A band or organizer with events at several venues',
    testID: 'business-presence-multiple',
  },
  {
    presence: 'service_area',
    label: 'A service area',
    detail: 'You come to people, or cover a region',
    testID: 'business-presence-service',
  },
] as const;

/**
 * Switching away from 'place' drops the chosen venue, while tapping 'place' again keeps it. The
 * typed street, city and area stay in the draft, so they are back when the member returns to that
 * choice. `setupFieldsOf` sends `place` and `serviceArea` only for the presence they belong to.
 */
export function WhereStep(wizard: SetupWizard) {
  const { draft, message, change } = wizard;
  return (
    <>
      <View accessibilityLabel="Where you are" accessibilityRole="radiogroup">
        {PRESENCES.map(({ presence, ...row }) => (
          <ChoiceRow
            {...row}
            key={presence}
            onPress={() => change({ presence, venue: presence === 'place' ? draft.venue : null })}
            selected={presence === draft.presence}
          />
        ))}
      </View>
      {draft.presence === 'place' ? <OnePlace {...wizard} /> : null}
      {draft.presence === 'service_area' ? (
        <Field
          label="Where you work"
          onChangeText={(serviceArea) => change({ serviceArea })}
          placeholder="Gulf Coast"
          testID="business-service-area"
          value={draft.serviceArea}
        />
      ) : null}
      <ProblemNotice testID="business-setup-problem" text={message} />
      <Button
        label="Next"
        onPress={() => change({ step: 'about' })}
        size="large"
        testID="business-next"
      />
    </>
  );
}

/**
 * Typing a new place name clears the venue, which would otherwise still be the one sent. It also
 * brings the search back, since `placeQueryOf` is empty while a venue is chosen. A blank place
 * name means the business's own, as the placeholder shows: with the name 'Blue Gull' and nothing
 * typed here, the search is for 'Blue Gull'.
 */
function OnePlace({ draft, matches, change }: SetupWizard) {
  return (
    <Card>
      <Field
        label="Place name"
        onChangeText={(placeName) => change({ placeName, venue: null })}
        placeholder={draft.name}
        testID="business-place-name"
        value={draft.placeName}
      />
      {draft.venue ? (
        <>
          <Text testID="business-place-chosen" type="body">
            {`Using ${joined([draft.venue.name, draft.venue.city])}. This doesn’t make you its owner.`}
          </Text>
          <Button
            label="Choose differently"
            onPress={() => change({ venue: null })}
            testID="business-place-clear"
            variant="text"
          />
        </>
      ) : (
        <>
          {matches.length > 0 ? <FieldHint>Already on Saltmere?</FieldHint> : null}
          <PlaceMatches
            matches={matches}
            onChoose={(venue) => change({ venue })}
            testID="business-place-match"
          />
          <Field
            label="Street (optional)"
            onChangeText={(street) => change({ street })}
            testID="business-street"
            value={draft.street}
          />
          <Field
            label="City"
            onChangeText={(city) => change({ city })}
            testID="business-city"
            value={draft.city}
          />
          <FieldHint>
            You can finish without an exact address. Saltmere won’t guess a map pin.
          </FieldHint>
        </>
      )}
    </Card>
  );
}
