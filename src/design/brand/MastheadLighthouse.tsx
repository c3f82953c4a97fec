/*
 * Draws the masthead's lighthouse at a given height, in proportion, as decoration unless it is
 * labelled.
 */
import { MASTHEAD_LIGHTHOUSE, sizeFor } from '@/design/brand/brand-images';
import { BrandMark } from '@/design/brand/BrandMark';

interface MastheadLighthouseProps {
  height?: number;
  accessibilityLabel?: string;
  testID?: string;
}

export function MastheadLighthouse({
  height = 42,
  accessibilityLabel,
  testID = 'masthead-lighthouse',
}: MastheadLighthouseProps) {
  // The default height of 42 gives a width of 42 × 144 / 168 = 36.
  return (
    <BrandMark
      {...sizeFor(MASTHEAD_LIGHTHOUSE, height)}
      accessibilityLabel={accessibilityLabel}
      image={MASTHEAD_LIGHTHOUSE}
      testID={testID}
    />
  );
}
