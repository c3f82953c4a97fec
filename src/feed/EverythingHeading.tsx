/*
 * Heads the feed's full list with the selected day, read from the session so that it follows a
 * change of day.
 */
import { StyleSheet } from 'react-native';

import { Text } from '@/design/Text';
import { discoveryDayLabel } from '@/discovery/day-words';
import { useDiscoverySession } from '@/discovery/DiscoverySession';

export function EverythingHeading() {
  const { selectedDay } = useDiscoverySession();
  return (
    <Text
      accessibilityRole="header"
      color="canvasMuted"
      style={styles.heading}
      testID="feed-everything-heading"
      type="label"
    >
      {`Everything on ${discoveryDayLabel(selectedDay)}`}
    </Text>
  );
}

/**
 * The capitals are only a matter of style; the string itself stays in mixed case, as in
 * "Everything on Sun".
 */
const styles = StyleSheet.create({
  heading: { letterSpacing: 0.8, textTransform: 'uppercase' },
});
