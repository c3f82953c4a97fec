/*
 * Draws the two tops a film page can have: a plain bar when there is no film, and a backdrop
 * picture that fades into the anchor colour. Both add the safe area's top inset to their padding,
 * so the back button stays clear of the status bar, and both show the same heading and test ids.
 * The corner and column styles are exported so that the hero below the backdrop lines up with
 * them.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { tmdbImageUrl } from '@/data/movies/now-playing-film';
import { hexAlpha } from '@/design/paint/color-alpha';
import { gradient } from '@/design/paint/gradient';
import { Text } from '@/design/Text';
import { ContentColumn, MaxContentWidth, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { NOW_PLAYING_HEADING } from '@/movies/films/film-words';
import { TmdbImage } from '@/movies/films/TmdbImage';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { RoundButton } from '@/movies/RoundButton';

/**
 * Height of the backdrop as a share of its width, before the top inset is added.
 */
const BACKDROP_TALLNESS = 0.62;

/**
 * Applied by PlainHead to itself but by FilmHero to its outer view, since there the dark area goes
 * on below the backdrop.
 */
export const HEAD_CORNERS = {
  borderBottomLeftRadius: SaltmereRadius.card + Spacing.two,
  borderBottomRightRadius: SaltmereRadius.card + Spacing.two,
};

/**
 * One column for the back button's bar and the hero's body, which keeps their edges in line on
 * wide screens.
 */
export const HEAD_COLUMN = {
  ...ContentColumn,
  paddingHorizontal: Spacing.three,
} as const;

/** The top of the page while there is no film to show. */
export function PlainHead({ onBack }: { onBack: () => void }) {
  const colors = useSaltmereColors();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[HEAD_CORNERS, { backgroundColor: colors.anchor, paddingTop: top + Spacing.two }]}>
      <View style={styles.plain}>
        <BackButton onBack={onBack} />
        <Text color="onAnchorMuted" testID="film-scope" type="meta">
          {NOW_PLAYING_HEADING}
        </Text>
      </View>
    </View>
  );
}

/** A still of the film that runs into the dark beneath it. */
export function BackdropHead({ path, onBack }: { path: string | null; onBack: () => void }) {
  const { anchor } = useSaltmereColors();
  const { top } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  // May come back empty, for instance when the film has no backdrop. The head then keeps its
  // height and fade, but drops the picture and the test id.
  const uri = tmdbImageUrl(path, 'w1280');
  // The width is capped first, so a wide window does not give a huge picture. With 400 points of
  // width, a cap above that and an inset of 50, it is 248 + 50 = 298.
  const height = Math.round(Math.min(width, MaxContentWidth) * BACKDROP_TALLNESS) + top;
  // The anchor colour at zero opacity, so that the fade changes in opacity but not in hue.
  const clear = hexAlpha(anchor, 0);
  // From the top down: 60% dark behind the bar, clear from 30% to 50%, then solid at 99%, where
  // the picture meets the hero's body in the same colour.
  const fade = `${hexAlpha(anchor, 0.6)} 0%, ${clear} 30%, ${clear} 50%, ${anchor} 99%`;
  return (
    <View
      style={{ height, paddingTop: top + Spacing.two }}
      testID={uri ? 'film-backdrop' : undefined}
    >
      {uri ? <TmdbImage testID="film-backdrop-image" transition={200} uri={uri} /> : null}
      <View style={[styles.fade, gradient(`linear-gradient(180deg, ${fade})`)]} />
      <View style={styles.bar}>
        <BackButton floating onBack={onBack} />
        <View style={[styles.pill, { backgroundColor: hexAlpha(anchor, 0.75) }]}>
          <Text color="onAnchor" style={styles.scope} testID="film-scope">
            {NOW_PLAYING_HEADING}
          </Text>
        </View>
      </View>
    </View>
  );
}

/**
 * Over a picture the disc is the anchor colour at 75%, which keeps the symbol readable on a bright
 * still; on the plain head it takes the surface colour.
 */
function BackButton({ onBack, floating = false }: { onBack: () => void; floating?: boolean }) {
  const colors = useSaltmereColors();
  return (
    <RoundButton
      accessibilityLabel="Back"
      fill={floating ? hexAlpha(colors.anchor, 0.75) : colors.anchorSurface}
      icon={MOVIE_ICONS.back}
      iconSize={20}
      ink={colors.onAnchor}
      onPress={onBack}
      testID="film-back"
    />
  );
}

/**
 * The fade reaches one point below its parent, which covers a hairline gap at the seam with the
 * body. It lets touches through, as it lies over the whole picture.
 */
const styles = StyleSheet.create({
  plain: { ...HEAD_COLUMN, gap: Spacing.two, paddingBottom: Spacing.three },
  fade: { position: 'absolute', top: 0, right: 0, bottom: -1, left: 0, pointerEvents: 'none' },
  bar: {
    ...HEAD_COLUMN,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Spacing.three,
  },
  pill: {
    flexShrink: 1,
    paddingHorizontal: Spacing.two + Spacing.half,
    paddingVertical: 6,
    borderRadius: SaltmereRadius.pill,
  },
  scope: {
    fontSize: 10,
    lineHeight: 14,
    fontWeight: '800',
    letterSpacing: 0.8,
    textTransform: 'uppercase',
  },
});
