import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';

export type PageLoad<T> = { retry: () => void } & (
  { status: 'loading' } | { status: 'failed' } | { status: 'listed'; value: T; refreshing: boolean }
);

/**
 * The read of a page that shows one state at a time. A new key shows "loading" at once. A retry is
 * seen, and so is its failure; a `refresh` is silent, and leaves the page as it is when it fails.
 */
export function usePageLoad<T>(request: Parameters<typeof useKeyedLoad<T>>[0]): PageLoad<T> {
  const { value, failed, reloading, reload } = useKeyedLoad(request, {
    newKey: 'clear',
    failure: 'keep-on-refresh',
  });
  if (value !== undefined) return { status: 'listed', value, refreshing: reloading, retry: reload };
  return { status: failed && !reloading ? 'failed' : 'loading', retry: reload };
}
