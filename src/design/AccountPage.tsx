/*
 * Lays out a scrolling page: a coloured band with the back link, title and subtitle, and below it
 * a column with the caller's children. The page holds its own ref to the scroll view and shares it
 * both with the caller and with `NewsInSight`. The safe area insets go into the padding of the
 * band and of the scrolled content, so the band's colour reaches the top edge while its text keeps
 * clear of it.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { KeyboardRoom } from '@/design/scrolling/KeyboardRoom';
import { NewsInSight } from '@/design/scrolling/NewsInSight';
import { OverscrollBand } from '@/design/scrolling/OverscrollBand';
import { StatusBarGround } from '@/design/scrolling/StatusBarGround';
import {
  BottomTabInset,
  ContentColumn,
  SaltmereRadius,
  SaltmereType,
  Spacing,
} from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface AccountPageProps {
  title: string;
  /**
   * Empty text draws no subtitle, the same as none.
   */
  subtitle?: string;
  /** Where Back leads, by name. */
  backLabel: string;
  /**
   * Without it the back link is left out, though `backLabel` is still required.
   */
  onBack?: () => void;
  testID?: string;
  backTestID?: string;
  /** Stands at the left of the title. */
  headerAccessory?: ReactNode;
  /**
   * Receives the scroll view itself, so a caller can scroll to the offset that `onBodyLayout`
   * reports.
   */
  scrollRef?: Ref<ScrollView>;
  /** Further properties of the scroll view, such as its listeners. */
  scrollProps?: Omit<ScrollViewProps, 'children' | 'contentContainerStyle'>;
  /** Told where the body begins in the scrolled content, so that a caller can scroll into it. */
  onBodyLayout?: (offset: number) => void;
  children?: ReactNode;
}

/** The frame of the pages that open from the Account tab. */
export function AccountPage({
  title,
  subtitle,
  backLabel,
  onBack,
  testID,
  backTestID = 'account-page-back',
  headerAccessory,
  scrollRef,
  scrollProps,
  onBodyLayout,
  children,
}: AccountPageProps) {
  const colors = useSaltmereColors();
  const insets = useSafeAreaInsets();
  // Needed even when no caller passes a ref, as `NewsInSight` works with it.
  const page = useRef<ScrollView>(null);
  // Hands the caller the same scroll view that `page` holds. React fills `page` before this runs,
  // so the value is there, and the empty list is enough because the scroll view stays mounted as
  // long as the page.
  useImperativeHandle(scrollRef, () => page.current!, []);

  // `scrollProps` is spread after the defaults, so a caller's throttle or tap handling wins. Its
  // type leaves out `contentContainerStyle`, which would replace the bottom padding that keeps the
  // end of the page above the tab bar. The body must remain a direct child of the scroll view: its
  // y is measured from its parent, and in a further wrapper it would no longer be the offset in
  // the scrolled content. `StatusBarGround` stands outside the scroll view, so it doesn't move
  // with the content.
  return (
    <KeyboardRoom
      enabled={scrollProps?.automaticallyAdjustKeyboardInsets}
      style={[styles.page, { backgroundColor: colors.background }]}
      testID={testID}
    >
      <ScrollView
        contentContainerStyle={{
          paddingBottom: insets.bottom + BottomTabInset + Spacing.six,
        }}
        keyboardShouldPersistTaps="handled"
        ref={page}
        scrollEventThrottle={100}
        {...scrollProps}
      >
        <OverscrollBand />
        <View style={[styles.band, { backgroundColor: colors.anchor }]}>
          <View style={[styles.bandColumn, { paddingTop: insets.top + Spacing.two }]}>
            {onBack ? (
              <ButtonFrame
                accessibilityLabel={`Back to ${backLabel}`}
                hitSlop={{ top: 12, bottom: 12, left: 8, right: 8 }}
                onPress={onBack}
                style={styles.back}
                testID={backTestID}
              >
                <Text style={[styles.backText, { color: colors.onAnchorMuted }]}>
                  {`‹ ${backLabel}`}
                </Text>
              </ButtonFrame>
            ) : null}
            <View style={styles.titleRow}>
              {headerAccessory}
              <View style={styles.titleColumn}>
                <Text accessibilityRole="header" style={[styles.title, { color: colors.onAnchor }]}>
                  {title}
                </Text>
                {subtitle ? (
                  <Text
                    style={[styles.subtitle, { color: colors.onAnchorMuted }]}
                    testID="account-page-subtitle"
                  >
                    {subtitle}
                  </Text>
                ) : null}
              </View>
            </View>
          </View>
        </View>
        <View onLayout={(event) => onBodyLayout?.(event.nativeEvent.layout.y)} style={styles.body}>
          <NewsInSight page={page}>{children}</NewsInSight>
        </View>
      </ScrollView>
      <StatusBarGround />
    </KeyboardRoom>
  );
}

/**
 * The back link is at least 44 high, and its hit slop of 12 above and below makes that 68 to the
 * touch. The title column takes the width left by the accessory, so a long title wraps beside it.
 * `lineHeight` follows the spread in `title` and so overrides a value from there.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  band: {
    borderBottomLeftRadius: SaltmereRadius.card + Spacing.two,
    borderBottomRightRadius: SaltmereRadius.card + Spacing.two,
  },
  bandColumn: {
    ...ContentColumn,
    paddingHorizontal: Spacing.three,
    paddingBottom: Spacing.four - Spacing.one,
  },
  back: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  backText: { fontSize: 15, lineHeight: 20, fontWeight: '700' },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three - Spacing.one },
  titleColumn: { flex: 1, gap: Spacing.half },
  title: { ...SaltmereType.title, lineHeight: 32 },
  subtitle: { fontSize: 14, lineHeight: 19, fontWeight: '600' },
  body: {
    ...ContentColumn,
    padding: Spacing.three,
    gap: Spacing.three,
  },
});
