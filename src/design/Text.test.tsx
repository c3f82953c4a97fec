/*
 * Checks that text takes its colour from the scheme in force while the caller's style wins over
 * the type scale, and that a line limit grows with the system's text size.
 */
import { render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import { ColorSchemeScope } from '@/design/ColorSchemeScope';
import { Text } from '@/design/Text';
import { SaltmereColors, SaltmereType } from '@/design/tokens';

it.each([false, true] as const)('follows the scheme, under its own style (live: %s)', (live) => {
  render(
    <ColorSchemeScope scheme="dark">
      <Text live={live} numberOfLines={1} style={{ fontWeight: '800' }} type="meta">
        Tonight
      </Text>
    </ColorSchemeScope>,
  );
  const text = screen.getByText('Tonight');
  expect(text).toHaveStyle({
    ...SaltmereType.meta,
    fontWeight: '800',
    color: SaltmereColors.dark.text,
  });
  expect(text.props.numberOfLines).toBe(1);
  expect(text.props['aria-live']).toBe(live ? 'polite' : undefined);
});

// The limit is rounded up and never shrinks: 2 × 1.35 = 2.7 gives 3 lines, while 0.85 counts as 1
// and leaves 2.
it.each([
  [0.85, 2],
  [1, 2],
  [1.35, 3],
  [2, 4],
])('gives two lines of text at size %d room for %d', (fontScale, drawn) => {
  const before = Dimensions.get('window');
  Dimensions.set({ window: { ...before, fontScale } });
  render(<Text lines={2}>Tonight</Text>);
  const { numberOfLines } = screen.getByText('Tonight').props;
  // Unmounted before the window is put back, so that the reset redraws nothing; the check comes
  // last, so that a failure cannot leave the scale behind.
  screen.unmount();
  Dimensions.set({ window: before });
  expect(numberOfLines).toBe(drawn);
});
