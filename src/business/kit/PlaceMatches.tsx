/*
 * Turns each place match into a card to press, and hands the whole match back on a press. An empty
 * list renders nothing.
 */
import { joined } from '@/business/kit/joined';
import { OptionCard } from '@/business/kit/OptionCard';
import { type BusinessPlaceMatch } from '@/data/business/business-records';

interface PlaceMatchesProps {
  matches: readonly BusinessPlaceMatch[];
  onChoose: (match: BusinessPlaceMatch) => void;
  /** The stem of each row’s id. */
  testID: string;
}

export function PlaceMatches({ matches, onChoose, testID }: PlaceMatchesProps) {
  return matches.map((match) => {
    // `joined` drops missing parts: without an address this is the city alone, with no stray comma
    // to show or to be spoken.
    const where = joined([match.address, match.city]);
    return (
      <OptionCard
        accessibilityLabel={joined([match.name, where])}
        detail={where}
        heading={match.name}
        key={match.venue_id}
        onPress={() => onChoose(match)}
        testID={`${testID}-${match.venue_id}`}
      />
    );
  });
}
