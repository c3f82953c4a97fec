/*
 * Shows the account's picture in a circle, or the initial where no picture can be shown. An
 * address that fails to load is remembered in state, and that update draws the component again
 * with the initial.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';

import { initialFor } from '@/account/identity-words';
import { type AuthUser } from '@/auth/auth-user';
import { useSaltmereColors } from '@/design/useSaltmereColors';

const SIZE = 60;

/** The picture of the member's account; their initial where there is none or it can't be loaded. */
export function Avatar({ user }: { user: AuthUser }) {
  const colors = useSaltmereColors();
  // Holds the failed addresses and not a single flag, so a new avatarUrl is still tried after an
  // old one broke. A failed address is not tried again while this component stays mounted.
  const [broken, setBroken] = useState<string[]>([]);
  const address = user.avatarUrl;

  if (address === undefined || broken.includes(address)) {
    return (
      <View
        style={[
          styles.circle,
          { borderColor: colors.anchor, backgroundColor: colors.accentSurface },
        ]}
      >
        <Text style={[styles.initial, { color: colors.accentText }]} testID="account-initial">
          {initialFor(user)}
        </Text>
      </View>
    );
  }
  return (
    <View style={[styles.circle, { borderColor: colors.accentStrong }]} testID="account-avatar">
      <Image
        accessibilityLabel={user.name ?? user.email ?? 'Your picture'}
        accessible
        onError={() => setBroken((before) => [...before, address])}
        resizeMode="cover"
        source={{ uri: address }}
        style={styles.image}
        testID="account-avatar-image"
      />
    </View>
  );
}

/**
 * Half of 60 gives a radius of 30, which makes a full circle, and the hidden overflow clips the
 * square image to it.
 */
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
