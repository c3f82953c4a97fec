/*
 * Draws an error as a problem notice; null, undefined and empty text draw nothing.
 */
import { Notice } from '@/design/parts/Notice';

export function ErrorNote({ error }: { error: string | null | undefined }) {
  return error ? <Notice testID="account-error" text={error} tone="problem" /> : null;
}
