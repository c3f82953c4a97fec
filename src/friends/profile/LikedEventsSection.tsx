/*
 * Shows liked events in a card, on one's own profile or another member's. For another member the
 * card appears only once there is at least one event, so loading and emptiness are not seen there.
 * One's own card is drawn in every case: it adds a button telling whether the list is shared, and
 * moves from the loading sign to the empty text or the rows when events turns from null into a
 * list.
 */
import { StyleSheet, View } from 'react-native';

import { type LikedEvent } from '@/data/members/member-records';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Loading } from '@/design/Loading';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { LikedEventRow } from '@/friends/profile/LikedEventRow';
import {
  LIKED_EMPTY,
  LIKED_PRIVATE,
  LIKED_SHARED,
  LIKED_TITLE,
} from '@/friends/profile/profile-words';
import { useOptionalNow } from '@/shell/now';

interface LikedEventsSectionProps {
  /** Null while they are read. */
  events: LikedEvent[] | null;
  /** One’s own section is there when it is empty too, and says who sees it. */
  own?: boolean;
  /**
   * Matters only together with own, where it picks the words and colours of the sharing button.
   */
  shared?: boolean;
  onOpenEvent?: (eventId: string) => void;
  /**
   * Called by the sharing button, so it is of use only with own.
   */
  onChangeSharing?: () => void;
}

export function LikedEventsSection({
  events,
  own = false,
  shared = false,
  onOpenEvent,
  onChangeSharing,
}: LikedEventsSectionProps) {
  const colors = useSaltmereColors();
  // Taken once for the whole list, so that its rows agree. The device clock fills in where
  // useOptionalNow has nothing to give.
  const now = useOptionalNow() ?? new Date();
  // Catches null and an empty list alike, as the length is then undefined or 0. The loading and
  // empty branches below are therefore reached only with own.
  if (!own && !events?.length) return null;

  return (
    <Card testID="liked-events">
      <View style={styles.header}>
        <Text accessibilityRole="header" type="heading">
          {LIKED_TITLE}
        </Text>
        {own ? (
          <ButtonFrame
            accessibilityHint="Opens Edit profile"
            hitSlop={Spacing.two}
            onPress={onChangeSharing}
            style={[
              styles.sharing,
              { backgroundColor: shared ? colors.accentSurface : colors.urgentSurface },
            ]}
            testID="liked-events-sharing"
          >
            <Text color={shared ? 'onAccentSurface' : 'onUrgentSurface'} type="label">
              {shared ? LIKED_SHARED : LIKED_PRIVATE}
            </Text>
          </ButtonFrame>
        ) : null}
      </View>
      {events === null ? (
        <Loading testID="liked-events-loading" />
      ) : events.length === 0 ? (
        <Text color="textMuted" testID="liked-events-empty" type="body">
          {LIKED_EMPTY}
        </Text>
      ) : (
        <View style={styles.rows}>
          {events.map((event, index) => (
            <LikedEventRow
              key={event.eventId}
              event={event}
              first={index === 0}
              now={now}
              onOpenEvent={onOpenEvent}
            />
          ))}
        </View>
      )}
    </Card>
  );
}

/**
 * The header may wrap, so a long title or large text sends the sharing button to the next line
 * instead of squeezing it. The negative margin on rows takes back part of the padding that the
 * first and last rows bring with them.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Spacing.two,
  },
  sharing: {
    flexShrink: 1,
    paddingHorizontal: Spacing.three - Spacing.one,
    paddingVertical: Spacing.two - Spacing.half,
    borderRadius: SaltmereRadius.pill,
  },
  rows: { marginVertical: -Spacing.two },
});
