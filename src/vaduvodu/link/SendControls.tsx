/*
 * Draws the button that makes a link and explains a failed attempt above it. All state comes from
 * `making`, whose `problem` picks both the message and the button: sign in, try again or the usual
 * label. The first link gets the primary look, a further one the secondary.
 */
import { Button } from '@/design/buttons/Button';
import { FailureNote } from '@/design/notices/FailureNote';
import {
  SEND_PROBLEM_TEXT,
  VADUVODU_CREATE_LINK,
  VADUVODU_CREATE_LINK_HINT,
  VADUVODU_CREATING_LINK,
  VADUVODU_SEND_AS_NEW,
  VADUVODU_SEND_AS_NEW_HINT,
  type VaduvoduSendProblem,
} from '@/vaduvodu/link/link-words';
import { type LinkMaking } from '@/vaduvodu/link/useLinkMaking';
import { SHARE_ICON } from '@/vaduvodu/vaduvodu-icons';

const FIRST = {
  variant: 'primary',
  label: VADUVODU_CREATE_LINK,
  hint: VADUVODU_CREATE_LINK_HINT,
} as const;
const ANOTHER = {
  variant: 'secondary',
  label: VADUVODU_SEND_AS_NEW,
  hint: VADUVODU_SEND_AS_NEW_HINT,
} as const;

export function SendProblem({ problem }: { problem: VaduvoduSendProblem }) {
  return <FailureNote testID="vaduvodu-send-problem" text={SEND_PROBLEM_TEXT[problem]} />;
}

/** The button that makes the link, under what stood in its way. `another` is for a second link. */
export function SendControls({ making, another }: { making: LinkMaking; another?: boolean }) {
  const { canSend, problem, sending } = making;
  // Hides the problem text along with the button.
  if (!canSend) return null;
  const { variant, label, hint } = another ? ANOTHER : FIRST;
  // Also the accessibility label, so the spoken name holds still while the visible label changes
  // during sending.
  const name = problem === 'failed' ? 'Try again' : label;
  // The problem 'nothing' shows no message and leaves the usual button. 'sign-in' shows its
  // message and swaps the button for one that calls `signIn`, in the same variant.
  return (
    <>
      {problem && problem !== 'nothing' && <SendProblem problem={problem} />}
      {problem === 'sign-in' ? (
        <Button
          accessibilityHint="Opens Account to sign in, then brings you back here"
          label="Sign in"
          onPress={making.signIn}
          size="large"
          testID="vaduvodu-sign-in"
          variant={variant}
        />
      ) : (
        <Button
          accessibilityHint={hint}
          accessibilityLabel={name}
          busy={sending}
          icon={SHARE_ICON}
          label={sending ? VADUVODU_CREATING_LINK : name}
          onPress={making.send}
          size="large"
          testID="vaduvodu-send"
          variant={variant}
        />
      )}
    </>
  );
}
