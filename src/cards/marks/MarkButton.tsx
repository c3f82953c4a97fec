import { type ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';

import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { LiveText } from '@/platform/LiveText';

interface MarkButtonProps {
  /** Begins the test ids. */
  name: string;
  icon: SymbolNames;
  spoken: string;
  hint: string;
  selected: boolean;
  busy: boolean;
  /** Nobody knows yet how many others have left the mark. */
  reading: boolean;
  onPress: () => void;
  /** Marked texts. */
  children: ReactNode;
}

/** Leaves a member's mark on an event, from the event's own page. */
export function MarkButton({
  name,
  icon,
  spoken,
  hint,
  selected,
  busy,
  reading,
  onPress,
  children,
}: MarkButtonProps) {
  const colors = useSaltmereColors();
  return (
    <Pressable
      accessibilityHint={hint}
      accessibilityLabel={spoken}
      accessibilityRole="button"
      aria-busy={busy || reading}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        selected && { backgroundColor: colors.accentSurface },
        pressed && styles.pressed,
      ]}
      testID={`${name}-toggle`}
    >
      <SymbolIcon
        color={selected ? colors.accentText : colors.textMuted}
        names={icon}
        size={17}
        weight="semibold"
      />
      {children}
      {reading && (
        <ActivityIndicator color={colors.textMuted} size="small" testID={`${name}-reading`} />
      )}
    </Pressable>
  );
}

interface MarkTextProps {
  selected: boolean;
  quiet?: boolean;
  testID: string;
  children: string;
}

export function MarkText({ selected, quiet = false, testID, children }: MarkTextProps) {
  const colors = useSaltmereColors();
  const plain = quiet ? colors.textMuted : colors.text;
  return (
    <Text
      style={[styles.text, quiet && styles.quiet, { color: selected ? colors.accentText : plain }]}
      testID={testID}
    >
      {children}
    </Text>
  );
}

interface MarkNoteProps {
  /** Something went wrong. */
  urgent?: boolean;
  testID: string;
  children: string;
}

/** What a mark's button has to say, read out as it appears. */
export function MarkNote({ urgent = false, testID, children }: MarkNoteProps) {
  const colors = useSaltmereColors();
  return (
    <LiveText
      style={[SaltmereType.meta, { color: urgent ? colors.onUrgentSurface : colors.textMuted }]}
      testID={testID}
    >
      {children}
    </LiveText>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    borderRadius: SaltmereRadius.pill,
    flexDirection: 'row',
    gap: 6,
    justifyContent: 'center',
    // Its icon stands in line with the texts around: only the ground of a mark reaches further.
    marginHorizontal: -Spacing.two,
    minHeight: 44,
    minWidth: 44,
    paddingHorizontal: Spacing.two,
  },
  text: {
    ...SaltmereType.label,
    fontSize: 14,
    fontWeight: '600',
    letterSpacing: 0,
    lineHeight: 20,
  },
  quiet: { fontWeight: '500' },
  pressed: { opacity: 0.7 },
});
