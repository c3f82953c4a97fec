/*
 * Shows the first picture that has not failed to load, and the member's initial once none is left.
 * A load error adds the address to `broken`, and the render this causes moves on to the next
 * candidate. Failed addresses are kept until the component unmounts.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { initialFor } from '@/account/identity/identity-words';
import { type AuthUser } from '@/auth/auth-user';
import { type PhotoSource } from '@/data/backend/photo-source';
import { Text } from '@/design/Text';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Half of it, 30, is the corner radius that makes the circle; the border of 2 on each side leaves
 * 56 for the picture.
 */
const SIZE = 60;

/** The first that loads: the profile’s photo, the picture of the account, the member’s initial. */
export function Avatar({ user, photo }: { user: AuthUser; photo?: PhotoSource | null }) {
  const colors = useSaltmereColors();
  // Holds addresses, so a new photo under another address still gets its own try.
  const [broken, setBroken] = useState<string[]>([]);
  const accountPicture = user.avatarUrl ? { uri: user.avatarUrl } : null;
  // Missing pictures are skipped too. If both exist and the photo fails, the account's picture is
  // next; if that fails as well, `source` is undefined.
  const source = [photo, accountPicture].find((each) => each && !broken.includes(each.uri));

  if (!source) {
    return (
      <View
        style={[
          styles.circle,
          { borderColor: colors.anchor, backgroundColor: colors.accentSurface },
        ]}
      >
        <Text
          allowFontScaling={false}
          color="accentText"
          style={styles.initial}
          testID="account-initial"
        >
          {initialFor(user)}
        </Text>
      </View>
    );
  }
  return (
    <View style={[styles.circle, { borderColor: colors.accentStrong }]} testID="account-avatar">
      <Image
        key={source.uri}
        accessibilityLabel={user.name ?? user.email ?? 'Your picture'}
        accessible
        contentFit="cover"
        onError={() => setBroken((before) => [...before, source.uri])}
        source={source}
        style={styles.image}
        testID="account-avatar-image"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: SIZE / 2,
  },
  image: { width: '100%', height: '100%' },
  initial: { fontSize: 24, lineHeight: 30, fontWeight: '800' },
});
