/*
 * Draws the bordered box that posts and candidates sit in, and a fixture banner made from that
 * same box. Sizes are fixed in the style sheet, while colours come from a hook at render.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { BUSINESS_CONNECTIONS_COPY } from '@/business-connections/words/connections-words';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * The caller's style comes last in the array, so it wins over the box's own padding, gap and
 * border.
 */
export function PostBox({ style, ...view }: ViewProps) {
  const { border } = useSaltmereColors();
  return <View {...view} style={[styles.box, { borderColor: border }, style]} />;
}

export function FixtureBanner({ testID }: { testID: string }) {
  const { urgentSurface } = useSaltmereColors();
  return (
    <PostBox style={{ backgroundColor: urgentSurface }} testID={testID}>
      <Text color="onUrgentSurface" style={styles.heavy} type="meta">
        {BUSINESS_CONNECTIONS_COPY.fixtureBanner}
      </Text>
    </PostBox>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: Spacing.two,
    padding: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
  },
  heavy: { fontWeight: '800' },
});
