/*
 * Draws a message on an urgent ground as live text, or nothing when there is no message.
 */
import { StyleSheet } from 'react-native';

import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** What is wrong with an answer, under its control. */
export function FieldProblem({ text, testID }: { text?: string | null; testID: string }) {
  const { urgentSurface } = useSaltmereColors();
  // Null, undefined and an empty string all draw nothing. The colour hook stays above this return,
  // since hooks must run on every render.
  if (!text) return null;
  return (
    <Text
      color="onUrgentSurface"
      live
      style={[styles.problem, { backgroundColor: urgentSurface }]}
      testID={testID}
      type="meta"
    >
      {text}
    </Text>
  );
}

/**
 * iOS rounds the ground behind a Text only when overflow is hidden.
 */
const styles = StyleSheet.create({
  problem: {
    paddingHorizontal: Spacing.three - Spacing.one,
    paddingVertical: Spacing.two,
    borderRadius: SaltmereRadius.tag,
    overflow: 'hidden',
  },
});
