/*
 * Builds the root around all pages: gestures outermost, then the navigation theme and the app's
 * color scheme, which both follow the same value. The splash is held while this module loads, as a
 * later call could find it already gone.
 */
import { DarkTheme, DefaultTheme, SplashScreen, ThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useColorScheme } from 'react-native';

import { ColorSchemeScope } from '@/design/ColorSchemeScope';
import { GestureRoot } from '@/platform/gestures/GestureRoot';
import { ErrorPage } from '@/shell/ErrorPage';
import { AppProviders } from '@/shell/root/AppProviders';

// The animated copy of the splash hides the phone's own once it stands in front of it.
SplashScreen.preventAutoHideAsync();

/**
 * The router looks for an export of this name and renders it when a page throws.
 */
export const ErrorBoundary = ErrorPage;

export default function TabLayout() {
  // The system may also report no preference, which counts as light.
  const scheme = useColorScheme() === 'dark' ? 'dark' : 'light';
  return (
    <GestureRoot>
      <StatusBar style="light" />
      <ThemeProvider value={scheme === 'dark' ? DarkTheme : DefaultTheme}>
        <ColorSchemeScope scheme={scheme}>
          <AppProviders />
        </ColorSchemeScope>
      </ThemeProvider>
    </GestureRoot>
  );
}
