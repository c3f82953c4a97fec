/*
 * Draws a header, and under it a muted subtitle when one is given.
 */
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface SectionHeadingProps {
  title: string;
  subtitle?: string;
  testID?: string;
  subtitleTestID?: string;
}

/** Names a section of a screen. */
export function SectionHeading({ title, subtitle, testID, subtitleTestID }: SectionHeadingProps) {
  const heading = (
    <Text accessibilityRole="header" testID={testID} type="heading">
      {title}
    </Text>
  );
  // An empty subtitle counts as none. The heading then comes back without the column, so the
  // caller lays out the text itself and no gap is added.
  if (!subtitle) return heading;

  return (
    <View style={styles.column}>
      {heading}
      <Text color="textMuted" testID={subtitleTestID} type="meta">
        {subtitle}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: Spacing.half } });
