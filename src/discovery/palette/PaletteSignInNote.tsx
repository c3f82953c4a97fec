/*
 * Shows a short invitation to sign in, or nothing at all, depending on the state of the account.
 * The button is a separate matter: it appears only when the parent hands over a way to sign in, so
 * the words can stand alone.
 */
import { StyleSheet, View } from 'react-native';

import { useOptionalAuth } from '@/auth/AuthProvider';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** For visitors, where there is an account system to remember their choice. */
export function PaletteSignInNote({ onSignIn }: { onSignIn?: () => void }) {
  const colors = useSaltmereColors();
  const auth = useOptionalAuth();
  // Three cases draw nothing: no auth value, a status other than 'signed-out', and no
  // `getAccessToken`. The first test also covers a missing `auth`, which is why the second may
  // read it without a question mark. Both hooks must stay above this return, as React needs them
  // called in the same order each time.
  if (auth?.status !== 'signed-out' || !auth.getAccessToken) return null;
  return (
    <View
      style={[styles.note, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID="category-palette-sign-in-note"
    >
      <View style={styles.words}>
        <Text style={styles.bold} type="meta">
          Keep your categories
        </Text>
        <Text color="textMuted" type="caption">
          Sign in to remember your selections next time.
        </Text>
      </View>
      {onSignIn && (
        <ButtonFrame
          accessibilityHint="Opens Account"
          accessibilityLabel="Sign in"
          hitSlop={8}
          onPress={onSignIn}
          style={styles.button}
          testID="category-palette-sign-in"
        >
          <Text color="workspaceLink" style={styles.bold} type="meta">
            Sign in
          </Text>
        </ButtonFrame>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
    padding: Spacing.three - Spacing.one,
    marginTop: Spacing.one,
  },
  words: { flex: 1, gap: Spacing.half },
  bold: { fontWeight: '700' },
  button: { minHeight: 28, justifyContent: 'center', paddingHorizontal: Spacing.one },
});
