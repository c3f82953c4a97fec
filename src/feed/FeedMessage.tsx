import { StyleSheet, Text, View } from 'react-native';

import { LighthouseSymbol } from '@/design/brand/LighthouseSymbol';
import { Button } from '@/design/buttons/Button';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useLiveRegion } from '@/platform/accessibility/live-region';

interface FeedMessageProps {
  title: string;
  body: string;
  action?: { label: string; onPress: () => void; testID: string };
  /** Read out when it comes up by itself. */
  announce?: boolean;
  testID: string;
}

/** Stands on the feed's canvas where its cards would be. */
export function FeedMessage({ title, body, action, announce, testID }: FeedMessageProps) {
  const colors = useSaltmereColors();
  useLiveRegion(announce ? `${title}. ${body}` : null);
  return (
    <View
      accessibilityLiveRegion={announce ? 'polite' : undefined}
      style={styles.block}
      testID={testID}
    >
      <LighthouseSymbol height={72} opacity={0.32} />
      <Text accessibilityRole="header" style={[styles.title, { color: colors.text }]}>
        {title}
      </Text>
      <Text style={[styles.body, { color: colors.canvasMuted }]}>{body}</Text>
      {action ? (
        <Button
          label={action.label}
          onPress={action.onPress}
          surface="canvas"
          testID={action.testID}
          variant="text"
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    gap: Spacing.two,
    paddingVertical: Spacing.five,
    paddingHorizontal: Spacing.three,
  },
  title: { ...SaltmereType.heading, marginTop: Spacing.two, textAlign: 'center' },
  body: { ...SaltmereType.body, textAlign: 'center', maxWidth: 420 },
});
