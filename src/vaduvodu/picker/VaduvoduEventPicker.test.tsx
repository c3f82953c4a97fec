/*
 * Runs the whole picker against a saved Vaduvodu in a sample session, pressing its controls by
 * test id. The first test follows a selection through search, scope, cap and passing time to the
 * confirmed events; the second checks that a running save locks the picker.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { VaduvoduEventPicker } from '@/vaduvodu/picker/VaduvoduEventPicker';
import { sampleEvent } from '@test/event-samples';
import { manyIds } from '@test/sample-draft';
import { at, renderInSession } from '@test/sample-session';

jest.mock('@/platform/useCloseOnMove', () => ({ useCloseOnMove: () => {} }));

/**
 * The id is also the title, so typing "market" finds the event with that id.
 */
const event = (id: string, startTime: string, endTime?: string) =>
  sampleEvent({ id, title: id, startTime, endTime });
/**
 * Listed as included, lunch, jazz, market; the first three share a day and the last falls outside
 * the plan's days.
 */
const EVENTS = [
  event('included', at('18:00')),
  event('lunch', at('12:00'), at('13:00')),
  event('jazz', at('19:00')),
  event('market', at('09:00', 7)),
];
const press = (id: string) => fireEvent.press(screen.getByTestId(id));

function forSaved(busy = false) {
  const [onConfirm, onClose] = [jest.fn(), jest.fn()];
  const target = {
    kind: 'saved',
    eventIds: ['included', ...manyIds(97)],
    busy,
    problem: null,
    onConfirm,
  } as const;
  return {
    onConfirm,
    onClose,
    picker: (
      <VaduvoduEventPicker
        onClose={onClose}
        planEvents={EVENTS.slice(0, 1)}
        target={target}
        visible
      />
    ),
  };
}

it('chooses for a saved Vaduvodu across scopes, up to its limit, and only what is still on', async () => {
  const { picker, onConfirm } = forSaved();
  const { change } = await renderInSession(picker, EVENTS);
  expect(screen.getByTestId('vaduvodu-picker-results')).toHaveTextContent(
    "3 events on your plan's days",
  );
  expect(screen.getByTestId('vaduvodu-pick-included')).toBeDisabled();

  // The market is on another day, so the search has to be widened before its row appears.
  fireEvent.changeText(screen.getByTestId('vaduvodu-picker-search'), 'market');
  press('vaduvodu-picker-widen');
  press('vaduvodu-pick-market');
  press('vaduvodu-picker-clear');
  press('vaduvodu-picker-scope-plan');
  press('vaduvodu-pick-lunch');
  // The Vaduvodu starts with 98 ids, and market and lunch bring it to 100, so jazz is blocked.
  expect(screen.getByTestId('vaduvodu-picker-cap')).toBeTruthy();
  expect(screen.getByTestId('vaduvodu-pick-jazz')).toBeDisabled();

  // Lunch ends at 13:00 and drops out of the choice. That leaves 98 + 1 = 99, which frees a place
  // for jazz.
  change({ now: at('13:00') });
  expect(screen.getByTestId('vaduvodu-picker-count')).toHaveTextContent('1 event chosen');
  press('vaduvodu-pick-jazz');
  press('vaduvodu-picker-add');
  // Jazz comes before market although it was chosen later: the order is that of the list.
  expect(onConfirm).toHaveBeenCalledWith(EVENTS.slice(2));
});

it('is locked while an add is being saved', async () => {
  const { picker, onClose } = forSaved(true);
  await renderInSession(picker, EVENTS);
  press('masthead-back');
  expect(onClose).not.toHaveBeenCalled();
  expect(screen.getByTestId('vaduvodu-pick-jazz')).toBeDisabled();
  expect(screen.getByText('Adding…')).toBeTruthy();
});
