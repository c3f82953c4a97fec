import { StyleSheet, type TextStyle, View } from 'react-native';

import { formatEventTimeRange, isUnlistedTimeLabel, keepTimesWhole } from '@/cards/event-words';
import { type Event } from '@/data/events/event';
import { communityTimeTag } from '@/data/events/event-traits';
import { Text } from '@/design/Text';
import { SaltmereType } from '@/design/tokens';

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
  const unlisted = isUnlistedTimeLabel(event, now);
  const tag = communityTimeTag(event);
  return (
    <View style={styles.row}>
      <Text
        color={unlisted ? 'textMuted' : 'accentText'}
        numberOfLines={2}
        style={[styles[variant], variant === 'card' && unlisted && styles.unlisted]}
        testID={testID}
      >
        {keepTimesWhole(label ?? formatEventTimeRange(event, now))}
      </Text>
      {tag && (
        <Text color="textMuted" style={[styles[variant], styles.tag]} testID={tagTestID}>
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
