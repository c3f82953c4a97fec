/*
 * Shows one text in a filled box whose colours, role and announcement all follow from the tone.
 * Problem and caution share the urgent colours and both hand their text to the live region hook;
 * info does neither. They differ in that only a problem has the role "alert" and the assertive
 * setting.
 */
import { StyleSheet, Text, View } from 'react-native';

import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useLiveRegion } from '@/platform/accessibility/live-region';

/** A caution looks like a problem, but waits for the screen reader to finish its sentence. */
export type NoticeTone = 'problem' | 'caution' | 'info';

/**
 * Read by tone with no fallback, so a new tone needs an entry here.
 */
const LIVE = { problem: 'assertive', caution: 'polite', info: undefined } as const;

interface NoticeProps {
  text: string;
  tone: NoticeTone;
  testID?: string;
}

export function Notice({ text, tone, testID }: NoticeProps) {
  const colors = useSaltmereColors();
  // Asked as "not info", so a tone added later counts as urgent unless this line changes.
  const urgent = tone !== 'info';
  useLiveRegion(urgent ? text : null);

  return (
    <View
      accessibilityRole={tone === 'problem' ? 'alert' : 'text'}
      accessible
      aria-live={LIVE[tone]}
      style={[
        styles.box,
        { backgroundColor: urgent ? colors.urgentSurface : colors.accentSurface },
      ]}
      testID={testID}
    >
      <Text style={[styles.text, { color: urgent ? colors.onUrgentSurface : colors.text }]}>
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
