/*
 * Draws the foot of the movies page: a button to the local cinemas and screenings, then the
 * credits. The parent decides through its props whether the button, the TMDB credit and the
 * fixture line appear, while the TMDB notice is drawn in each case. The button reads the place
 * name itself, so the dock needs no theater data of its own.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { CHEVRON_ICON } from '@/design/destination/icons';
import { FittingText } from '@/design/FittingText';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useVeryLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { TMDB_NOTICE } from '@/movies/films/film-words';
import { LANDING_PRESSED } from '@/movies/landing/landing-layout';
import { CONSOLE_TMDB_CREDIT } from '@/movies/landing/landing-words';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { LOCAL_TITLE } from '@/movies/movie-paths';
import { CONSOLE_FONT_CAP } from '@/movies/stage/stage-layout';
import { useTheaters } from '@/movies/theaters/useTheaters';

interface DockProps {
  /**
   * Governs the one-line credit alone; the longer notice below it does not depend on this.
   */
  creditsTmdb: boolean;
  fixtures: boolean;
  /**
   * Becomes the bottom padding, so the parent can keep the credits clear of whatever overlaps the
   * foot of the page.
   */
  bottomSpace: number;
  onOpenLocal?: () => void;
}

/** The foot of the page: the way to everything local, and where the films come from. */
export function Dock({ creditsTmdb, fixtures, bottomSpace, onOpenLocal }: DockProps) {
  // Shared by the three credit lines. The const assertion keeps the colour and type as literals,
  // which Text's props would otherwise reject as plain strings.
  const small = { color: 'onAnchorMuted', style: styles.small, type: 'caption' } as const;
  return (
    <View style={[styles.dock, { paddingBottom: bottomSpace }]} testID="movies-dock">
      {onOpenLocal && <LocalButton onPress={onOpenLocal} />}
      <View style={styles.attribution}>
        {creditsTmdb && (
          <Text
            {...small}
            maxFontSizeMultiplier={CONSOLE_FONT_CAP}
            numberOfLines={1}
            testID="tmdb-attribution"
          >
            {CONSOLE_TMDB_CREDIT}
          </Text>
        )}
        {fixtures && (
          <Text {...small} testID="movies-fixture-notice">
            Data source: Curated development fixtures (--fixture)
          </Text>
        )}
        <Text {...small}>{TMDB_NOTICE}</Text>
      </View>
    </View>
  );
}

/**
 * Separate from Dock so that the theater and text size hooks run only when there is a button to
 * draw. The spoken label is built from LOCAL_TITLE and leaves out the arrow of the visible text.
 * Both fall back to wording without a place while placeName is empty.
 */
function LocalButton({ onPress }: { onPress: () => void }) {
  const colors = useSaltmereColors();
  const { placeName } = useTheaters();
  // At very large text sizes the label may take two lines, as shrinking one line to fit would undo
  // the size the user asked for.
  const wraps = useVeryLargeText();
  return (
    <ButtonFrame
      accessibilityHint="Opens all 13 reviewed area cinemas and local screenings"
      accessibilityLabel={placeName ? `${LOCAL_TITLE}, around ${placeName}` : LOCAL_TITLE}
      hitSlop={Spacing.one}
      onPress={onPress}
      pressedStyle={LANDING_PRESSED}
      style={[
        styles.local,
        { backgroundColor: colors.anchorSurface, borderColor: colors.anchorBorder },
      ]}
      testID="movies-open-local"
    >
      <SymbolIcon color={colors.accentStrong} names={MOVIE_ICONS.place} size={18} />
      <FittingText
        maxFontSizeMultiplier={CONSOLE_FONT_CAP}
        minimumFontScale={0.75}
        numberOfLines={wraps ? 2 : 1}
        style={[styles.localLabel, { color: colors.onAnchor }]}
      >
        {placeName
          ? `All cinemas & screenings near ${placeName} →`
          : 'See all area cinemas & screenings →'}
      </FittingText>
      <SymbolIcon color={colors.onAnchorMuted} names={CHEVRON_ICON} size={16} />
    </ButtonFrame>
  );
}

/**
 * The label's flex takes the width between the two icons, which keeps its text centred and the
 * icons at the ends.
 */
const styles = StyleSheet.create({
  dock: { gap: Spacing.three },
  local: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
    paddingHorizontal: Spacing.two + Spacing.half,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
  localLabel: { flex: 1, fontSize: 13, lineHeight: 18, fontWeight: '700', textAlign: 'center' },
  attribution: { gap: Spacing.half },
  small: { textAlign: 'center' },
});
