import { type ReactNode, type Ref } from 'react';
import { RefreshControl, ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

export interface RefreshableScrollViewProps extends Omit<ScrollViewProps, 'refreshControl'> {
  ref?: Ref<ScrollView>;
  children?: ReactNode;
  refreshing: boolean;
  onRefresh: () => void;
  /** Colour of the turning mark, for screens that begin with a dark band behind the status bar. */
  refreshTint?: string;
}

/** A scrolling screen that reads its data again when it is pulled down. */
export function RefreshableScrollView({
  refreshing,
  onRefresh,
  refreshTint,
  ...scrollView
}: RefreshableScrollViewProps) {
  const { top } = useSafeAreaInsets();
  return (
    <ScrollView
      {...scrollView}
      refreshControl={
        <RefreshControl
          onRefresh={onRefresh}
          progressViewOffset={refreshTint ? top : 0}
          refreshing={refreshing}
          style={styles.mark}
          tintColor={refreshTint}
        />
      }
    />
  );
}

// Else an iPhone draws it behind the page.
const styles = StyleSheet.create({ mark: { zIndex: 1 } });
