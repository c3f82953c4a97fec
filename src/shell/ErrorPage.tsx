import { type ErrorBoundaryProps, router, useNavigationContainerRef } from 'expo-router';
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { EmptyState } from '@/design/notices/EmptyState';
import { StatusBarGround } from '@/design/scrolling/StatusBarGround';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** Stands in place of a screen that threw. It reads none of the app's providers: one may have thrown. */
export function ErrorPage({ retry }: ErrorBoundaryProps) {
  const colors = useSaltmereColors();
  const navigation = useNavigationContainerRef();
  // A page that throws as it opens is drawn before the router knows of it.
  const canGoBack = useSyncExternalStore(
    (changed) => navigation.addListener('state', changed),
    () => navigation.isReady() && navigation.canGoBack(),
  );

  return (
    <View style={[styles.page, { backgroundColor: colors.background }]} testID="error-page">
      <EmptyState
        body="Saltmere couldn’t show this page."
        primary={{ label: 'Try again', onPress: () => void retry(), testID: 'error-page-retry' }}
        actions={
          canGoBack
            ? [{ label: 'Back', onPress: () => router.back(), testID: 'error-page-back' }]
            : []
        }
        title="Something went wrong"
      />
      <StatusBarGround />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: Spacing.three },
});
