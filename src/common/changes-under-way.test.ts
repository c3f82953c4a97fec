/*
 * Checks how readers and later changes wait for changes still on their way: for which subjects, in
 * what order and for how long. The change helper records one that stays open until the test ends
 * it. Fake timers replace the clock, and the record of changes, which the whole module shares, is
 * emptied before each test.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';

import {
  AT_ONCE,
  changeInTurn,
  forgetChanges,
  readAfterChanges,
  rememberChange,
  waitForChange,
} from '@/common/changes-under-way';

/**
 * Returns the function that ends the change: called with an error it rejects the answer, called
 * with nothing it resolves it.
 */
function change(subject: string) {
  let end = (_failure?: Error) => {};
  // The executor runs at once, so end already holds the real function when it is returned.
  const answer = new Promise<void>((resolve, reject) => {
    end = (failure) => (failure ? reject(failure) : resolve());
  });
  // rememberChange hands back the promise it was given, so a test that ends it with an error would
  // otherwise cause an unhandled rejection.
  rememberChange(subject, answer).catch(() => {});
  return end;
}

beforeEach(() => {
  jest.useFakeTimers();
  forgetChanges();
});
afterEach(() => jest.useRealTimers());

/**
 * Advancing by no time still lets pending promise callbacks run.
 */
const turn = () => jest.advanceTimersByTimeAsync(0);

it('waits for every change of a subject, however each ends, and for no other subject', async () => {
  const first = change('profile');
  const second = change('profile');
  change('friends');
  const read = jest.fn(async () => 'new');
  const reading = readAfterChanges('profile', read);
  second();
  await turn();
  expect(read).not.toHaveBeenCalled();
  first(new Error('lost'));
  expect(await reading).toBe('new');
});

it('reads at once what nobody has changed, before all that is asked for later', () => {
  const read = jest.fn(async () => 'list');
  void readAfterChanges(['pages', 'businesses'], read);
  // Nothing is awaited before this, so the read must have begun within the call itself.
  expect(read).toHaveBeenCalled();
});

it('begins a change in turn once the earlier ones have ended, however long they take', async () => {
  const first = change('profile');
  const [second, third] = [jest.fn(async () => 'second'), jest.fn(async () => 'third')];
  const ends = [changeInTurn('profile', second), changeInTurn('profile', third)];
  // Six times the longest wait of a reader: a change in turn has no such limit.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(second).not.toHaveBeenCalled();
  first(new Error('lost'));
  expect(await Promise.all(ends)).toEqual(['second', 'third']);
});

it('keeps no change waiting for itself that reads on its way', async () => {
  const read = async () => 'as it was';
  // The change is on record before its own read runs, so with the default patience it would wait
  // for itself until the limit. AT_ONCE is 0 and skips the wait.
  const saved = changeInTurn('profile', () => readAfterChanges('profile', read, AT_ONCE));
  await turn();
  expect(await saved).toBe('as it was');
});

it('waits for the changes of each of several subjects', async () => {
  const [note, block] = [change('notes'), change('friends')];
  const read = jest.fn(async () => 'notes');
  const reading = readAfterChanges(['notes', 'friends'], read);
  note();
  await turn();
  expect(read).not.toHaveBeenCalled();
  block();
  expect(await reading).toBe('notes');
});

it('reads again when a change begins during the reading', async () => {
  const answers = ['five new', 'all read'];
  let readings = 0;
  const reading = readAfterChanges('notifications', async () => {
    await turn();
    return answers[readings++];
  });
  // Begins and ends after the first read has started. The promise on record is then no longer the
  // one noted before the read, so "five new" is dropped and read runs again.
  change('notifications')();
  expect(await reading).toBe('all read');
});

it('hears of a change that begins while it waits for an earlier one', async () => {
  const one = change('notifications');
  let unread = 'four new';
  const reading = readAfterChanges('notifications', async () => unread);
  await turn();
  // The reader is waiting for the first change only. When that ends it reads "four new", finds
  // this later change on record, then waits and reads once more.
  const all = change('notifications');
  one();
  await turn();
  unread = 'all read';
  all();
  expect(await reading).toBe('all read');
});

it('holds on to no answer, however many changes follow', async () => {
  // With fake timers the setImmediate below would never fire by itself.
  jest.useRealTimers();
  setFlagsFromString('--expose-gc');
  // The flag affects contexts made after it is set, so gc is fetched from a new one.
  const collect = runInNewContext('gc') as () => void;
  // The answer is made inside a function so that no variable of the test keeps it reachable.
  const answered = () => {
    const answer = { nickname: 'Dell' };
    void rememberChange('profile', Promise.resolve(answer));
    return new WeakRef(answer);
  };
  const answers = [answered(), answered()];
  await waitForChange('profile');
  await new Promise(setImmediate);
  collect();
  expect(answers.map((answer) => answer.deref())).toEqual([undefined, undefined]);
});

it('waits ten seconds for a lost answer, and not at all for that of a member who has left', async () => {
  change('plan');
  const waited = jest.fn();
  void waitForChange('plan').then(waited);
  await jest.advanceTimersByTimeAsync(9_999);
  expect(waited).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(waited.mock.calls).toEqual([['under-way']]);

  // The change is still open, but its record is gone, so the next wait ends at once with "none".
  forgetChanges();
  void waitForChange('plan').then(waited);
  await turn();
  expect(waited).toHaveBeenLastCalledWith('none');
});

it('keeps a page waiting for ten seconds in all, though one change follows another', async () => {
  change('friends');
  const shown = jest.fn();
  void readAfterChanges('friends', async () => {
    // Every reading begins another change until something is shown, so no value is ever the
    // latest. The first wait uses up the ten seconds, which leaves 0, and the value is returned
    // all the same.
    if (!shown.mock.calls.length) change('friends');
    return 'list';
  }).then(shown);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(shown).toHaveBeenCalledWith('list');
});
