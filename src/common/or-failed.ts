/** An error of a repository counts as its outcome "failed". */
export function orFailed<Answer>(asked: Promise<Answer>): Promise<Answer | { outcome: 'failed' }> {
  return asked.catch(() => ({ outcome: 'failed' }) as const);
}
