/*
 * Loads a member’s notifications and lays the marks made on this device over them. The loaded
 * value itself is left alone: marks are a separate list of ids, and items and unread are worked
 * out from both on each render.
 */
import { useMemberRepository } from '@/auth/useMemberRepository';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import {
  createDefaultNotificationsRepository,
  type Notification,
  type NotificationsRepository,
} from '@/data/community/notifications-repository';

export type CreateNotificationsRepository = typeof createDefaultNotificationsRepository;

export interface NotificationsState {
  status: 'loading' | 'ready' | 'failed';
  items: readonly Notification[];
  unread: number;
  markRead: (id: string) => void;
  markAllRead: () => void;
  reload: () => void;
}

export function useNotificationsRepository(
  create: CreateNotificationsRepository = createDefaultNotificationsRepository,
): NotificationsRepository | undefined {
  return useMemberRepository(create);
}

/** One member’s notifications. A mark shows at once, and stands until the next reading. */
export function useNotifications(
  repository: NotificationsRepository | undefined,
  reloadToken?: unknown,
): NotificationsState {
  // Without a repository the key is null, and read relies on not being called then.
  const { value, failed, reload } = useKeyedLoad({
    owner: repository,
    key: repository ? 'notifications' : null,
    refresh: reloadToken,
    read: () => repository!.list(),
  });
  // Owned by the loaded value, so a new reading starts with no marks and its own read flags count
  // again.
  const [marked, setMarked] = useOwnedState<readonly string[]>(value, []);
  const items = (value ?? []).map((item) =>
    marked.includes(item.id) ? { ...item, read: true } : item,
  );
  // An empty array is truthy, so a member with no notifications is 'ready' and not 'loading' for
  // ever.
  const settled = repository && !value ? 'loading' : 'ready';

  // Called without ids for all of them. A failure is dropped, and the mark stays on screen until a
  // reading says otherwise.
  function send(ids?: string[]) {
    repository?.markRead(ids).catch(() => {});
  }

  return {
    status: failed ? 'failed' : settled,
    items,
    unread: items.filter(({ read }) => !read).length,
    markRead: (id) => {
      setMarked([...marked, id]);
      send([id]);
    },
    markAllRead: () => {
      // Locally only the loaded items can be marked, while the request names none.
      setMarked(items.map(({ id }) => id));
      send();
    },
    reload,
  };
}
