/*
 * Lays out a landing page section: an icon beside a title and subtitle, with the caller's content
 * below. It holds no state and places its children as given, so a caller with nothing to show must
 * leave out the whole section.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface LandingSectionProps {
  icon: SymbolNames;
  title: string;
  subtitle: string;
  /**
   * Marks the outer view, so a test can find the heading and the content under one id.
   */
  testID: string;
  children: ReactNode;
}

export function LandingSection({ icon, title, subtitle, testID, children }: LandingSectionProps) {
  const colors = useSaltmereColors();
  return (
    <View style={styles.section} testID={testID}>
      <View style={styles.head}>
        <SymbolIcon color={colors.accentStrong} names={icon} size={22} />
        <View style={styles.words}>
          <Text accessibilityRole="header" color="onAnchor" type="eventTitle">
            {title}
          </Text>
          <Text color="onAnchorMuted" type="meta">
            {subtitle}
          </Text>
        </View>
      </View>
      {children}
    </View>
  );
}

/**
 * The flex on words bounds the text to the width left by the icon, so long titles wrap instead of
 * running off the row.
 */
const styles = StyleSheet.create({
  section: { gap: Spacing.three - Spacing.one, marginTop: Spacing.two },
  head: { flexDirection: 'row', gap: Spacing.two },
  words: { flex: 1, gap: Spacing.half },
});
