import { Image } from 'expo-image';
import { useEffect, useEffectEvent } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';

interface ArtPictureProps {
  uri: string | undefined;
  /** Names the picture, so that a view which is used again never shows the one before. */
  recyclingKey: string;
  fit?: 'cover' | 'contain';
  /** Blurred pictures are there at once; sharp ones fade in. */
  blur?: number;
  fades?: boolean;
  /** A smaller copy, there while the picture loads. */
  placeholderUri?: string;
  onLoad?: (picture: { width: number; height: number }) => void;
  onError?: () => void;
  /** By default the picture fills the view that holds it. */
  style?: StyleProp<ImageStyle>;
  testID?: string;
}

/** A picture of an event or its place, kept in memory and on disk. */
export function ArtPicture({
  uri,
  recyclingKey,
  fit = 'cover',
  blur,
  fades,
  placeholderUri,
  onLoad,
  onError,
  style,
  testID,
}: ArtPictureProps) {
  const reportMissing = useEffectEvent(() => onError?.());

  // No platform tells that an empty address can't be loaded.
  useEffect(() => {
    if (!uri) reportMissing();
  }, [uri]);

  return (
    <Image
      // A browser is silent about a picture that was a placeholder and can't be loaded.
      key={uri}
      accessibilityLabel=""
      accessible={false}
      blurRadius={blur}
      cachePolicy="memory-disk"
      contentFit={fit}
      // A mouse that drags over it swipes the card.
      draggable={false}
      onError={onError}
      onLoad={onLoad && (({ source }) => onLoad(source))}
      placeholder={placeholderUri && placeholderUri !== uri ? { uri: placeholderUri } : null}
      placeholderContentFit={fit}
      recyclingKey={recyclingKey}
      source={uri ? { uri } : null}
      style={style ?? (blur === undefined ? StyleSheet.absoluteFill : overhanging(blur))}
      testID={testID}
      transition={(fades ?? blur === undefined) ? 160 : null}
    />
  );
}

/** Blurring fades a picture's edges: they stay out of sight. */
function overhanging(edge: number): ImageStyle {
  return { position: 'absolute', top: -edge, bottom: -edge, left: -edge, right: -edge };
}
