/*
 * Shows the days of the discovery session as chips, in a scrolling row or side by side. The
 * session says which day is selected and which have events; a tap goes back to it, and the new
 * selection returns through the hook. The layout is worked out on each render, so it follows a
 * turned screen or another text size.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { type DiscoveryDay } from '@/data/events/day-windows';
import { ScrollRow } from '@/design/scrolling/ScrollRow';
import { Spacing } from '@/design/tokens';
import { isAllCategories } from '@/discovery/categories';
import { dayChipLines, discoveryDayLabel } from '@/discovery/day-words';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { SELECTOR_STRIP_PADDING, WEEK_ROW_GAP, weekFits } from '@/discovery/selector-measures';
import {
  type ChipSize,
  type ChipTone,
  SelectorChip,
  SMALLEST_WEEKDAY,
} from '@/discovery/SelectorChip';

interface DaySelectorProps {
  tone?: ChipTone;
  size?: ChipSize;
  /** "week" shows all days side by side where they fit. */
  fit?: 'scroll' | 'week';
  onSelect?: () => void;
}

export function DaySelector({
  tone = 'onLight',
  size = 'regular',
  fit = 'scroll',
  onSelect,
}: DaySelectorProps) {
  const { days, selectedDay, selectDay, daysWithEvents, selectedCategories } =
    useDiscoverySession();
  const { width, fontScale } = useWindowDimensions();
  // The names of the days shrink to fit, but no further than this.
  const grown = Math.max(1, fontScale * SMALLEST_WEEKDAY);
  // Dividing the width by what the text has grown asks whether the week would fit at the usual
  // size. The floor of 1 keeps small text from making the window count as wider than it is.
  const isWeek = fit === 'week' && weekFits(width / grown, days.length);

  const spokenLabel = (day: DiscoveryDay) => {
    const label = discoveryDayLabel(day);
    // Until the events are known the label claims nothing about the day.
    if (!daysWithEvents) return label;
    if (daysWithEvents.has(day.key)) return `${label}, has events`;
    return `${label}, ${isAllCategories(selectedCategories) ? 'nothing on' : 'nothing matching'}`;
  };

  // Side by side, each chip's touch area reaches half the gap outwards, so that neighbours meet
  // without overlapping.
  const chips = days.map((day) => {
    const { top, bottom } = dayChipLines(day);
    return (
      <SelectorChip
        accessibilityLabel={spokenLabel(day)}
        fitted={isWeek}
        hasEvents={daysWithEvents?.has(day.key)}
        hitSlop={isWeek ? WEEK_ROW_GAP / 2 : undefined}
        isSelected={day.key === selectedDay.key}
        key={day.key}
        label={top}
        onPress={() => {
          // The session is told first, so `onSelect` may close or move things without losing the
          // choice.
          selectDay(day.key);
          onSelect?.();
        }}
        size={size}
        sublabel={bottom}
        testID={`day-chip-${day.key}`}
        tone={tone}
        variant="day"
      />
    );
  });

  return isWeek ? (
    <View style={styles.week} testID="day-row-week">
      {chips}
    </View>
  ) : (
    <ScrollRow contentContainerStyle={styles.strip} testID="day-row-scroll">
      {chips}
    </ScrollRow>
  );
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row', gap: WEEK_ROW_GAP, paddingHorizontal: SELECTOR_STRIP_PADDING },
  strip: { gap: Spacing.two, paddingHorizontal: SELECTOR_STRIP_PADDING },
});
