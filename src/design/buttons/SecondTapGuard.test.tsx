import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Button } from '@/design/buttons/Button';
import { SecondTapGuard } from '@/design/buttons/SecondTapGuard';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('lets the second tap of a double one pass by, each time that something else has come up', () => {
  const onPress = jest.fn();
  const rows = (count: number) => (
    <SecondTapGuard since={count}>
      <Button label="Remove" onPress={onPress} />
    </SecondTapGuard>
  );
  const tapAfter = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms));
    // Nobody is told that the button is off for a moment.
    fireEvent.press(screen.getByRole('button', { name: 'Remove', disabled: false }));
  };
  const { rerender } = render(rows(3));
  for (const count of [2, 1]) {
    onPress.mockClear();
    tapAfter(250);
    expect(onPress).not.toHaveBeenCalled();
    tapAfter(150);
    expect(onPress).toHaveBeenCalledTimes(1);
    rerender(rows(count));
  }
});
