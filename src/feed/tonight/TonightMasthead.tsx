/*
 * Draws the head of the Tonight page: the title, the date with the place, and a summary line. The
 * summary and the number of events on now come from the screen, while the origin and the
 * categories are read from the discovery session. When some or all categories are switched off, a
 * row of controls is added that switches them back on.
 */
import { StyleSheet, View } from 'react-native';

import { formatEventDate } from '@/cards/event-words';
import { type DiscoveryDay } from '@/data/events/day-windows';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { categorySelectionLabel, isAllCategories, isNoCategories } from '@/discovery/categories';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { originChipLabel } from '@/discovery/location/discovery-origin';
import { FEED_DESTINATION_ICONS } from '@/feed/masthead/feed-destinations';

interface TonightMastheadProps {
  today: DiscoveryDay;
  summary: string;
  /**
   * Follows the running clock, so it can change while the cards below keep their places. At 0 the
   * line starts with the summary.
   */
  onNowCount: number;
  onBack: () => void;
}

export function TonightMasthead({ today, summary, onNowCount, onBack }: TonightMastheadProps) {
  const { origin, selectedCategories } = useDiscoverySession();
  // Uses the time zone of the day and not that of the device, so the date fits the events for
  // someone elsewhere.
  const date = formatEventDate(today.start, today.timeZone);
  return (
    <DestinationMasthead
      backTestID="tonight-back"
      controls={isAllCategories(selectedCategories) ? null : <ChosenCategories />}
      onBack={onBack}
    >
      <MastheadTitle icon={FEED_DESTINATION_ICONS.tonight}>Tonight</MastheadTitle>
      <MastheadLine testID="tonight-date">
        {origin ? `${date} · ${originChipLabel(origin)}` : date}
      </MastheadLine>
      <MastheadLine testID="tonight-summary">
        {onNowCount > 0 ? <Text color="lantern">{`${onNowCount} on now · `}</Text> : null}
        {summary}
      </MastheadLine>
    </DestinationMasthead>
  );
}

/**
 * Shown just when the selection is not all categories, which leaves two cases. With none selected
 * there is nothing to name, so the button stands alone; with some, their names come first. The
 * button does the same in both.
 */
function ChosenCategories() {
  const colors = useSaltmereColors();
  const { selectedCategories, selectAllCategories } = useDiscoverySession();
  const none = isNoCategories(selectedCategories);
  // Also begins the accessibility label, as in "Show all categories".
  const label = none ? 'Select all' : 'Show all';
  return (
    <View style={styles.row}>
      {none ? null : (
        <Text color="onAnchor" style={styles.chosen} testID="tonight-categories" type="body">
          {`Showing ${categorySelectionLabel(selectedCategories)}`}
        </Text>
      )}
      <ButtonFrame
        accessibilityLabel={`${label} categories`}
        onPress={selectAllCategories}
        style={[
          styles.pill,
          { backgroundColor: colors.anchorSurface, borderColor: colors.anchorBorder },
        ]}
        testID="tonight-show-all"
      >
        <Text color="onAnchor" type="label">
          {label}
        </Text>
      </ButtonFrame>
    </View>
  );
}

/**
 * The chosen names take the free width, so a long list of them wraps and the pill keeps its place
 * at the end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  chosen: { flex: 1 },
  pill: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: Spacing.three,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
});
