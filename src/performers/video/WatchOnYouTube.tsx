/*
 * Draws a text link and leaves the opening to `onPress`. The visible words are the same for each
 * video, so the title goes into the label that a screen reader says.
 */
import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { type ColorRole, Spacing } from '@/design/tokens';

interface WatchOnYouTubeProps {
  title: string;
  color: ColorRole;
  onPress: () => void;
  testID: string;
}

export function WatchOnYouTube({ title, color, onPress, testID }: WatchOnYouTubeProps) {
  return (
    <ButtonFrame
      accessibilityHint="Opens YouTube"
      accessibilityLabel={`Watch on YouTube: ${title}`}
      accessibilityRole="link"
      hitSlop={Spacing.two}
      onPress={onPress}
      style={styles.link}
      testID={testID}
    >
      <Text color={color} type="label">
        Watch on YouTube ↗
      </Text>
    </ButtonFrame>
  );
}

/**
 * The minimum height makes the one-line text easier to hit, and `hitSlop` widens the touch area
 * further without moving the layout.
 */
const styles = StyleSheet.create({ link: { minHeight: 44, justifyContent: 'center' } });
