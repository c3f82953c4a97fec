import { StyleSheet, Text, View } from 'react-native';

import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface SectionHeadingProps {
  title: string;
  subtitle?: string;
  testID?: string;
  subtitleTestID?: string;
}

/** Names a section of a screen. */
export function SectionHeading({ title, subtitle, testID, subtitleTestID }: SectionHeadingProps) {
  const colors = useSaltmereColors();
  const heading = (
    <Text
      accessibilityRole="header"
      style={[SaltmereType.heading, { color: colors.text }]}
      testID={testID}
    >
      {title}
    </Text>
  );
  if (!subtitle) return heading;

  return (
    <View style={styles.column}>
      {heading}
      <Text style={[SaltmereType.meta, { color: colors.textMuted }]} testID={subtitleTestID}>
        {subtitle}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: Spacing.half } });
