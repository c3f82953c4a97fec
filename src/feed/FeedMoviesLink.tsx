/*
 * Draws a pill with artwork, a divider and two lines of text that opens the movies page. Without a
 * handler it draws nothing. The words and measures are exported, so other modules can refer to the
 * same values.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { sharpImage } from '@/design/paint/sharp-image';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export const FEED_MOVIES_LINK_TITLE = 'In the mood for a movie?';
export const FEED_MOVIES_LINK_SUBTITLE = 'Explore movies & showtimes';
/**
 * The spoken name joins both lines, since the pill is pressed as one button. The "›" is added only
 * where the subtitle is drawn, which keeps it out of this name.
 */
export const FEED_MOVIES_LINK_NAME = `${FEED_MOVIES_LINK_TITLE} ${FEED_MOVIES_LINK_SUBTITLE}`;
export const MOVIES_ART_SIZE = { width: 42, height: 32 } as const;
export const MOVIES_PILL_HEIGHT = 44;

/**
 * Caps the growth of both lines with the system font size: 11 becomes at most 14.3, so the text
 * cannot crowd the artwork out of the pill.
 */
const TEXT_MAX_SCALE = 1.3;

export function FeedMoviesLink({ onOpenMovies }: { onOpenMovies?: () => void }) {
  const colors = useSaltmereColors();
  // This must stay below the colour hook; returning earlier would change the number of hooks
  // between renders when a handler comes or goes.
  if (!onOpenMovies) return null;
  // The artwork is decoration, so it has an empty label and is not accessible by itself; the
  // button's own label covers everything inside.
  return (
    <ButtonFrame
      accessibilityHint="Opens Movies"
      accessibilityLabel={FEED_MOVIES_LINK_NAME}
      onPress={onOpenMovies}
      pressedStyle={styles.pressed}
      style={[styles.pill, { backgroundColor: colors.anchor, borderColor: colors.onAnchor }]}
      testID="feed-movies-link"
    >
      <Image
        accessibilityLabel=""
        accessible={false}
        contentFit="contain"
        source={sharpImage(require('@assets/images/feed-movies-art.png'))}
        style={MOVIES_ART_SIZE}
        testID="feed-movies-art"
      />
      <View
        style={[styles.divider, { backgroundColor: colors.onAnchorMuted }]}
        testID="feed-movies-divider"
      />
      <View style={styles.words}>
        <Text
          color="onAnchor"
          maxFontSizeMultiplier={TEXT_MAX_SCALE}
          style={styles.title}
          testID="feed-movies-link-title"
        >
          {FEED_MOVIES_LINK_TITLE}
        </Text>
        <Text
          color="lantern"
          maxFontSizeMultiplier={TEXT_MAX_SCALE}
          style={styles.subtitle}
          testID="feed-movies-link-subtitle"
        >
          {`${FEED_MOVIES_LINK_SUBTITLE} ›`}
        </Text>
      </View>
    </ButtonFrame>
  );
}

/**
 * Half of 44 gives a radius of 22, which makes the ends fully round at the minimum height. Larger
 * text may make the pill taller, and the radius then stays at 22. The divider is two hairlines
 * wide, which is 1 on a screen with a pixel ratio of 2. `flexShrink` on both the pill and its
 * words lets long text wrap within the parent's width.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    flexShrink: 1,
    maxWidth: '100%',
    minHeight: MOVIES_PILL_HEIGHT,
    borderRadius: MOVIES_PILL_HEIGHT / 2,
    borderWidth: 1,
    paddingHorizontal: 10,
    paddingVertical: Spacing.one,
    boxShadow: '0 2px 6px rgba(11, 45, 75, 0.25)',
  },
  pressed: { opacity: 0.8 },
  divider: { width: 2 * StyleSheet.hairlineWidth, height: 26 },
  words: { flexShrink: 1 },
  title: { fontSize: 11, lineHeight: 15, fontWeight: '700' },
  subtitle: { fontSize: 11, lineHeight: 15, fontWeight: '600' },
});
