/*
 * Shows one of three sign-in screens, chosen by the step that `useSignInSteps` holds. The hook is
 * called here, above the switch, so its state outlasts the change from one screen to the next, and
 * each screen gets the same `steps` object to work with.
 */
import { CodeStep } from '@/account/sign-in/CodeStep';
import { EmailStep } from '@/account/sign-in/EmailStep';
import { SignInIntro } from '@/account/sign-in/SignInIntro';
import { useSignInSteps } from '@/account/sign-in/useSignInSteps';
import { type EmailSignIn, type GoogleSignIn } from '@/auth/session/auth-client';

interface SignedOutProps {
  onContinueAnonymously?: () => void;
  onOpenVaduvoduDraft?: () => void;
  emailSignIn: EmailSignIn;
  signInWithGoogle?: GoogleSignIn;
  openUrl: (url: string) => Promise<void>;
}

/** Signing in, in three steps on one screen. */
export function SignedOut({
  onContinueAnonymously,
  onOpenVaduvoduDraft,
  emailSignIn,
  signInWithGoogle,
  openUrl,
}: SignedOutProps) {
  const steps = useSignInSteps(emailSignIn, signInWithGoogle);

  // There is no default branch: a step without a case here would return undefined and draw
  // nothing.
  switch (steps.step) {
    case 'intro':
      return (
        <SignInIntro
          onContinueAnonymously={onContinueAnonymously}
          onOpenVaduvoduDraft={onOpenVaduvoduDraft}
          openUrl={openUrl}
          steps={steps}
        />
      );
    case 'email':
      return <EmailStep steps={steps} />;
    case 'code':
      return <CodeStep steps={steps} />;
  }
}
