/*
 * Runs the same checks for disabled and missing actions on both contribution buttons, then one
 * check for what is particular to each.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { SaltmereColors } from '@/design/tokens';

describe.each([
  ['BeaconButton', BeaconButton],
  ['SecondaryButton', SecondaryButton],
])('%s', (_, Part) => {
  // The press is fired all the same, so this proves that the handler stays silent, not just that
  // the button looks disabled.
  it('takes no press while disabled, and says so', () => {
    const onPress = jest.fn();
    render(<Part disabled label="Post" onPress={onPress} />);
    const button = screen.getByRole('button', { name: 'Post', disabled: true });
    fireEvent.press(button);
    expect(onPress).not.toHaveBeenCalled();
    expect(button).toHaveStyle({ opacity: 0.7 });
  });

  // Dimming follows the `disabled` prop alone; a button without a handler reports itself disabled
  // but keeps its full opacity.
  it('without an action is disabled but not dimmed', () => {
    render(<Part label="Post" />);
    expect(screen.getByRole('button', { disabled: true })).not.toHaveStyle({ opacity: 0.7 });
  });
});

it('a prominent BeaconButton is taller', () => {
  render(<BeaconButton label="Take a photo" onPress={jest.fn()} prominent />);
  // 58 replaces the base's minimum of 48.
  expect(screen.getByRole('button')).toHaveStyle({ minHeight: 58 });
});

it('a SecondaryButton can be read on the anchor', () => {
  render(<SecondaryButton label="Choose a photo" onPress={jest.fn()} tone="anchor" />);
  expect(screen.getByText('Choose a photo')).toHaveStyle({ color: SaltmereColors.light.onAnchor });
});
