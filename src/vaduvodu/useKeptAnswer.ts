import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';

type Request<Answer> = Parameters<typeof useKeyedLoad<Answer>>[0];

const FAILED = { outcome: 'failed' } as const;

/**
 * The read of a part of a page that stays in sight while it is read again. Whoever merely comes back
 * without a connection finds it as it was; a failed reload shows.
 */
export function useKeptAnswer<Answer extends { outcome: string }>(request: Request<Answer>) {
  const { value, failed, ...load } = useKeyedLoad(
    {
      ...request,
      async read() {
        const answer = await request.read();
        if (answer.outcome === 'failed') throw new Error('It could not be read.');
        return answer;
      },
    },
    { failure: 'keep-on-refresh' },
  );
  return { ...load, value: value ?? (failed ? FAILED : undefined) };
}
