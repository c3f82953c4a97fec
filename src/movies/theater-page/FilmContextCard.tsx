/*
 * Reminds a person which film brought them to a theater's page, and that the theater's link leads
 * to a general schedule where they must find the film themselves. It holds no state and nothing in
 * it can be pressed; the theater is used just for the spoken label.
 */
import { StyleSheet, View } from 'react-native';

import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { type FilmContext } from '@/movies/movie-paths';
import { type MovieTheater } from '@/movies/theaters/movie-theater';

/**
 * Being accessible with its own label, the card is one element to a screen reader, which hears
 * "Looking for … at …" in place of the texts inside. The note about the general schedule is
 * therefore seen but not part of that label.
 */
export function FilmContextCard({ film, theater }: { film: FilmContext; theater: MovieTheater }) {
  const colors = useSaltmereColors();
  return (
    <View
      accessibilityLabel={`Looking for ${film.title} at ${theater.name}`}
      accessible
      style={[styles.card, { backgroundColor: colors.accentSurface, borderColor: colors.border }]}
      testID="movies-theater-film"
    >
      <SymbolIcon color={colors.onAccentSurface} names={MOVIE_ICONS.film} size={24} />
      <View style={styles.words}>
        <Text color="onAccentSurface" style={styles.kicker}>
          LOOKING FOR
        </Text>
        <Text lines={2} testID="movies-theater-film-title" type="eventTitle">
          {film.title}
        </Text>
        <Text color="textMuted" type="caption">
          Theater link opens general schedule — look for this film there
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.three - Spacing.one,
    padding: Spacing.three,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  words: { flex: 1, gap: Spacing.half },
  kicker: { fontSize: 11, lineHeight: 14, fontWeight: '800', letterSpacing: 1 },
});
