/*
 * Draws a coloured band that reaches under the status bar and holds a way back, the words and
 * optional controls. The safe area insets are added to the padding of the inner column, so the
 * colour fills the edges while the content keeps clear of them. The compact form puts a round back
 * button and the words in one row; the full form puts a back link above the words. The words are
 * told which form they are in through a context, so the caller passes the same children to both.
 */
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { CompactMastheadContext } from '@/design/destination/masthead-form';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { ContentColumn, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface DestinationMastheadProps {
  onBack: () => void;
  /** The words: a `MastheadTitle` and any `MastheadLine`s. */
  children?: ReactNode;
  /** Stands under the words. */
  controls?: ReactNode;
  /** Fills the rest of the back link's row. */
  besideBack?: ReactNode;
  /**
   * In this form besideBack is not drawn, since the words take the rest of the row.
   */
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  backTestID?: string;
}

/** The dark band at the top of a screen that opens from the feed. */
export function DestinationMasthead({
  onBack,
  children,
  controls,
  besideBack,
  compact = false,
  style,
  testID,
  backTestID = 'masthead-back',
}: DestinationMastheadProps) {
  const colors = useSaltmereColors();
  const insets = useSafeAreaInsets();

  // The caller's style comes after the background and may replace it. The controls stand outside
  // the choice of form, so they appear under the words in both.
  return (
    <View style={[styles.band, { backgroundColor: colors.anchor }, style]} testID={testID}>
      <View
        style={[
          styles.column,
          {
            paddingTop: insets.top + Spacing.two,
            paddingLeft: insets.left + Spacing.three,
            paddingRight: insets.right + Spacing.three,
          },
        ]}
      >
        {compact ? (
          <View style={styles.compactRow}>
            <RoundBackButton onPress={onBack} testID={backTestID} />
            <View style={styles.compactWords}>
              <CompactMastheadContext value>{children}</CompactMastheadContext>
            </View>
          </View>
        ) : (
          <View style={styles.words}>
            <View style={styles.compactRow}>
              <BackLink onPress={onBack} testID={backTestID} />
              {besideBack ? <View style={styles.besideBack}>{besideBack}</View> : null}
            </View>
            {children}
          </View>
        )}
        {controls}
      </View>
    </View>
  );
}

/**
 * Both ways back take the same props and the same test id, so a test finds whichever is drawn.
 */
interface BackProps {
  onPress: () => void;
  testID: string;
}

/**
 * The label is spoken in place of the visible text, which leaves out the arrow character. With a
 * margin of 8 on each side, the 44 high link can be hit over 60.
 */
function BackLink({ onPress, testID }: BackProps) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityLabel="Back"
      hitSlop={8}
      onPress={onPress}
      style={styles.backLink}
      testID={testID}
    >
      <Text style={[styles.backText, { color: colors.onAnchor }]}>‹ Back</Text>
    </ButtonFrame>
  );
}

/**
 * It shows only a symbol, so the label is the one name it has. Its margin is 4 on each side, which
 * makes 44 + 8 = 52.
 */
function RoundBackButton({ onPress, testID }: BackProps) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityLabel="Back"
      hitSlop={4}
      onPress={onPress}
      style={[styles.roundBack, { backgroundColor: colors.anchorSurface }]}
      testID={testID}
    >
      <SymbolIcon
        color={colors.onAnchor}
        names={icon('chevron.left', 'chevron_left')}
        size={20}
        weight="bold"
      />
    </ButtonFrame>
  );
}

/**
 * The radius of the round button is half its 44, which makes it a circle. In the compact row the
 * words take the width left over by the button, so long ones wrap within the band.
 */
const styles = StyleSheet.create({
  band: {
    borderBottomLeftRadius: SaltmereRadius.card + Spacing.two,
    borderBottomRightRadius: SaltmereRadius.card + Spacing.two,
  },
  column: {
    ...ContentColumn,
    paddingBottom: Spacing.three,
    gap: Spacing.three - Spacing.one,
  },
  words: { gap: Spacing.one },
  compactRow: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three - Spacing.one },
  compactWords: { flex: 1, gap: Spacing.half },
  besideBack: { flex: 1, marginBottom: Spacing.one },
  backLink: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  backText: { fontSize: 16, lineHeight: 20, fontWeight: '700' },
  roundBack: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
});
