/*
 * Draws the card that says who is signed in: avatar, name, handle, email and sign-in methods. The
 * name comes from the profile if there is one and otherwise from the account, and the same test
 * picks the words of the link and the spoken label. With `onOpen` the whole card is one button;
 * without it the same content sits in a plain view.
 */
import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/account/identity/Avatar';
import { accountName, breakable, signedInWith } from '@/account/identity/identity-words';
import { type AccountProfile } from '@/account/identity/useAccountProfile';
import { type AuthUser } from '@/auth/auth-user';
import { shownName } from '@/data/members/member-names';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Chevron } from '@/design/parts/Chevron';
import { Text } from '@/design/Text';
import { type ColorRole, SaltmereRadius, Spacing } from '@/design/tokens';
import { useLargeText, useVeryLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Used for both the visible link and the spoken label, so the two agree while there is no profile.
 */
const SET_UP = 'Set up your profile';

interface AccountIdentityProps extends Partial<AccountProfile> {
  user: AuthUser;
  /** Opens the member’s profile. */
  onOpen?: () => void;
}

/** Who the member is signed in as. */
export function AccountIdentity({ user, profile, photo, onOpen }: AccountIdentityProps) {
  const colors = useSaltmereColors();
  const card = [styles.card, { backgroundColor: colors.surface, borderColor: colors.border }];
  const name = profile ? shownName(profile) : accountName(user);
  const wraps = useLargeText();
  const stacks = useVeryLargeText();
  // Placed beside the lines, or above them when `stacks` is set. A switch between the two mounts
  // it anew, so its record of broken pictures starts empty.
  const avatar = <Avatar photo={photo} user={user} />;

  // The email line is left out when there is neither a profile nor a user name, because
  // `accountName` then already shows the email as the name.
  const who = (
    <View style={styles.row}>
      {stacks ? null : avatar}
      <View style={styles.lines}>
        {stacks ? <View style={styles.above}>{avatar}</View> : null}
        <Text lines={wraps ? 4 : 1} style={styles.name} type="eventTitle">
          {wraps ? breakable(name) : name}
        </Text>
        <Line testID="account-handle" text={profile?.handle && `@${profile.handle}`} />
        <Line testID="account-email" text={profile || user.name ? user.email : null} />
        <Line color="accentText" testID="account-provider" text={signedInWith(user)} />
      </View>
      {onOpen ? <Chevron /> : null}
    </View>
  );

  if (!onOpen) {
    return (
      <View style={card} testID="account-identity">
        {who}
      </View>
    );
  }
  return (
    <ButtonFrame
      accessibilityHint="Opens your profile"
      accessibilityLabel={profile ? `Your profile, ${name}` : SET_UP}
      onPress={onOpen}
      style={card}
      testID="account-identity"
    >
      {who}
      <View style={[styles.link, { borderColor: colors.border }]}>
        <Text color="accentText" testID="account-profile-link" type="label">
          {profile ? 'View your profile' : SET_UP}
        </Text>
      </View>
    </ButtonFrame>
  );
}

interface LineProps {
  text?: string | null;
  color?: ColorRole;
  testID: string;
}

/**
 * Draws nothing for null, undefined or empty text, so callers can pass optional values unchecked
 * and no gap is left behind.
 */
function Line({ text, color = 'textMuted', testID }: LineProps) {
  const wraps = useLargeText();
  return text ? (
    <Text color={color} lines={wraps ? 2 : 1} style={styles.line} testID={testID}>
      {wraps ? breakable(text) : text}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: SaltmereRadius.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.three, padding: Spacing.three },
  lines: { flex: 1, gap: Spacing.half },
  above: { marginBottom: Spacing.two },
  name: { fontWeight: '800', textAlign: 'left' },
  line: { fontSize: 14, lineHeight: 19, fontWeight: '600' },
  link: {
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.three - Spacing.one,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});
