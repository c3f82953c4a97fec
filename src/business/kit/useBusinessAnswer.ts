import { useBusinessRepository } from '@/auth/useBusinessRepository';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type BusinessRepository, type BusinessResult } from '@/data/business/business-repository';

/** One answer of the business repository; nothing until it has come. A null key asks nothing. */
export function useBusinessAnswer<Value>(
  key: string | null | undefined,
  ask: (repository: BusinessRepository, key: string) => Promise<BusinessResult<Value>>,
  refresh?: unknown,
) {
  const repository = useBusinessRepository();
  // The repository is made anew once the member is known, and what it asked before is dropped.
  const { value, reloading, reload } = useKeyedLoad(
    {
      owner: repository,
      key: repository && key ? key : null,
      refresh,
      read: () => ask(repository!, key!),
    },
    { newKey: 'clear' },
  );
  return { repository, answer: value, reloading, reload };
}
