import { use } from 'react';
import { useColorScheme } from 'react-native';

import { ColorSchemeContext } from '@/design/ColorSchemeScope';
import { type ColorTable, SaltmereColors } from '@/design/tokens';

/** The colour table of the system's scheme, or of the enclosing `ColorSchemeScope`. */
export function useSaltmereColors(): ColorTable {
  const system = useColorScheme();
  const scheme = use(ColorSchemeContext) ?? system;
  return scheme === 'dark' ? SaltmereColors.dark : SaltmereColors.light;
}
