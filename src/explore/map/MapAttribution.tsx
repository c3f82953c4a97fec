import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { openUrl } from '@/platform/outside/links';

export const OPENSTREETMAP_ATTRIBUTION = '© OpenStreetMap contributors';
export const OPENSTREETMAP_COPYRIGHT_URL = 'https://www.openstreetmap.org/copyright';

export function MapAttribution({ styleCredit }: { styleCredit?: string }) {
  const colors = useSaltmereColors();
  // A missing or empty styleCredit is dropped before the join, so no stray space leads the text:
  // "X" gives "X © OpenStreetMap contributors", undefined gives "© OpenStreetMap contributors"
  // alone. The same string is shown and spoken.
  const credit = [styleCredit, OPENSTREETMAP_ATTRIBUTION].filter(Boolean).join(' ');
  return (
    <ButtonFrame
      accessibilityLabel={`${credit}. Opens the OpenStreetMap copyright page`}
      accessibilityRole="link"
      hitSlop={8}
      onPress={() => void openUrl(OPENSTREETMAP_COPYRIGHT_URL).catch(() => {})}
      style={[styles.pill, { backgroundColor: colors.surface }]}
      testID="map-attribution"
    >
      <Text numberOfLines={1} style={styles.credit}>
        {credit}
      </Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: Spacing.two,
    right: Spacing.two,
    paddingHorizontal: Spacing.one,
    paddingVertical: 1,
    borderRadius: 4,
    opacity: 0.85,
  },
  credit: { fontSize: 10, lineHeight: 13 },
});
