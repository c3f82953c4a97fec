import { type ReactNode, type Ref } from 'react';
import { RefreshControl, ScrollView, type ScrollViewProps } from 'react-native';

export interface RefreshableScrollViewProps extends Omit<ScrollViewProps, 'refreshControl'> {
  ref?: Ref<ScrollView>;
  children?: ReactNode;
  refreshing: boolean;
  onRefresh: () => void;
  /** Colour of the turning mark, for screens whose top is dark. */
  refreshTint?: string;
}

/** A scrolling screen that reads its data again when it is pulled down. */
export function RefreshableScrollView({
  refreshing,
  onRefresh,
  refreshTint,
  ...scrollView
}: RefreshableScrollViewProps) {
  return (
    <ScrollView
      {...scrollView}
      refreshControl={
        <RefreshControl onRefresh={onRefresh} refreshing={refreshing} tintColor={refreshTint} />
      }
    />
  );
}
