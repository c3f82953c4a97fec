/*
 * Holds the props and the small building blocks that the review rows share: a frame with a test
 * ID, a found value under its label, and a quote from the flyer.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ReviewForm, type ReviewStanding } from '@/beacon/review/review-form';
import { type Instant } from '@/common/zoned-time';
import { type BeaconFacts } from '@/data/beacons/beacon-reading';
import { Eyebrow } from '@/design/form/Eyebrow';
import { FieldHint } from '@/design/form/FieldHint';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

export interface ReviewRowProps {
  facts: BeaconFacts | null;
  form: ReviewForm;
  standing: ReviewStanding;
  /**
   * Takes just the fields that change; the rest of the form is kept.
   */
  onChange: (change: Partial<ReviewForm>) => void;
  now?: Instant;
}

export function ReviewRow({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.row} testID={`beacon-row-${name}`}>
      {children}
    </View>
  );
}

export function FoundValue({
  label,
  name,
  children,
}: Record<'label' | 'name' | 'children', string>) {
  return (
    <View style={styles.found}>
      <Eyebrow>{label}</Eyebrow>
      <Text testID={`beacon-found-${name}`} type="heading">
        {children}
      </Text>
    </View>
  );
}

/**
 * Callers pass what was read without checking it, as null, undefined and empty words all render
 * nothing.
 */
export function FlyerSays({ words }: { words: string | null | undefined }) {
  return words ? <FieldHint>{`Flyer says “${words}”`}</FieldHint> : null;
}

const styles = StyleSheet.create({ row: { gap: Spacing.two }, found: { gap: Spacing.half } });
