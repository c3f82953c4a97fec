/*
 * The step where the visitor enters an email address and asks for a code. It is driven entirely by
 * steps, like the code step, and both the keyboard's send key and the button call sendCode.
 */
import { PrimaryButton, SecondaryButton } from '@/account/LargeButton';
import { CODE_LENGTH } from '@/account/sign-in/email-code';
import { ErrorNote } from '@/account/sign-in/ErrorNote';
import { SignInStep } from '@/account/sign-in/SignInStep';
import { type SignInSteps } from '@/account/sign-in/useSignInSteps';
import { TextField } from '@/design/form/TextField';

export function EmailStep({ steps }: { steps: SignInSteps }) {
  // Capitals and corrections are turned off because a keyboard would otherwise alter an address as
  // it is typed. The field is locked while steps.busy, and submitBehavior keeps it focused after
  // sending, so the keyboard stays up.
  return (
    <SignInStep
      testID="account-email-step"
      text={`We'll email you a ${CODE_LENGTH}-digit code. No password to remember.`}
      title="Continue with email"
    >
      <TextField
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
        returnKeyType="send"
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
    </SignInStep>
  );
}
