import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { ButtonSpinner } from '@/design/buttons/ButtonSpinner';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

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
    <ButtonFrame
      accessibilityHint={hint}
      accessibilityLabel={spoken}
      aria-busy={busy || reading}
      onPress={onPress}
      selected={selected}
      style={[styles.button, selected && { backgroundColor: colors.accentSurface }]}
      testID={`${name}-toggle`}
    >
      <SymbolIcon
        color={selected ? colors.accentText : colors.textMuted}
        names={icon}
        size={17}
        weight="semibold"
      />
      {children}
      {reading && <ButtonSpinner color={colors.textMuted} testID={`${name}-reading`} />}
    </ButtonFrame>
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
  return (
    <Text color={urgent ? 'onUrgentSurface' : 'textMuted'} live testID={testID} type="meta">
      {children}
    </Text>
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
});
