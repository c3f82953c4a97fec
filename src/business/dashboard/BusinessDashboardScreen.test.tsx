/*
 * Drives the business dashboard through its rendered screen, with a fake repository whose answers
 * each test sets. Most cases follow a status change that is refused, loses its answer, waits for
 * another change or ends after the page was left. What they check is the notice, the cards, the
 * calls sent and whether listeners for listing changes hear of it. The order within a test
 * matters: the first dashboard must be on screen before its next answer is replaced, so that the
 * new answer reaches the reload and not the opening.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';

import { BusinessDashboardScreen } from '@/business/dashboard/BusinessDashboardScreen';
import { BusinessEditScreen } from '@/business/edit/BusinessEditScreen';
import { rememberChange } from '@/common/changes-under-way';
import { readPostponedDetails } from '@/data/business/postponed-details';
import { reasonText } from '@/data/business/reason-words';
import { onListingChange } from '@/data/events/listing-changes';
import { sampleEvent } from '@test/event-samples';
import { dashboardEvent, fakeBusinesses, ok, refused, sampleDashboard } from '@test/fake-business';
import { render } from '@test/render';

const mockGetEvent = jest.fn();
jest.mock('@/data/events/event-repository', () => ({
  createDefaultEventRepository: () => ({ getEvent: mockGetEvent }),
}));
// Postponing keeps event details in AsyncStorage, so leftovers would let a later test postpone
// without reading the event. `mockReset` also drops queued one-time answers that a test did not
// use up.
beforeEach(async () => {
  await AsyncStorage.clear();
  mockGetEvent.mockReset().mockResolvedValue(sampleEvent({ id: 'quiz' }));
});

const go = jest.fn();
/**
 * A higher `reloadToken` stands for coming back to the page, and `isFocused` false for another tab
 * being in front.
 */
const dashboard = (reloadToken = 0, isFocused = true) => (
  <BusinessDashboardScreen
    {...{
      onBack: go,
      onViewPage: go,
      onEdit: go,
      onCreateEvent: go,
      onEditEvent: go,
      onOpenDraft: go,
    }}
    {...{
      onOpenDiscussion: go,
      onFacebook: go,
      onConnectFacebook: go,
      onAddAnother: go,
      onFixItem: go,
    }}
    businessId="shed"
    isFocused={isFocused}
    reloadToken={reloadToken}
  />
);

test('why a change failed outlasts the reload, and the dashboard a failed one', async () => {
  const repository = fakeBusinesses(
    sampleDashboard({ events: [dashboardEvent({ fromFacebook: true })] }),
  );
  repository.setEventStatus.mockResolvedValue(refused('not-found'));
  // Answers the confirmation at once by pressing its second button, which the check below shows to
  // be "Remove".
  const alert = jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _message, buttons) => buttons![1]!.onPress!());
  const { rerender, change } = render(dashboard(), { member: 'ann' });
  await screen.findByText('Sat, Mar 7 · The Shed · From Facebook');

  await act(async () => fireEvent.press(screen.getByLabelText('Remove: Quiz')));
  expect(alert.mock.lastCall).toMatchObject([
    expect.any(String),
    expect.stringContaining('Facebook Page'),
    [{ text: 'Keep it' }, { text: 'Remove' }],
    {},
  ]);
  // Once to open and once more after the refusal. The notice must survive that second, successful
  // read.
  expect(repository.dashboard).toHaveBeenCalledTimes(2);
  expect(screen.getByTestId('business-dashboard-problem')).toHaveTextContent(/isn’t available/);

  // A reload that fails may change the notice but must leave the events already read on screen.
  repository.dashboard.mockResolvedValue(refused('network'));
  rerender(dashboard(1));
  await screen.findByText(/Couldn't reach/);
  expect(screen.getByText('Quiz')).toBeOnTheScreen();

  // Another member signing in must not see the dashboard read for the one before.
  await act(async () => change({ member: 'bob' }));
  expect(screen.queryByText('Quiz')).toBeNull();
});

/**
 * Presses the last button of each dialog, the confirming one. It returns the spy so a test can
 * also count the dialogs.
 */
const confirmAll = () =>
  jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _message, buttons) => buttons!.at(-1)!.onPress!());
const problem = () => screen.queryByTestId('business-dashboard-problem');

// The status call reports a network failure, yet the dashboard read afterwards shows the change.
// That counts as success: no notice, and listeners are told. For "Remove" the proof is that the
// event is missing from the list.
test.each([
  ['Cancel event', [dashboardEvent({ when: 'cancelled' })]],
  ['Postpone', [dashboardEvent({ when: 'postponed' })]],
  ['Remove', []],
])('%s with its answer lost has happened, here and in the Feed', async (link, events) => {
  const repository = fakeBusinesses(sampleDashboard({ events: [dashboardEvent()] }));
  repository.setEventStatus.mockResolvedValue(refused('network'));
  confirmAll();
  const hear = jest.fn();
  const stop = onListingChange(hear);
  render(dashboard(), { member: 'ann' });
  await screen.findByText('Quiz');
  repository.dashboard.mockResolvedValue(ok(sampleDashboard({ events })));
  await act(async () => fireEvent.press(screen.getByLabelText(`${link}: Quiz`)));
  expect(problem()).toBeNull();
  expect(hear).toHaveBeenCalled();
  stop();
});

// Goes through four attempts to postpone. The first cannot read the details and sends nothing; the
// second keeps them but is refused; the third cannot read them again yet goes ahead on the kept
// ones; the fourth is stopped because the event has moved. The status is therefore sent twice in
// all.
test('an event whose details can’t be read is postponed only once they are kept', async () => {
  const repository = fakeBusinesses(sampleDashboard({ events: [dashboardEvent()] }));
  confirmAll();
  const { rerender } = render(dashboard(), { member: 'ann' });
  await screen.findByText('Quiz');
  const postpone = () => act(async () => fireEvent.press(screen.getByLabelText('Postpone: Quiz')));

  mockGetEvent.mockRejectedValueOnce(new Error('503'));
  await postpone();
  expect(problem()).toHaveTextContent(reasonText('network'));
  expect(repository.setEventStatus).not.toHaveBeenCalled();

  const readable = { id: 'quiz', description: 'Six rounds', localDate: '2026-03-07' };
  mockGetEvent.mockResolvedValueOnce(sampleEvent(readable));
  repository.setEventStatus.mockResolvedValueOnce(refused('unexpected'));
  await postpone();
  // Reading fails again, but the details kept by the refused attempt are for the same date, so
  // they serve and the second status call goes out.
  mockGetEvent.mockRejectedValueOnce(new Error('503'));
  await postpone();
  expect(problem()).toBeNull();
  expect(repository.setEventStatus).toHaveBeenCalledTimes(2);
  const details = await readPostponedDetails('ann', 'shed', 'quiz');
  expect(details?.description).toBe('Six rounds');

  // The kept details are for March 7. With the event now on March 14 they no longer fit, so a
  // fresh read is needed; it fails, and the count stays at two.
  const moved = dashboardEvent({ localDate: '2026-03-14' });
  repository.dashboard.mockResolvedValue(ok(sampleDashboard({ events: [moved] })));
  rerender(dashboard(1));
  await screen.findByText(/Mar 14/);
  mockGetEvent.mockRejectedValueOnce(new Error('503'));
  await postpone();
  expect(problem()).toHaveTextContent(reasonText('network'));
  expect(repository.setEventStatus).toHaveBeenCalledTimes(2);
});

test('an event whose details the phone can’t keep is not postponed', async () => {
  const { setEventStatus } = fakeBusinesses(sampleDashboard({ events: [dashboardEvent()] }));
  confirmAll();
  render(dashboard(), { member: 'ann' });
  await screen.findByText('Quiz');
  // Fails the next write alone, which is the one that keeps the details. Without them on the phone
  // the event must stay as it is.
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('The storage is full.'));
  await act(async () => fireEvent.press(screen.getByLabelText('Postpone: Quiz')));
  expect(problem()).toHaveTextContent(reasonText('details-not-kept'));
  expect(setEventStatus).not.toHaveBeenCalled();
});

test('what was pressed last for an event is sent last, after an edit that is on its way', async () => {
  const repository = fakeBusinesses(sampleDashboard({ events: [dashboardEvent()] }));
  const { setEventStatus } = repository;
  // Holds the unanswered requests, oldest first. Each `arrive` settles the front one, so the test
  // decides when the next change may go.
  const answers: (() => void)[] = [];
  const slowly = () => new Promise((done) => answers.push(() => done(ok(null))));
  setEventStatus.mockImplementation(slowly);
  confirmAll();
  render(dashboard(), { member: 'ann' });
  await screen.findByText('Quiz');
  const press = (label: string) =>
    act(async () => void fireEvent.press(screen.getByLabelText(`${label}: Quiz`)));
  const arrive = () => act(async () => answers.shift()!());
  const sent = () => setEventStatus.mock.calls.map(([, , status]) => status);

  // Plays an edit already on its way under the event's id. Its answer is first in the queue, so
  // the first `arrive` ends the edit and not the postponement.
  void rememberChange('quiz', slowly());
  await press('Postpone');
  // Even the details are not read until the edit is done, as reading sooner could keep what the
  // edit is about to replace.
  expect(mockGetEvent).not.toHaveBeenCalled();
  expect(screen.getByText('Postponing…')).toBeOnTheScreen();
  expect(screen.queryByLabelText('Edit: Quiz')).toBeNull();
  await press('Cancel event');
  // The first answer ends the edit and lets "postponed" go; the second ends that and lets
  // "cancelled" go. The card meanwhile names the change under way and hides the buttons that no
  // longer apply.
  await arrive();
  expect(sent()).toEqual(['postponed']);
  await arrive();
  expect(sent()).toEqual(['postponed', 'cancelled']);
  expect(screen.getByText('Cancelling…')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /: Quiz/ })).toBeNull();

  repository.dashboard.mockResolvedValue(ok(CANCELLED));
  await arrive();
  expect(screen.queryByText('Cancelling…')).toBeNull();
  expect(screen.getByText(/Cancelled$/)).toBeOnTheScreen();
});

test('what was changed is shown as it is, though the dashboard can’t be read again', async () => {
  const events = [dashboardEvent(), dashboardEvent({ eventId: 'swap', title: 'Swap' })];
  const repository = fakeBusinesses(sampleDashboard({ events }));
  confirmAll();
  const { rerender } = render(dashboard(), { member: 'ann' });
  await screen.findByText('Quiz');
  // The changes go through but each reload fails, so the cards must show the accepted changes on
  // their own: one cancelled, one gone.
  repository.dashboard.mockResolvedValue(refused('network'));
  await act(async () => fireEvent.press(screen.getByLabelText('Cancel event: Quiz')));
  await act(async () => fireEvent.press(screen.getByLabelText('Remove: Swap')));
  expect(screen.getByText(/Cancelled$/)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: /: Quiz/ })).toBeNull();
  expect(screen.queryByText('Swap')).toBeNull();
  expect(problem()).toHaveTextContent(reasonText('network'));

  // Once the dashboard can be read, its answer replaces what was shown in the meantime, even where
  // it contradicts it, so "Swap" is back.
  repository.dashboard.mockResolvedValue(ok(sampleDashboard({ events })));
  rerender(dashboard(1));
  expect(await screen.findByText('Swap')).toBeOnTheScreen();
  expect(screen.queryByText(/Cancelled$/)).toBeNull();
});

/**
 * Must stand above the table below, whose rows are built while the module loads. The test further
 * up uses it in its body, which runs later.
 */
const CANCELLED = sampleDashboard({ events: [dashboardEvent({ when: 'cancelled' })] });

// The columns are whether the page closes first, what the dashboard then answers, and how often
// listeners and dialogs are called. If the reload fails too, the change is taken as not made: an
// open page needs no dialog, a closed one gets one. If the reload shows the event cancelled,
// listeners hear once and there is no dialog.
test.each([
  ['never arrived leaves the Feed as it is', false, refused('network'), 0, 0],
  ['never arrived, after Back, is told', true, refused('network'), 0, 1],
  ['lost only its answer, after Back, changes the Feed alone', true, ok(CANCELLED), 1, 0],
])('a change that %s', async (_, closes, dashboardNow, changes, notices) => {
  const repository = fakeBusinesses(sampleDashboard({ events: [dashboardEvent()] }));
  let fail = () => {};
  const answer = new Promise((end) => (fail = () => end(refused('network'))));
  repository.setEventStatus.mockReturnValue(answer);
  const alert = confirmAll();
  const hear = jest.fn();
  const stop = onListingChange(hear);
  const { unmount } = render(dashboard(), { member: 'ann' });
  await screen.findByText('Quiz');
  await act(async () => void fireEvent.press(screen.getByLabelText('Cancel event: Quiz')));
  // The confirmation was itself an alert, so it is cleared from the count; the pressing of buttons
  // stays in place.
  alert.mockClear();
  if (closes) unmount();
  repository.dashboard.mockResolvedValue(dashboardNow);
  await act(async () => fail());
  expect(hear).toHaveBeenCalledTimes(changes);
  expect(alert).toHaveBeenCalledTimes(notices);
  stop();
});

// The failure arrives while the page is out of focus. It has to be there on the first return, and
// to be gone after leaving and returning once more.
test('a change that fails behind another tab says so on return, and no longer on the next', async () => {
  const { setEventStatus } = fakeBusinesses(sampleDashboard({ events: [dashboardEvent()] }));
  let answer = () => {};
  setEventStatus.mockReturnValue(new Promise((end) => (answer = () => end(refused('not-found')))));
  confirmAll();
  const { rerender } = render(dashboard(), { member: 'ann' });
  await screen.findByText('Quiz');
  await act(async () => void fireEvent.press(screen.getByLabelText('Cancel event: Quiz')));
  rerender(dashboard(0, false));
  await act(async () => answer());
  rerender(dashboard(1));
  // An empty `act` lets pending promises and the updates they cause finish before the check.
  await act(async () => {});
  expect(problem()).toHaveTextContent(/isn’t available/);
  rerender(dashboard(1, false));
  rerender(dashboard(2));
  await act(async () => {});
  expect(problem()).toBeNull();
});

test('a new name that is saved only after its page was left is on the dashboard', async () => {
  const held = sampleDashboard();
  const repository = fakeBusinesses(held);
  // Hands out a copy, since the save below changes `held` in place. With the shared object the new
  // name could appear without the dashboard being read again.
  repository.dashboard.mockImplementation(async () => ok(structuredClone(held)));
  let arrive = () => {};
  // The name changes in `held` when `arrive` is called, not when Save is pressed, so the editor
  // can be closed in between.
  repository.update.mockImplementation(
    (_id, fields) =>
      new Promise((done) => (arrive = () => done(ok(Object.assign(held.business, fields))))),
  );
  const pages = (isEditing: boolean) => (
    <>
      {dashboard()}
      {isEditing ? <BusinessEditScreen businessId="shed" onDone={go} /> : null}
    </>
  );
  const { rerender } = render(pages(true), { member: 'ann' });
  fireEvent.changeText(await screen.findByTestId('edit-name'), 'The Barn');
  await act(async () => void fireEvent.press(screen.getByTestId('edit-save')));
  rerender(pages(false));
  expect(screen.getByText('The Shed')).toBeOnTheScreen();
  await act(async () => arrive());
  expect(screen.getByText('The Barn')).toBeOnTheScreen();
});

// The page is both paused and in need of reconnecting, and the second is what must be shown. The
// item lists place before date, but its label names the date first, and a missing title gets words
// of its own.
test('a Facebook Page shows its worst news, and what it needs', async () => {
  fakeBusinesses(
    sampleDashboard({
      facebook: {
        connectionId: 'page',
        pageName: 'Shed',
        needsReconnect: true,
        paused: true,
        importsOn: true,
      },
      attention: [
        { itemId: 'post', connectionId: 'page', title: null, missing: ['place', 'date'] },
      ],
    }),
  );
  render(dashboard(), { member: 'ann' });
  expect(await screen.findByTestId('business-facebook-state')).toHaveTextContent(
    'Needs reconnecting',
  );
  fireEvent.press(
    screen.getByLabelText('Add a date and a place: An announcement with no name yet'),
  );
  expect(go).toHaveBeenLastCalledWith('page', 'post');
});
