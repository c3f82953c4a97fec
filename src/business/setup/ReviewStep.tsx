/*
 * Shows the whole draft for a last look and lets the member edit it in place before finishing.
 * Edits go through the wizard's `change` and come back in `draft`, which also feeds the preview at
 * the top. The place is the exception: its row sends the member back to the step that asks for it.
 * The wizard also supplies the problem text and the finishing state shown at the bottom.
 */
import { BusinessCategoryChoice } from '@/business/kit/BusinessCategoryChoice';
import { PhotoButtons } from '@/business/kit/PhotoButtons';
import { PlaceRow } from '@/business/kit/PlaceRow';
import { SETUP_PHOTO_IDS } from '@/business/setup/AboutStep';
import { PagePreview } from '@/business/setup/PagePreview';
import { whereLineOf } from '@/business/setup/setup-fields';
import { type SetupWizard } from '@/business/setup/useSetupWizard';
import { Field } from '@/business-connections/kit/Field';
import { Button } from '@/design/buttons/Button';
import { FormInput } from '@/design/form/FormInput';
import { Notice } from '@/design/notices/Notice';
import { ProblemNotice } from '@/design/notices/ProblemNotice';
import { Text } from '@/design/Text';

/**
 * A draft made from a Page's profile starts on this step, so its member may not have seen the
 * earlier ones. That is why name and category can be edited here again.
 */
export function ReviewStep({
  draft,
  fromConnection,
  message,
  finishing,
  change,
  pick,
  finish,
}: SetupWizard) {
  // The notice needs a profile that filled the draft, while the disclosure goes by
  // `fromConnection`, so either can show without the other. Hours start blank even when the Page
  // shared some: `draftOfProfile` doesn't copy them, and `setupFieldsOf` sends the Page's own
  // unless the typed line yields hours.
  return (
    <>
      {draft.suggestion ? (
        <Notice
          text="We filled in what your Facebook Page shares. Anything you change stays yours."
          tone="info"
        />
      ) : null}
      <PagePreview draft={draft} />
      <Field
        label="Name"
        onChangeText={(name) => change({ name })}
        testID="business-review-name"
        value={draft.name}
      />
      <BusinessCategoryChoice
        onChange={(category) => change({ category })}
        testID="business-review-category"
        value={draft.category}
      />
      <PlaceRow
        accessibilityHint="Changes where your business is"
        action="Change"
        onPress={() => change({ step: 'where' })}
        place={whereLineOf(draft)}
        testID="business-review-where"
      />
      <FormInput
        label="Description"
        multiline
        onChangeText={(description) => change({ description })}
        testID="business-review-description"
        value={draft.description}
      />
      <Field
        autoCapitalize="none"
        label="Public phone"
        onChangeText={(phone) => change({ phone })}
        testID="business-review-phone"
        value={draft.phone}
      />
      <Field
        autoCapitalize="none"
        label="Website"
        onChangeText={(website) => change({ website })}
        testID="business-review-website"
        value={draft.website}
      />
      <Field
        autoCapitalize="sentences"
        label="Hours (optional)"
        onChangeText={(hours) => change({ hours })}
        testID="business-review-hours"
        value={draft.hours}
      />
      <PhotoButtons has={draft} onPick={pick} testIDs={SETUP_PHOTO_IDS} />
      {fromConnection ? (
        <Text testID="business-setup-disclosure" type="meta">
          Finishing turns on automatic imports: Saltmere reads this Page’s posts and publishes the
          events it finds, without asking you to approve each one. You can pause or disconnect at
          any time.
        </Text>
      ) : null}
      <ProblemNotice testID="business-setup-problem" text={message} />
      <Button
        busy={finishing !== undefined}
        label="Finish"
        onPress={finish}
        size="large"
        testID="business-finish"
      />
    </>
  );
}
