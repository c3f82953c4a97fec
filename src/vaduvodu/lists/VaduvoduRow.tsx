/*
 * Draws one of the user's own Vaduvodus as a list row. The name, detail and status tag are worked
 * out first, because the same strings are both shown and handed to ListRow as its spoken parts.
 * Below the head come up to two preview titles and, where there is something to tell, the notes
 * from attention.
 */
import { StyleSheet, View } from 'react-native';

import { lineOf } from '@/common/line-of';
import { type VaduvoduSummary } from '@/data/vaduvodus/my-vaduvodu';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useLargeText } from '@/design/useLargeText';
import { type Attention } from '@/vaduvodu/lists/attention';
import { ListRow } from '@/vaduvodu/lists/ListRow';
import { isNoLongerShared } from '@/vaduvodu/lists/sections';
import { StatusTag } from '@/vaduvodu/lists/StatusTag';
import { sentOnLabel, statusLabel, summaryLine, vaduvoduName } from '@/vaduvodu/vaduvodu-words';

interface VaduvoduRowProps {
  vaduvodu: VaduvoduSummary;
  first: boolean;
  /** This phone has sent it to a friend. */
  shared: boolean;
  /**
   * Absent when nothing was read for this Vaduvodu; both notes are then left out of the row.
   */
  attention?: Attention;
  onPress?: () => void;
}

export function VaduvoduRow({ vaduvodu, first, shared, attention, onPress }: VaduvoduRowProps) {
  const { id, title, createdAt, status } = vaduvodu;
  // Large text changes the layout as well as the line count: the tag moves below the name, and the
  // name and detail may take two lines instead of one.
  const wraps = useLargeText();
  const lines = wraps ? 2 : 1;
  const name = vaduvoduName(title, createdAt);
  // Without a title, the name tells the day.
  const detail = lineOf(summaryLine(vaduvodu), title && sentOnLabel(createdAt));
  // An unavailable Vaduvodu with 3 events passes true as the second argument, while one with 0
  // events passes false, so the label can tell the two cases apart.
  const tag = statusLabel(status, isNoLongerShared(vaduvodu), shared);

  return (
    <ListRow
      first={first}
      onPress={onPress}
      prefix="my-vaduvodu"
      spoken={[name, detail, tag, attention?.changes, attention?.interest]}
      vaduvodu={vaduvodu}
    >
      <View style={wraps ? styles.stackedHead : styles.head}>
        <Text lines={lines} style={[partStyles.strong, !wraps && styles.name]}>
          {name}
        </Text>
        <StatusTag
          highlighted={status === 'active'}
          label={tag}
          testID={`my-vaduvodu-status-${id}`}
        />
      </View>
      <Text color="textMuted" lines={lines} type="meta">
        {detail}
      </Text>
      {vaduvodu.previewTitles.slice(0, 2).map((preview, place) => (
        <Text key={place} lines={1} type="meta">
          {preview}
        </Text>
      ))}
      {attention?.changes ? (
        <Text style={styles.attention} testID={`my-vaduvodu-changes-${id}`} type="meta">
          {attention.changes}
        </Text>
      ) : null}
      {attention?.interest ? (
        <Text
          color="accentText"
          style={styles.attention}
          testID={`my-vaduvodu-interest-${id}`}
          type="meta"
        >
          {attention.interest}
        </Text>
      ) : null}
    </ListRow>
  );
}

/**
 * The name takes the free width only in the side-by-side head, which keeps the tag at the far end.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  stackedHead: { alignItems: 'flex-start', gap: Spacing.half },
  name: { flex: 1 },
  attention: { fontWeight: '700' },
});
