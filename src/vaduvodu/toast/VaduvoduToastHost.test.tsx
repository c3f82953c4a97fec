/*
 * Tests the toast host on a sample draft: what is announced, how long a bar stays and what Undo
 * does. The helper show renders the host and returns a toggle that both changes the draft and
 * reports the change, since the host reacts to the report. Fake timers let a bar's life be checked
 * to the millisecond.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { announce, useScreenReaderOn } from '@/platform/accessibility/announcements';
import { reportVaduvoduChange } from '@/vaduvodu/draft/change-feedback';
import { VaduvoduToastHost } from '@/vaduvodu/toast/VaduvoduToastHost';
import { render } from '@test/render';
import { manyIds, sampleDraft } from '@test/sample-draft';

jest.mock('@/platform/accessibility/announcements');
jest.mock('@/shell/useGoTo', () => ({ useGoTo: () => () => {} }));

beforeEach(async () => {
  // Emptied so that each test starts as a phone that has not had its first add.
  await AsyncStorage.clear();
  jest.useFakeTimers();
  jest.mocked(useScreenReaderOn).mockReturnValue(false);
});
afterEach(() => jest.useRealTimers());

async function show(eventIds: string[] = []) {
  const sample = sampleDraft({ eventIds });
  render(<VaduvoduToastHost />, { wrapper: sample.DraftProvider });
  await act(async () => {});
  return {
    ...sample,
    toggle: (id: string) => sample.inDraft(({ toggle }) => reportVaduvoduChange(toggle(id), id)),
  };
}

/**
 * Checks both sides of the end: for 5000 the bar is still there after 4999 and gone one
 * millisecond later.
 */
function expectToStay(milliseconds: number) {
  act(() => jest.advanceTimersByTime(milliseconds - 1));
  expect(screen.getByTestId('vaduvodu-toast')).toBeTruthy();
  act(() => jest.advanceTimersByTime(1));
  expect(screen.queryByTestId('vaduvodu-toast')).toBeNull();
}

const undo = () => fireEvent.press(screen.getByTestId('vaduvodu-toast-undo'));

it('explains on the first add of a phone only, and stays longer for a screen reader', async () => {
  await (await show()).toggle('a');
  expect(announce).toHaveBeenLastCalledWith(
    expect.stringMatching(/^Added. 1 in your Vaduvodu. Saved is/),
  );
  expectToStay(8000);
  screen.unmount();

  // A second mount on the same phone: the explanation has been given, so this add gets the
  // ordinary time.
  const { toggle } = await show();
  await toggle('a');
  // The bar for 'a' has 1000 left here. The next add must start a full 5000 of its own, not
  // inherit the rest.
  act(() => jest.advanceTimersByTime(4000));
  await toggle('b');
  expectToStay(5000);
  jest.mocked(useScreenReaderOn).mockReturnValue(true);
  await toggle('c');
  expectToStay(15000);
});

it('puts a removed event back in its place, while there is room', async () => {
  const { toggle, inDraft, draft } = await show(['a', 'b', 'c']);
  await toggle('b');
  await inDraft(({ add }) => add('d'));
  undo();
  expect(draft().eventIds).toEqual(['a', 'b', 'c', 'd']);

  await toggle('b');
  // With a, c and d in the draft, 97 more make 100, so the undo finds no room for b.
  await inDraft(({ add }) => manyIds(97).forEach(add));
  undo();
  expect(screen.getByTestId('vaduvodu-toast')).toHaveTextContent(
    "There isn't room to put it back: a Vaduvodu holds up to 100 events.",
  );
});
