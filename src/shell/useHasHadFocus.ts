import { useIsFocused } from 'expo-router';

import { useOnceTrue } from '@/common/hooks/useOnceTrue';

/**
 * Whether a route has been in front yet. The phones' tabs all mount at launch: a tab's first
 * screen draws, loads and asks for nothing until this is true.
 */
export function useHasHadFocus(): boolean {
  return useOnceTrue(useIsFocused());
}
