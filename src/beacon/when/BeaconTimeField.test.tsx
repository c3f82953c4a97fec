/*
 * Presses through the time field from a clock that stands at 7:07 without a meridiem, with a
 * mocked owner that passes no new value back.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { BeaconTimeField } from '@/beacon/when/BeaconTimeField';
import { render } from '@test/render';

test('keeps an odd minute among its chips, and changes one part at a time', () => {
  const onChange = jest.fn();
  render(
    <BeaconTimeField
      label="Start time"
      onChange={onChange}
      placeholder="Choose"
      testID="start"
      value={{ hour: 7, minute: 7, meridiem: null }}
    />,
  );
  fireEvent.press(screen.getByLabelText('Start time: 7:07 (AM or PM?). Change'));
  // Sorted in after 0 and 5, the odd 7 is the third chip, at index 2.
  expect(screen.getAllByTestId(/^start-minute-/)[2]).toHaveTextContent(':07');
  fireEvent.press(screen.getByTestId('start-pm'));
  // The hour and the odd minute come through as they were.
  expect(onChange).toHaveBeenCalledWith({ hour: 7, minute: 7, meridiem: 'PM' });
  fireEvent.press(screen.getByTestId('start-done'));
  expect(screen.queryByTestId('start-panel')).toBeNull();
});
