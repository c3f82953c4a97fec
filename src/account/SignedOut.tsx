import { CodeStep } from '@/account/CodeStep';
import { EmailStep } from '@/account/EmailStep';
import { SignInIntro } from '@/account/SignInIntro';
import { useSignInSteps } from '@/account/useSignInSteps';
import { type EmailSignIn, type GoogleSignIn } from '@/auth/auth-client';

interface SignedOutProps {
  onContinueAnonymously?: () => void;
  emailSignIn: EmailSignIn;
  signInWithGoogle?: GoogleSignIn;
  openUrl: (url: string) => Promise<void>;
}

/** Signing in, in three steps on one screen. */
export function SignedOut({
  onContinueAnonymously,
  emailSignIn,
  signInWithGoogle,
  openUrl,
}: SignedOutProps) {
  const steps = useSignInSteps(emailSignIn, signInWithGoogle);

  switch (steps.step) {
    case 'intro':
      return (
        <SignInIntro
          onContinueAnonymously={onContinueAnonymously}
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
