/*
 * Sets a header and an optional subtitle above whatever content it is given, with the same spacing
 * for each section of the page.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface FilmSectionProps {
  title: string;
  /**
   * Its test id is derived from the section's: "film-cast" gives "film-cast-subtitle". An empty
   * string counts as none.
   */
  subtitle?: string;
  testID: string;
  children: ReactNode;
}

export function FilmSection({ title, subtitle, testID, children }: FilmSectionProps) {
  return (
    <View style={styles.section} testID={testID}>
      <View>
        <Text accessibilityRole="header" style={styles.title} type="heading">
          {title}
        </Text>
        {subtitle ? (
          <Text color="textMuted" testID={`${testID}-subtitle`} type="meta">
            {subtitle}
          </Text>
        ) : null}
      </View>
      {children}
    </View>
  );
}

/**
 * The gap parts the heading block from the content; title and subtitle share an inner view, so it
 * does not come between them.
 */
const styles = StyleSheet.create({
  section: { gap: Spacing.two + Spacing.half },
  title: { fontSize: 19, lineHeight: 24, fontWeight: '800' },
});
