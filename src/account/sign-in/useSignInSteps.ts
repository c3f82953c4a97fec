/*
 * Holds the state of a sign-in that leads from an intro over an email address to a code, together
 * with the actions that move it along. Requests go through one runner, which turns a failure into
 * a sentence and ignores an outcome that comes after the visitor has moved to another step.
 * Sending a code stores the address it went to, and the code is later verified for that address.
 * The field's own text serves only when none is stored.
 */
import { useRef, useState } from 'react';

import {
  CODE_LENGTH,
  isCompleteCode,
  isEmailLike,
  isUnavailable,
  normalizeCode,
  normalizeEmail,
  resendWaitMessage,
  signInErrorMessage,
  wasJustSent,
} from '@/account/sign-in/email-code';
import { type EmailSignIn, type GoogleSignIn } from '@/auth/session/auth-client';

type Step = 'intro' | 'email' | 'code';

export interface SignInSteps {
  step: Step;
  email: string;
  code: string;
  busy: boolean;
  /** One sentence about what went wrong last. */
  error: string | null;
  /** The address that the last code went to. */
  sentTo: string | null;
  typeEmail: (text: string) => void;
  typeCode: (text: string) => void;
  continueWithEmail: () => void;
  continueWithGoogle: () => void;
  sendCode: () => void;
  resendCode: () => void;
  verifyCode: () => void;
  backToIntro: () => void;
  changeEmail: () => void;
}

/** The way of a visitor from the intro over an address to its code. */
export function useSignInSteps(
  emailSignIn: EmailSignIn,
  signInWithGoogle: GoogleSignIn | undefined,
): SignInSteps {
  const [step, setStep] = useState<Step>('intro');
  const [email, setEmail] = useState('');
  const [code, setCode] = useState('');
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const [sentTo, setSentTo] = useState<string | null>(null);
  // In milliseconds, set by a send that succeeded. Until then it is 0, so the time since the last
  // code comes out as many years.
  const sentAt = useRef(0);
  /** Rises whenever the visitor moves on: what was begun before then moves and tells nothing. */
  const visit = useRef(0);
  // The visit whose action is still under way. `busy` could not take its place: a second tap may
  // come before the new state has rendered.
  const runningIn = useRef<number | null>(null);

  const goTo = (next: Step) => {
    visit.current++;
    setStep(next);
    setBusy(false);
    setError(null);
  };

  // A rejected action becomes a sentence here and a fulfilled one null, which is why callers may
  // drop the promise.
  const run = async (
    action: () => Promise<unknown>,
    { done, unavailable }: { done?: () => void; unavailable?: string },
  ) => {
    const began = visit.current;
    // Within one visit a second action is dropped. After a move a new one may start, even while
    // the old one is still pending.
    if (runningIn.current === began) return;
    runningIn.current = began;
    setBusy(true);
    setError(null);
    const problem = await action().then(
      () => null,
      (failure: unknown) =>
        unavailable && isUnavailable(failure) ? unavailable : signInErrorMessage(failure),
    );
    // `goTo` has already cleared `busy`, and `runningIn` may belong to a newer action by now, so a
    // late answer leaves both alone.
    if (visit.current !== began) return;
    if (problem === null) done?.();
    else setError(problem);
    runningIn.current = null;
    setBusy(false);
  };

  const sendCode = () => {
    const address = normalizeEmail(email);
    if (!isEmailLike(address)) {
      setError('That email address does not look right. Check it and try again.');
      return;
    }
    let refusal: string | null = null;
    void run(
      async () => {
        try {
          await emailSignIn.sendCode(address);
          sentAt.current = Date.now();
        } catch (failure) {
          // The code on its way is as good as another.
          if (!wasJustSent(failure)) throw failure;
          // Swallowed, so `run` takes it for a success and the visitor still reaches the code
          // step. `sentAt` keeps the time of the earlier send.
          refusal = signInErrorMessage(failure);
        }
      },
      {
        done: () => {
          setSentTo(address);
          if (refusal === null) setCode('');
          goTo('code');
          // Has to follow `goTo`, which clears the error. With no refusal this sets null again.
          setError(refusal);
        },
        unavailable:
          "Email sign-in isn't switched on yet. Saltmere works without it in the meantime.",
      },
    );
  };

  return {
    step,
    email,
    code,
    busy,
    error,
    sentTo,
    typeEmail: (text) => {
      setEmail(text);
      setError(null);
    },
    typeCode: (text) => {
      setCode(normalizeCode(text));
      setError(null);
    },
    continueWithEmail: () => goTo('email'),
    continueWithGoogle: () => {
      if (signInWithGoogle) void run(signInWithGoogle, {});
      else setError("Google sign-in isn't available right now.");
    },
    sendCode,
    resendCode: () => {
      const wait = resendWaitMessage(Date.now() - sentAt.current);
      if (wait) setError(wait);
      else sendCode();
    },
    verifyCode: () => {
      if (!isCompleteCode(code)) {
        setError(`Enter the ${CODE_LENGTH} digits from the email.`);
        return;
      }
      void run(() => emailSignIn.verifyCode(sentTo ?? normalizeEmail(email), normalizeCode(code)), {
        unavailable: "Email sign-in isn't switched on yet.",
      });
    },
    backToIntro: () => {
      setCode('');
      setSentTo(null);
      goTo('intro');
    },
    changeEmail: () => {
      // `sentTo` stays, unlike in `backToIntro`, until the next code that is sent replaces it.
      setCode('');
      goTo('email');
    },
  };
}
