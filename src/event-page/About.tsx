/*
 * Shows a description, cut to a few lines with a button to unfold it when it counts as long.
 * Whether it is long is decided from the text alone, not from measured layout, so the button is
 * there from the first render.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { ABOUT_FOLDED_LINES, isLongDescription } from '@/event-page/description-fold';

export function About({ description }: { description: string }) {
  const [unfolded, setUnfolded] = useState(false);
  const long = isLongDescription(description);
  // A short text is never cut, since it has no button to unfold it.
  const folded = long && !unfolded;
  const toggle = unfolded ? 'Show less' : 'Read more';
  return (
    <View>
      <Text
        numberOfLines={folded ? ABOUT_FOLDED_LINES : undefined}
        testID="event-about"
        type="body"
      >
        {description}
      </Text>
      {long && (
        <ButtonFrame
          accessibilityLabel={toggle}
          aria-expanded={unfolded}
          onPress={() => setUnfolded(!unfolded)}
          style={styles.toggle}
          testID="event-about-toggle"
        >
          <Text color="accentText" type="label">
            {toggle}
          </Text>
        </ButtonFrame>
      )}
    </View>
  );
}

/**
 * Keeps the touch area at least 44 points each way, though the label itself is smaller.
 */
const styles = StyleSheet.create({
  toggle: { alignSelf: 'flex-start', minWidth: 44, minHeight: 44, justifyContent: 'center' },
});
