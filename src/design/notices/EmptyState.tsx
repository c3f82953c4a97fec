/*
 * Draws a centred block: a mark, a heading, an optional sentence, a filled button and a column of
 * text links, in that order. The caller passes texts and actions as data, and each action object
 * is spread into PrimaryAction or TextLink, so both kinds of button share one shape. Colours are
 * read from the hook at render, while sizes and spacing sit in the static styles. The block keeps
 * no state of its own, so a change of props is what changes it.
 */
import { type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { LighthouseSymbol } from '@/design/brand/LighthouseSymbol';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { TextLink, type TextLinkAction } from '@/design/buttons/TextLink';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useLiveRegion } from '@/platform/accessibility/live-region';

/**
 * One element, built when the module loads and shared by the blocks that name no mark. The default
 * steps in for undefined only, so a caller that passes null gets no picture at all.
 */
const FAINT_LIGHTHOUSE = <LighthouseSymbol height={72} opacity={0.32} />;

interface EmptyStateProps {
  title: string;
  body?: string;
  primary?: TextLinkAction;
  /** No two with the same label, which is also their key. */
  actions?: readonly TextLinkAction[];
  /** Stands in place of the faint lighthouse. */
  mark?: ReactNode;
  /** Read out when the block is shown. */
  announce?: boolean;
  /**
   * Reaches the text links only; the primary button looks the same either way.
   */
  onWorkspace?: boolean;
  testID?: string;
}

/** Stands for a list with nothing in it, or for a load that failed. */
export function EmptyState({
  title,
  body,
  primary,
  actions = [],
  mark = FAINT_LIGHTHOUSE,
  announce = false,
  onWorkspace = false,
  testID,
}: EmptyStateProps) {
  const colors = useSaltmereColors();
  // Title and body are joined into one string: "No trips" and "Add one" give "No trips. Add one".
  // The filter drops a missing body, which would otherwise leave a stray ". " at the end. The hook
  // runs on every render and takes null when nothing is to be read, since a hook can't be called
  // conditionally.
  useLiveRegion(announce ? [title, body].filter(Boolean).join('. ') : null);
  return (
    <View
      accessibilityLiveRegion={announce ? 'polite' : undefined}
      style={styles.block}
      testID={testID}
    >
      {mark}
      <Text accessibilityRole="header" style={[styles.title, { color: colors.text }]}>
        {title}
      </Text>
      {body ? <Text style={[styles.body, { color: colors.textMuted }]}>{body}</Text> : null}
      {primary ? <PrimaryAction {...primary} /> : null}
      {actions.length > 0 ? (
        <View>
          {actions.map((action) => (
            <TextLink key={action.label} {...action} centered onWorkspace={onWorkspace} />
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * Uses just the fields named here, so any other field of the action has no effect on this button.
 * The visible label is also the spoken one unless the action brings its own.
 */
function PrimaryAction({
  label,
  onPress,
  accessibilityLabel = label,
  accessibilityHint,
  testID,
}: TextLinkAction) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      hitSlop={8}
      onPress={onPress}
      style={[styles.primary, { backgroundColor: colors.accentStrong }]}
      testID={testID}
    >
      <Text style={[styles.primaryLabel, { color: colors.onAccentStrong }]}>{label}</Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  block: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.four,
    paddingVertical: Spacing.five,
  },
  // A browser breaks a long word only within a given width.
  title: { ...SaltmereType.heading, maxWidth: '100%', textAlign: 'center' },
  body: { fontSize: 14, lineHeight: 20, fontWeight: '500', textAlign: 'center' },
  primary: {
    alignSelf: 'stretch',
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: Spacing.two,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.two,
    borderRadius: SaltmereRadius.pill,
  },
  primaryLabel: { fontSize: 16, lineHeight: 20, fontWeight: '800', textAlign: 'center' },
});
