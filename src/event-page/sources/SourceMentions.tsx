import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { type EventSourceLink } from '@/data/event-sources-repository';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { OutsideLink } from '@/event-page/OutsideLink';

export const MENTIONS_NOTE =
  'Places Saltmere found this event. Some listings may repeat the same announcement.';

/** Every place that mentions the event, folded away. One alone says nothing new. */
export function SourceMentions({ mentions }: { mentions: readonly EventSourceLink[] }) {
  const colors = useSaltmereColors();
  const [unfolded, setUnfolded] = useState(false);
  const count = mentions.length;
  if (count < 2) return null;
  return (
    <View>
      <Pressable
        accessibilityHint={
          unfolded ? 'Hides the list' : 'Shows every place Saltmere found this event'
        }
        accessibilityLabel={unfolded ? 'Hide all sources' : `Show all ${count} sources`}
        accessibilityRole="button"
        aria-expanded={unfolded}
        onPress={() => setUnfolded(!unfolded)}
        style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
        testID="event-sources-toggle"
      >
        <Text style={[SaltmereType.label, { color: colors.accentText }]}>
          {unfolded ? 'Hide sources ▴' : `Show all ${count} ▾`}
        </Text>
      </Pressable>
      {unfolded && (
        <View style={styles.list} testID="event-sources-list">
          {mentions.map((mention, index) => (
            <Mention key={index} mention={mention} />
          ))}
          <Text style={[SaltmereType.caption, { color: colors.textMuted }]}>{MENTIONS_NOTE}</Text>
        </View>
      )}
    </View>
  );
}

function Mention({ mention: { label, name, url } }: { mention: EventSourceLink }) {
  const colors = useSaltmereColors();
  return (
    <View style={[styles.mention, { borderLeftColor: colors.border }]}>
      <Text style={[SaltmereType.label, { color: colors.text }]}>{label}</Text>
      <Text numberOfLines={1} style={[SaltmereType.meta, { color: colors.textMuted }]}>
        {name}
      </Text>
      {url && (
        <OutsideLink accessibilityLabel={`Open ${label}, ${name}`} label="Open ›" url={url} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  toggle: { alignSelf: 'flex-start', minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  list: { gap: Spacing.three },
  mention: { borderLeftWidth: 1, paddingLeft: Spacing.three - Spacing.one },
});
