/*
 * Draws a progress card: a title with a percentage, a bar, the list of steps and an optional note.
 * It keeps no progress of its own. Each new `progress` is rounded for the words and clamped for
 * the bar, whose width then glides to it through a shared value.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { type ProgressStep } from '@/beacon/progress/progress-steps';
import { StepRow } from '@/beacon/progress/StepRow';
import { Notice } from '@/design/notices/Notice';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** Over before the next tick. */
const FILL_MS = 240;

export interface BeaconProgressPanelProps {
  title: string;
  /** A fractional percentage. */
  progress: number;
  steps: readonly ProgressStep[];
  note?: string;
  reduceMotion: boolean;
  testID?: string;
}

export function BeaconProgressPanel({
  title,
  progress,
  steps,
  note,
  reduceMotion,
  testID = 'beacon-progress',
}: BeaconProgressPanelProps) {
  const { accentSurface, accentText } = useSaltmereColors();
  // The text and `aria-valuenow` share this rounded number, so that what is seen and what is
  // announced agree.
  const percent = Math.round(progress);
  // Not rounded, so the bar also moves between whole percentages: 12.3 reads as 12% but fills
  // 12.3% of the track.
  const share = Math.min(Math.max(progress, 0), 100);
  // Starting at the current share keeps a newly mounted panel from sweeping up from zero.
  const filled = useSharedValue(share);
  const fill = useAnimatedStyle(() => ({ width: `${filled.get()}%` }));

  useEffect(() => {
    // With reduced motion the width is set at once. Otherwise a new share starts a new timing from
    // wherever the bar has got to.
    filled.set(reduceMotion ? share : withTiming(share, { duration: FILL_MS }));
  }, [filled, share, reduceMotion]);

  return (
    <Card testID={testID}>
      <View style={styles.titleRow}>
        <Text
          accessibilityRole="header"
          live
          style={styles.title}
          testID="beacon-progress-title"
          type="heading"
        >
          {title}
        </Text>
        <Text
          color="accentText"
          style={styles.percent}
          testID="beacon-progress-percent"
          type="heading"
        >
          {`${percent}%`}
        </Text>
      </View>
      <View
        accessibilityLabel={title}
        accessibilityRole="progressbar"
        accessible
        aria-valuemax={100}
        aria-valuemin={0}
        aria-valuenow={percent}
        style={[styles.track, { backgroundColor: accentSurface }]}
        testID="beacon-progress-bar"
      >
        <Animated.View style={[styles.fill, { backgroundColor: accentText }, fill]} />
      </View>
      {steps.map((step) => (
        <StepRow key={step.key} step={step} />
      ))}
      {note ? <Notice testID="beacon-progress-note" text={note} tone="info" /> : null}
    </Card>
  );
}

/**
 * Tabular figures keep the digits equally wide, so the percentage doesn't jitter as it counts.
 */
const styles = StyleSheet.create({
  titleRow: { flexDirection: 'row', gap: Spacing.two },
  title: { flex: 1 },
  percent: { fontVariant: ['tabular-nums'] },
  track: { height: 10, overflow: 'hidden', borderRadius: SaltmereRadius.pill },
  fill: { height: 10, borderRadius: SaltmereRadius.pill },
});
