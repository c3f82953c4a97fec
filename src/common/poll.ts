export interface Polling<Answer> {
  /** What the first read waits for: milliseconds, or other work. */
  after: number | Promise<unknown>;
  /** From an answer to the next read, so that reads never overlap. */
  everyMs: number;
  limit: number;
  /** Must not reject. */
  read: () => Promise<Answer>;
  /** True ends the polling, as the last read does anyway. */
  hear: (answer: Answer, isLast: boolean) => boolean;
}

/** Gives the way to stop, after which nothing is read or heard. */
export function startPolling<Answer>(polling: Polling<Answer>): () => void {
  const { after, everyMs, limit, read, hear } = polling;
  let stopped = false;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function ask(count: number) {
    if (stopped) return;
    const answer = await read();
    if (stopped) return;
    const isLast = count >= limit;
    if (!hear(answer, isLast) && !isLast) timer = setTimeout(() => ask(count + 1), everyMs);
  }

  if (typeof after !== 'number') void after.then(() => ask(1));
  else if (after === 0) void ask(1);
  else timer = setTimeout(() => ask(1), after);
  return () => {
    stopped = true;
    clearTimeout(timer);
  };
}
