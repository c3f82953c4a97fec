import { DarkTheme, DefaultTheme, SplashScreen, ThemeProvider } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useColorScheme } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { AppProviders } from '@/shell/AppProviders';

// The animated copy of the splash hides the phone's own once it stands in front of it.
SplashScreen.preventAutoHideAsync();

export default function TabLayout() {
  return (
    <GestureHandlerRootView>
      <StatusBar style="light" />
      <ThemeProvider value={useColorScheme() === 'dark' ? DarkTheme : DefaultTheme}>
        <AppProviders />
      </ThemeProvider>
    </GestureHandlerRootView>
  );
}
