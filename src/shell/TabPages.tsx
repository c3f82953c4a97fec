import { createContext, type ReactNode, use } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

/** What the phone itself takes of the screen's foot, as measured outside the tabs. */
export const ScreenFoot = createContext(Infinity);

/**
 * Stands around the pages of each tab. They make room for the tab bar themselves, but an iPhone
 * counts the bar into the safe area of a tab as well. On an iPad it is at the top, and the rest of
 * that area counts.
 */
export function TabPages({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const bottom = Math.min(insets.bottom, use(ScreenFoot));
  return <SafeAreaInsetsContext value={{ ...insets, bottom }}>{children}</SafeAreaInsetsContext>;
}
