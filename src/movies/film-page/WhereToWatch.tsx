/*
 * Draws a film page's list of cinemas, at most three, above a note and an optional link to the
 * full list. The order and the user's place come from useTheaters, and sheetTheaters turns that
 * order into the entries and the nearby flag that words the subtitle. With no entries the list is
 * left out, but the heading and the note stay. A tap on a row hands that theater's id back to the
 * parent, which owns the navigation.
 */
import { StyleSheet, View } from 'react-native';

import { TextLink } from '@/design/buttons/TextLink';
import { CHEVRON_ICON } from '@/design/destination/icons';
import { RowList, useRowRule } from '@/design/RowList';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { BadgeRow } from '@/movies/film-page/BadgeRow';
import { WHERE_TO_WATCH_HEADING, whereToWatchSubtitle } from '@/movies/film-page/film-page-words';
import { FilmSection } from '@/movies/film-page/FilmSection';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { sheetTheaters, type TheaterEntry } from '@/movies/theaters/theater-order';
import { theaterWhereOrTown } from '@/movies/theaters/theater-words';
import { useTheaters } from '@/movies/theaters/useTheaters';

export const WHERE_TO_WATCH_LIMIT = 3;

interface WhereToWatchProps {
  note: string;
  /**
   * Words the link below the note, so it goes unseen unless onOpenLocal is given too.
   */
  allLabel: string;
  onOpenLocal?: () => void;
  /**
   * Without it the rows get an undefined onPress rather than a function that does nothing.
   */
  onOpenTheater?: (theaterId: string) => void;
}

/** The nearest cinemas. It claims no showing at any of them. */
export function WhereToWatch({ note, allLabel, onOpenLocal, onOpenTheater }: WhereToWatchProps) {
  const { ordered, from, placeName } = useTheaters();
  // The subtitle must use the nearby flag that came with these entries, or it could promise
  // theaters near a place while the rows show distant ones.
  const { entries, nearby } = sheetTheaters(ordered);
  return (
    <FilmSection
      subtitle={whereToWatchSubtitle(placeName, nearby)}
      testID="film-where-to-watch"
      title={WHERE_TO_WATCH_HEADING}
    >
      {entries.length > 0 && (
        <RowList>
          {entries.slice(0, WHERE_TO_WATCH_LIMIT).map((entry, turn) => (
            <TheaterRow
              entry={entry}
              first={turn === 0}
              key={entry.theater.id}
              onPress={onOpenTheater && (() => onOpenTheater(entry.theater.id))}
              where={theaterWhereOrTown(entry, from)}
            />
          ))}
        </RowList>
      )}
      <View testID="film-local-note">
        <Text color="textMuted" style={styles.note} type="caption">
          {note}
        </Text>
        {onOpenLocal && (
          <TextLink
            label={allLabel}
            onPress={onOpenLocal}
            onWorkspace
            testID="film-find-theaters"
          />
        )}
      </View>
    </FilmSection>
  );
}

interface TheaterRowProps {
  entry: TheaterEntry;
  /**
   * Worded by the parent, and both shown and read aloud, so the two cannot differ.
   */
  where: string;
  first: boolean;
  onPress?: () => void;
}

/**
 * A component of its own because useRowRule is a hook: called inside the map above, the number of
 * hook calls would change with the number of entries. A null miles, meaning no distance is known,
 * mutes the line instead of accenting it.
 */
function TheaterRow({ entry: { theater, miles }, where, first, onPress }: TheaterRowProps) {
  const colors = useSaltmereColors();
  return (
    <BadgeRow
      accessibilityHint="Shows this theater, with directions and its own showtimes page"
      accessibilityLabel={`${theater.name}, ${where}`}
      end={<SymbolIcon color={colors.textMuted} names={CHEVRON_ICON} size={16} weight="semibold" />}
      icon={MOVIE_ICONS.cinema}
      onPress={onPress}
      style={useRowRule(first)}
      testID={`film-theater-${theater.id}`}
      title={theater.name}
    >
      <Text
        color={miles === null ? 'textMuted' : 'accentText'}
        lines={2}
        style={styles.where}
        testID={`film-theater-where-${theater.id}`}
        type="caption"
      >
        {where}
      </Text>
    </BadgeRow>
  );
}

const styles = StyleSheet.create({
  note: { fontSize: 13, lineHeight: 19 },
  where: { fontWeight: '700' },
});
