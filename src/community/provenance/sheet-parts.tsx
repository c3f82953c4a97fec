/*
 * Builds the frame and the small parts from which a sheet is put together. Sheet gives the
 * full-screen modal with its scrolling column, SheetBody wraps the step on show, and links, hints
 * and the signed-out step go inside. Nothing here holds state: the caller decides which step is
 * shown and when the sheet goes.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SecondTapGuard } from '@/design/buttons/SecondTapGuard';
import { FullScreenModal } from '@/design/modals/FullScreenModal';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

/** What the sheets for reporting and for hiding have in common. */

interface SheetLinkProps {
  label: string;
  hint: string;
  onPress: () => void;
  testID: string;
}

/**
 * The text is small, so hitSlop widens the area that takes a press beyond the 28-point minimum
 * height.
 */
export function SheetLink({ label, hint, onPress, testID }: SheetLinkProps) {
  return (
    <ButtonFrame
      accessibilityHint={hint}
      hitSlop={Spacing.two}
      onPress={onPress}
      style={styles.link}
      testID={testID}
    >
      <Text color="textMuted" style={styles.linkText} type="meta">
        {label}
      </Text>
    </ButtonFrame>
  );
}

interface SheetProps {
  title: string;
  onClose: () => void;
  testID: string;
  children: ReactNode;
}

/**
 * The modal is always visible while mounted, so a caller closes the sheet by no longer rendering
 * it when onClose is called.
 */
export function Sheet({ title, children, ...modal }: SheetProps) {
  return (
    <FullScreenModal {...modal} label={title} visible>
      <ScrollView contentContainerStyle={styles.column}>
        <Text accessibilityRole="header" type="title">
          {title}
        </Text>
        {children}
      </ScrollView>
    </FullScreenModal>
  );
}

/** Each step of a sheet, with a test id of its own, brings other buttons under the finger. */
export function SheetBody({ testID, children }: { testID: string; children: ReactNode }) {
  // The one id also tells the guard which step this is. Two steps that shared an id would look
  // like the same step to it.
  return (
    <SecondTapGuard since={testID} testID={testID}>
      {children}
    </SecondTapGuard>
  );
}

export function SheetHint({ children }: { children: string }) {
  return (
    <Text color="textMuted" type="meta">
      {children}
    </Text>
  );
}

interface SignedOutBodyProps {
  /** Begins the test ids. */
  name: string;
  text: string;
  onClose: () => void;
  /**
   * Without it the Sign In button is left out and only Close remains.
   */
  onSignIn?: () => void;
  children?: ReactNode;
}

export function SignedOutBody({ name, text, onClose, onSignIn, children }: SignedOutBodyProps) {
  return (
    <SheetBody testID={`${name}-signed-out`}>
      <Text type="body">{text}</Text>
      {onSignIn && (
        <BeaconButton
          label="Sign In"
          onPress={() => {
            // Closes before signing in, so that sign-in does not begin while this sheet still
            // covers the screen.
            onClose();
            onSignIn();
          }}
          testID={`${name}-sign-in`}
        />
      )}
      {children}
      <SecondaryButton label="Close" onPress={onClose} testID={`${name}-close`} />
    </SheetBody>
  );
}

/**
 * The column fills a narrow screen but stops at 560: on a screen 800 wide it leaves 120 free on
 * either side.
 */
const styles = StyleSheet.create({
  link: { minHeight: 28, flexShrink: 1, justifyContent: 'center' },
  linkText: { fontWeight: '600', textDecorationLine: 'underline' },
  column: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    gap: Spacing.three,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.four,
  },
});
