import { StyleSheet, Text, View } from 'react-native';

import { formatShortEventDate } from '@/cards/event-wording';
import { useKeyedLoad } from '@/common/useKeyedLoad';
import { parseZonedDateKey } from '@/common/zoned-time';
import { type EventStatusNotice } from '@/data/event-status-notice';
import { type FavoritesRepository } from '@/data/favorites-repository';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface SavedEventNoticesProps {
  repository: FavoritesRepository | undefined;
  reloadToken: number;
}

/** What became of saved events that will not be on as listed. */
export function SavedEventNotices({ repository, reloadToken }: SavedEventNoticesProps) {
  const colors = useSaltmereColors();
  const { value: notices = [] } = useKeyedLoad({
    owner: repository,
    key: repository ? 'notices' : null,
    refresh: reloadToken,
    read: () => repository!.listStatusNotices(),
  });
  if (notices.length === 0) return null;

  return (
    <View
      style={[styles.notices, { backgroundColor: colors.urgentSurface }]}
      testID="saved-notices"
    >
      {notices.map((notice) => (
        <Text
          key={notice.id}
          style={[SaltmereType.meta, { color: colors.onUrgentSurface }]}
          testID={`saved-notice-${notice.id}`}
        >
          {noticeText(notice)}
        </Text>
      ))}
    </View>
  );
}

function noticeText({ kind, title, localDate, venueName }: EventStatusNotice): string {
  const day = localDate?.slice(0, 10);
  const date = day && parseZonedDateKey(day) && formatShortEventDate(day);
  const about = [title, date, venueName].filter(Boolean).join(' · ');
  return `${kind === 'postponed' ? 'Postponed' : 'Cancelled'}: ${about}`;
}

const styles = StyleSheet.create({
  notices: {
    borderRadius: SaltmereRadius.tile,
    gap: Spacing.two,
    padding: Spacing.three - Spacing.one,
  },
});
