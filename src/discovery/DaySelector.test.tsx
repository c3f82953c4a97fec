/*
 * Renders the row of days under a hand-made session instead of the provider, so that each case
 * sets only the fields it is about. The cases cover the spoken labels, the marks and fills of
 * days, what a tap calls, and when the week gives way to a scrolling row.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';

import { buildDiscoveryWindow } from '@/data/events/day-windows';
import { ALL_CATEGORIES } from '@/discovery/categories';
import { DaySelector } from '@/discovery/DaySelector';
import { type DiscoverySession, SessionContext } from '@/discovery/DiscoverySession';

/** Friday the first, on the coast. */
const days = buildDiscoveryWindow(new Date('2026-05-01T17:00:00Z'), 'America/Chicago');

/**
 * The case's own fields are spread last and so win over the defaults. The session is returned so
 * that a case can look at its `selectDay` mock.
 */
function show(session: Partial<DiscoverySession>, onSelect?: () => void) {
  const value = {
    days,
    selectedDay: days[0],
    selectDay: jest.fn(),
    daysWithEvents: null,
    selectedCategories: ALL_CATEGORIES,
    ...session,
  } as DiscoverySession;
  render(
    <SessionContext value={value}>
      <DaySelector onSelect={onSelect} />
    </SessionContext>,
  );
  return value;
}

const chip = (key: string) => screen.getByTestId(`day-chip-${key}`);

// A null `daysWithEvents` means not loaded yet, unlike an empty set, which means that nothing is
// on.
it('says nothing of a day whose events are not known yet', () => {
  show({});

  expect(chip('2026-05-01')).toHaveProp('accessibilityLabel', 'Today');
  expect(chip('2026-05-02')).toHaveProp('accessibilityLabel', 'Tomorrow');
  expect(chip('2026-05-02')).toHaveTextContent('Sat2');
  expect(chip('2026-05-03')).toHaveProp('accessibilityLabel', 'Sun');
  expect(screen.queryByTestId(/^day-dot-/)).toBeNull();
});

it('marks the days on which something is on, and quiets the others but the selected one', () => {
  show({ daysWithEvents: new Set(['2026-05-02']) });
  const fill = (key: string) => StyleSheet.flatten(chip(key).props.style).backgroundColor;

  expect(chip('2026-05-02')).toHaveProp('accessibilityLabel', 'Tomorrow, has events');
  expect(screen.getByTestId('day-dot-day-chip-2026-05-02')).toBeTruthy();
  expect(chip('2026-05-03')).toHaveProp('accessibilityLabel', 'Sun, nothing on');
  expect(fill('2026-05-03')).toBe('transparent');
  // Friday has no events either, but it is selected and so keeps its fill.
  expect(chip('2026-05-01')).toBeSelected();
  expect(fill('2026-05-01')).not.toBe('transparent');
});

it('tells that only the chosen categories are missing', () => {
  show({ daysWithEvents: new Set(), selectedCategories: ['sports'] });
  expect(chip('2026-05-03')).toHaveProp('accessibilityLabel', 'Sun, nothing matching');
});

it('selects a day', () => {
  const onSelect = jest.fn();
  const { selectDay } = show({}, onSelect);
  fireEvent.press(chip('2026-05-04'));
  expect(selectDay).toHaveBeenCalledWith('2026-05-04');
  expect(onSelect).toHaveBeenCalledTimes(1);
});

// The window is shared by everything that reads `Dimensions`, so it is put back at the end.
it('sets the week side by side only while the names of its days stay whole', () => {
  const before = Dimensions.get('window');
  const value = { days, selectedDay: days[0] } as Partial<DiscoverySession> as DiscoverySession;
  const rowIn = (fontScale: number) => {
    Dimensions.set({ window: { ...before, width: 390, fontScale } });
    render(
      <SessionContext value={value}>
        <DaySelector fit="week" />
      </SessionContext>,
    );
    const row = screen.getByTestId(/^day-row-/).props.testID;
    // Without this the row of the first call would still be on screen, and the pattern could match
    // two rows in the second.
    screen.unmount();
    return row;
  };

  expect(rowIn(1)).toBe('day-row-week');
  // Even shrunk as far as they may, the names at this size need more width than 390 points give.
  expect(rowIn(1.5)).toBe('day-row-scroll');
  Dimensions.set({ window: before });
});
