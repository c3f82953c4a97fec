/*
 * Renders the hub from top to bottom: the identity card, the rows of the member's own lists, the
 * sections, and a foot with the build line and the sign-out button. Moves inside the app go
 * through `onOpen`, while `openUrl` is handed to the help and privacy sections. One `reloadToken`
 * from the parent goes to the profile load, the list rows and the sections that take it, so a new
 * value reaches them together.
 */
import { StyleSheet, View } from 'react-native';

import { AccountRow } from '@/account/AccountRow';
import { useYourStuffRows } from '@/account/hub-rows';
import { AccountIdentity } from '@/account/identity/AccountIdentity';
import { buildIdentity } from '@/account/identity/identity-words';
import { useAccountProfile } from '@/account/identity/useAccountProfile';
import { BusinessSection } from '@/account/sections/BusinessSection';
import { CommunitySection } from '@/account/sections/CommunitySection';
import { CreditsSection } from '@/account/sections/CreditsSection';
import { HelpSection } from '@/account/sections/HelpSection';
import { PrivacySection } from '@/account/sections/PrivacySection';
import { RowGroup } from '@/account/sections/RowGroup';
import { type AuthUser } from '@/auth/auth-user';
import { type CreateNotificationsRepository } from '@/community/notifications/useNotifications';
import { type BeaconRepository } from '@/data/beacons/beacon-repository';
import { type FriendsRepository } from '@/data/members/friends-repository-type';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Section } from '@/design/parts/Section';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useFriendsRepository } from '@/friends/useFriendsRepository';
import { useProfilePhotoRepository } from '@/friends/useProfilePhotoRepository';

/** Stand in for the signed-in member’s own. */
export interface HubRepositories {
  friendsRepository?: FriendsRepository | null;
  photoRepository?: ProfilePhotoRepository | null;
  beaconRepository?: BeaconRepository | null;
  /**
   * A function, unlike the three ready repositories above; `useYourStuffRows` passes it on to the
   * notifications hook.
   */
  createNotificationsRepository?: CreateNotificationsRepository;
}

interface SignedInProps extends HubRepositories {
  user: AuthUser;
  onSignOut: () => void;
  /** Goes to a route, in whichever tab it belongs. */
  onOpen: (path: string) => void;
  openUrl: (url: string) => Promise<void>;
  reloadToken: number;
}

/** The member's hub. */
export function SignedIn({
  user,
  onSignOut,
  onOpen,
  openUrl,
  reloadToken,
  friendsRepository,
  photoRepository,
  createNotificationsRepository,
  beaconRepository,
}: SignedInProps) {
  // The results of these two hooks are the arguments of `useAccountProfile`, so they have to run
  // before it.
  const friends = useFriendsRepository(friendsRepository);
  const photos = useProfilePhotoRepository(photoRepository);
  // Holds just `profile` and `photo`, and is spread whole into `AccountIdentity`. While `profile`
  // is null the card falls back on the account's own name.
  const identity = useAccountProfile(friends, photos, reloadToken);
  // The map below splits `opens` off each row and turns it into the press handler, so only props
  // of `AccountRow` are spread. `testID` doubles as the React key, which means no two rows may
  // share one. `first` goes by position and stays right when a row comes or goes.
  const yourStuff = useYourStuffRows(reloadToken, createNotificationsRepository);

  return (
    <View style={styles.hub} testID="account-signed-in">
      <AccountIdentity {...identity} onOpen={() => onOpen('/account/profile')} user={user} />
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
      <CommunitySection
        beaconRepository={beaconRepository}
        onOpen={onOpen}
        reloadToken={reloadToken}
      />
      <BusinessSection reloadToken={reloadToken} user={user} />
      <HelpSection openUrl={openUrl} />
      <PrivacySection openUrl={openUrl} />
      <CreditsSection />
      <View style={styles.foot}>
        <Text color="textMuted" style={styles.build} testID="account-build-identity" type="caption">
          {buildIdentity()}
        </Text>
        <ButtonFrame
          hitSlop={Spacing.two}
          onPress={onSignOut}
          style={styles.signOut}
          testID="account-sign-out"
        >
          <Text color="textMuted" style={styles.signOutText}>
            Sign out
          </Text>
        </ButtonFrame>
      </View>
    </View>
  );
}

/**
 * The sign-out text has a line height of only 20, so `minHeight` brings the button to 44, and its
 * `hitSlop` extends the touch area further without moving the layout.
 */
const styles = StyleSheet.create({
  hub: { gap: Spacing.four },
  foot: { alignItems: 'center', gap: Spacing.two },
  build: { textAlign: 'center' },
  signOut: { minHeight: 44, justifyContent: 'center', paddingHorizontal: Spacing.four },
  signOutText: { fontSize: 15, lineHeight: 20, fontWeight: '700' },
});
