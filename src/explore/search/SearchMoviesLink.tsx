/*
 * Offers a way into Movies when the search text reads like a question about films, and renders
 * nothing otherwise.
 */
import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { isMovieQuery } from '@/explore/search/movie-query';
import { FEED_DESTINATION_ICONS } from '@/feed/masthead/feed-destinations';

/**
 * Serves as the spoken label as it stands; the arrow is added only to the visible text.
 */
export const SEARCH_MOVIES_LINK_LABEL = 'Theaters and screenings in Movies';

interface SearchMoviesLinkProps {
  query: string;
  onOpenMovies?: () => void;
}

export function SearchMoviesLink({ query, onOpenMovies }: SearchMoviesLinkProps) {
  // Called ahead of the early return, because React needs the same hooks to run on every render.
  const colors = useSaltmereColors();
  // "film festival" brings the link up, while "movie trivia" does not, since a game word outweighs
  // a film word.
  if (!onOpenMovies || !isMovieQuery(query)) return null;
  return (
    <ButtonFrame
      accessibilityHint="Opens Movies"
      accessibilityLabel={SEARCH_MOVIES_LINK_LABEL}
      onPress={onOpenMovies}
      style={styles.link}
      testID="search-movies-link"
    >
      <SymbolIcon
        color={colors.workspaceLink}
        names={FEED_DESTINATION_ICONS.movies}
        size={17}
        weight="semibold"
      />
      <Text color="workspaceLink" style={styles.label} type="body">
        {`${SEARCH_MOVIES_LINK_LABEL} ›`}
      </Text>
    </ButtonFrame>
  );
}

/**
 * The row has a minimum height, not a fixed one, and the label may shrink, so long or enlarged
 * text wraps beside the icon and the row grows with it.
 */
const styles = StyleSheet.create({
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  label: { flexShrink: 1, fontWeight: '700' },
});
