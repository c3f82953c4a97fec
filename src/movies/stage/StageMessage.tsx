/*
 * Fills the stage with a card when there is a message to show instead of posters: an icon, a
 * title, a body and, if given, a button. Title and body also go to the live region hook as one
 * string, so a changed message is passed on with both parts.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/design/buttons/Button';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { useLiveRegion } from '@/platform/accessibility/live-region';

interface StageMessageProps {
  title: string;
  body: string;
  /**
   * Without it no button is drawn. Its label and onPress are spread onto the button, whose testID
   * is the card's own with "-retry" added, whatever the label says.
   */
  action?: { label: string; onPress: () => void };
  testID: string;
}

export function StageMessage({ title, body, action, testID }: StageMessageProps) {
  const colors = useSaltmereColors();
  useLiveRegion(`${title}. ${body}`);
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[
        styles.card,
        { backgroundColor: colors.anchorSurface, borderColor: colors.anchorBorder },
      ]}
      testID={testID}
    >
      <SymbolIcon color={colors.onAnchorMuted} names={MOVIE_ICONS.film} size={32} />
      <Text color="onAnchor" style={styles.centered} type="heading">
        {title}
      </Text>
      <Text color="onAnchorMuted" style={styles.centered} type="meta">
        {body}
      </Text>
      {action && <Button {...action} style={styles.action} testID={`${testID}-retry`} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: Spacing.two,
    marginHorizontal: Spacing.three,
    padding: Spacing.four,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  centered: { textAlign: 'center' },
  action: { marginTop: Spacing.two },
});
