import { use } from 'react';
import { Appearance } from 'react-native';

import { ColorSchemeContext } from '@/design/ColorSchemeScope';
import { type ColorTable, SaltmereColors } from '@/design/tokens';

/**
 * The colour table of the enclosing `ColorSchemeScope`. The root layout's follows the system, so
 * that the hundreds of views of a list need no listener each.
 */
export function useSaltmereColors(): ColorTable {
  const scheme = use(ColorSchemeContext) ?? Appearance.getColorScheme();
  return scheme === 'dark' ? SaltmereColors.dark : SaltmereColors.light;
}
