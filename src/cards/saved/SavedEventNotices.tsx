/*
 * Loads the status notices for a member's saved events and lists them in an urgent box, one line
 * each. The load is keyed on the repository and repeated when the reload token changes.
 */
import { StyleSheet, View } from 'react-native';

import { formatShortEventDate } from '@/cards/event-words';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { lineOf } from '@/common/line-of';
import { parseZonedDateKey } from '@/common/zoned-time';
import { type EventStatusNotice } from '@/data/events/event-status-notice';
import { type FavoritesRepository } from '@/data/marks/favorites-repository';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface SavedEventNoticesProps {
  repository: FavoritesRepository | undefined;
  reloadToken: number;
}

/** What became of saved events that will not be on as listed. */
export function SavedEventNotices({ repository, reloadToken }: SavedEventNoticesProps) {
  const colors = useSaltmereColors();
  // The empty default covers loading and failure as well as having no notices, so in all three
  // cases nothing is drawn. The null key stands for having no repository, and the assertion in
  // read depends on no read being made then.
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
          color="onUrgentSurface"
          testID={`saved-notice-${notice.id}`}
          type="meta"
        >
          {noticeText(notice)}
        </Text>
      ))}
    </View>
  );
}

/**
 * Any kind other than "postponed" is worded as cancelled.
 */
function noticeText({ kind, title, localDate, venueName }: EventStatusNotice): string {
  const day = localDate?.slice(0, 10);
  // A day that does not parse is left out rather than printed: "2026-03-07" becomes "Sat, Mar 7",
  // while "soon" drops from the line.
  const date = day && parseZonedDateKey(day) && formatShortEventDate(day);
  const about = lineOf(title, date, venueName);
  return `${kind === 'postponed' ? 'Postponed' : 'Cancelled'}: ${about}`;
}

const styles = StyleSheet.create({
  notices: {
    borderRadius: SaltmereRadius.tile,
    gap: Spacing.two,
    padding: Spacing.three - Spacing.one,
  },
});
