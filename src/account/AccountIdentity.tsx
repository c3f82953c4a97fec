/*
 * Draws the card with the member's picture, name, email address and sign-in methods. The wording
 * comes from accountName and signedInWith and the picture from Avatar, which all work from the
 * same user, so the card keeps no state of its own. The two lower lines are left out when there is
 * nothing to put in them.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Avatar } from '@/account/Avatar';
import { accountName, signedInWith } from '@/account/identity-words';
import { type AuthUser } from '@/auth/auth-user';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** Who the member is signed in as. */
export function AccountIdentity({ user }: { user: AuthUser }) {
  const colors = useSaltmereColors();
  const methods = signedInWith(user);

  // The email line needs a name as well as an email: a user with only an email gets no separate
  // line for it.
  return (
    <View
      style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}
      testID="account-identity"
    >
      <Avatar user={user} />
      <View style={styles.lines}>
        <Text numberOfLines={1} style={[styles.name, { color: colors.text }]}>
          {accountName(user)}
        </Text>
        {user.email && user.name ? (
          <Text
            numberOfLines={1}
            style={[styles.line, { color: colors.textMuted }]}
            testID="account-email"
          >
            {user.email}
          </Text>
        ) : null}
        {methods ? (
          <Text
            numberOfLines={1}
            style={[styles.line, { color: colors.accentText }]}
            testID="account-provider"
          >
            {methods}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The texts take the width beside the picture, so a long address is cut to one line there and does
 * not push past the card's edge.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three,
    padding: Spacing.three,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  lines: { flex: 1, gap: Spacing.half },
  name: { ...SaltmereType.eventTitle, fontWeight: '800' },
  line: { fontSize: 14, lineHeight: 19, fontWeight: '600' },
});
