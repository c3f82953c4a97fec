/*
 * Lets the user narrow the loaded films by title and by genre, and shows the matches in a
 * two-column grid. The search text and the chosen genre are the only state; the genre chips, the
 * matches and the count are worked out again from them and the films on each render. When nothing
 * matches, a message and a button that resets both filters take the grid's place.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type NowPlayingFilm } from '@/data/movies/now-playing-film';
import { Button } from '@/design/buttons/Button';
import { SearchField } from '@/design/form/SearchField';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { EdgeRow } from '@/movies/EdgeRow';
import { filmCountLabel, filterFilms, genresOf, genreTestID } from '@/movies/landing/film-filter';
import { FilmGridCard } from '@/movies/landing/FilmGridCard';
import { BROWSE_ALL_HEADING } from '@/movies/landing/landing-words';
import { WordChip } from '@/movies/WordChip';

interface FilmBrowserProps {
  films: readonly NowPlayingFilm[];
  onOpenFilm?: (filmId: number) => void;
}

/** All films in a grid, to be narrowed by title and genre. */
export function FilmBrowser({ films, onOpenFilm }: FilmBrowserProps) {
  const colors = useSaltmereColors();
  const [text, setText] = useState('');
  // Null means no genre filter and is what the "All" chip stands for.
  const [genre, setGenre] = useState<string | null>(null);
  // Has to come after the useState calls, since hooks must run in the same order even when the
  // list is empty.
  if (films.length === 0) return null;
  // Taken from all films, not from the matches, so the chips don't vanish while the user types.
  const genres = genresOf(films);
  const shown = filterFilms(films, text, genre);

  // Resets both filters, as either one alone could still leave the grid empty.
  function clearFilters() {
    setText('');
    setGenre(null);
  }

  // Chips work as toggles: with "Drama" chosen, pressing "Drama" sets null and pressing "Comedy"
  // switches to it. Pressing "All" gives null in either case. The count gets both the matches and
  // the total, so it can tell a narrowed list from a full one.
  return (
    <>
      <View style={styles.section} testID="movies-search-section">
        <SearchField
          accessibilityLabel="Find a film by title"
          clearTestID="movies-search-clear"
          onChangeText={setText}
          onDark
          placeholder="Find a film by title..."
          testID="movies-search-input"
          value={text}
        />
        {genres.length > 0 && (
          <EdgeRow>
            {[null, ...genres].map((name) => (
              <WordChip
                key={name ?? ''}
                label={name ?? 'All'}
                onPress={() => setGenre(name === genre ? null : name)}
                selected={name === genre}
                testID={genreTestID(name ?? 'all')}
                tone="onDark"
              />
            ))}
          </EdgeRow>
        )}
      </View>
      <View style={styles.section} testID="movies-grid-section">
        <View style={styles.head}>
          <Text accessibilityRole="header" color="onAnchor" type="eventTitle">
            {BROWSE_ALL_HEADING}
          </Text>
          <Text color="onAnchorMuted" testID="movies-grid-count" type="meta">
            {filmCountLabel(shown.length, films.length)}
          </Text>
        </View>
        {shown.length === 0 ? (
          <View style={[styles.noMatch, { borderColor: colors.anchorBorder }]}>
            <Text color="onAnchorMuted" live type="body">
              No films match your search.
            </Text>
            <Button label="Clear filters" onPress={clearFilters} testID="movies-clear-filters" />
          </View>
        ) : (
          <View style={styles.grid} testID="movies-now-playing-grid">
            {shown.map((film) => (
              <FilmGridCard film={film} key={film.id} onOpenFilm={onOpenFilm} />
            ))}
          </View>
        )}
      </View>
    </>
  );
}

/**
 * The cards are 48% wide, so two fill 96% of a row and space-between leaves the other 4% as the
 * gutter. A third cannot fit, and an odd last card stays at the left.
 */
const styles = StyleSheet.create({
  section: { gap: Spacing.three - Spacing.one },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
  },
  noMatch: {
    alignItems: 'center',
    gap: Spacing.three,
    padding: Spacing.four,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: Spacing.four - Spacing.one,
  },
});
