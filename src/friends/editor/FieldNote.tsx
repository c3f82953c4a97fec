/*
 * Renders the line under a field: the problem as a live, bold text if there is one, otherwise the
 * quiet hint, and nothing at all when both are missing or empty.
 */
import { StyleSheet } from 'react-native';

import { Text } from '@/design/Text';

interface FieldNoteProps {
  problem: string | null;
  /** The hint, while there is no problem. */
  quiet?: string;
  testID: string;
}

export function FieldNote({ problem, quiet, testID }: FieldNoteProps) {
  if (problem) {
    return (
      <Text color="onUrgentSurface" live style={styles.problem} testID={testID} type="meta">
        {problem}
      </Text>
    );
  }
  return quiet ? (
    <Text color="textMuted" type="caption">
      {quiet}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({ problem: { fontWeight: '700' } });
