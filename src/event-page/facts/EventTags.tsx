/*
 * Shows an event's tags as a wrapping row of small labels in a section of their own. Without tags
 * it renders nothing, which also leaves out the section's rule and spacing.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { Section } from '@/event-page/Section';

export function EventTags({ tags }: { tags: readonly string[] }) {
  const colors = useSaltmereColors();
  if (tags.length === 0) return null;
  // The tags are keyed by position, so a tag that is listed twice still gets two distinct keys.
  return (
    <Section testID="event-tags">
      <View style={styles.row}>
        {tags.map((tag, index) => (
          <View key={index} style={[styles.tag, { backgroundColor: colors.accentSurface }]}>
            <Text color="accentText" type="caption">
              {tag}
            </Text>
          </View>
        ))}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.one },
  tag: {
    borderRadius: SaltmereRadius.tag,
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.half,
  },
});
