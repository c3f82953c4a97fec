import { render, screen } from '@testing-library/react-native';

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
