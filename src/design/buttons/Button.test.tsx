/*
 * Renders real buttons through the testing library and checks what a user would meet: the
 * announced state, whether a press gets through, the fading, the touch margin and the text colour.
 * The tables pair a set of props with the expected outcome, and a single mock takes the presses of
 * the whole suite. It is cleared only in the state table, the one place where calls are counted.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Button, type ButtonProps } from '@/design/buttons/Button';
import { SaltmereColors } from '@/design/tokens';

const press = jest.fn();

describe('Button', () => {
  // A row without opacity expects none to be set at all. So a button that lacks an action is inert
  // yet not faded, and busy wins over disabled.
  it.each<[string, Partial<ButtonProps>, { opacity?: number; busy: boolean; inert: boolean }]>([
    ['ready', {}, { busy: false, inert: false }],
    ['busy', { busy: true }, { opacity: 0.8, busy: true, inert: true }],
    [
      'busy and disabled',
      { busy: true, disabled: true },
      { opacity: 0.8, busy: true, inert: true },
    ],
    ['disabled', { disabled: true }, { opacity: 0.45, busy: false, inert: true }],
    ['without an action', { onPress: undefined }, { busy: false, inert: true }],
  ])('%s', (_, props, { opacity, busy, inert }) => {
    press.mockClear();
    // The row's props come last, so that an explicit undefined can take the default action away.
    render(<Button label="Save" onPress={press} testID="save" {...props} />);
    const button = screen.getByRole('button', { name: 'Save', busy, disabled: inert });

    fireEvent.press(button);

    expect(press).toHaveBeenCalledTimes(inert ? 0 : 1);
    expect(StyleSheet.flatten(button.props.style).opacity).toBe(opacity);
    expect(screen.queryByTestId('save-busy') !== null).toBe(busy);
  });

  const margin = (vertical: number, horizontal: number) => ({
    top: vertical,
    bottom: vertical,
    left: horizontal,
    right: horizontal,
  });

  // The vertical margin makes up for a low button: 44 high with a target of 48 gives 2 above and 2
  // below. Sideways only the asked margin counts, because the minimum width already meets the
  // target.
  it.each<[Partial<ButtonProps>, number, object | undefined]>([
    [{}, 44, margin(2, 0)],
    [{ hitSlop: 1 }, 44, margin(2, 1)],
    [{ size: 'large' }, 48, undefined],
    [{ size: 'large', hitSlop: 10 }, 48, margin(10, 10)],
    [{ variant: 'text' }, 40, margin(2, 0)],
    [{ variant: 'text', size: 'large' }, 44, undefined],
  ])('%j can be hit', (props, minHeight, hitSlop) => {
    render(<Button label="Save" onPress={press} {...props} />);
    expect(screen.getByRole('button')).toHaveStyle({ minHeight });
    expect(screen.getByRole('button').props.hitSlop).toEqual(hitSlop);
  });

  it.each([
    ['page', SaltmereColors.light.accentText],
    ['canvas', SaltmereColors.light.canvasLink],
    ['workspace', SaltmereColors.light.workspaceLink],
  ] as const)('as text it can be read on the %s', (surface, color) => {
    render(<Button label="Save" onPress={press} surface={surface} variant="text" />);
    expect(screen.getByText('Save')).toHaveStyle({ color });
  });

  // The caller's opacity of 1 loses to the disabled 0.45, while its flex survives.
  it('keeps its states over the style it is given', () => {
    render(<Button disabled label="Save" onPress={press} style={{ opacity: 1, flex: 1 }} />);
    expect(screen.getByRole('button')).toHaveStyle({ flex: 1, opacity: 0.45 });
  });
});
