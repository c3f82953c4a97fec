/*
 * Works the date field through its rendered controls, with the time held at an instant that is
 * already March 7 in UTC but still the evening of March 6 on the coast.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { BeaconDateField } from '@/beacon/when/BeaconDateField';
import { render } from '@test/render';

const part = (id: string) => screen.getByTestId(`beacon-date-${id}`);

function open(value: string | null) {
  const onChange = jest.fn();
  render(<BeaconDateField onChange={onChange} value={value} />, { now: '2026-03-07T03:00:00Z' });
  fireEvent.press(part('toggle'));
  return onChange;
}

test('offers the days from the coast’s today on, and closes on a choice', () => {
  const onChange = open(null);
  // The calendar opens on the month that holds today, so there is no earlier month to go back to.
  expect(part('prev')).toBeDisabled();
  expect(part('day-2026-03-05')).toBeDisabled();
  fireEvent.press(part('day-2026-03-06'));
  expect(onChange).toHaveBeenCalledWith('2026-03-06');
  expect(screen.queryByTestId('beacon-date-calendar')).toBeNull();
});

test('opens on the month of its value, and ends a year ahead', () => {
  open('2026-12-31');
  expect(part('toggle')).toHaveAccessibleName('Day: Thursday, December 31, 2026. Change');
  expect(part('day-2026-12-31')).toBeSelected();
  // Three presses lead from December to March 2027, the month of the last day; the fourth meets a
  // disabled arrow and changes nothing.
  for (let month = 0; month < 4; month++) fireEvent.press(part('next'));
  expect(part('month')).toHaveTextContent('March 2027');
  expect(part('day-2027-03-06')).toBeEnabled();
  expect(part('day-2027-03-07')).toBeDisabled();
});
