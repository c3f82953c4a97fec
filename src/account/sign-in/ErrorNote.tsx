/*
 * Gives the sign-in screens' error text one shared test ID.
 */
import { ProblemNotice } from '@/design/notices/ProblemNotice';

export function ErrorNote({ error }: { error: string | null | undefined }) {
  return <ProblemNotice testID="account-error" text={error} />;
}
