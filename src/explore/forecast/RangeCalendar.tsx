/*
 * Shows one month of days with arrows to page through the months that can hold a choice. The month
 * on view is its own state, while the selection belongs to the parent: a tapped day goes up
 * through `onPressDay` and returns as a new `selection`, from which each day's state is worked out
 * again. Paging therefore leaves the selection alone, and a range can run across months.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { monthAt } from '@/common/calendar-month';
import { WEEKDAYS } from '@/common/zoned-time';
import { type DayBounds } from '@/data/events/event-query';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { type RangeSelection } from '@/discovery/ranges/day-ranges';
import { monthTitle } from '@/discovery/ranges/range-words';
import { CALENDAR_ROW_HEIGHT, CalendarDay } from '@/explore/forecast/CalendarDay';
import { dayState, monthIndexOf, monthWeeks } from '@/explore/forecast/range-calendar';

interface RangeCalendarProps {
  /**
   * The first and last day that can be chosen. They also limit the paging: with March 13 to June
   * 6, the arrows move between March and June.
   */
  bounds: DayBounds;
  selection: RangeSelection;
  /**
   * Gets the day's key, such as 2026-03-30. What the tap means, start or end, is decided by the
   * parent.
   */
  onPressDay: (key: string) => void;
}

/** One month at a time, beginning with that of the chosen start. */
export function RangeCalendar({ bounds, selection, onPressDay }: RangeCalendarProps) {
  // Used on the first render only. Later taps or a cleared selection do not move the month under
  // the reader; beginning again at the start day takes a remount, which the picker brings about
  // with a new key.
  const [shown, setShown] = useState(monthIndexOf(selection.start ?? bounds.first));
  // Months are counted by one running index, so the arrows just add or subtract one and monthAt
  // finds the year and month.
  const { year, month } = monthAt(shown);
  // Each week is drawn as seven cells, with an empty view where the month has no day; without
  // those the first and last weeks would not line up with the weekday letters. Days are keyed by
  // their date and blanks by their column, which keeps the keys within a row distinct.
  return (
    <View>
      <View style={styles.head}>
        <MonthArrow
          disabled={shown <= monthIndexOf(bounds.first)}
          glyph="‹"
          label="Previous month"
          onPress={() => setShown(shown - 1)}
          testID="forecast-picker-previous"
        />
        <Text live testID="forecast-picker-month" type="heading">
          {monthTitle(year, month)}
        </Text>
        <MonthArrow
          disabled={shown >= monthIndexOf(bounds.last)}
          glyph="›"
          label="Next month"
          onPress={() => setShown(shown + 1)}
          testID="forecast-picker-next"
        />
      </View>
      <View style={styles.week}>
        {WEEKDAYS.map((name) => (
          <Text
            accessibilityLabel={name}
            color="textMuted"
            key={name}
            style={styles.weekday}
            type="label"
          >
            {name[0]}
          </Text>
        ))}
      </View>
      <View style={styles.weeks}>
        {monthWeeks(shown).map((week, row) => (
          <View key={row} style={styles.week}>
            {week.map((day, column) =>
              day ? (
                <CalendarDay
                  complete={selection.end !== undefined}
                  day={day}
                  key={day}
                  onPress={() => onPressDay(day)}
                  state={dayState(day, selection, bounds)}
                />
              ) : (
                <View key={column} style={styles.blank} />
              ),
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

interface MonthArrowProps {
  glyph: string;
  label: string;
  disabled: boolean;
  onPress: () => void;
  testID: string;
}

/**
 * At the first or last month the arrow turns invisible but keeps its place, because removing it
 * would let `space-between` shift the month title. `disabled` stays inside `button`, so it reaches
 * ButtonFrame as well as the style.
 */
function MonthArrow({ glyph, label, ...button }: MonthArrowProps) {
  return (
    <ButtonFrame
      {...button}
      accessibilityLabel={label}
      style={[styles.arrow, button.disabled && styles.unseen]}
    >
      <Text color="accentText" type="title">
        {glyph}
      </Text>
    </ButtonFrame>
  );
}

/**
 * Weekday letters and blanks both take `flex: 1`, an equal share of the row's width.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  unseen: { opacity: 0 },
  week: { flexDirection: 'row' },
  weekday: { flex: 1, paddingVertical: Spacing.one, textAlign: 'center' },
  // Room for the longest month, or the arrows would move away under the finger.
  weeks: { minHeight: 6 * CALENDAR_ROW_HEIGHT },
  blank: { flex: 1 },
});
