import { useColorScheme } from 'react-native';

import { type ColorTable, SaltmereColors } from '@/design/tokens';

export function useSaltmereColors(): ColorTable {
  return useColorScheme() === 'dark' ? SaltmereColors.dark : SaltmereColors.light;
}
