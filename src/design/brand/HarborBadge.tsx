/*
 * Draws the badge in a square frame of `size`, silent to screen readers unless a label is given.
 */
import { HARBOR_BADGE } from '@/design/brand/brand-images';
import { BrandMark } from '@/design/brand/BrandMark';

/**
 * One number serves as both width and height, which suits the artwork, itself 40 by 40.
 */
interface HarborBadgeProps {
  size?: number;
  accessibilityLabel?: string;
  testID?: string;
}

export function HarborBadge({
  size = 40,
  accessibilityLabel,
  testID = 'harbor-badge',
}: HarborBadgeProps) {
  return (
    <BrandMark
      accessibilityLabel={accessibilityLabel}
      height={size}
      image={HARBOR_BADGE}
      testID={testID}
      width={size}
    />
  );
}
