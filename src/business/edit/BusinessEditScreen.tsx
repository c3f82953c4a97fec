/*
 * Shows the form for a business's details, after loading the business through its dashboard. Until
 * there is an answer it shows a loading line, and a refused answer shows its reason instead of the
 * form. The fields are mounted only with a loaded business, so the editing hook can count on
 * having one. That hook owns the typed values, uploads and saving, and this code binds them to
 * inputs.
 */
import { type BusinessEditForm } from '@/business/edit/edit-form';
import { type EditRequest, useBusinessEdit } from '@/business/edit/useBusinessEdit';
import { BusinessCategoryChoice } from '@/business/kit/BusinessCategoryChoice';
import { FORM_SCROLLING } from '@/business/kit/form-page';
import { PhotoButtons } from '@/business/kit/PhotoButtons';
import { HOURS_EXAMPLE } from '@/business/kit/typed-hours';
import { useBusinessAnswer } from '@/business/kit/useBusinessAnswer';
import { Field } from '@/business-connections/kit/Field';
import { reasonText } from '@/data/business/reason-words';
import { AccountPage } from '@/design/AccountPage';
import { Button } from '@/design/buttons/Button';
import { FormInput } from '@/design/form/FormInput';
import { Loading } from '@/design/Loading';
import { ProblemNotice } from '@/design/notices/ProblemNotice';

interface BusinessEditScreenProps {
  /**
   * May be undefined, for instance before the caller knows it; the page then still opens with its
   * title and way back.
   */
  businessId?: string;
  onDone: () => void;
}

export function BusinessEditScreen({ businessId, onDone }: BusinessEditScreenProps) {
  // The whole dashboard is read, though only its `business` is passed to the form.
  const { repository, answer } = useBusinessAnswer(businessId, (from, id) => from.dashboard(id));
  return (
    <AccountPage
      backLabel="Your business"
      onBack={onDone}
      scrollProps={FORM_SCROLLING}
      testID="business-edit-screen"
      title="Edit details"
    >
      {!repository || !answer ? (
        <Loading text="Opening…" />
      ) : answer.ok ? (
        <EditFields business={answer.value.business} onDone={onDone} repository={repository} />
      ) : (
        <ProblemNotice testID="edit-problem" text={reasonText(answer.reason)} />
      )}
    </AccountPage>
  );
}

/**
 * Separate from the screen because hooks can't be called conditionally: `useBusinessEdit` needs a
 * business and a repository, which exist only after loading.
 */
function EditFields(request: EditRequest) {
  const { form, message, saving, uploading, change, pick, save } = useBusinessEdit(request);
  // Ties an input to one key of the form: its value, its changes and its test ID. The tests find
  // fields by that ID, so renaming a key of the form breaks them.
  const bound = (key: keyof BusinessEditForm) => ({
    value: form[key],
    // Sends just the field that was typed in, so the hook can tell changed fields from untouched
    // ones.
    onChangeText: (text: string) => change({ [key]: text }),
    testID: `edit-${key}`,
  });

  return (
    <>
      <Field {...bound('name')} label="Name" />
      <BusinessCategoryChoice onChange={(category) => change({ category })} value={form.category} />
      <FormInput {...bound('description')} label="Description" multiline />
      <Field {...bound('phone')} autoCapitalize="none" label="Public phone" />
      <Field {...bound('website')} autoCapitalize="none" label="Website" />
      <Field {...bound('hours')} label="Hours" placeholder={HOURS_EXAMPLE} />
      <Field {...bound('street')} label="Street" />
      <Field {...bound('city')} label="City" />
      <PhotoButtons
        busy={uploading}
        has={{ logo: form.logoUrl, cover: form.coverUrl }}
        onPick={pick}
        testIDs={{ logo: 'edit-logo', cover: 'edit-cover' }}
      />
      <ProblemNotice testID="edit-problem" text={message} />
      <Button busy={saving} label="Save" onPress={save} size="large" testID="edit-save" />
    </>
  );
}
