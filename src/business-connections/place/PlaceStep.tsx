/*
 * Asks for the place of a Page's events and saves the answer: a venue found by search, the
 * organizer, or a new place typed in by hand. The three share one `chosen` value, so picking one
 * drops the others, while the texts of a new place sit in their own state. Pressing save checks
 * the choice, sends it through `repository.setPlace`, and then either shows and speaks a problem
 * or announces success and passes the status to `onSaved`. What comes next, such as leaving the
 * step, is up to the parent.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ChoiceRow } from '@/business-connections/kit/ChoiceRow';
import { Field } from '@/business-connections/kit/Field';
import { importStyles } from '@/business-connections/kit/import-styles';
import { StepHeading } from '@/business-connections/kit/StepHeading';
import { placeInFull } from '@/business-connections/place/place-words';
import { PlaceSearch } from '@/business-connections/place/PlaceSearch';
import { useSpokenNotice } from '@/business-connections/useSpokenNotice';
import { FAILURE_NOTICE } from '@/business-connections/words/connections-words';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import {
  type BusinessConnectionsRepository,
  type PlaceChoice,
} from '@/data/business/connections-repository';
import { type ImportsPlace, type PlaceStatus } from '@/data/business/imports-records';
import { Button } from '@/design/buttons/Button';
import { Notice } from '@/design/notices/Notice';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';

interface PlaceStepProps {
  connectionId: string;
  repository: BusinessConnectionsRepository;
  /**
   * The place saved so far. With null nothing is marked at first and the "Now:" line is left out.
   */
  current: ImportsPlace | null;
  stepLabel: string | null;
  /** Saving also turns the imports on. */
  finishing?: boolean;
  onSaved: (status: PlaceStatus | null) => void;
  onCancel?: () => void;
  announce: (text: string) => void;
}

/** A new place’s texts are held apart, so that they outlast another choice. */
type Chosen = Exclude<PlaceChoice, { kind: 'new-place' }> | { kind: 'new-place' };

/**
 * The first word of each pair is a key of `newPlace` and also ends the field's test id, as in
 * `business-place-new-city`. `as const` keeps these words as literal types, without which
 * `newPlace[field]` would not type-check.
 */
const NEW_PLACE_FIELDS = [
  ['name', COPY.placeNewName],
  ['street', COPY.placeNewStreet],
  ['city', COPY.placeNewCity],
] as const;

/**
 * Only 'awaiting-review' gets the waiting text. Any other status, null included, reads as saved.
 */
export const placeSavedText = (status: PlaceStatus | null) =>
  status === 'awaiting-review' ? COPY.placeWaiting : COPY.placeSaved;

/** Asks where a Page’s events happen. */
export function PlaceStep({
  connectionId,
  repository,
  current,
  stepLabel,
  finishing = false,
  onSaved,
  onCancel,
  announce,
}: PlaceStepProps) {
  const isOrganizer = current?.kind === 'organizer';
  // Only the organizer is marked from the start. A venue saved earlier appears in the "Now:" line
  // instead and leaves `chosen` null, so saving without a new pick ends at `placeChooseFirst` and
  // sends nothing.
  const [chosen, setChosen] = useState<Chosen | null>(isOrganizer ? { kind: 'organizer' } : null);
  // The keys must match the first words in `NEW_PLACE_FIELDS`. `save` checks every value here, so
  // a key without a field on the form could never be filled in and would block saving.
  const [newPlace, setNewPlace] = useState({ name: '', street: '', city: '' });
  const [busy, setBusy] = useState(false);
  const { notice, setNotice, tell } = useSpokenNotice(announce);
  const saving = useOneAtATime();

  // Every pick goes through here. The notice is cleared because a problem such as
  // `placeChooseFirst` or `placeNewIncomplete` speaks of the choice before this one.
  function choose(next: Chosen) {
    setChosen(next);
    setNotice(null);
  }

  async function save() {
    // Both checks return before `setBusy(true)`, so a refused save sends no request and cannot
    // leave the button busy.
    if (!chosen) return tell('problem', COPY.placeChooseFirst);
    // Spaces alone count as missing: with name "Barn", street " " and city "Hull", the street
    // fails and nothing is sent. The texts are looked at only when a new place is chosen, so a
    // half-filled form doesn't stop someone who then picks a venue.
    if (chosen.kind === 'new-place' && Object.values(newPlace).some((text) => !text.trim()))
      return tell('problem', COPY.placeNewIncomplete);

    setBusy(true);
    setNotice(null);
    // `chosen` carries just the kind for a new place, so its three texts are merged in here to
    // make a full `PlaceChoice`. The other kinds are complete already and go as they are.
    const choice = chosen.kind === 'new-place' ? { ...chosen, ...newPlace } : chosen;
    const answer = await repository.setPlace(connectionId, choice);
    // Cleared before the answer is looked at, so that a failure and a success both free the
    // button.
    setBusy(false);
    if (!answer.ok) return tell('problem', FAILURE_NOTICE[answer.failure]);
    // Goes straight to `announce` and not through `tell`, which is used for problems here. It is
    // spoken before `onSaved` hands control to the parent.
    announce(placeSavedText(answer.value.status));
    onSaved(answer.value.status);
  }

  return (
    <View style={importStyles.body} testID="business-place-step">
      <StepHeading step={stepLabel} title={COPY.placeHeading} />
      <Text color="textMuted" type="body">
        {COPY.placeBody}
      </Text>
      {finishing ? (
        <Text testID="business-setup-disclosure" type="body">
          {COPY.setupDisclosure}
        </Text>
      ) : null}
      {current?.name && !isOrganizer ? (
        <Text testID="business-place-current" type="meta">{`Now: ${placeInFull(current)}`}</Text>
      ) : null}
      <Card>
        <PlaceSearch
          connectionId={connectionId}
          onSelect={({ venueId }) => choose({ kind: 'place', venueId })}
          repository={repository}
          selectedVenueId={chosen?.kind === 'place' ? chosen.venueId : null}
        />
      </Card>
      <View>
        <ChoiceRow
          detail={COPY.placeOrganizerBody}
          label={COPY.placeOrganizer}
          onPress={() => choose({ kind: 'organizer' })}
          selected={chosen?.kind === 'organizer'}
          testID="business-place-organizer"
        />
        <ChoiceRow
          detail={COPY.placeNewBody}
          label={COPY.placeNew}
          onPress={() => choose({ kind: 'new-place' })}
          selected={chosen?.kind === 'new-place'}
          testID="business-place-new"
        />
      </View>
      {chosen?.kind === 'new-place' ? (
        <View style={importStyles.body} testID="business-place-new-form">
          {NEW_PLACE_FIELDS.map(([field, label]) => (
            <Field
              key={field}
              label={label}
              onChangeText={(text) => setNewPlace((before) => ({ ...before, [field]: text }))}
              testID={`business-place-new-${field}`}
              value={newPlace[field]}
            />
          ))}
        </View>
      ) : null}
      {notice ? <Notice {...notice} testID="business-place-problem" /> : null}
      <View style={partStyles.buttonRow}>
        <Button
          accessibilityHint={finishing ? COPY.placeFinishHint : COPY.placeSaveHint}
          busy={busy}
          label={finishing ? COPY.placeFinish : COPY.placeSave}
          onPress={() => saving.run(save)}
          size="large"
          testID="business-place-save"
        />
        {onCancel ? (
          <Button
            label={COPY.placeCancel}
            onPress={onCancel}
            testID="business-place-cancel"
            variant="text"
          />
        ) : null}
      </View>
    </View>
  );
}
