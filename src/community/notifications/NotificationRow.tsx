/*
 * Draws one notification as a pressable row: an icon for its kind, a sentence about what happened,
 * a muted line beneath it, and a dot while it is unread. The wording comes from
 * notification-words, so the row itself settles the colours, the dot and the spoken label. It
 * keeps no state: the parent passes a changed notification once one is read, and the row redraws
 * from its read flag.
 */
import { StyleSheet, View } from 'react-native';

import { COMMUNITY_ICONS } from '@/community/community-icons';
import {
  NOTIFICATION_FRIENDS_LINE,
  notificationHint,
  notificationText,
} from '@/community/notifications/notification-words';
import { type Notification } from '@/data/community/notifications-repository';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Looked up by kind below, so a new kind of notification needs an entry here as well as a case in
 * notificationText.
 */
const ICONS = {
  'comment-helpful': COMMUNITY_ICONS.upvoted,
  'comment-reply': COMMUNITY_ICONS.reply,
  'time-confirmed': COMMUNITY_ICONS.confirmed,
  'time-disputed': COMMUNITY_ICONS.doubted,
  'friend-request': COMMUNITY_ICONS.newPerson,
  'friend-accepted': COMMUNITY_ICONS.people,
};

interface NotificationRowProps {
  notification: Notification;
  onPress: () => void;
}

export function NotificationRow({ notification, onPress }: NotificationRowProps) {
  const colors = useSaltmereColors();
  const { id, kind, eventId, eventTitle, read } = notification;
  const sentence = notificationText(notification);
  // A null eventId marks a notification about friends. An event without a title leaves this line
  // empty.
  const about = eventId === null ? NOTIFICATION_FRIENDS_LINE : (eventTitle ?? '');
  // The label says in words what colour and dot show the eye: an unread row reads “New. 2 locals
  // disagree with your 12:05 PM, Gumbo”, and the same without “New.” once it is read. The screen’s
  // test finds its row by this exact text.
  return (
    <ButtonFrame
      accessibilityHint={notificationHint(notification)}
      accessibilityLabel={`${read ? '' : 'New. '}${sentence}, ${about}`}
      onPress={onPress}
      style={[
        styles.row,
        read
          ? { backgroundColor: colors.surface, borderColor: colors.border }
          : { backgroundColor: colors.communitySurface, borderColor: colors.communityBorder },
      ]}
      testID={`notification-${id}`}
    >
      <SymbolIcon color={colors.beaconAction} names={ICONS[kind]} size={20} weight="semibold" />
      <View style={styles.words}>
        <Text style={styles.sentence} type="body">
          {sentence}
        </Text>
        <Text color="textMuted" lines={1} type="meta">
          {about}
        </Text>
      </View>
      {!read && (
        <View
          style={[styles.dot, { backgroundColor: colors.beaconAction }]}
          testID={`notification-unread-${id}`}
        />
      )}
    </ButtonFrame>
  );
}

/**
 * The words take all the width that icon and dot leave, which keeps the dot at the far edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: Spacing.three,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  words: { flex: 1, gap: Spacing.half },
  sentence: { fontWeight: '700' },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
