/*
 * Lays out a centred symbol, title, text and optional button in place of the feed's cards. It
 * decides nothing itself: callers supply the words, the action and whether the message is
 * announced.
 */
import { StyleSheet, View } from 'react-native';

import { LighthouseSymbol } from '@/design/brand/LighthouseSymbol';
import { Button } from '@/design/buttons/Button';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useLiveRegion } from '@/platform/accessibility/live-region';

interface FeedMessageProps {
  title: string;
  body: string;
  /**
   * Leave it out where no press could help; the button then disappears altogether.
   */
  action?: { label: string; onPress: () => void; testID: string };
  /** Read out when it comes up by itself. */
  announce?: boolean;
  testID: string;
}

/** Stands on the feed's canvas where its cards would be. */
export function FeedMessage({ title, body, action, announce, testID }: FeedMessageProps) {
  // The hook runs on every render, as hooks must, and gets null when there is nothing to say.
  // Title and body are joined into one sentence run, such as "Nothing on yet. No events for this
  // day…", so they are heard together.
  useLiveRegion(announce ? `${title}. ${body}` : null);
  return (
    <View
      accessibilityLiveRegion={announce ? 'polite' : undefined}
      style={styles.block}
      testID={testID}
    >
      <LighthouseSymbol height={72} opacity={0.32} />
      <Text accessibilityRole="header" style={styles.title} type="heading">
        {title}
      </Text>
      <Text color="canvasMuted" style={styles.body} type="body">
        {body}
      </Text>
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

/**
 * The body stops at 420 wide, which keeps its lines short on a tablet.
 */
const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    gap: Spacing.two,
    paddingVertical: Spacing.five,
    paddingHorizontal: Spacing.three,
  },
  title: { marginTop: Spacing.two, textAlign: 'center' },
  body: { textAlign: 'center', maxWidth: 420 },
});
