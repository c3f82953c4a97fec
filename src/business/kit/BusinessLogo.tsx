/*
 * Draws a business's logo in a circle, or its initial when there is no usable image. The whole
 * view is hidden from screen readers, so the name has to be given in words beside it.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { useOwnedState } from '@/common/hooks/useOwnedState';
import { initialOf } from '@/data/members/member-names';
import { Text } from '@/design/Text';
import { type ColorRole } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface BusinessLogoProps {
  name: string;
  uri?: string | null;
  size: number;
  /** What it stands on: its ring has that colour. */
  ground: ColorRole;
  /** Of the image. */
  testID?: string;
}

const RING = 4;

/** Round. The name’s first letter stands in for a logo that is missing or broken. */
export function BusinessLogo({ name, uri, size, ground, testID }: BusinessLogoProps) {
  const colors = useSaltmereColors();
  // The flag is held against uri, so a failure is counted against the address that failed.
  const [broken, setBroken] = useOwnedState(uri, false);
  // For a size of 50 the radius is 25 and the initial is 20 high. The ring lies inside the size,
  // which leaves 42 across for the picture.
  const round = { width: size, height: size, borderRadius: size / 2, borderColor: colors[ground] };
  return (
    <View aria-hidden style={[styles.logo, round, { backgroundColor: colors.accentSurface }]}>
      {uri && !broken ? (
        <Image
          accessibilityLabel=""
          onError={() => setBroken(true)}
          source={{ uri }}
          style={StyleSheet.absoluteFill}
          testID={testID}
        />
      ) : (
        <Text
          allowFontScaling={false}
          color="onAccentSurface"
          style={[styles.initial, { fontSize: size * 0.4 }]}
        >
          {initialOf(name)}
        </Text>
      )}
    </View>
  );
}

/**
 * The image fills a square, and overflow: 'hidden' is what cuts it to the circle.
 */
const styles = StyleSheet.create({
  logo: { alignItems: 'center', justifyContent: 'center', borderWidth: RING, overflow: 'hidden' },
  initial: { fontWeight: '800' },
});
