/*
 * Shows a row with an icon that leads from a film screening to Movies. It draws nothing for other
 * events, or when the page was given no way to open Movies.
 */
import { StyleSheet } from 'react-native';

import { type Event } from '@/data/events/event';
import { isFilmScreening } from '@/data/events/films/film-screening';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface FilmScreeningLinkProps {
  event: Event;
  /**
   * Leaving this out hides the link, so a caller without a Movies page needs no separate switch.
   */
  onOpenMovies?: () => void;
}

/** Leads from a film screening to the others around. */
export function FilmScreeningLink({ event, onOpenMovies }: FilmScreeningLinkProps) {
  const colors = useSaltmereColors();
  // Both conditions must hold: a screening without a handler would give a link that does nothing,
  // and a handler alone would put the link on concerts too.
  if (!onOpenMovies || !isFilmScreening(event)) return null;
  return (
    <ButtonFrame
      accessibilityHint="Opens Movies"
      accessibilityLabel="More screenings and theaters in Movies"
      onPress={onOpenMovies}
      style={styles.link}
      testID="event-movies"
    >
      <SymbolIcon color={colors.accentText} names={icon('film', 'movie')} size={20} />
      <Text color="accentText" style={styles.label} type="label">
        More screenings and theaters in Movies ›
      </Text>
    </ButtonFrame>
  );
}

/**
 * Letting the label shrink makes a long line wrap beside the icon; in a row it would otherwise run
 * past the edge.
 */
const styles = StyleSheet.create({
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  label: { flexShrink: 1 },
});
