import { renderHook } from '@testing-library/react-native';
import * as ReactNative from 'react-native';

import { ColorSchemeScope } from '@/design/ColorSchemeScope';
import { SaltmereColors } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

const system = jest.spyOn(ReactNative, 'useColorScheme');

it('follows the system, and is light when it has no preference', () => {
  system.mockReturnValue('unspecified');
  const { result, rerender } = renderHook(() => useSaltmereColors());
  expect(result.current).toBe(SaltmereColors.light);

  system.mockReturnValue('dark');
  rerender({});
  expect(result.current).toBe(SaltmereColors.dark);
});

it('takes the scheme of an enclosing scope', () => {
  system.mockReturnValue('dark');
  const { result } = renderHook(() => useSaltmereColors(), {
    wrapper: ({ children }) => <ColorSchemeScope scheme="light">{children}</ColorSchemeScope>,
  });
  expect(result.current).toBe(SaltmereColors.light);
});
