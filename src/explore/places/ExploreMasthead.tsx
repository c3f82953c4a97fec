/*
 * Draws the head of the places page: a title, a summary line, the location chip and, when there
 * are places to arrange, one chip for each view. The chosen view belongs to the caller: a press is
 * reported through onView, and the highlighted chip follows from the view handed back.
 */
import { StyleSheet, View } from 'react-native';

import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { Spacing } from '@/design/tokens';
import { LocationChip } from '@/discovery/location/LocationChip';
import { SelectorChip } from '@/discovery/SelectorChip';
import { type PlacesView } from '@/explore/places/place-sections';
import { FEED_DESTINATION_ICONS } from '@/feed/masthead/feed-destinations';

/**
 * The chips appear in this order. `spoken` becomes the accessibility label, so the short "Nearest"
 * is announced as "Nearest first". `as const` keeps each view a literal type, which lets it go to
 * onView without a cast.
 */
const VIEWS = [
  { view: 'nearest', label: 'Nearest', spoken: 'Nearest first' },
  { view: 'town', label: 'By town', spoken: 'By town' },
] as const;

interface ExploreMastheadProps {
  /**
   * Shown in a polite live region, so that a change such as loading giving way to a count can be
   * announced without cutting off other speech.
   */
  summary: string;
  /** None while there are no places to arrange. */
  view: PlacesView | null;
  onView: (view: PlacesView) => void;
  onBack: () => void;
}

export function ExploreMasthead({ summary, view, onView, onBack }: ExploreMastheadProps) {
  return (
    <DestinationMasthead
      controls={
        <View style={styles.controls}>
          <LocationChip testID="explore-location-chip" />
          {view &&
            VIEWS.map((choice) => (
              <SelectorChip
                accessibilityLabel={choice.spoken}
                isSelected={choice.view === view}
                key={choice.view}
                label={choice.label}
                onPress={() => onView(choice.view)}
                testID={`explore-view-${choice.view}`}
                tone="onDark"
                variant="category"
              />
            ))}
        </View>
      }
      onBack={onBack}
    >
      <MastheadTitle icon={FEED_DESTINATION_ICONS.explore}>Places</MastheadTitle>
      <MastheadLine accessibilityLiveRegion="polite" testID="explore-summary">
        {summary}
      </MastheadLine>
    </DestinationMasthead>
  );
}

const styles = StyleSheet.create({
  controls: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.two },
});
