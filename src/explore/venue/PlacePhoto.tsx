/*
 * Draws a venue's picture in a wide frame with a caption tag at the lower left that names the
 * place. The picture's image props go straight on to ArtPicture, so fit, fading and the error
 * callback stay with the hook that made them, and nothing is kept here.
 */
import { StyleSheet, View } from 'react-native';

import { ArtPicture } from '@/cards/art/ArtPicture';
import { hexAlpha } from '@/design/paint/color-alpha';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { type PlacePicture } from '@/explore/venue/usePlacePicture';

interface PlacePhotoProps {
  name: string;
  picture: PlacePicture;
  testID: string;
}

/** Tagged, so that nobody takes it for a picture of an event. */
export function PlacePhoto({ name, picture, testID }: PlacePhotoProps) {
  const colors = useSaltmereColors();
  return (
    <View style={[styles.frame, { backgroundColor: colors.anchorSurface }]}>
      <ArtPicture {...picture.image} testID={testID} />
      <View style={[styles.tag, { backgroundColor: hexAlpha(colors.anchor, 0.72) }]}>
        <Text color="onAnchor" lines={1} style={styles.tagText} type="caption">
          {`The place · ${name}`}
        </Text>
      </View>
    </View>
  );
}

/**
 * The ratio settles the height from the width alone: 320 wide gives 180 high, whatever the image's
 * own shape. The tag takes at most 90% of the frame, and its one line of text cannot grow
 * downwards.
 */
const styles = StyleSheet.create({
  frame: {
    width: '100%',
    aspectRatio: 16 / 9,
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
  },
  tag: {
    maxWidth: '90%',
    margin: Spacing.two,
    paddingHorizontal: Spacing.two,
    paddingVertical: Spacing.half,
    borderRadius: SaltmereRadius.tag,
  },
  tagText: { fontWeight: '700' },
});
