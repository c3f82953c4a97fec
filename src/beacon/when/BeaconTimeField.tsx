/*
 * Edits a clock that its owner holds, with chips for the hour, the minute and the meridiem in a
 * panel. A press sends the owner a copy of the clock with one part replaced, so the parts can be
 * set in any order and the clock may be half set in between. The field keeps just whether the
 * panel is open. Choosing a part leaves it open, since a time can take several presses; Done or
 * the toggle closes it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Clock, formatClock, isClockEmpty, MERIDIEMS } from '@/beacon/when/clock';
import { PickerField } from '@/beacon/when/PickerField';
import { twoDigits } from '@/common/zoned-time';
import { ChoiceChip } from '@/design/buttons/ChoiceChip';
import { TextLink } from '@/design/buttons/TextLink';
import { Eyebrow } from '@/design/form/Eyebrow';
import { Spacing } from '@/design/tokens';

/**
 * Counted from 1, as a clock's hour is: 1 to 12, with no 0.
 */
const HOURS = Array.from({ length: 12 }, (_, index) => index + 1);
/**
 * Steps of five, from 0 to 55.
 */
const MINUTES = Array.from({ length: 12 }, (_, index) => index * 5);

interface BeaconTimeFieldProps {
  value: Clock;
  onChange: (clock: Clock) => void;
  placeholder: string;
  /** Its name for the screen reader. */
  label: string;
  testID: string;
}

/** Asks for a time. Nothing here clears one: its owner does, by passing `NO_CLOCK`. */
export function BeaconTimeField({ value, onChange, testID, ...field }: BeaconTimeFieldProps) {
  const [open, setOpen] = useState(false);
  // A minute off the fives gets a chip of its own, so that the present value can show as selected:
  // 7 gives 0, 5, 7, 10 and so on. It goes again once another minute is chosen. The set keeps a
  // minute such as 30 from being listed twice under one key, and the sort needs its comparison
  // because the default goes by text and would put 10 before 5.
  const minutes = [...new Set([...MINUTES, value.minute])].sort((a, b) => a - b);

  // A minute on its own leaves the placeholder standing, as it does not count towards a clock that
  // is set; an hour on its own reads as "7:00 (AM or PM?)".
  return (
    <PickerField
      {...field}
      answer={isClockEmpty(value) ? null : formatClock(value)}
      onToggle={() => setOpen(!open)}
      open={open}
      panelTestID={`${testID}-panel`}
      testID={`${testID}-toggle`}
    >
      <Eyebrow>Hour</Eyebrow>
      <View style={styles.chips}>
        {HOURS.map((hour) => (
          <ChoiceChip
            accessibilityLabel={`${hour} o'clock`}
            key={hour}
            label={String(hour)}
            onPress={() => onChange({ ...value, hour })}
            selected={hour === value.hour}
            testID={`${testID}-hour-${hour}`}
            tone="beacon"
          />
        ))}
      </View>
      <Eyebrow>Minute</Eyebrow>
      <View style={styles.chips}>
        {minutes.map((minute) => (
          <ChoiceChip
            accessibilityLabel={`${twoDigits(minute)} minutes`}
            key={minute}
            label={`:${twoDigits(minute)}`}
            onPress={() => onChange({ ...value, minute })}
            selected={minute === value.minute}
            testID={`${testID}-minute-${twoDigits(minute)}`}
            tone="beacon"
          />
        ))}
      </View>
      <View style={styles.foot}>
        <View style={styles.chips}>
          {MERIDIEMS.map((meridiem) => (
            <ChoiceChip
              accessibilityLabel={meridiem}
              key={meridiem}
              label={meridiem}
              onPress={() => onChange({ ...value, meridiem })}
              selected={meridiem === value.meridiem}
              testID={`${testID}-${meridiem.toLowerCase()}`}
              tone="beacon"
            />
          ))}
        </View>
        <TextLink label="Done" onPress={() => setOpen(false)} testID={`${testID}-done`} />
      </View>
    </PickerField>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two - Spacing.half },
  foot: { flexDirection: 'row', justifyContent: 'space-between', marginTop: Spacing.two },
});
