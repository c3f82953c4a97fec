/*
 * Draws a video's still picture as one pressable box with a play glyph over it. What a press does
 * is left to the caller: `playsInside` changes only the role, label and hint that a screen reader
 * gets, so it has to agree with what `onPress` really does. Height comes from the caller and
 * colours from the theme at each render, while the fixed layout sits in the style sheet.
 */
import { StyleSheet, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type CatalogVideo } from '@/performers/catalog/performer-entry';

interface VideoThumbnailProps {
  video: CatalogVideo;
  uri: string;
  height: number;
  /** A press shows the player here; otherwise it leaves for YouTube. */
  playsInside: boolean;
  onPress: () => void;
}

export function VideoThumbnail({ video, uri, height, playsInside, onPress }: VideoThumbnailProps) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityHint={playsInside ? 'Press play in it to start.' : 'Opens the video on YouTube'}
      accessibilityLabel={`${playsInside ? "Show YouTube's player" : 'Open on YouTube'}: ${video.title}`}
      accessibilityRole={playsInside ? 'button' : 'link'}
      onPress={onPress}
      style={[styles.box, { height, backgroundColor: colors.anchorSurface }]}
      testID="performance-thumbnail"
    >
      <ArtPicture recyclingKey={video.videoId} testID="performance-thumbnail-image" uri={uri} />
      <View
        aria-hidden
        style={[styles.play, { backgroundColor: colors.accentStrong }]}
        testID="performance-play-glyph"
      >
        <SymbolIcon
          color={colors.onAccentStrong}
          names={icon('play.fill', 'play_arrow')}
          size={28}
        />
      </View>
    </ButtonFrame>
  );
}

/**
 * `overflow: 'hidden'` cuts the picture to the rounded corners. The glyph's plate is a circle
 * because its radius of 28 is half of its 56 width.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: SaltmereRadius.card,
  },
  play: { width: 56, height: 56, alignItems: 'center', justifyContent: 'center', borderRadius: 28 },
});
