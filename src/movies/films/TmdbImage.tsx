import { Image, type ImageProps } from 'expo-image';
import { StyleSheet } from 'react-native';

/** Fills its frame. What it shows is said by whatever holds it. */
export function TmdbImage({ uri, style, ...image }: { uri: string } & Omit<ImageProps, 'source'>) {
  return (
    <Image
      accessibilityLabel=""
      accessible={false}
      cachePolicy="memory-disk"
      contentFit="cover"
      draggable={false}
      source={{ uri }}
      style={[StyleSheet.absoluteFill, style]}
      {...image}
    />
  );
}
