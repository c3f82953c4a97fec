/*
 * Runs the going button and the list against a fake backend and a fake phone, and checks that
 * mark, count and reminders stay in step. `show` mounts the button inside `RemindersProvider`;
 * `change` then swaps the member or the event's copy, and `openList` puts the list in the button's
 * place under the same provider. Tests steer the backend by replacing `going.state` or by queueing
 * a single answer, and must do so before the press or render that causes the call.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { type AuthContextValue } from '@/auth/AuthProvider';
import { GoingEventsScreen } from '@/cards/going/GoingEventsScreen';
import { GoingToggle } from '@/cards/going/GoingToggle';
import { createReminderNotifier } from '@/cards/reminders/reminder-notifier';
import { RemindersProvider } from '@/cards/reminders/RemindersProvider';
import { type Event } from '@/data/events/event';
import { announceListingChange } from '@/data/events/listing-changes';
import { GOING_NOT_OPEN, type GoingEntry, type GoingTally } from '@/data/marks/going-repository';
import { sampleEvent } from '@test/event-samples';
import { fakePhone } from '@test/fake-phone';
import { authOf, render } from '@test/render';

const NOON = new Date('2026-03-06T12:00:00-06:00');
const brass = sampleEvent();

const visitor = authOf(null);

/** One member's side of the backend. */
function backend(tally: Partial<GoingTally> | null = {}, entries: GoingEntry[] = []) {
  // The mocks look at `state` when they are called, so a test can replace `tally` or `entries` at
  // any moment. A null `tally` spreads to nothing here and makes `readGoing` answer with an empty
  // list, which the button takes as an event that isn't counted.
  const state = { tally: { eventId: brass.id, count: 4, mine: false, ...tally }, entries };
  return {
    state,
    readGoing: jest.fn(async () => (tally ? [state.tally] : [])),
    addGoing: jest.fn(async (_id: string) => {
      // Jumps from 4 to 7, not 5, so a number worked out on the device can be told from one that
      // was read again.
      state.tally = { ...state.tally, mine: true, count: 7 };
    }),
    removeGoing: jest.fn(async (id: string) => {
      state.tally = { ...state.tally, mine: false, count: 6 };
      state.entries = state.entries.filter(({ eventId }) => eventId !== id);
    }),
    listMyGoing: jest.fn(async () => state.entries),
  };
}

async function show(auth: AuthContextValue, going = backend(), event: Event = brass) {
  const phone = fakePhone();
  const notifier = createReminderNotifier(phone.service);
  // Each repository is a new object around the same mock functions. An answer queued on
  // `going.addGoing` therefore reaches repositories that already exist, while assigning a new
  // function to it would not.
  const createRepository = () => ({ ...going });
  const clock = () => NOON.getTime();
  const tree = (copy: Event, list?: number) => (
    <RemindersProvider clock={clock} createGoingRepository={createRepository} notifier={notifier}>
      {list === undefined ? (
        <GoingToggle createRepository={createRepository} event={copy} />
      ) : (
        <GoingEventsScreen
          createRepository={createRepository}
          onBack={() => {}}
          onOpenEvent={() => {}}
          reloadToken={list}
        />
      )}
    </RemindersProvider>
  );
  const view = render(tree(event), { member: auth, now: NOON });
  // Lets the reads that mounting started settle before the test looks at the screen.
  await act(async () => {});
  return {
    going,
    notifications: phone.notifications,
    change: async (who: AuthContextValue, copy = event) => {
      view.rerender(tree(copy), { member: who });
      await act(async () => {});
    },
    // A later call needs a different `reloadToken` to make a list that is already open read again.
    openList: async (who = auth, reloadToken = 0) => {
      view.rerender(tree(event, reloadToken), { member: who });
      await act(async () => {});
    },
  };
}

const toggle = () => screen.getByTestId('going-toggle');
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));

beforeEach(() => AsyncStorage.clear());

describe('the button', () => {
  it('tells a visitor how many go, and what it needs', async () => {
    const { going, change } = await show(visitor);
    expect(toggle()).toHaveAccessibleName("I'm going, 4 going");
    await press('going-toggle');
    expect(screen.getByTestId('going-sign-in-prompt')).toBeVisible();
    expect(going.addGoing).not.toHaveBeenCalled();
    await change(authOf('ana'));
    expect(screen.queryByTestId('going-sign-in-prompt')).toBeNull();
  });

  it('turns at once, sends one request and then counts again', async () => {
    const { going } = await show(authOf('ana'));
    let done = () => {};
    // The request stays open until `done` is called, which leaves time to look at the busy state.
    going.addGoing.mockReturnValueOnce(new Promise((resolve) => (done = resolve)));
    await press('going-toggle');
    await press('going-toggle');
    expect(toggle()).toBeSelected();
    expect(toggle()).toBeBusy();
    // 4 and the member make 5 before the backend has answered; the 9 further down can only come
    // from reading again.
    expect(toggle()).toHaveAccessibleName('Going, 5 going');
    expect(screen.queryByTestId('reminder-control')).toBeNull();
    expect(going.addGoing).toHaveBeenCalledTimes(1);

    going.state.tally = { eventId: brass.id, count: 9, mine: true };
    await act(async () => done());
    expect(toggle()).toHaveAccessibleName('Going, 9 going');
    expect(screen.getByTestId('reminder-control')).toBeVisible();
  });

  it.each([
    [GOING_NOT_OPEN, 'This event has ended or is no longer listed.'],
    ['offline', "That didn't go through. Check your connection and try again."],
  ])('turns back when refused: %s', async (refusal, note) => {
    // The count is withheld, so the button's name carries no number before or after the press.
    const { going } = await show(authOf('ana'), backend({ count: null }));
    going.addGoing.mockRejectedValueOnce(new Error(refusal));
    await press('going-toggle');
    expect(screen.getByTestId('going-error')).toHaveTextContent(note);
    expect(toggle()).not.toBeSelected();
    expect(toggle()).toHaveAccessibleName("I'm going");
    // The refusal was queued for one call only, so this press goes through and the note
    // disappears.
    await press('going-toggle');
    expect(screen.queryByTestId('going-error')).toBeNull();
  });

  it('works out no number that the backend withholds once one of a few has left', async () => {
    const { going } = await show(authOf('ana'), backend({ count: 3, mine: true }));
    // Taking one from 3 would give 2, but the backend now answers null, and the button must not
    // show its own sum.
    going.removeGoing.mockImplementationOnce(async () => {
      going.state.tally = { eventId: brass.id, count: null, mine: false };
    });
    await press('going-toggle');
    expect(toggle()).not.toBeSelected();
    expect(toggle()).toHaveAccessibleName("I'm going");
  });

  it('reads again after a failure, before anything is sent', async () => {
    const going = backend({ count: 0 });
    going.readGoing.mockRejectedValueOnce(new Error('offline'));
    await show(authOf('ana'), going);
    expect(screen.getByTestId('going-load-failed')).toBeVisible();
    // With no tally known there is nothing to turn, so this press only loads again. The count of 0
    // it finds is not shown.
    await press('going-toggle');
    expect(screen.queryByTestId('going-load-failed')).toBeNull();
    expect(toggle()).toHaveAccessibleName("I'm going");
    expect(going.addGoing).not.toHaveBeenCalled();
  });

  it.each([
    ['that the backend does not count', backend(null), brass],
    ['that is over', backend(), sampleEvent({ startTime: '2026-03-05T19:00:00-06:00' })],
  ])('is not there for an event %s', async (_, going, event) => {
    await show(authOf('ana'), going, event);
    expect(screen.queryByTestId('going-toggle')).toBeNull();
  });
});

it('reminds of an event from going to not going, wherever it moves', async () => {
  const ana = authOf('ana');
  const { going, notifications, change } = await show(ana);
  await press('going-toggle');
  // `addGoing` changes the tally alone, so the list has to be given the event by hand.
  going.state.entries = [{ eventId: brass.id, event: brass }];
  await press('reminder-offer');
  // 7:00 PM at -06:00 is 01:00 UTC on the 7th, and one hour before that is midnight UTC.
  expect(notifications()).toEqual(['2026-03-07T00:00:00.000Z Starts at 7:00 PM · Long Pier Hall']);

  const later = { ...brass, startTime: '2026-03-06T19:30:00-06:00' };
  going.state.entries = [{ eventId: brass.id, event: later }];
  await change(ana, later);
  const moved = ['2026-03-07T00:30:00.000Z Starts at 7:30 PM · Long Pier Hall'];
  expect(notifications()).toEqual(moved);

  // Signing out withdraws the notification but not the choice: Ben doesn't inherit it, and Ana
  // gets it back without asking again.
  await change(visitor, later);
  expect(notifications()).toEqual([]);
  await change(authOf('ben'), later);
  expect(screen.queryByTestId('reminder-set')).toBeNull();
  expect(notifications()).toEqual([]);
  await change(ana, later);
  expect(screen.getByTestId('reminder-set')).toHaveTextContent('Reminder 1 hour before it starts');
  expect(notifications()).toEqual(moved);

  going.removeGoing.mockRejectedValueOnce(new Error('offline'));
  await press('going-toggle');
  expect(notifications()).toEqual(moved);
  await press('going-toggle');
  expect(notifications()).toEqual([]);
});

it('reminds again of an event that was away, and says so only then', async () => {
  const ana = authOf('ana');
  const { going, notifications, change } = await show(ana, backend({ mine: true }));
  // Forgets the calls made while mounting, so that the check below sees only what the announcement
  // causes. With no reminder set, it causes no reading of the list.
  going.listMyGoing.mockClear();
  await act(async () => announceListingChange());
  expect(going.listMyGoing).not.toHaveBeenCalled();
  await press('reminder-offer');
  const reminders = notifications();
  expect(reminders).toHaveLength(1);

  // The mark is still there but its event is not. The notification goes, and comes back with the
  // event without another press.
  going.state.entries = [{ eventId: brass.id, event: null }];
  await act(async () => announceListingChange());
  expect(notifications()).toEqual([]);
  expect(screen.queryByTestId('reminder-set')).toBeNull();
  going.state.entries = [{ eventId: brass.id, event: brass }];
  await act(async () => announceListingChange());
  expect(notifications()).toEqual(reminders);
  expect(screen.getByTestId('reminder-set')).toBeVisible();

  // With no known start there is no hour to count back from, so the reminder rests until the time
  // is known again.
  await change(ana, { ...brass, startTimeKnown: false });
  expect(notifications()).toEqual([]);
  expect(screen.getByTestId('reminder-no-time')).toBeVisible();
  await change(ana, brass);
  expect(notifications()).toEqual(reminders);
  expect(screen.getByTestId('reminder-set')).toBeVisible();
});

it('reminds no more of an event that was left, though the answer to that was lost', async () => {
  const { going, notifications } = await show(authOf('ana'), backend({ mine: true }));
  await press('reminder-offer');
  expect(notifications()).toHaveLength(1);
  // The removal takes effect before the error is thrown, so only reading the mark again can show
  // that the member has left.
  going.removeGoing.mockImplementationOnce(async () => {
    going.state.tally = { ...going.state.tally, mine: false };
    throw new Error('offline');
  });
  await press('going-toggle');
  expect(toggle()).not.toBeSelected();
  expect(notifications()).toEqual([]);
});

it('keeps the reminder of whoever was signed out before they could leave', async () => {
  const ana = { ...authOf('ana'), getAccessToken: jest.fn(async () => 'ana' as string | null) };
  const { going, notifications } = await show(ana, backend({ mine: true }));
  await press('reminder-offer');
  // The session ends while the screen still shows Ana as signed in. A reading of "not going" then
  // says nothing about her, so her reminder has to stay, unlike in the test before.
  ana.getAccessToken.mockResolvedValue(null);
  going.removeGoing.mockRejectedValueOnce(new Error('nobody is signed in'));
  // As a visitor is told.
  going.state.tally = { ...going.state.tally, mine: false };
  await press('going-toggle');
  expect(notifications()).toHaveLength(1);
});

it('knows of a press that was still being sent when its page was opened again', async () => {
  const ana = authOf('ana');
  const { going, change, openList } = await show(ana);
  let arrive = () => {};
  going.addGoing.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  await press('going-toggle');
  await openList();
  // This reading never answers, so the selected state can only come from the press that is still
  // under way.
  going.readGoing.mockReturnValueOnce(new Promise(() => {}));
  await change(ana);
  expect(toggle()).toBeSelected();
  going.state.tally = { ...going.state.tally, mine: true };
  await act(async () => arrive());
  expect(toggle()).toBeSelected();
});

describe('the list', () => {
  // A removal also waits out `SECOND_TAP_MS`, which `remove` skips by moving the fake clock; its
  // 400 ms must outlast that wait.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const over = sampleEvent({ id: 'over', startTime: '2026-03-05T19:00:00-06:00' });
  const entry = (event: Event) => ({ eventId: event.id, event });
  /** Gives what is removed the time to leave. */
  const remove = async (testID: string) => {
    await press(testID);
    await act(() => jest.advanceTimersByTimeAsync(400));
  };
  const rows = () => screen.queryAllByTestId(/^going-row-/).map(({ props }) => props.testID);

  it('gathers what is over or gone, and takes it off as far as it can', async () => {
    // One event has ended and one has no event data, so both count as the rest and only the third
    // gets a row.
    const entries = [entry(over), { eventId: 'gone', event: null }, entry(brass)];
    const { going, openList } = await show(authOf('ana'), backend({}, entries));
    await openList();
    expect(rows()).toEqual([`going-row-${brass.id}`]);
    expect(screen.getByTestId('going-list-rest')).toHaveTextContent(
      "2 events you said you're going to are over or no longer listed.Remove them",
    );
    // One of the two removals is refused and the other goes through: the sentence drops from 2
    // events to one, and the failure is told beside it.
    going.removeGoing.mockRejectedValueOnce(new Error('offline'));
    await remove('going-list-remove-rest');
    expect(screen.getByTestId('going-list-remove-failed')).toBeVisible();
    expect(screen.getByTestId('going-list-rest')).toHaveTextContent(/^One event .*Remove it$/);
    await remove('going-list-remove-rest');
    expect(screen.queryByTestId('going-list-remove-failed')).toBeNull();
    expect(screen.queryByTestId('going-list-rest')).toBeNull();
  });

  it('lets go of an event and its reminder, whatever an older list still says', async () => {
    const ana = authOf('ana');
    const { going, notifications, openList } = await show(
      ana,
      backend({ mine: true }, [entry(brass)]),
    );
    await press('reminder-offer');
    expect(notifications()).toHaveLength(1);
    await openList();
    let answer = (_: GoingEntry[]) => {};
    // Holds back a reading that was asked for before the removal. Its answer still names the
    // event, which must not bring the row back.
    going.listMyGoing.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    await openList(ana, 1);
    await press(`going-remove-${brass.id}`);
    expect(rows()).toEqual([`going-row-${brass.id}`]);
    // The row stays in place while its removal runs, so this second press hits the same event and
    // must not send another request.
    await remove(`going-remove-${brass.id}`);
    expect(going.removeGoing).toHaveBeenCalledTimes(1);
    expect(rows()).toEqual([]);
    expect(notifications()).toEqual([]);
    await act(async () => answer([entry(brass)]));
    expect(rows()).toEqual([]);

    // This list is asked for after the removal, so its word counts again and the row returns.
    going.state.entries = [entry(brass)];
    await openList(ana, 2);
    expect(rows()).toEqual([`going-row-${brass.id}`]);
  });

  it('waits for a press that is still being sent', async () => {
    const { going, openList } = await show(authOf('ana'));
    let arrive = () => {};
    going.addGoing.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
    await press('going-toggle');
    await openList();
    // The list may not be called empty while an added mark is still on its way; once that arrives,
    // the row appears without opening the list again.
    expect(screen.queryByTestId('going-list-empty')).toBeNull();
    going.state.entries = [entry(brass)];
    await act(async () => arrive());
    expect(rows()).toEqual([`going-row-${brass.id}`]);
  });
});
