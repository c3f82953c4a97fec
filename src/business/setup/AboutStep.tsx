/*
 * Draws the step of the setup in which a business is described: text, phone, website, hours and
 * two pictures. It keeps no state: values come from the draft, and each edit goes back through
 * change as a part of it, while pictures go through pick. Nothing is checked here, so the step can
 * be left with every field empty.
 */
import { PhotoButtons } from '@/business/kit/PhotoButtons';
import { HOURS_EXAMPLE } from '@/business/kit/typed-hours';
import { type SetupWizard } from '@/business/setup/useSetupWizard';
import { Field } from '@/business-connections/kit/Field';
import { Button } from '@/design/buttons/Button';
import { FormInput } from '@/design/form/FormInput';
import { ProblemNotice } from '@/design/notices/ProblemNotice';

export const SETUP_PHOTO_IDS = { logo: 'business-logo-button', cover: 'business-cover-button' };

export function AboutStep({ draft, message, change, pick }: SetupWizard) {
  // Review and Skip both do this. Skipping clears nothing: what was typed stays in the draft and
  // turns up in the review.
  const toReview = () => change({ step: 'review' });
  // Hours are edited as one free text; they become labelled entries only when the draft is turned
  // into fields to send.
  return (
    <>
      <FormInput
        label="Short description"
        multiline
        onChangeText={(description) => change({ description })}
        placeholder="What should people know?"
        testID="business-description"
        value={draft.description}
      />
      <Field
        autoCapitalize="none"
        label="Public phone (optional)"
        onChangeText={(phone) => change({ phone })}
        testID="business-phone"
        value={draft.phone}
      />
      <Field
        autoCapitalize="none"
        label="Website (optional)"
        onChangeText={(website) => change({ website })}
        testID="business-website"
        value={draft.website}
      />
      <Field
        autoCapitalize="sentences"
        label="Hours (optional)"
        onChangeText={(hours) => change({ hours })}
        placeholder={HOURS_EXAMPLE}
        testID="business-hours"
        value={draft.hours}
      />
      <PhotoButtons has={draft} onPick={pick} testIDs={SETUP_PHOTO_IDS} />
      <ProblemNotice testID="business-setup-problem" text={message} />
      <Button label="Review" onPress={toReview} size="large" testID="business-next" />
      <Button label="Skip for now" onPress={toReview} testID="business-skip" variant="text" />
    </>
  );
}
