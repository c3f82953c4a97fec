/*
 * Shows a short list of cinemas on the landing page, each as a card with two separate targets. The
 * list comes from useTheaters, passes through sheetTheaters and is cut to its first few entries,
 * so the order set upstream decides which cinemas appear. The body of a card opens the theater
 * inside the app through onOpenTheater, while the link below it leads to the theater's own site.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { CHEVRON_ICON } from '@/design/destination/icons';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { LANDING_PRESSED } from '@/movies/landing/landing-layout';
import { NEARBY_CINEMAS_HEADING, NEARBY_CINEMAS_SUBTITLE } from '@/movies/landing/landing-words';
import { LandingSection } from '@/movies/landing/LandingSection';
import { MOVIE_ICONS } from '@/movies/movie-icons';
import { OutboundLink } from '@/movies/OutboundLink';
import { showtimesLink } from '@/movies/theaters/theater-links';
import { sheetTheaters, type TheaterEntry } from '@/movies/theaters/theater-order';
import { theaterWhereOrTown } from '@/movies/theaters/theater-words';
import { useTheaters } from '@/movies/theaters/useTheaters';

const SHOWN = 3;

interface NearbyCinemasProps {
  onOpenTheater?: (theaterId: string) => void;
}

export function NearbyCinemas({ onOpenTheater }: NearbyCinemasProps) {
  const { ordered, from } = useTheaters();
  // Cuts without sorting, so the entries must arrive in the wanted order. With two entries both
  // are shown, and with none the section keeps its heading and has no cards.
  const nearest = sheetTheaters(ordered).entries.slice(0, SHOWN);
  return (
    <LandingSection
      icon={MOVIE_ICONS.cinemas}
      subtitle={NEARBY_CINEMAS_SUBTITLE}
      testID="movies-landing-theaters"
      title={NEARBY_CINEMAS_HEADING}
    >
      {nearest.map((entry) => (
        <CinemaCard
          entry={entry}
          from={from}
          key={entry.theater.id}
          onOpenTheater={onOpenTheater}
        />
      ))}
    </LandingSection>
  );
}

/**
 * The link is a sibling of the pressable body, not a child, so a press on one does not also press
 * the other. Without onOpenTheater the body gets no press handler, but the showtimes link still
 * stands.
 */
function CinemaCard({
  entry,
  from,
  onOpenTheater,
}: NearbyCinemasProps & { entry: TheaterEntry; from: string | null }) {
  const colors = useSaltmereColors();
  const { id, name } = entry.theater;
  // Serves as both the visible line and the end of the spoken label, so the two can't drift apart.
  // The line is muted when the entry's miles are null and accented otherwise, including at 0
  // miles.
  const where = theaterWhereOrTown(entry, from);
  return (
    <View
      style={[styles.card, { borderColor: colors.anchorBorder }]}
      testID={`movies-landing-theater-${id}`}
    >
      <ButtonFrame
        accessibilityLabel={`${name}, ${where}`}
        onPress={onOpenTheater && (() => onOpenTheater(id))}
        pressedStyle={LANDING_PRESSED}
        style={styles.body}
        testID={`movies-landing-open-${id}`}
      >
        <View style={styles.words}>
          <Text color="onAnchor" lines={1} type="heading">
            {name}
          </Text>
          <Text
            color={entry.miles === null ? 'onAnchorMuted' : 'accentStrong'}
            lines={1}
            type="label"
          >
            {where}
          </Text>
        </View>
        <SymbolIcon color={colors.onAnchorMuted} names={CHEVRON_ICON} size={18} weight="semibold" />
      </ButtonFrame>
      <OutboundLink
        {...showtimesLink(entry.theater)}
        accessibilityHint="Opens the theater's site"
        inRow
        onDark
        testID={`movies-landing-showtimes-${id}`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: Spacing.two + Spacing.half,
    padding: Spacing.three - Spacing.half,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
  },
  body: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  words: { flex: 1, gap: Spacing.half },
});
