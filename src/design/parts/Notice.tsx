/*
 * Shows one text in a coloured box with one of two tones. A single flag taken from the tone drives
 * the role, the live setting, both colours and the announcement, so these can't disagree. Its
 * NoticeTone is separate from the one in the notices folder and has no caution.
 */
import { StyleSheet, Text, View } from 'react-native';

import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useLiveRegion } from '@/platform/live-region';

export type NoticeTone = 'problem' | 'info';

interface NoticeProps {
  text: string;
  tone: NoticeTone;
  testID?: string;
}

export function Notice({ text, tone, testID }: NoticeProps) {
  const colors = useSaltmereColors();
  const problem = tone === 'problem';
  // Called whatever the tone, as a hook must be; an info text passes null instead.
  useLiveRegion(problem ? text : null);

  return (
    <View
      accessibilityRole={problem ? 'alert' : 'text'}
      accessible
      aria-live={problem ? 'assertive' : undefined}
      style={[
        styles.box,
        { backgroundColor: problem ? colors.urgentSurface : colors.accentSurface },
      ]}
      testID={testID}
    >
      <Text style={[styles.text, { color: problem ? colors.onUrgentSurface : colors.text }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    paddingHorizontal: Spacing.three - Spacing.half,
    paddingVertical: Spacing.three - Spacing.one,
    borderRadius: SaltmereRadius.tile,
  },
  text: { fontSize: 14, lineHeight: 20, fontWeight: '600' },
});
