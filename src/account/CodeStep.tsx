/*
 * Draws the step where the visitor types the code from the email. It holds no state: the code, the
 * error and the busy flag come from steps, and each key press or button goes back to it. The step
 * after this one is also decided there.
 */
import { StyleSheet, Text, TextInput, View } from 'react-native';

import { CODE_LENGTH } from '@/account/email-code';
import { ErrorNote } from '@/account/ErrorNote';
import { PrimaryButton, SecondaryButton } from '@/account/LargeButton';
import { stepStyles } from '@/account/step-styles';
import { type SignInSteps } from '@/account/useSignInSteps';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function CodeStep({ steps }: { steps: SignInSteps }) {
  const colors = useSaltmereColors();

  // The address shown is the one a code was sent to, and the typed one only while sentTo is not
  // set. The placeholder's color gets "66" appended as its alpha, 102 of 255 or 40 percent, which
  // works only if textMuted is written as six hex digits. Submitting keeps the field focused, and
  // the field is locked while a request runs, so the code can't change under it.
  return (
    <View style={stepStyles.step} testID="account-code-step">
      <Text accessibilityRole="header" style={[stepStyles.title, { color: colors.text }]}>
        Enter your code
      </Text>
      <Text style={[stepStyles.text, { color: colors.textMuted }]}>
        {`We sent a ${CODE_LENGTH}-digit code to `}
        <Text style={[styles.address, { color: colors.text }]}>{steps.sentTo ?? steps.email}</Text>.
      </Text>
      <TextInput
        accessibilityLabel={`${CODE_LENGTH}-digit code`}
        autoComplete="one-time-code"
        autoFocus
        editable={!steps.busy}
        inputMode="numeric"
        keyboardType="number-pad"
        onChangeText={steps.typeCode}
        onSubmitEditing={steps.verifyCode}
        placeholder="123456"
        // As large as the code itself, it would pass for one.
        placeholderTextColor={`${colors.textMuted}66`}
        style={[
          stepStyles.field,
          styles.code,
          {
            color: colors.text,
            backgroundColor: colors.surface,
            borderColor: colors.fieldBorder,
          },
        ]}
        submitBehavior="submit"
        testID="account-code-input"
        textContentType="oneTimeCode"
        value={steps.code}
      />
      <ErrorNote error={steps.error} />
      <PrimaryButton
        busy={steps.busy}
        label="Verify"
        onPress={steps.verifyCode}
        testID="account-verify-code"
      />
      <SecondaryButton
        label="Send a new code"
        onPress={steps.resendCode}
        testID="account-resend-code"
      />
      <SecondaryButton
        label="Use a different email"
        onPress={steps.changeEmail}
        testID="account-edit-email"
      />
    </View>
  );
}

/**
 * These come after the shared field style in the array, so they win where both set the same
 * property.
 */
const styles = StyleSheet.create({
  address: { fontWeight: '800' },
  code: { minHeight: 60, fontSize: 26, fontWeight: '700', letterSpacing: 8, textAlign: 'center' },
});
