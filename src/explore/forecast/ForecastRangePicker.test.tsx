/*
 * Tests the month layout on its own, then the picker as a user works it: tapping days, paging
 * months, clearing and reopening. The picker tests find days by their spoken labels, so those
 * labels are checked along the way.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { type DayRange } from '@/data/events/day-windows';
import { ForecastRangePicker } from '@/explore/forecast/ForecastRangePicker';
import { monthIndexOf, monthWeeks } from '@/explore/forecast/range-calendar';
import { renderInSession } from '@test/sample-session';

const onShow = jest.fn();
/** On the 6th of March, the 13th of March to the 6th of June can be chosen. */
const picker = (visible: boolean, range?: DayRange) => (
  <ForecastRangePicker
    onBrowseAll={jest.fn()}
    onClose={jest.fn()}
    onShow={onShow}
    range={range}
    visible={visible}
  />
);
const press = (label: string) => fireEvent.press(screen.getByLabelText(label));
/**
 * Returns prompt, hint and month title in that order, so index 1 is the hint.
 */
const says = () =>
  ['prompt', 'hint', 'month'].map(
    (part) => screen.getByTestId(`forecast-picker-${part}`).props.children,
  );

// The columns are the first day, the blanks before it, the days and the rows. August 2026 has 6
// blanks and 31 days, 37 cells, hence 6 rows; February 2026 fills exactly 4.
it.each([
  ['2026-02-01', 0, 28, 4],
  ['2026-08-01', 6, 31, 6],
  ['2027-12-01', 3, 31, 5],
  ['2028-02-01', 2, 29, 5],
])('lays out the month of %s', (first, blanks, days, rows) => {
  const weeks = monthWeeks(monthIndexOf(first));
  expect([weeks[0]!.indexOf(first), weeks.flat().filter(Boolean).length, weeks.length]).toEqual([
    blanks,
    days,
    rows,
  ]);
});

it('chooses a range across the end of a month', async () => {
  await renderInSession(picker(true), []);
  expect(screen.getByLabelText('Previous month')).toBeDisabled();
  press('March 12, unavailable');
  expect(says()).toEqual(['Choose your dates', 'Tap the first day, then the last.', 'March 2026']);

  // One tap sets only a start, so there is nothing complete to show yet.
  press('March 30, selectable');
  expect(says()[1]).toBe('From March 30. Tap it again for just that day.');
  expect(screen.getByLabelText('Show events')).toBeDisabled();
  press('Next month');
  press('April 2, selectable');
  // Both ends count: March 30 and 31, April 1 and 2 make 4 days.
  expect(says()).toEqual(['Mar 30 – Apr 2', '4 days', 'April 2026']);
  expect(screen.getByLabelText('April 1, in selected range')).toBeSelected();
  press('Show events, March 30 to April 2');
  expect(onShow).toHaveBeenCalledWith({ start: '2026-03-30', end: '2026-04-02' });
});

it('begins each opening with its range, cut to the bounds', async () => {
  // The end lies past June 6, the last day that can be chosen, which leaves June 6 alone.
  const range = { start: '2026-06-06', end: '2026-09-01' };
  const { rerender } = await renderInSession(picker(true, range), []);
  expect(screen.getByLabelText('Next month')).toBeDisabled();
  press('Previous month');
  press('Clear dates');
  // Clearing empties the selection but leaves the calendar on the month it was paged to.
  expect(says()).toEqual(['Choose your dates', expect.anything(), 'May 2026']);

  // Reopening remounts the sheet, so the given range and its month return.
  rerender(picker(false, range));
  rerender(picker(true, range));
  expect(says()).toEqual(['Jun 6', '1 day', 'June 2026']);
  expect(screen.getByLabelText('June 6, start and end date')).toBeOnTheScreen();
});
