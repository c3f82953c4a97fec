import { Alert, type AlertButton } from 'react-native';

import { choose, confirm } from '@/platform/dialogs/dialogs';

const shown = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

function press(label: string | null) {
  const [, , buttons, options] = shown.mock.lastCall!;
  if (label === null) options?.onDismiss?.();
  else (buttons as AlertButton[]).find(({ text }) => text === label)?.onPress?.();
}

it.each([
  ['Delete', true],
  ['Cancel', false],
  [null, false],
])('goes ahead on %s: %s', async (label, expected) => {
  const going = confirm({ title: 'Delete it?', message: 'For good.', confirmLabel: 'Delete' });
  press(label);
  expect(await going).toBe(expected);
});

it.each([
  ['Take Photo', 0],
  ['Choose Photo', 1],
  ['Not now', null],
  [null, null],
])('chooses %s: %s', async (label, expected) => {
  const choice = choose({
    title: 'Spot this too',
    choices: [{ label: 'Take Photo' }, { label: 'Choose Photo' }],
    cancelLabel: 'Not now',
  });
  press(label);
  expect(await choice).toBe(expected);
});
