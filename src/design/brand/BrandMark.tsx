/*
 * Draws a brand image inside a frame that alone carries the size, the opacity and what a screen
 * reader hears; the image fills the frame without being stretched and stays silent itself.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { type BrandImage } from '@/design/brand/brand-images';

export interface BrandMarkProps {
  image: BrandImage;
  width: number;
  height: number;
  /** Without one the mark is decoration, which screen readers pass over. */
  accessibilityLabel?: string;
  opacity?: number;
  testID?: string;
}

/** One brand image in a frame of the wanted size. */
export function BrandMark({
  image,
  width,
  height,
  accessibilityLabel,
  opacity,
  testID,
}: BrandMarkProps) {
  // The two sets of props exclude each other: a mark is either hidden from screen readers or one
  // element with the role of an image.
  const spoken =
    accessibilityLabel === undefined
      ? ({ 'aria-hidden': true } as const)
      : ({ accessible: true, accessibilityRole: 'image', accessibilityLabel } as const);

  // Compared with `undefined`, so that an opacity of 0 still applies.
  return (
    <View
      {...spoken}
      style={[{ width, height }, opacity !== undefined && { opacity }]}
      testID={testID}
    >
      <Image
        accessibilityLabel=""
        accessible={false}
        cachePolicy="memory-disk"
        contentFit="contain"
        source={image.source}
        style={styles.image}
      />
    </View>
  );
}

const styles = StyleSheet.create({ image: { width: '100%', height: '100%' } });
