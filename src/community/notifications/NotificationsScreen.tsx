/*
 * Shows a member’s notifications as a list, or a single message in its place when signed out,
 * loading, empty or failed. The screen obtains the repository and hands the state of
 * useNotifications to the list, which keeps none of its own. Pressing a row marks it read and then
 * calls back to the parent, which does the navigating.
 */
import { StyleSheet, View } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import {
  NOTIFICATIONS_EMPTY,
  NOTIFICATIONS_FAILED,
  NOTIFICATIONS_MARK_ALL,
  NOTIFICATIONS_SIGNED_OUT,
  NOTIFICATIONS_SUBTITLE,
  NOTIFICATIONS_TITLE,
} from '@/community/notifications/notification-words';
import { NotificationRow } from '@/community/notifications/NotificationRow';
import {
  type CreateNotificationsRepository,
  type NotificationsState,
  useNotifications,
  useNotificationsRepository,
} from '@/community/notifications/useNotifications';
import { type Notification } from '@/data/community/notifications-repository';
import { AccountPage } from '@/design/AccountPage';
import { TextLink } from '@/design/buttons/TextLink';
import { Loading } from '@/design/Loading';
import { PageNote } from '@/design/notices/PageNote';
import { Spacing } from '@/design/tokens';
import { PageMessage } from '@/friends/kit/PageMessage';

/**
 * Where a press on a row can lead. Without these a press still marks the notification read, and
 * goes nowhere.
 */
interface Ways {
  onOpenEvent?: (eventId: string, commentId: string | null) => void;
  onOpenFriends?: () => void;
}

interface NotificationsScreenProps extends Ways {
  onBack?: () => void;
  /**
   * A changed value asks for a new reading, as the test does by going from 0 to 1 to 2.
   */
  reloadToken?: number;
  createRepository?: CreateNotificationsRepository;
}

/** What other members made of the member’s notes and times, and who wants to be friends. */
export function NotificationsScreen({
  onBack,
  reloadToken,
  createRepository,
  ...ways
}: NotificationsScreenProps) {
  const { status } = useAuth();
  // Stands before the sign-in branch because hooks have to run on every render.
  const notifications = useNotifications(useNotificationsRepository(createRepository), reloadToken);
  return (
    <AccountPage
      backLabel="Account"
      onBack={onBack}
      subtitle={NOTIFICATIONS_SUBTITLE}
      testID="notifications-screen"
      title={NOTIFICATIONS_TITLE}
    >
      {status === 'signed-out' ? (
        <PageNote testID="notifications-signed-out" text={NOTIFICATIONS_SIGNED_OUT} />
      ) : (
        <NotificationsList {...ways} notifications={notifications} />
      )}
    </AccountPage>
  );
}

function NotificationsList(props: Ways & { notifications: NotificationsState }) {
  const { status, items, unread, markRead, markAllRead, reload } = props.notifications;
  // The status is looked at only while there is nothing to show. With items in hand, a failed
  // reload leaves the list standing and says nothing.
  if (items.length === 0) {
    if (status === 'loading') return <Loading testID="notifications-loading" />;
    if (status === 'ready') {
      return <PageNote testID="notifications-empty" text={NOTIFICATIONS_EMPTY} />;
    }
    // What is left is 'failed', the one case in which another try is offered.
    return (
      <PageMessage
        action={{ label: 'Try again', onPress: reload, testID: 'notifications-retry' }}
        testID="notifications-failed"
        text={NOTIFICATIONS_FAILED}
      />
    );
  }

  // The mark is set first and its sending is not waited for, so a slow connection doesn’t hold up
  // the navigation. A null commentId is passed on as it is: the event opens without a particular
  // note.
  function open({ id, eventId, commentId }: Notification) {
    markRead(id);
    if (eventId === null) props.onOpenFriends?.();
    else props.onOpenEvent?.(eventId, commentId);
  }
  // The count already includes marks made on this screen, so “Mark all read” goes away as soon as
  // it is pressed.
  return (
    <View style={styles.list} testID="notifications-list">
      {unread > 0 && (
        <View style={styles.markAll}>
          <TextLink
            label={NOTIFICATIONS_MARK_ALL}
            onPress={markAllRead}
            testID="notifications-mark-all"
          />
        </View>
      )}
      {items.map((item) => (
        <NotificationRow key={item.id} notification={item} onPress={() => open(item)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: Spacing.two },
  markAll: { alignSelf: 'flex-end' },
});
