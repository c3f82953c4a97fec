import { type ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CompactMastheadContext } from '@/design/destination/masthead-form';
import { SymbolIcon } from '@/design/Symbol';
import { MaxContentWidth, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface DestinationMastheadProps {
  onBack: () => void;
  /** The words: a `MastheadTitle` and any `MastheadLine`s. */
  children?: ReactNode;
  /** Stands under the words. */
  controls?: ReactNode;
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The dark band at the top of a screen that opens from the feed. */
export function DestinationMasthead({
  onBack,
  children,
  controls,
  compact = false,
  style,
  testID,
}: DestinationMastheadProps) {
  const colors = useSaltmereColors();
  const insets = useSafeAreaInsets();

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
            <RoundBackButton onPress={onBack} />
            <View style={styles.compactWords}>
              <CompactMastheadContext value>{children}</CompactMastheadContext>
            </View>
          </View>
        ) : (
          <View style={styles.words}>
            <BackLink onPress={onBack} />
            {children}
          </View>
        )}
        {controls}
      </View>
    </View>
  );
}

function BackLink({ onPress }: { onPress: () => void }) {
  const colors = useSaltmereColors();
  return (
    <Pressable
      accessibilityLabel="Back"
      accessibilityRole="button"
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [styles.backLink, pressed && styles.pressed]}
    >
      <Text style={[styles.backText, { color: colors.onAnchor }]}>‹ Back</Text>
    </Pressable>
  );
}

function RoundBackButton({ onPress }: { onPress: () => void }) {
  const colors = useSaltmereColors();
  return (
    <Pressable
      accessibilityLabel="Back"
      accessibilityRole="button"
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [
        styles.roundBack,
        { backgroundColor: colors.anchorSurface },
        pressed && styles.pressed,
      ]}
    >
      <SymbolIcon
        color={colors.onAnchor}
        names={{ ios: 'chevron.left', android: 'chevron_left', web: 'chevron_left' }}
        size={20}
        weight="bold"
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  band: {
    borderBottomLeftRadius: SaltmereRadius.card + Spacing.two,
    borderBottomRightRadius: SaltmereRadius.card + Spacing.two,
  },
  column: {
    width: '100%',
    maxWidth: MaxContentWidth,
    alignSelf: 'center',
    paddingBottom: Spacing.three,
    gap: Spacing.three - Spacing.one,
  },
  words: { gap: Spacing.one },
  compactRow: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three - Spacing.one },
  compactWords: { flex: 1, gap: Spacing.half },
  backLink: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  backText: { fontSize: 16, lineHeight: 20, fontWeight: '700' },
  roundBack: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  pressed: { opacity: 0.7 },
});
