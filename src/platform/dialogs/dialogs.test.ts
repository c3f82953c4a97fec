/*
 * Tests the phone's dialogs without showing any: a spy takes the place of Alert.alert, and press
 * plays the person by calling the callbacks given in its latest call. The first tests check which
 * answer each button gives, the Android ones when a notice is shown and how its text is divided.
 * The module remembers its last dialog between tests, so one left unanswered would hold up the
 * notices of the next test.
 */
import { Alert, type AlertButton, AppState, Platform } from 'react-native';

import { choose, confirm, notify, withdrawDialogs } from '@/platform/dialogs/dialogs';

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

describe('a notice on Android', () => {
  const titles = async () => {
    // Lets the promises that a notice waits on settle first, so that one whose turn has come is
    // already among the calls.
    await new Promise(setImmediate);
    return shown.mock.calls.map(([title]) => title);
  };

  beforeEach(() => {
    shown.mockClear();
    Platform.OS = 'android';
  });
  afterEach(() => {
    Platform.OS = 'ios';
  });

  it('takes down neither a question nor another notice', async () => {
    void confirm({ title: 'Delete it?', message: 'For good.', confirmLabel: 'Delete' });
    void notify({ title: 'That didn’t save.' });
    void notify({ title: 'That didn’t go through.' });
    expect(await titles()).toEqual(['Delete it?']);
    press('Cancel');
    expect(await titles()).toEqual(['Delete it?', 'That didn’t save.']);
    press('OK');
    expect(await titles()).toHaveLength(3);
    press('OK');
  });

  // The first text is split after its first sentence, whose 23 characters are within the limit of
  // 40. The second has no full stop followed by a space, so its heading is empty and all of it
  // becomes the message.
  it.each([
    ['That didn’t go through. Try again. Your details are saved.', 'That didn’t go through.'],
    ['Saltmere can’t add this one, because it has the same name as another.', ''],
  ])('says all of “%s”, though a title is cut off', async (sentences, heading) => {
    void notify({ title: sentences });
    expect(await titles()).toEqual([heading]);
    expect(shown.mock.lastCall!.slice(0, 2).join(' ').trim()).toBe(sentences);
    press('OK');
  });

  it('waits until the app is back from the background, and only for the same member', async () => {
    AppState.currentState = 'background';
    // Jest adds later calls to this same array, so it will also hold the listener that the waiting
    // notice registers.
    const listening = jest.mocked(AppState.addEventListener).mock.calls;
    void notify({ title: 'Of the last member' });
    expect(await titles()).toEqual([]);
    // Raises the count while the first notice waits, so that one finds its number out of date and
    // stays unshown. The second is asked for afterwards and keeps its turn.
    withdrawDialogs();
    void notify({ title: 'That didn’t save.' });
    AppState.currentState = 'active';
    listening.forEach(([, listener]) => listener('active'));
    expect(await titles()).toEqual(['That didn’t save.']);
  });
});
