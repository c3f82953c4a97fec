/*
 * Shows a film's cast as a row of cards inside a titled section. FilmCast makes one card per entry
 * in the order given, and each card picks a photo or initials, a name and, where there is one, a
 * character. An empty list would still draw the heading, so the parent checks the length first.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { type FilmCastMember, tmdbImageUrl } from '@/data/movies/now-playing-film';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { EdgeRow } from '@/movies/EdgeRow';
import { initialsOf } from '@/movies/film-page/film-page-words';
import { FilmSection } from '@/movies/film-page/FilmSection';
import { TmdbImage } from '@/movies/films/TmdbImage';

/**
 * The width at normal text size; CastCard widens it for larger text.
 */
const CARD_WIDTH = 84;

export function FilmCast({ cast }: { cast: readonly FilmCastMember[] }) {
  return (
    <FilmSection testID="film-cast" title="Cast">
      {/* Nothing in it takes the keyboard's focus, so the row itself does. */}
      <EdgeRow contentContainerStyle={styles.row} tabIndex={0}>
        {cast.map((person, turn) => (
          // One person may play two parts.
          <CastCard key={turn} person={person} />
        ))}
      </EdgeRow>
    </FilmSection>
  );
}

/**
 * The card is read out as one element, for example "Ann as The Queen", or just "Ann" without a
 * character. That is why the avatar is hidden from assistive technology: initials would only
 * repeat the name.
 */
function CastCard({ person }: { person: FilmCastMember }) {
  const colors = useSaltmereColors();
  // Math.max keeps cards from shrinking under small text: a scale of 1.5 gives 84 × 1.5 = 126,
  // while 0.85 still gives 84.
  const { fontScale } = useWindowDimensions();
  const { id, name, character } = person;
  // When this yields no address, the disc shows initials instead.
  const photo = tmdbImageUrl(person.profilePath, 'w185');
  return (
    <View
      accessibilityLabel={character ? `${name} as ${character}` : name}
      accessible
      style={[styles.card, { width: CARD_WIDTH * Math.max(1, fontScale) }]}
      testID={`film-cast-${id}`}
    >
      <View aria-hidden style={[styles.avatar, { backgroundColor: colors.accentSurface }]}>
        {photo ? (
          <TmdbImage uri={photo} />
        ) : (
          <Text color="onAccentSurface" type="eventTitle">
            {initialsOf(name)}
          </Text>
        )}
      </View>
      <Text numberOfLines={2} style={[styles.centered, styles.name]} type="caption">
        {name}
      </Text>
      {character ? (
        <Text color="textMuted" numberOfLines={2} style={styles.centered} type="caption">
          {character}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * `overflow: 'hidden'` is what cuts the square photo to the round avatar, whose radius is half of
 * 72.
 */
const styles = StyleSheet.create({
  row: { gap: Spacing.three },
  card: { alignItems: 'center', gap: Spacing.half },
  avatar: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    marginBottom: Spacing.one,
    borderRadius: 36,
  },
  centered: { textAlign: 'center' },
  name: { fontWeight: '700' },
});
