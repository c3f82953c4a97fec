import { LOCKUP_REVERSED, sizeFor } from '@/design/brand/brand-images';
import { BrandMark } from '@/design/brand/BrandMark';
import { LighthouseSymbol } from '@/design/brand/LighthouseSymbol';

const MAX_HEIGHT = 52;
const COMPACT_HEIGHT = 26;

interface BrandLockupProps {
  variant?: 'title' | 'compact';
  /** What the lockup stands on. */
  tone?: 'onDark' | 'onLight';
  height?: number;
}

/** The lighthouse with the name; the lighthouse alone where space is short or the ground light. */
export function BrandLockup({
  variant = 'title',
  tone = 'onDark',
  height = MAX_HEIGHT,
}: BrandLockupProps) {
  const drawn = Math.min(height, MAX_HEIGHT);
  if (variant === 'compact' || tone === 'onLight') {
    return (
      <LighthouseSymbol
        accessibilityLabel="Saltmere"
        height={variant === 'compact' ? COMPACT_HEIGHT : drawn}
      />
    );
  }
  return (
    <BrandMark
      {...sizeFor(LOCKUP_REVERSED, drawn)}
      accessibilityLabel="Saltmere"
      image={LOCKUP_REVERSED}
      testID="brand-lockup"
    />
  );
}
