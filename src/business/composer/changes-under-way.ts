import { withTimeout } from '@/common/time-limit';

/** The newest change sent of each draft, by its client key, and of each event, by its id. */
const changes = new Map<string, Promise<unknown>>();

export function rememberChange<Answer>(id: string, answer: Promise<Answer>): Promise<Answer> {
  changes.set(id, answer);
  return answer;
}

/** What opens without a change that is still on its way would undo it at its next save. */
export async function waitForChange(id = ''): Promise<void> {
  const change = changes.get(id);
  if (change) await withTimeout(change, 10_000).catch(() => {});
}
