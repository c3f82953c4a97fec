/*
 * Shows a text as a problem notice, and nothing while there is none.
 */
import { Notice } from '@/design/notices/Notice';

export function ProblemNotice({ text, testID }: { text?: string | null; testID: string }) {
  return text ? <Notice testID={testID} text={text} tone="problem" /> : null;
}
