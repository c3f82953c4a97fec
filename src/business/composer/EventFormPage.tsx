/*
 * Draws the event form from the composer's state and keeps none of its own. Each field shows a
 * value from form and reports an edit by passing change an object with just that field, while the
 * place chooser and Times receive the whole composer. The buttons at the end depend on the kind of
 * work: an edit publishes straight from here, while a new event goes to review or is saved as a
 * draft. A postponed event also gets a notice and its own title.
 */
import { View } from 'react-native';

import { CategoryChoice } from '@/beacon/typed/CategoryChoice';
import { formatBeaconDay } from '@/beacon/when/beacon-days';
import { BeaconDateField } from '@/beacon/when/BeaconDateField';
import { BeaconTimeField } from '@/beacon/when/BeaconTimeField';
import { isClockEmpty, NO_CLOCK } from '@/beacon/when/clock';
import { EventPhoto } from '@/business/composer/EventPhoto';
import { EventPlaceChooser } from '@/business/composer/EventPlaceChooser';
import { type OpenedComposer } from '@/business/composer/open-composer';
import { type Composer } from '@/business/composer/useComposer';
import { FORM_SCROLLING } from '@/business/kit/form-page';
import { Field } from '@/business-connections/kit/Field';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';
import { TextLink } from '@/design/buttons/TextLink';
import { FieldLabel } from '@/design/form/FieldLabel';
import { FormInput } from '@/design/form/FormInput';
import { SwitchRow } from '@/design/form/SwitchRow';
import { Notice } from '@/design/notices/Notice';
import { ProblemNotice } from '@/design/notices/ProblemNotice';
import { partStyles } from '@/design/parts/part-styles';

/**
 * Its names must match AccountPage's props, because the whole object is spread into that
 * component, here and on the sign-in, waiting and problem pages.
 */
export interface ComposerFrame {
  /**
   * Gives way to 'Set a new date' when the event is postponed.
   */
  title: string;
  backLabel: string;
  onBack: () => void;
}

interface EventFormPageProps {
  composer: Composer;
  frame: ComposerFrame;
  /**
   * Used only by the date field. It comes from the parent, which stays mounted while the form and
   * review pages take turns.
   */
  now: Date;
}

/**
 * Builds the notice for a postponed event from its former day. With hasDetails true the text ends
 * after the publishing sentence; with false it goes on to name the details that can't be shown, so
 * the member knows to enter them again.
 */
function postponedNote({
  earlierDay,
  hasDetails,
}: NonNullable<OpenedComposer['postponed']>): string {
  const note = `This event was set for ${formatBeaconDay(earlierDay)}. Choose its new date, and publishing puts it back on Saltmere.`;
  return hasDetails
    ? note
    : `${note} Its end time, category, description, price and link can’t be shown while it’s postponed, so add any you want to keep.`;
}

/**
 * The subtitle naming the business appears only for a new event. The times are left out while
 * noSetTime is on, and flipping that switch sends noSetTime alone, so this page itself doesn't
 * touch the start and end already chosen.
 */
export function EventFormPage({ composer, frame, now }: EventFormPageProps) {
  // The handlers below send change a partial object, such as { price }, so it has to leave the
  // other form values as they are.
  const { opened, isEdit, form, photo, problem, note, busy, change } = composer;
  // When set, it alters three things: the title, the notice above the fields and, for an edit, the
  // label of the publish button. The action behind that button is composer.publish either way.
  const { postponed } = opened;

  // The title has to follow the frame spread, since the later prop wins; placed before it,
  // frame.title would replace 'Set a new date'.
  return (
    <AccountPage
      {...frame}
      scrollProps={FORM_SCROLLING}
      subtitle={isEdit ? undefined : `Publishing as ${opened.businessName}`}
      testID="business-composer"
      title={postponed ? 'Set a new date' : frame.title}
    >
      {postponed ? (
        <Notice testID="event-postponed-note" text={postponedNote(postponed)} tone="info" />
      ) : null}
      <Field
        label="Event name"
        onChangeText={(title) => change({ title })}
        testID="event-title"
        value={form.title}
      />
      <View style={partStyles.stack}>
        <FieldLabel>Date</FieldLabel>
        <BeaconDateField
          now={now}
          onChange={(date) => change({ date })}
          testID="event-date"
          value={form.date}
        />
      </View>
      <SwitchRow
        label="No set time"
        onChange={(noSetTime) => change({ noSetTime })}
        testID="event-no-set-time"
        value={form.noSetTime}
      />
      {form.noSetTime ? null : <Times composer={composer} />}
      <EventPlaceChooser composer={composer} />
      <View style={partStyles.stack}>
        <FieldLabel>Category</FieldLabel>
        <CategoryChoice
          onChange={(category) => change({ category })}
          testID="event-category"
          value={form.category}
        />
      </View>
      <Button
        label={photo ? 'Change photo' : 'Add a photo (optional)'}
        onPress={composer.choosePhoto}
        testID="event-photo"
        variant="secondary"
      />
      <EventPhoto photo={photo} testID="event-photo-preview" />
      <FormInput
        accessibilityLabel="Description"
        label="Description (optional)"
        multiline
        onChangeText={(description) => change({ description })}
        testID="event-description"
        value={form.description}
      />
      <Field
        autoCapitalize="none"
        label="Price (optional)"
        onChangeText={(price) => change({ price })}
        testID="event-price"
        value={form.price}
      />
      <Field
        autoCapitalize="none"
        label="Ticket or event link (optional)"
        onChangeText={(ticketUrl) => change({ ticketUrl })}
        testID="event-ticket"
        value={form.ticketUrl}
      />
      <ProblemNotice testID="event-problem" text={problem} />
      {note ? <Notice testID="event-note" text={note} tone="info" /> : null}
      {isEdit ? (
        <Button
          busy={busy}
          label={postponed ? 'Publish with new date' : 'Save changes'}
          onPress={composer.publish}
          size="large"
          testID="event-publish"
        />
      ) : (
        <>
          <Button
            disabled={busy}
            label="Review"
            onPress={composer.review}
            size="large"
            testID="event-review"
          />
          <Button
            disabled={busy}
            label="Save draft"
            onPress={composer.saveDraft}
            testID="event-save-draft"
            variant="text"
          />
        </>
      )}
    </AccountPage>
  );
}

/**
 * Start and end fields, mounted only while the event has a set time. The end is optional, so a
 * link below it puts back NO_CLOCK; the link shows only when isClockEmpty finds an end to remove.
 * The start has no such link, so once chosen it can be changed here but not cleared by a link.
 */
function Times({ composer: { form, change } }: { composer: Composer }) {
  // The fragment adds no view of its own, so both stacks sit in the page as siblings of the other
  // fields.
  return (
    <>
      <View style={partStyles.stack}>
        <FieldLabel>Starts</FieldLabel>
        <BeaconTimeField
          label="Starts"
          onChange={(start) => change({ start })}
          placeholder="Choose a time"
          testID="event-start"
          value={form.start}
        />
      </View>
      <View style={partStyles.stack}>
        <FieldLabel>Ends (optional)</FieldLabel>
        <BeaconTimeField
          label="Ends (optional)"
          onChange={(end) => change({ end })}
          placeholder="No end time"
          testID="event-end"
          value={form.end}
        />
        {isClockEmpty(form.end) ? null : (
          <TextLink
            label="No end time"
            onPress={() => change({ end: NO_CLOCK })}
            testID="event-end-clear"
          />
        )}
      </View>
    </>
  );
}
