import { StyleSheet, Text, type TextStyle, View } from 'react-native';

import { formatEventTimeRange, isUnlistedTimeLabel, keepTimesWhole } from '@/cards/event-wording';
import { type Event } from '@/data/events/event';
import { communityTimeTag } from '@/data/events/event-traits';
import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface CardTimeProps {
  event: Event;
  now: Date;
  /** Says the time in other words. */
  label?: string;
  variant?: 'card' | 'deck';
  testID?: string;
  tagTestID?: string;
}

/** When an event is, and whose word that is when members supplied it. */
export function CardTime({
  event,
  now,
  label,
  variant = 'card',
  testID,
  tagTestID,
}: CardTimeProps) {
  const colors = useSaltmereColors();
  const unlisted = isUnlistedTimeLabel(event, now);
  const tag = communityTimeTag(event);
  return (
    <View style={styles.row}>
      <Text
        numberOfLines={2}
        style={[
          styles[variant],
          variant === 'card' && unlisted && styles.unlisted,
          { color: unlisted ? colors.textMuted : colors.accentText },
        ]}
        testID={testID}
      >
        {keepTimesWhole(label ?? formatEventTimeRange(event, now))}
      </Text>
      {tag && (
        <Text style={[styles[variant], styles.tag, { color: colors.textMuted }]} testID={tagTestID}>
          {` · ${tag}`}
        </Text>
      )}
    </View>
  );
}

const card: TextStyle = {
  ...SaltmereType.label,
  fontSize: 14,
  fontWeight: '800',
  letterSpacing: 0.2,
};

const styles = StyleSheet.create({
  row: { alignItems: 'baseline', flexDirection: 'row', flexShrink: 1, flexWrap: 'wrap' },
  card,
  deck: { fontSize: 13, fontWeight: '600', lineHeight: 17 },
  unlisted: { fontWeight: '700' },
  tag: { fontWeight: '600' },
});
