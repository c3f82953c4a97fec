/*
 * Shows the chosen day in words and, when opened, a month calendar to pick another from. The day
 * belongs to the owner and comes in as the value; the field itself keeps just whether the panel is
 * open and which month it shows. The first and last day are worked out from the current time at
 * each render, and they bound both the arrows and the day cells. A press on a day hands its key to
 * the owner and closes the panel.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { beaconDayBounds, formatBeaconDay } from '@/beacon/when/beacon-days';
import { PickerField } from '@/beacon/when/PickerField';
import { calendarMonth, monthNumber } from '@/common/calendar-month';
import {
  type Instant,
  parseZonedDateKey,
  WEEKDAYS,
  type ZonedDate,
  zonedDateKey,
} from '@/common/zoned-time';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { SaltmereRadius } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useOptionalNow } from '@/shell/now';

/** Larger numerals run into each other, seven to a row. */
const GRID_MAX_SCALE = 1.35;

interface BeaconDateFieldProps {
  /** A day key. */
  value: string | null;
  /**
   * Gets the key of the pressed day, such as "2026-03-06", and never null, so a day can be changed
   * here but not cleared.
   */
  onChange: (day: string) => void;
  testID?: string;
  now?: Instant | null;
}

/** Asks for a day from today to a year ahead. */
export function BeaconDateField({
  value,
  onChange,
  testID = 'beacon-date',
  now,
}: BeaconDateFieldProps) {
  // A time passed in as a prop goes before the shared one. The closing undefined matters: a
  // default parameter replaces undefined but not null, so without it a null would reach the
  // reckoning of the bounds.
  const minute = useOptionalNow();
  const { first, last } = beaconDayBounds(now ?? minute ?? undefined);
  const [open, setOpen] = useState(false);
  // Worked out at the first render alone, so a value that changes later does not turn the calendar
  // to its month. Without a readable value it starts at the first day's month.
  const [month, setMonth] = useState(() => monthNumber(parseZonedDateKey(value) ?? first));
  // Months are one running count, so adding one to December 2026 gives January 2027 with no care
  // for the year.
  const { title, weeks } = calendarMonth(month);

  const dayCell = (day: ZonedDate) => {
    // Keys are year first and padded with zeros, so comparing them as text compares them as dates:
    // "2026-03-05" comes before "2026-03-06".
    const key = zonedDateKey(day);
    return (
      <Day
        dayKey={key}
        disabled={key < zonedDateKey(first) || key > zonedDateKey(last)}
        key={key}
        numeral={day.day}
        onPress={() => {
          // The day shows as chosen once the owner passes it back as the value; the panel closes
          // without waiting for that.
          onChange(key);
          setOpen(false);
        }}
        selected={key === value}
        testID={`${testID}-day-${key}`}
      />
    );
  };

  // The arrows stop at the months of the first and last day, while days outside the range in those
  // months are disabled one by one. A cell without a day still takes its share of the row, which
  // keeps the numerals under their weekday letters.
  return (
    <PickerField
      answer={value === null ? null : formatBeaconDay(value)}
      label="Day"
      onToggle={() => setOpen(!open)}
      open={open}
      panelTestID={`${testID}-calendar`}
      placeholder="Choose a day"
      testID={`${testID}-toggle`}
    >
      <View style={styles.row}>
        <Arrow
          accessibilityLabel="Previous month"
          disabled={month <= monthNumber(first)}
          onPress={() => setMonth(month - 1)}
          sign="‹"
          testID={`${testID}-prev`}
        />
        <Text live style={styles.column} testID={`${testID}-month`} type="heading">
          {title}
        </Text>
        <Arrow
          accessibilityLabel="Next month"
          disabled={month >= monthNumber(last)}
          onPress={() => setMonth(month + 1)}
          sign="›"
          testID={`${testID}-next`}
        />
      </View>
      <View aria-hidden style={styles.row}>
        {WEEKDAYS.map((name) => (
          <Text
            color="textMuted"
            key={name}
            maxFontSizeMultiplier={GRID_MAX_SCALE}
            style={styles.column}
            type="label"
          >
            {name[0]}
          </Text>
        ))}
      </View>
      <View>
        {weeks.map((days, week) => (
          <View key={week} style={styles.row}>
            {days.map((day, weekday) =>
              day ? dayCell(day) : <View key={weekday} style={styles.day} />,
            )}
          </View>
        ))}
      </View>
    </PickerField>
  );
}

interface CalendarButtonProps {
  disabled: boolean;
  onPress: () => void;
  testID: string;
}

/** Keeps its place when it is of no use, so that the title never shifts. */
function Arrow({
  sign,
  ...button
}: CalendarButtonProps & { sign: string; accessibilityLabel: string }) {
  // Zero opacity leaves the arrow its width, and being disabled it takes no press while unseen.
  // The hit slop adds 8 on each side, so a height of 40 answers over 56.
  return (
    <ButtonFrame {...button} hitSlop={8} style={[styles.arrow, button.disabled && styles.unseen]}>
      <Text color="accentText" type="title">
        {sign}
      </Text>
    </ButtonFrame>
  );
}

/**
 * A numeral alone would not tell a screen reader its month or year, so the label is the whole date
 * in words.
 */
function Day({
  dayKey,
  numeral,
  ...button
}: CalendarButtonProps & { dayKey: string; numeral: number; selected: boolean }) {
  const { beaconContainer } = useSaltmereColors();
  // Used for a day that is not selected. Selection goes first, so a chosen day that has fallen out
  // of range still looks chosen, though it can't be pressed.
  const plain = button.disabled ? 'border' : 'text';
  return (
    <ButtonFrame
      {...button}
      accessibilityLabel={formatBeaconDay(dayKey)}
      style={[styles.day, button.selected && { backgroundColor: beaconContainer }]}
    >
      <Text
        color={button.selected ? 'beaconAction' : plain}
        maxFontSizeMultiplier={GRID_MAX_SCALE}
        type="body"
      >
        {numeral}
      </Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  column: { flex: 1, textAlign: 'center' },
  arrow: { minWidth: 44, minHeight: 40, alignItems: 'center', justifyContent: 'center' },
  unseen: { opacity: 0 },
  day: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SaltmereRadius.pill,
  },
});
