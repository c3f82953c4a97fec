/*
 * The step where the visitor types the code that was emailed. The component keeps no state: text,
 * busy flag, error and actions all come from steps, and typed digits go out through typeCode and
 * return as steps.code. The keyboard's submit and the Verify button call the same verifyCode.
 */
import { StyleSheet } from 'react-native';

import { breakable } from '@/account/identity/identity-words';
import { PrimaryButton, SecondaryButton } from '@/account/LargeButton';
import { CODE_LENGTH } from '@/account/sign-in/email-code';
import { ErrorNote } from '@/account/sign-in/ErrorNote';
import { SignInStep } from '@/account/sign-in/SignInStep';
import { type SignInSteps } from '@/account/sign-in/useSignInSteps';
import { TextField } from '@/design/form/TextField';
import { Text } from '@/design/Text';
import { useLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function CodeStep({ steps }: { steps: SignInSteps }) {
  // The placeholder appends 66 to textMuted as a hex alpha, 102 of 255 or 40 percent, so that
  // color has to be written as six hex digits.
  const colors = useSaltmereColors();
  // With large text a long address may not fit on one line, so it goes through breakable first.
  const wraps = useLargeText();
  // The address the code went to takes precedence over the one in the email field, which stands in
  // while sentTo is null or undefined.
  const address = steps.sentTo ?? steps.email;

  return (
    <SignInStep
      testID="account-code-step"
      text={
        <>
          {`We sent a ${CODE_LENGTH}-digit code to `}
          <Text style={styles.address}>{wraps ? breakable(address) : address}</Text>.
        </>
      }
      title="Enter your code"
    >
      <TextField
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
        style={styles.code}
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
    </SignInStep>
  );
}

/**
 * The wide letter spacing sets the digits apart.
 */
const styles = StyleSheet.create({
  address: { fontWeight: '800' },
  code: { minHeight: 60, fontSize: 26, fontWeight: '700', letterSpacing: 8, textAlign: 'center' },
});
