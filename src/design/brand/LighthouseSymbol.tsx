/*
 * Draws the lighthouse at a given height and derives the width from the artwork's ratio.
 */
import { sizeFor, SYMBOL_PRIMARY } from '@/design/brand/brand-images';
import { BrandMark } from '@/design/brand/BrandMark';

interface LighthouseSymbolProps {
  height?: number;
  accessibilityLabel?: string;
  opacity?: number;
  testID?: string;
}

export function LighthouseSymbol({
  height = 28,
  testID = 'lighthouse-symbol',
  ...mark
}: LighthouseSymbolProps) {
  // The computed size follows the caller's props; at the default 28 the frame is 26 wide.
  return (
    <BrandMark
      {...mark}
      {...sizeFor(SYMBOL_PRIMARY, height)}
      image={SYMBOL_PRIMARY}
      testID={testID}
    />
  );
}
