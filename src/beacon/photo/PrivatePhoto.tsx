import { Image, type ImageProps } from 'expo-image';
import { StyleSheet } from 'react-native';

interface PrivatePhotoProps extends Omit<ImageProps, 'cachePolicy' | 'style'> {
  accessibilityLabel: string;
}

/** A member's own photo, filling its parent. It is never written to the image cache on disk. */
export function PrivatePhoto({ accessibilityLabel, ...image }: PrivatePhotoProps) {
  return (
    <Image
      accessibilityLabel={accessibilityLabel}
      contentFit="contain"
      {...image}
      cachePolicy="memory"
      style={StyleSheet.absoluteFill}
    />
  );
}
