/*
 * Draws the step that asks for an email address and sends a code to it. The address, error and
 * busy flag all live in steps, so the text typed here is still there when the visitor leaves and
 * comes back.
 */
import { Text, TextInput, View } from 'react-native';

import { CODE_LENGTH } from '@/account/email-code';
import { ErrorNote } from '@/account/ErrorNote';
import { PrimaryButton, SecondaryButton } from '@/account/LargeButton';
import { stepStyles } from '@/account/step-styles';
import { type SignInSteps } from '@/account/useSignInSteps';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function EmailStep({ steps }: { steps: SignInSteps }) {
  const colors = useSaltmereColors();

  // The keyboard's send key and the button both call sendCode, so they follow the same checks.
  // Capitals and corrections are turned off because they would alter an address as it is typed.
  // The field is locked while a code is being sent, so the address on show stays the one that was
  // asked for.
  return (
    <View style={stepStyles.step} testID="account-email-step">
      <Text accessibilityRole="header" style={[stepStyles.title, { color: colors.text }]}>
        Continue with email
      </Text>
      <Text style={[stepStyles.text, { color: colors.textMuted }]}>
        {`We'll email you a ${CODE_LENGTH}-digit code. No password to remember.`}
      </Text>
      <TextInput
        accessibilityLabel="Email address"
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        autoFocus
        editable={!steps.busy}
        keyboardType="email-address"
        onChangeText={steps.typeEmail}
        onSubmitEditing={steps.sendCode}
        placeholder="you@example.com"
        placeholderTextColor={colors.textMuted}
        returnKeyType="send"
        style={[
          stepStyles.field,
          {
            color: colors.text,
            backgroundColor: colors.surface,
            borderColor: colors.fieldBorder,
          },
        ]}
        submitBehavior="submit"
        testID="account-email-input"
        textContentType="emailAddress"
        value={steps.email}
      />
      <ErrorNote error={steps.error} />
      <PrimaryButton
        busy={steps.busy}
        label="Send code"
        onPress={steps.sendCode}
        testID="account-send-code"
      />
      <SecondaryButton label="Back" onPress={steps.backToIntro} testID="account-back-to-intro" />
    </View>
  );
}
