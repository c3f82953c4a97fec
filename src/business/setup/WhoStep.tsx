/*
 * Asks for the business's name and category. Next calls the wizard's `leaveWho`, unlike WhereStep,
 * which sets the next step itself.
 */
import { View } from 'react-native';

import { BusinessCategoryChoice } from '@/business/kit/BusinessCategoryChoice';
import { type SetupWizard } from '@/business/setup/useSetupWizard';
import { Field } from '@/business-connections/kit/Field';
import { Button } from '@/design/buttons/Button';
import { FieldLabel } from '@/design/form/FieldLabel';
import { ProblemNotice } from '@/design/notices/ProblemNotice';
import { partStyles } from '@/design/parts/part-styles';

/**
 * The name is kept exactly as typed and trimmed only where it is used. The category may still be
 * blank, in which case `setupFieldsOf` sends 'other'.
 */
export function WhoStep({ draft, message, change, leaveWho }: SetupWizard) {
  return (
    <>
      <Field
        label="Business or organizer name"
        onChangeText={(name) => change({ name })}
        testID="business-name"
        value={draft.name}
      />
      <View style={partStyles.stack}>
        <FieldLabel>What best describes you?</FieldLabel>
        <BusinessCategoryChoice
          onChange={(category) => change({ category })}
          testID="business-category"
          value={draft.category}
        />
      </View>
      <ProblemNotice testID="business-setup-problem" text={message} />
      <Button label="Next" onPress={leaveWho} size="large" testID="business-next" />
    </>
  );
}
