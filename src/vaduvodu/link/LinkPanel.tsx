/*
 * Lays out the card shown once a link exists: the mark, a title and a body text, then the caller's
 * own controls, a Done button and the reminder that a plan is no booking. The caller supplies the
 * words and the action behind Done, so the panel keeps no state. The caption and the boxed note
 * are exported for use outside the frame as well.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { Button } from '@/design/buttons/Button';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { VADUVODU_PLAN_NOT_BOOKING } from '@/vaduvodu/link/link-words';

interface LinkPanelProps {
  title: string;
  body: string;
  /**
   * Spread onto the button ahead of its fixed label, size and variant, so those can't be replaced
   * from here.
   */
  done: { onPress: () => void; accessibilityHint: string; testID: string };
  testID: string;
  /**
   * Stands between the head and the Done button.
   */
  children: ReactNode;
}

/** The frame of what is said about a link that has been made. */
export function LinkPanel({ title, body, done, testID, children }: LinkPanelProps) {
  // Title and body are both marked `live`, since their words can change while the card stays up,
  // as when a ready link becomes a shared one.
  return (
    <Card testID={testID}>
      <View style={styles.head}>
        <VaduvoduMark active size={44} testID={`${testID}-mark`} tone="onLight" />
        <Text
          accessibilityRole="header"
          live
          style={styles.centered}
          testID={`${testID}-title`}
          type="heading"
        >
          {title}
        </Text>
        <Text color="textMuted" live style={styles.centered} testID={`${testID}-body`} type="body">
          {body}
        </Text>
      </View>
      {children}
      <Button {...done} label="Done" size="large" variant="text" />
      <NotABooking />
    </Card>
  );
}

export function PanelCaption({ text, testID }: { text: string; testID?: string }) {
  return (
    <Text color="textMuted" style={styles.centered} testID={testID} type="caption">
      {text}
    </Text>
  );
}

export function NotABooking() {
  return <PanelCaption text={VADUVODU_PLAN_NOT_BOOKING} />;
}

/** Something that has happened to the Vaduvodu, in a box. */
export function LinkNote({ text, testID }: { text: string; testID: string }) {
  const colors = useSaltmereColors();
  // The colours come from the hook at render time, so they are set inline and only the measures
  // sit in the style sheet.
  return (
    <View style={[styles.note, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      <Text live testID={testID} type="meta">
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: Spacing.one },
  centered: { textAlign: 'center' },
  note: { padding: Spacing.three - Spacing.one, borderWidth: 1, borderRadius: SaltmereRadius.tile },
});
