/*
 * Draws a member's picture in a bordered circle and falls back to an initial on a tinted ground.
 * The picture reports a failed load into state, and the next render then takes the fallback
 * branch.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type PhotoSource } from '@/data/backend/photo-source';
import { initialOf } from '@/data/members/member-names';
import { Text } from '@/design/Text';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface MemberAvatarProps {
  name: string;
  source?: PhotoSource | null;
  size?: number;
  testID?: string;
  accessibilityLabel?: string;
}

/** A member’s photo in a circle; their initial where there is none, or it can’t be loaded. */
export function MemberAvatar({
  name,
  source,
  size = 44,
  testID,
  accessibilityLabel,
}: MemberAvatarProps) {
  const colors = useSaltmereColors();
  // Holds the address that failed, not a plain flag, so a new address is tried at once without any
  // reset.
  const [failedUri, setFailedUri] = useState<string>();
  // The border grows with the circle but is at least 2 wide: size 44 gives 1.83, rounded to 2, and
  // size 96 gives 4.
  const borderWidth = Math.max(2, Math.round(size / 24));
  const circle = [
    styles.circle,
    { width: size, height: size, borderRadius: size / 2, borderWidth },
  ];

  if (source && source.uri !== failedUri) {
    return (
      <View style={[circle, { borderColor: colors.accentStrong }]} testID={testID}>
        <Image
          // Without it the browser keeps the earlier picture until the next has come.
          key={source.uri}
          accessibilityLabel={accessibilityLabel ?? `${name}'s photo`}
          accessible
          contentFit="cover"
          onError={() => setFailedUri(source.uri)}
          source={source}
          style={styles.image}
          testID={testID && `${testID}-image`}
        />
      </View>
    );
  }
  // The letter is sized from the circle and ignores the system's font scale, or it would outgrow
  // the fixed size. At 44 the font is 18 and the line height 22.
  return (
    <View
      accessibilityLabel={accessibilityLabel ?? name}
      accessibilityRole="image"
      accessible
      style={[circle, { borderColor: colors.anchor, backgroundColor: colors.accentSurface }]}
      testID={testID && `${testID}-default`}
    >
      <Text
        allowFontScaling={false}
        color="accentText"
        style={{
          fontSize: Math.round(size * 0.42),
          lineHeight: Math.round(size * 0.5),
          fontWeight: '800',
        }}
      >
        {initialOf(name)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  image: { width: '100%', height: '100%' },
});
