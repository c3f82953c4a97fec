/*
 * Runs the place question as a small set of steps: ask whether the person is there, look for
 * venues nearby, list them, or take typed text with matches under it. The answer itself stays with
 * the parent: it comes in as `value`, and picks and keystrokes go out through `onChange`, while
 * the current step and the text in the field are kept here. A failed or empty location lookup
 * leads to the search step with its reason. An answer that carries a venue id replaces the whole
 * question with the chosen name and a link to change it.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useVenueSearch } from '@/beacon/venue/useVenueSearch';
import { PLACE_MAX, type VenueAnswer } from '@/beacon/venue/venue-answer';
import { VenueOption } from '@/beacon/venue/VenueOption';
import { type VenueChoice } from '@/data/venues/venue-finder-repository';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { TextLink } from '@/design/buttons/TextLink';
import { Eyebrow } from '@/design/form/Eyebrow';
import { FieldHint } from '@/design/form/FieldHint';
import { FieldLabel } from '@/design/form/FieldLabel';
import { TextField } from '@/design/form/TextField';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import {
  type NearbyVenue,
  type NoNearbyVenues,
  type VenueFinder,
} from '@/discovery/venue-finder/venue-finder';
import { useVenueFinder } from '@/discovery/venue-finder/VenueFinderProvider';

/**
 * Keyed by the reason type, so a new reason won't compile until it has words. These show above the
 * text field in the search step, which is why they all point to searching.
 */
const NO_LOCATION_HINTS: Record<NoNearbyVenues, string> = {
  denied: 'Saltmere didn’t get your location. Search for the venue instead.',
  blocked: 'Location is off for Saltmere in Settings. Search for the venue instead.',
  'services-off': 'Your phone’s location is switched off. Search for the venue instead.',
  unavailable: 'Saltmere couldn’t find your location just now. Search for the venue instead.',
  none: 'Saltmere doesn’t know any venues right around you yet. Search, or type the place.',
};

/**
 * Data travels with the step it belongs to, so leaving a step drops it. Pressing "No" gives a
 * search step without `noLocation`, and so without a hint.
 */
type Step =
  | { name: 'ask' | 'finding' }
  | { name: 'nearby'; venues: NearbyVenue[] }
  | { name: 'search'; noLocation?: NoNearbyVenues };

interface BeaconVenueQuestionProps {
  value: VenueAnswer;
  onChange: (answer: VenueAnswer) => void;
  /** A place read from a flyer that matched no venue. */
  suggestion?: string | null;
  /** The app's own unless given; null for no help with venues. */
  finder?: VenueFinder | null;
  /**
   * Opens on the text field instead of the question, and leaves out the line about the flyer if a
   * nearby lookup is started later.
   */
  startWithSearch?: boolean;
}

/** Asks where an event happens: at a venue nearby, at one found by name, or anywhere typed. */
export function BeaconVenueQuestion(props: BeaconVenueQuestionProps) {
  const { value, onChange, suggestion, startWithSearch } = props;
  const { accentText } = useSaltmereColors();
  const appFinder = useVenueFinder();
  // Compared with undefined on purpose: `??` would also replace null, and a caller that asked for
  // no venue help would get the app's finder.
  const finder = props.finder === undefined ? appFinder : props.finder;
  // Where the question opens and where "Change venue" returns to. Without a finder it is the text
  // field, since saying yes to being there would have nothing to look venues up with.
  const firstStep: Step = { name: !finder || startWithSearch ? 'search' : 'ask' };
  // What was typed has to be in sight at every step, since it will be published.
  const [step, setStep] = useState<Step>(value.place ? { name: 'search' } : firstStep);
  // Read on the first render only. A typed answer such as "Town Hall" with a null id fills the
  // field again; one with a venue id leaves it empty, because that name came from a pick.
  const [typed, setTyped] = useState(value.venueId ? '' : value.place);
  // A null finder makes the hook return no venues, which is how searching is held to the search
  // step with no venue chosen. The hook itself has to be called on every render.
  const found = useVenueSearch(!value.venueId && step.name === 'search' ? finder : null, typed);

  // Name and id go out together. The step isn't touched: once the parent passes the id back in
  // `value`, the chosen view takes over.
  const choose = ({ id, name }: VenueChoice) => onChange({ place: name, venueId: id });
  const search = () => setStep({ name: 'search' });
  // Clears the id on each edit, so a venue's id can't stay attached to text that no longer names
  // it.
  const type = (place: string) => {
    setTyped(place);
    onChange({ place, venueId: null });
  };
  // A rejected lookup is turned into `unavailable`, so it ends in the search step with a hint
  // instead of leaving the spinner up. Any kind other than `found` is itself the reason, and is
  // passed on as `noLocation`.
  const findNearby = async () => {
    if (!finder) return;
    setStep({ name: 'finding' });
    const result = await finder.findNearby().catch(() => ({ kind: 'unavailable' as const }));
    setStep(
      result.kind === 'found'
        ? { name: 'nearby', venues: result.venues }
        : { name: 'search', noLocation: result.kind },
    );
  };

  // Shared by the chosen view and by the steps that have no text field to show the place in.
  const answer = (
    <>
      <Eyebrow>Place</Eyebrow>
      <Text testID="beacon-venue-chosen-name" type="heading">
        {value.place}
      </Text>
    </>
  );

  // Stands after all the hooks, so that choosing or changing a venue doesn't alter the order they
  // run in.
  if (value.venueId) {
    return (
      <View style={styles.chosen} testID="beacon-venue-chosen">
        {answer}
        <TextLink
          label="Change venue"
          onPress={() => {
            // Empties both the field and the parent's answer. With the id gone, the question comes
            // back at its first step.
            type('');
            setStep(firstStep);
          }}
          testID="beacon-venue-change"
        />
      </View>
    );
  }

  return (
    <View style={styles.question} testID="beacon-venue-question">
      {value.place && step.name !== 'search' ? <View style={styles.chosen}>{answer}</View> : null}
      {step.name === 'ask' || step.name === 'finding' ? (
        <>
          {startWithSearch ? null : (
            <FieldLabel>
              We couldn’t identify the venue from this flyer. Are you there now?
            </FieldLabel>
          )}
          {suggestion ? (
            <FieldHint testID="beacon-venue-suggestion">
              {`The flyer shows “${suggestion}”, but that may be a brand or sponsor, not where it’s happening.`}
            </FieldHint>
          ) : null}
          {step.name === 'ask' ? (
            <View style={styles.row}>
              <SecondaryButton
                label="Yes, I’m here"
                onPress={findNearby}
                testID="beacon-venue-yes"
              />
              <SecondaryButton label="No" onPress={search} testID="beacon-venue-no" />
            </View>
          ) : (
            <View style={styles.row} testID="beacon-venue-finding">
              <ActivityIndicator aria-hidden color={accentText} />
              <Text color="textMuted" live type="body">
                Finding venues near you…
              </Text>
            </View>
          )}
        </>
      ) : null}
      {step.name === 'nearby' ? (
        <>
          <FieldLabel>Which of these is it?</FieldLabel>
          <FieldHint>
            Nearest first. Your phone’s location is only approximate, so check the name.
          </FieldHint>
          {step.venues.map((venue) => (
            <VenueOption detail={venue.distance} key={venue.id} onChoose={choose} venue={venue} />
          ))}
          <TextLink label="None of these" onPress={search} testID="beacon-venue-none" />
        </>
      ) : null}
      {step.name === 'search' ? (
        <>
          {step.noLocation ? (
            <Text color="textMuted" live testID="beacon-venue-no-location" type="meta">
              {NO_LOCATION_HINTS[step.noLocation]}
            </Text>
          ) : null}
          <FieldLabel>Where is it happening?</FieldLabel>
          <TextField
            accessibilityLabel="Where is it happening?"
            autoCapitalize="words"
            maxLength={PLACE_MAX}
            onChangeText={type}
            placeholder="Venue name or address"
            testID="beacon-field-place"
            value={typed}
          />
          {found.map((venue) => (
            <VenueOption
              detail={[venue.address, venue.city].filter(Boolean).join(', ')}
              key={venue.id}
              onChoose={choose}
              venue={venue}
            />
          ))}
          {finder && !step.noLocation ? (
            <TextLink label="I’m there now" onPress={findNearby} testID="beacon-venue-here" />
          ) : null}
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  chosen: { gap: Spacing.half },
  question: { gap: Spacing.two },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Spacing.two,
  },
});
