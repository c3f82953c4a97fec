import { Pressable, StyleSheet, Text, View } from 'react-native';

import { AccountIdentity } from '@/account/AccountIdentity';
import { AccountRow } from '@/account/AccountRow';
import { CreditsSection } from '@/account/CreditsSection';
import { HelpSection } from '@/account/HelpSection';
import { useYourStuffRows } from '@/account/hub-rows';
import { buildIdentity } from '@/account/identity-words';
import { PrivacySection } from '@/account/PrivacySection';
import { RowGroup, Section } from '@/account/Section';
import { type AuthUser } from '@/auth/auth-user';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { TouchMargin } from '@/platform/TouchMargin';

const TOUCH_MARGIN = {
  top: Spacing.two,
  right: Spacing.two,
  bottom: Spacing.two,
  left: Spacing.two,
};

interface SignedInProps {
  user: AuthUser;
  onSignOut: () => void;
  /** Opens a route on top of the Account tab's stack. */
  onOpen: (path: string) => void;
  openUrl: (url: string) => Promise<void>;
  reloadToken: number;
}

/** The member's hub. */
export function SignedIn({ user, onSignOut, onOpen, openUrl, reloadToken }: SignedInProps) {
  const colors = useSaltmereColors();
  const yourStuff = useYourStuffRows(reloadToken);

  return (
    <View style={styles.hub} testID="account-signed-in">
      <AccountIdentity user={user} />
      {yourStuff.length > 0 ? (
        <Section title="Your stuff">
          <RowGroup>
            {yourStuff.map(({ opens, ...row }, index) => (
              <AccountRow
                {...row}
                first={index === 0}
                key={row.testID}
                onPress={() => onOpen(opens)}
              />
            ))}
          </RowGroup>
        </Section>
      ) : null}
      <HelpSection openUrl={openUrl} />
      <PrivacySection openUrl={openUrl} />
      <CreditsSection />
      <View style={styles.foot}>
        <Text style={[styles.build, { color: colors.textMuted }]} testID="account-build-identity">
          {buildIdentity()}
        </Text>
        <Pressable
          accessibilityRole="button"
          hitSlop={TOUCH_MARGIN}
          onPress={onSignOut}
          style={({ pressed }) => [styles.signOut, pressed && styles.pressed]}
          testID="account-sign-out"
        >
          <Text style={[styles.signOutText, { color: colors.textMuted }]}>Sign out</Text>
          <TouchMargin {...TOUCH_MARGIN} />
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  hub: { gap: Spacing.four },
  foot: { alignItems: 'center', gap: Spacing.two },
  build: { ...SaltmereType.caption, textAlign: 'center' },
  signOut: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Spacing.four },
  signOutText: { fontSize: 15, lineHeight: 20, fontWeight: '700' },
  pressed: { opacity: 0.7 },
});
