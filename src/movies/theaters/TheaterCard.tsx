/*
 * Shows one theater of a list as a card with two separate parts: an upper area that opens the
 * theater's page in the app, and below it links that lead out to showtimes and directions. The
 * links stand outside the pressable area, so pressing one doesn't also open the page. The text
 * about place and distance is worked out once and used both on the card and in its spoken label.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { CHEVRON_ICON } from '@/design/destination/icons';
import { Card } from '@/design/parts/Card';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { OutboundLink } from '@/movies/OutboundLink';
import { type MovieTheater } from '@/movies/theaters/movie-theater';
import { directionsLink, showtimesLink } from '@/movies/theaters/theater-links';
import { type TheaterEntry } from '@/movies/theaters/theater-order';
import { theaterAddressLine, theaterWhereLine } from '@/movies/theaters/theater-words';

interface TheaterCardProps {
  entry: TheaterEntry;
  /**
   * Handed to theaterWhereLine together with the entry to word the distance line.
   */
  from: string | null;
  /**
   * When it is missing, the button frame gets an undefined onPress rather than a function that
   * would fail when pressed.
   */
  onOpenTheater?: (theaterId: string) => void;
}

export function TheaterCard({ entry, from, onOpenTheater }: TheaterCardProps) {
  const colors = useSaltmereColors();
  const { id, name, operator } = entry.theater;
  const address = theaterAddressLine(entry.theater);
  // Null when there is nothing to say about the place. The label's filter then drops it, so no
  // stray comma is read out, and the line isn't drawn. With a known number of miles the line takes
  // the accent colour, otherwise the muted one.
  const where = theaterWhereLine(entry, from);
  return (
    <Card testID={`movies-theater-${id}`}>
      <ButtonFrame
        accessibilityHint="Shows this theater in Saltmere"
        accessibilityLabel={[name, operator, address, where].filter(Boolean).join(', ')}
        onPress={onOpenTheater && (() => onOpenTheater(id))}
        style={styles.identity}
        testID={`movies-theater-open-${id}`}
      >
        <View style={styles.words}>
          <Text lines={2} testID={`movies-theater-name-${id}`} type="eventTitle">
            {name}
          </Text>
          <Text color="textMuted" lines={1} type="meta">
            {operator}
          </Text>
          <Text color="textMuted" lines={2} testID={`movies-theater-address-${id}`} type="meta">
            {address}
          </Text>
          {where !== null && (
            <Text
              color={entry.miles === null ? 'textMuted' : 'accentText'}
              testID={`movies-theater-distance-${id}`}
              type="label"
            >
              {where}
            </Text>
          )}
        </View>
        <SymbolIcon color={colors.textMuted} names={CHEVRON_ICON} size={18} weight="semibold" />
      </ButtonFrame>
      <TheaterActions testID={`movies-theater-${id}`} theater={entry.theater} />
    </Card>
  );
}

/**
 * The testID is a prefix shared with the card: for a theater with id "a" the links become
 * "movies-theater-a-showtimes" and "movies-theater-a-directions". Directions are left out when the
 * theater has no link for them.
 */
function TheaterActions({ theater, testID }: { theater: MovieTheater; testID: string }) {
  const directions = directionsLink(theater);
  return (
    <View style={styles.actions}>
      <OutboundLink {...showtimesLink(theater)} inRow testID={`${testID}-showtimes`} />
      {directions && (
        <OutboundLink
          {...directions}
          accessibilityLabel={`Directions to ${theater.name}`}
          inRow
          label="Directions"
          testID={`${testID}-directions`}
        />
      )}
    </View>
  );
}

/**
 * The words take all the width left, which keeps the chevron at the far edge, and the minimum
 * height of 44 leaves a comfortable area to press. The links wrap to a second line when a narrow
 * card or large text leaves no room beside each other.
 */
const styles = StyleSheet.create({
  identity: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  words: { flex: 1, gap: Spacing.half },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
});
