/*
 * Opens two dialogs at once and taps through them, to show that a tap too soon after a dialog
 * appears gives no answer. It then calls the listener left behind by the accepted press by hand.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { DialogHost } from '@/design/modals/DialogHost.web';
import { openDialog } from '@/platform/dialogs/dialog-queue';
import { render } from '@test/render';
import { press } from '@test/touchable';

// Both buttons share a test id, so the same tap finds whichever dialog is up.
it('lets the second tap of a double one answer neither a question nor the one after it', async () => {
  const addEventListener = jest.fn();
  Object.assign(globalThis, { addEventListener });
  const answers: unknown[] = [];
  render(<DialogHost />);
  act(() => {
    for (const title of ['Postpone it?', 'Cancel it?']) {
      const buttons = [{ label: title, kind: 'destructive' as const, testID: 'go-ahead' }];
      void openDialog({ title, buttons }).then((button) => answers.push(title, button));
    }
  });
  const tap = () => act(async () => void fireEvent.press(screen.getByTestId('go-ahead')));
  await tap();
  expect(answers).toEqual([]);
  await press('go-ahead');
  await tap();
  expect(answers).toEqual(['Postpone it?', 0]);

  // Nor does it reach the page.
  const [, hear] = addEventListener.mock.lastCall!;
  // A first click, with `detail` 1, passes; a second, with `detail` 2, is stopped once.
  const stopped = [1, 2].map((detail) => {
    const stopPropagation = jest.fn();
    hear({ detail, stopPropagation });
    return stopPropagation.mock.calls.length;
  });
  expect(stopped).toEqual([0, 1]);
});
