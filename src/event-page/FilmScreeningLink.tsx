import { Pressable, StyleSheet, Text } from 'react-native';

import { type Event } from '@/data/event';
import { SymbolIcon } from '@/design/Symbol';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { isFilmScreening } from '@/movies/film-screening';

interface FilmScreeningLinkProps {
  event: Event;
  onOpenMovies?: () => void;
}

/** Leads from a film screening to the others around. */
export function FilmScreeningLink({ event, onOpenMovies }: FilmScreeningLinkProps) {
  const colors = useSaltmereColors();
  if (!onOpenMovies || !isFilmScreening(event)) return null;
  return (
    <Pressable
      accessibilityHint="Opens Movies"
      accessibilityLabel="More screenings and theaters in Movies"
      accessibilityRole="button"
      onPress={onOpenMovies}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      testID="event-movies"
    >
      <SymbolIcon
        color={colors.accentText}
        names={{ ios: 'film', android: 'movie', web: 'movie' }}
        size={20}
      />
      <Text style={[SaltmereType.label, styles.label, { color: colors.accentText }]}>
        More screenings and theaters in Movies ›
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  pressed: { opacity: 0.7 },
  label: { flexShrink: 1 },
});
