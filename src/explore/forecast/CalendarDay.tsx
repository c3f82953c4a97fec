/*
 * Draws one day of a range calendar as a button: its number, a disc behind it at an end of the
 * range, and a band that joins the ends. `state` drives all of this: it picks colours and band,
 * disables the button and is spoken in its label, so its wording reaches the user.
 */
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { spokenDay } from '@/discovery/ranges/range-words';
import { type DayState } from '@/explore/forecast/range-calendar';

export const CALENDAR_ROW_HEIGHT = 44;
/**
 * Centred in a row of 44 it leaves 4 above and 4 below, the same as the band's `top` and `bottom`,
 * so both are 36 high.
 */
const DISC = 36;

/** How far the range's band reaches across a cell. */
const BANDS: Partial<Record<DayState, { left: `${number}%`; right: `${number}%` }>> = {
  'start date': { left: '50%', right: '0%' },
  'in selected range': { left: '0%', right: '0%' },
  'end date': { left: '0%', right: '50%' },
};

interface CalendarDayProps {
  /**
   * A date as YYYY-MM-DD: the number shown is cut from the ninth character on, so '2026-03-07'
   * gives 7.
   */
  day: string;
  state: DayState;
  /** Both ends are chosen. */
  complete: boolean;
  onPress: () => void;
}

export function CalendarDay({ day, state, complete, onPress }: CalendarDayProps) {
  const colors = useSaltmereColors();
  const unavailable = state === 'unavailable';
  // Whatever is neither of these two states counts as chosen, so a state added to `DayState` would
  // be drawn on a disc unless it is excluded here.
  const selected = !unavailable && state !== 'selectable';
  const onDisc = selected && state !== 'in selected range';
  // With one end chosen there is nothing to join yet, so the half band is held back.
  const band = complete ? BANDS[state] : undefined;
  const plainInk = unavailable ? 'textMuted' : 'text';
  return (
    <ButtonFrame
      accessibilityLabel={`${spokenDay(day)}, ${state}`}
      disabled={unavailable}
      onPress={onPress}
      selected={selected}
      style={styles.cell}
      testID={`forecast-picker-day-${day}`}
    >
      {band ? (
        <View style={[styles.band, band, { backgroundColor: colors.accentSurface }]} />
      ) : null}
      <View style={[styles.disc, onDisc && { backgroundColor: colors.accentStrong }]}>
        <Text
          color={onDisc ? 'onAccentStrong' : plainInk}
          maxFontSizeMultiplier={1.4}
          style={[onDisc && styles.chosen, unavailable && styles.unavailable]}
          type="body"
        >
          {Number(day.slice(8))}
        </Text>
      </View>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1, height: CALENDAR_ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  band: { position: 'absolute', top: 4, bottom: 4 },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { fontWeight: '800' },
  unavailable: { opacity: 0.45 },
});
