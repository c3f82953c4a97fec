import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';

/** A read that tells its failures as values. There is no answer while it is asked, or asked again. */
export function useAnswer<Answer>(request: Parameters<typeof useKeyedLoad<Answer>>[0]) {
  const { value, loading, reload } = useKeyedLoad(request, { newKey: 'clear' });
  return { answer: loading ? undefined : value, retry: reload };
}
