/*
 * Checks two buttons, the notice and the section heading by their roles, names, states and styles.
 * Both buttons run through the same table, so they have to behave alike. The buttons and the
 * notice are those of the buttons and notices folders; only the heading comes from parts.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { PillButton } from '@/design/buttons/PillButton';
import { QuietButton } from '@/design/buttons/QuietButton';
import { Notice } from '@/design/notices/Notice';
import { SectionHeading } from '@/design/parts/SectionHeading';
import { SaltmereColors } from '@/design/tokens';

describe.each([
  ['PillButton', PillButton],
  ['QuietButton', QuietButton],
])('%s', (_, Part) => {
  // After the props come the expected opacity, busy state and inert state. The last row expects
  // full opacity on an inert button.
  it.each([
    ['ready', {}, 1, false, false],
    ['busy', { busy: true }, 0.7, true, true],
    ['disabled', { disabled: true }, 0.5, false, true],
    ['busy and disabled', { busy: true, disabled: true }, 0.7, true, true],
    ['without an action', { onPress: undefined }, 1, false, true],
  ])('%s', (_state, props, opacity, busy, inert) => {
    const onPress = jest.fn();
    // The row's props are spread after onPress, so the row with onPress undefined takes the mock
    // away.
    render(<Part label="Check again" onPress={onPress} {...props} />);
    const button = screen.getByRole('button', { name: 'Check again', busy, disabled: inert });
    fireEvent.press(button);
    expect(onPress).toHaveBeenCalledTimes(inert ? 0 : 1);
    expect(button).toHaveStyle({ opacity, minHeight: 44 });
  });
});

// The last two columns are keys of the light palette; "as const" keeps them literal, so they can
// index it.
it.each([
  ['problem', 'alert', 'urgentSurface', 'onUrgentSurface'],
  ['info', 'text', 'accentSurface', 'text'],
] as const)('a %s notice has the role %s', (tone, role, fill, ink) => {
  render(<Notice testID="notice" text="That didn’t work." tone={tone} />);
  expect(screen.getByTestId('notice').props.accessibilityRole).toBe(role);
  expect(screen.getByTestId('notice')).toHaveStyle({ backgroundColor: SaltmereColors.light[fill] });
  expect(screen.getByText('That didn’t work.')).toHaveStyle({ color: SaltmereColors.light[ink] });
});

it('a heading is read as it is shown, in capitals', () => {
  render(<SectionHeading>Needs a detail</SectionHeading>);
  expect(screen.getByRole('header', { name: 'NEEDS A DETAIL' })).toBeOnTheScreen();
});
