/*
 * Draws the top of the forecast page: title, summary line and the controls for narrowing or moving
 * through the list. It keeps no state: the page passes in the range and months, and presses go
 * back up through callbacks. The range decides which controls appear, because jumping by month is
 * offered only while no dates are chosen.
 */
import { StyleSheet, View } from 'react-native';

import { type MonthJump } from '@/cards/list/day-groups';
import { type DayRange } from '@/data/events/day-windows';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { MastheadLine } from '@/design/destination/MastheadLine';
import { MastheadTitle } from '@/design/destination/MastheadTitle';
import { ScrollRow } from '@/design/scrolling/ScrollRow';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { MastheadCategories } from '@/discovery/MastheadCategories';
import { dayCountLabel, formatRange, spokenRange } from '@/discovery/ranges/range-words';

const CALENDAR = icon('calendar', 'calendar_month');

interface ForecastMastheadProps {
  summary: string;
  /**
   * Null stands for everything upcoming. It changes the words of the date control and lets the
   * month row appear.
   */
  range: DayRange | null;
  /**
   * The row of jumps needs at least two of these; with a single month it would lead nowhere new.
   */
  months: readonly MonthJump[];
  onBack: () => void;
  /**
   * When this is left out, the date control is not drawn at all.
   */
  onChooseDates?: () => void;
  /**
   * Receives the key of a month's first day group, not the key of the month.
   */
  onJump: (groupKey: string) => void;
}

export function ForecastMasthead({
  summary,
  range,
  months,
  onBack,
  onChooseDates,
  onJump,
}: ForecastMastheadProps) {
  return (
    <DestinationMasthead
      backTestID="forecast-back"
      controls={
        <>
          {onChooseDates ? <RangeControl onPress={onChooseDates} range={range} /> : null}
          <MastheadCategories />
          {!range && months.length > 1 ? <MonthJumps months={months} onJump={onJump} /> : null}
        </>
      }
      onBack={onBack}
    >
      <MastheadTitle>Extended Forecast</MastheadTitle>
      <MastheadLine testID="forecast-summary">{summary}</MastheadLine>
    </DestinationMasthead>
  );
}

/**
 * One button that both states the current dates and opens the choice of others. The visible words
 * use the short form and the spoken label the long one: for March 30 to April 2 the eye gets "Mar
 * 30 – Apr 2" and a screen reader "Dates: March 30 to April 2. Change dates".
 */
function RangeControl({ range, onPress }: { range: DayRange | null; onPress: () => void }) {
  const colors = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityLabel={
        range ? `Dates: ${spokenRange(range)}. Change dates` : 'All upcoming. Choose dates'
      }
      onPress={onPress}
      style={[
        styles.range,
        { backgroundColor: colors.anchorSurface, borderColor: colors.anchorBorder },
      ]}
      testID="forecast-range"
    >
      <SymbolIcon color={colors.accentStrong} names={CALENDAR} size={18} weight="semibold" />
      <View style={styles.rangeWords}>
        <Text color="onAnchor" style={styles.rangeLabel} type="body">
          {range ? formatRange(range) : 'All upcoming'}
        </Text>
        <Text color="onAnchorMuted" type="label">
          {range ? 'Change' : 'Choose dates'}
        </Text>
      </View>
    </ButtonFrame>
  );
}

/**
 * The month's own `key` serves React and the test id, while `firstGroupKey` is what a press
 * reports, since the list scrolls to day groups. The spoken label adds the month's event count,
 * which is not shown on the button.
 */
function MonthJumps({ months, onJump }: Pick<ForecastMastheadProps, 'months' | 'onJump'>) {
  const colors = useSaltmereColors();
  return (
    <ScrollRow contentContainerStyle={styles.months} style={styles.bleed} testID="forecast-months">
      <Text color="onAnchorMuted" style={styles.lead} type="label">
        Jump to
      </Text>
      {months.map(({ key, label, count, firstGroupKey }) => (
        <ButtonFrame
          accessibilityHint={`Scrolls the list to ${label}`}
          accessibilityLabel={`Jump to ${label}, ${dayCountLabel(count)}`}
          hitSlop={{ top: Spacing.one, bottom: Spacing.one }}
          key={key}
          onPress={() => onJump(firstGroupKey)}
          style={[styles.month, { borderColor: colors.anchorBorder }]}
          testID={`forecast-month-${key}`}
        >
          <Text color="onAnchor" type="label">
            {label}
          </Text>
        </ButtonFrame>
      ))}
    </ScrollRow>
  );
}

/**
 * `bleed` and `months` belong together: the negative margins of the first equal the paddings of
 * the second. Sideways, the row can scroll through the masthead's padding while its first item
 * stays in line with the rest. Vertically, the padding gives the buttons' hitSlop room inside the
 * row, as touches do not reach past a parent's bounds, without making the masthead taller. Change
 * one side only and the row shifts or grows.
 */
const styles = StyleSheet.create({
  range: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.tile,
  },
  rangeWords: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: Spacing.two,
    paddingVertical: Spacing.one,
  },
  rangeLabel: { flexShrink: 1, fontWeight: '700' },
  bleed: { marginHorizontal: -Spacing.three, marginVertical: -Spacing.one },
  months: {
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
    paddingVertical: Spacing.one,
  },
  lead: { textTransform: 'uppercase' },
  month: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.pill,
  },
});
