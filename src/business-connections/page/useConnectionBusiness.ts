import { useBusinessRepository } from '@/auth/useBusinessRepository';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { businessPagesEnabled } from '@/data/business/business-release';

interface BusinessLookup {
  /** Of the Page’s business, when this member manages it. */
  ownId?: string;
  /** Only an answer says so: a lookup that failed knows nothing. */
  hasNone: boolean;
}

/** The business of a connected Page. `justMade` stands for it until the backend has answered. */
export function useConnectionBusiness(
  connectionId: string | undefined,
  justMade: string | undefined,
  reloadToken: number,
): BusinessLookup {
  const repository = useBusinessRepository();
  const { value } = useKeyedLoad(
    {
      owner: repository,
      key: connectionId && repository && businessPagesEnabled() ? connectionId : null,
      refresh: reloadToken,
      read: async () => {
        const answer = await repository!.forConnection(connectionId!);
        if (!answer.ok) throw new Error(answer.reason);
        return answer.value;
      },
    },
    { newKey: 'clear' },
  );

  if (value === undefined) return { ownId: justMade || undefined, hasNone: false };
  return { ownId: value?.managedHere === false ? undefined : value?.id, hasNone: value === null };
}
