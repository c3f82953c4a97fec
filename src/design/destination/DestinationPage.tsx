import { type ReactNode, type Ref } from 'react';
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardRoom } from '@/design/scrolling/KeyboardRoom';
import { OverscrollBand } from '@/design/scrolling/OverscrollBand';
import { RefreshableScrollView } from '@/design/scrolling/RefreshableScrollView';
import { StatusBarGround } from '@/design/scrolling/StatusBarGround';
import { BottomTabInset, type ColorRole, ContentColumn, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface DestinationPageProps {
  /** The dark band, usually a `DestinationMasthead`. */
  masthead: ReactNode;
  /** Holds the masthead above the scroll view; otherwise it scrolls away with the body. */
  pinMasthead?: boolean;
  ground?: ColorRole;
  /** Turns on pull to refresh. Give it always or never: a change remounts the page's content. */
  onRefresh?: () => void;
  refreshing?: boolean;
  scrollRef?: Ref<ScrollView>;
  /** Further properties of the scroll view: its listeners, its test id, its keyboard modes. */
  scrollProps?: Omit<ScrollViewProps, 'children' | 'refreshControl'>;
  /** Told where the body begins in the scrolled content, so that a caller can scroll into it. */
  onBodyLayout?: (offset: number) => void;
  bodyStyle?: StyleProp<ViewStyle>;
  /** The space under the body, in place of the room for the tab bar. */
  bottomSpace?: number;
  /** Stands after the scroll view and does not scroll: a docked bar, a sheet. */
  footer?: ReactNode;
  testID?: string;
  bodyTestID?: string;
  children?: ReactNode;
}

/** The frame of the screens that open from the feed: a dark band above a centred column. */
export function DestinationPage({
  masthead,
  pinMasthead = false,
  ground = 'workspace',
  onRefresh,
  refreshing = false,
  scrollRef,
  scrollProps,
  onBodyLayout,
  bodyStyle,
  bottomSpace,
  footer,
  testID,
  bodyTestID,
  children,
}: DestinationPageProps) {
  const colors = useSaltmereColors();
  const insets = useSafeAreaInsets();

  const scrollView = {
    keyboardShouldPersistTaps: 'handled' as const,
    scrollEventThrottle: 100,
    ...scrollProps,
    ref: scrollRef,
    contentContainerStyle: [
      { paddingBottom: bottomSpace ?? insets.bottom + BottomTabInset + Spacing.four },
      scrollProps?.contentContainerStyle,
    ],
  };
  const content = (
    <>
      {pinMasthead ? null : (
        <>
          <OverscrollBand />
          {masthead}
        </>
      )}
      <View
        onLayout={(event) => onBodyLayout?.(event.nativeEvent.layout.y)}
        style={[styles.body, bodyStyle]}
        testID={bodyTestID}
      >
        {children}
      </View>
    </>
  );

  return (
    <KeyboardRoom
      enabled={scrollProps?.automaticallyAdjustKeyboardInsets}
      style={[styles.page, { backgroundColor: colors[ground] }]}
      testID={testID}
    >
      {pinMasthead ? masthead : null}
      {onRefresh ? (
        <RefreshableScrollView
          {...scrollView}
          onRefresh={onRefresh}
          refreshTint={pinMasthead ? undefined : colors.onAnchor}
          refreshing={refreshing}
        >
          {content}
        </RefreshableScrollView>
      ) : (
        <ScrollView {...scrollView}>{content}</ScrollView>
      )}
      {footer}
      <StatusBarGround />
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  body: {
    ...ContentColumn,
    paddingHorizontal: Spacing.three,
    paddingTop: Spacing.three,
    gap: Spacing.three,
  },
});
