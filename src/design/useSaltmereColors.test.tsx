/*
 * Pins down which colour table the hook hands out: that of the enclosing scope if there is one,
 * else the one for the system's scheme, where "unspecified" counts as light.
 */
import { renderHook } from '@testing-library/react-native';
import { Appearance } from 'react-native';

import { ColorSchemeScope } from '@/design/ColorSchemeScope';
import { SaltmereColors } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

const system = jest.spyOn(Appearance, 'getColorScheme');

it.each([
  ['unspecified', 'light'],
  ['dark', 'dark'],
] as const)('outside any scope, takes the system’s %s for %s', (preference, scheme) => {
  system.mockReturnValue(preference);
  const { result } = renderHook(() => useSaltmereColors());
  expect(result.current).toBe(SaltmereColors[scheme]);
});

it('takes the scheme of an enclosing scope', () => {
  // The system says dark, so only the scope can account for the light table.
  system.mockReturnValue('dark');
  const { result } = renderHook(() => useSaltmereColors(), {
    wrapper: ({ children }) => <ColorSchemeScope scheme="light">{children}</ColorSchemeScope>,
  });
  expect(result.current).toBe(SaltmereColors.light);
});
