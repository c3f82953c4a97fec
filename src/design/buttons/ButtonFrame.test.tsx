/*
 * Checks the frame's contract with assistive technology and with touch: each state is looked up by
 * role and then pressed. A last case goes through the full button to see that spinner and button
 * keep separate names.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Button } from '@/design/buttons/Button';
import { ButtonFrame, type ButtonFrameProps } from '@/design/buttons/ButtonFrame';

// The aria-busy row differs from the busy one: it passes straight to the pressable and has no part
// in making the frame inert, so its press still counts.
it.each<[string, ButtonFrameProps, { busy?: boolean; disabled: boolean; selected?: boolean }]>([
  ['selected', { selected: true }, { disabled: false, selected: true }],
  ['busy', { busy: true }, { busy: true, disabled: true }],
  ['only said to be busy', { 'aria-busy': true }, { busy: true, disabled: false }],
  ['disabled', { disabled: true }, { disabled: true }],
  ['without an action', { onPress: undefined }, { disabled: true }],
])('tells that it is %s, and takes a press unless it is inert', (_, props, state) => {
  const onPress = jest.fn();
  // The row's props follow the mock, so an undefined action replaces it.
  render(<ButtonFrame onPress={onPress} {...props} />);
  fireEvent.press(screen.getByRole('button', state));
  expect(onPress).toHaveBeenCalledTimes(state.disabled ? 0 : 1);
});

it('names the spinner of a busy button, and keeps the name of the button', () => {
  render(<Button busy label="Save" testID="save" />);
  expect(screen.getByTestId('save-busy')).toHaveAccessibleName('Working');
  expect(screen.getByRole('button')).toHaveAccessibleName('Save');
});
