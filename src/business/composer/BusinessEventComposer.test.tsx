/*
 * Drives the event composer as a member would, and checks what it shows, what stays in the phone's
 * storage and what reaches a fake repository. Each test starts with a complete form stored under a
 * fresh client key. Most of them guard the tie between that key and one event: a repeated try
 * keeps the key, while another event needs a new one. Where order matters, a test holds back an
 * answer with a promise and lets it go through `arrive`. The tests at the end check the form's
 * rules and conversions without rendering.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  act,
  configure,
  fireEvent,
  resetToDefaults,
  screen,
  waitFor,
} from '@testing-library/react-native';

import { noteEndedSignIn } from '@/auth/kept-typing';
import { clockOf } from '@/beacon/when/clock';
import { CHOOSE_TIME } from '@/beacon/when/when-words';
import { BusinessEventComposer } from '@/business/composer/BusinessEventComposer';
import { formOfDraft, formOfEvent, toEventForm } from '@/business/composer/event-form';
import { draftFieldsOf, eventFieldsOf, whatIsMissing } from '@/business/composer/event-rules';
import { openComposer } from '@/business/composer/open-composer';
import { spendKey } from '@/business/kit/spent-keys';
import { rememberChange } from '@/common/changes-under-way';
import { type BusinessRepository } from '@/data/business/business-repository';
import { reasonText } from '@/data/business/reason-words';
import { newClientKey } from '@/platform/crypto/client-key';
import { notify } from '@/platform/dialogs/dialogs';
import { sampleEvent } from '@test/event-samples';
import { dashboardEvent, fakeBusinesses, ok, refused, sampleDashboard } from '@test/fake-business';
import { render } from '@test/render';
import { press, touchable } from '@test/touchable';

// The automatic mock turns `notify` into a function whose calls can be checked, and no dialog
// opens.
jest.mock('@/platform/dialogs/dialogs');

/**
 * The parts after the version are the member, the business and `new` for a form that isn't tied to
 * an event. The setup has to match the composer's own key, or the stored form would not be found.
 */
const STORED = 'saltmere.business-event.v1:ann:shed:new';
/**
 * The least that can be published: with no set time, neither a start nor an end is asked for. The
 * date lies ten days after the clock that `open` sets.
 */
const COMPLETE = { title: 'Quiz', date: '2026-03-20', noSetTime: true } as const;

let clientKey: string;
beforeEach(async () => {
  // A new key for each test matters because spent keys and changes under way are noted outside the
  // storage that is cleared here.
  clientKey = newClientKey();
  await AsyncStorage.clear();
  await AsyncStorage.setItem(STORED, JSON.stringify({ ...COMPLETE, clientKey }));
});

/**
 * Opens the form as Ann at a fixed time, so that dates which have to lie ahead don't depend on the
 * day the tests run.
 */
async function open(props: { draftKey?: string; eventId?: string } = {}) {
  const onPublished = jest.fn();
  const view = render(
    <BusinessEventComposer
      {...props}
      businessId="shed"
      onBack={() => {}}
      onPublished={onPublished}
    />,
    { member: 'ann', now: '2026-03-10T12:00:00Z' },
  );
  // The form is loaded asynchronously, so the title field is the sign that it can be used.
  await screen.findByTestId('event-title');
  return { ...view, onPublished };
}

const POSTPONED = dashboardEvent({ when: 'postponed' });

/** The form on the phone has been typed on since. */
const withDraft = (key: string, fields: object = { ...COMPLETE, title: 'Pub Quiz' }) =>
  sampleDashboard({ drafts: [{ id: 'draft', clientKey: key, fields }] });

test('a double tap on Review neither publishes the event nor closes its review', async () => {
  const { publish } = fakeBusinesses();
  await open();
  // The raw presses that follow hit the review's buttons at once, as the second tap of a double
  // tap would, and must do nothing. The same button then works through `press`, which shows that
  // it was held off and not broken.
  await press('event-review');
  for (const id of ['event-publish', 'event-review-edit'])
    await act(async () => fireEvent.press(screen.getByTestId(id)));
  expect(publish).not.toHaveBeenCalled();
  await press('event-publish');
  expect(publish).toHaveBeenCalledTimes(1);
});

test.each([
  ['removes the stored form with its key', true],
  ['leaves the stored form of another event', false],
])('publishing a draft %s', async (_name, isSame) => {
  // The stored form always has `clientKey`. Only when the published draft has that key too are
  // both the same event, and the stored copy has to go.
  const draftKey = isSame ? clientKey : newClientKey();
  fakeBusinesses(withDraft(draftKey));
  await open({ draftKey });
  await press('event-review', 'event-publish');
  expect((await AsyncStorage.getItem(STORED)) === null).toBe(isSame);
});

// The first answer to the key tells of an event that was made with it before. The composer then
// has to publish again under a fresh key and report that second event.
test.each([
  ['published', [dashboardEvent()], []],
  ['cancelled', [dashboardEvent({ when: 'cancelled' })], []],
  ['removed', [], [{ title: 'Karaoke', date: COMPLETE.date }]],
])(
  'a key whose earlier event is %s does not pass that one off as the new one',
  async (status, events, unanswered) => {
    const repository = fakeBusinesses(sampleDashboard({ events }));
    repository.publish.mockResolvedValueOnce(ok({ status, eventId: 'quiz' }));
    // `unanswered` lists forms that were sent under this key and got no answer. In the removed
    // case it is the only trace of the earlier event, as the dashboard no longer lists one.
    await AsyncStorage.setItem(STORED, JSON.stringify({ ...COMPLETE, clientKey, unanswered }));
    const { onPublished } = await open();
    await press('event-review', 'event-publish');
    const keys = repository.publish.mock.calls.map(([, key]) => key);
    // Two calls are expected: the first with the stored key, the second with another.
    expect(keys.map((key) => key === clientKey)).toEqual([true, false]);
    expect(onPublished).toHaveBeenCalledWith('new', expect.objectContaining({ outcome: 'live' }));
  },
);

// The first try gets no answer, so the retry keeps its key and learns that the event made with it
// has been removed. The renamed form must then still go live as a new event.
test('an event that was removed after a lost answer does not stand in the way of the next', async () => {
  const { publish } = fakeBusinesses();
  publish.mockResolvedValueOnce(refused('network'));
  publish.mockResolvedValueOnce(ok({ status: 'removed', eventId: 'quiz' }));
  const { onPublished } = await open();
  await press('event-review', 'event-publish', 'event-review-edit');
  fireEvent.changeText(screen.getByTestId('event-title'), 'Karaoke');
  await press('event-review', 'event-publish');
  expect(onPublished).toHaveBeenCalledWith('new', expect.objectContaining({ outcome: 'live' }));
});

// The repeated key leads to the event that exists already, which still lacks the newly chosen
// category. So one publication is followed by an update of `quiz` that carries the change.
test('a form that is reopened after a lost answer changes its event, and makes no second', async () => {
  const events = [dashboardEvent({ localDate: COMPLETE.date })];
  const { publish, updateEvent } = fakeBusinesses(sampleDashboard({ events }));
  publish.mockResolvedValue(ok({ status: 'published', eventId: 'quiz' }));
  await open();
  await press('event-category-sports', 'event-review', 'event-publish');
  expect(publish).toHaveBeenCalledTimes(1);
  expect(updateEvent.mock.calls).toMatchObject([['shed', 'quiz', { category: 'sports' }]]);
});

test('a try that ended before anything was sent leaves nothing to change afterwards', async () => {
  const { dashboard, publish, updateEvent } = fakeBusinesses();
  await open();
  // Queued after the form has opened, so this refusal meets the dashboard read that comes before
  // publishing. Nothing has been sent by then, and the second try is an ordinary first publication
  // with no update after it.
  dashboard.mockResolvedValueOnce(refused('network'));
  await press('event-review', 'event-publish');
  expect(publish).not.toHaveBeenCalled();
  await press('event-publish');
  expect(publish).toHaveBeenCalledTimes(1);
  expect(updateEvent).not.toHaveBeenCalled();
});

test('a form whose key the other tab has published meanwhile is an event of its own', async () => {
  const { publish } = fakeBusinesses();
  await open();
  await press('event-review');
  // Spending the key while the review is open does what a publication on another tab would do. The
  // composer has to notice it at the moment of sending, not just on opening.
  spendKey(clientKey);
  await press('event-publish');
  expect(publish.mock.lastCall[1]).not.toBe(clientKey);
});

test('a form that another window of the browser has sent meanwhile is an event of its own', async () => {
  const dashboard = sampleDashboard();
  const { publish } = fakeBusinesses(dashboard);
  publish.mockResolvedValueOnce(ok({ status: 'published', eventId: 'quiz' }));
  await open();
  // The fake was given this same object, so changing it here makes the event appear in later
  // reads, as if another window had published it after this form opened.
  dashboard.events = [dashboardEvent({ localDate: COMPLETE.date })];
  fireEvent.changeText(screen.getByTestId('event-title'), 'Karaoke');
  await press('event-review', 'event-publish');
  expect(publish.mock.lastCall[1]).not.toBe(clientKey);
});

// Here the publication itself is answered with a cancelled event, and the member is told that it
// was published earlier. Once the form is edited, it must not reuse the key of that event.
test('after an event that was cancelled since, what is typed next is a new one', async () => {
  const repository = fakeBusinesses();
  repository.publish.mockResolvedValueOnce(ok({ status: 'cancelled', eventId: 'quiz' }));
  await open();
  await press('event-review', 'event-publish');
  expect(screen.getByTestId('event-problem')).toHaveTextContent(/published earlier/);
  await press('event-review-edit', 'event-category-sports', 'event-review', 'event-publish');
  expect(repository.publish.mock.lastCall[1]).not.toBe(clientKey);
});

// The listing belongs to `theirs`, so the form has served its purpose: its draft is deleted, and
// the page is told the id of the existing event.
test('an event that is listed already takes its draft with it', async () => {
  const repository = fakeBusinesses(withDraft(clientKey));
  repository.publish.mockResolvedValue(ok({ status: 'already-listed', eventId: 'theirs' }));
  const { onPublished } = await open();
  await press('event-review', 'event-publish');
  expect(repository.deleteDraft).toHaveBeenCalledWith('shed', 'draft');
  expect(onPublished.mock.lastCall).toMatchObject(['theirs', { outcome: 'already-listed' }]);
});

// The failed save leaves the form in storage under Ann's name. Bob therefore gets an empty form,
// Ann finds hers again, and the storage is emptied only by the save that succeeds.
test('the form leaves the phone only once its draft is saved, and is not the next member’s', async () => {
  fakeBusinesses().saveDraft.mockResolvedValueOnce(refused('network'));
  const { change } = await open();
  await press('event-save-draft');
  change({ member: 'bob' });
  expect(await screen.findByTestId('event-title')).toHaveDisplayValue('');
  change({ member: 'ann' });
  expect(await screen.findByTestId('event-title')).toHaveDisplayValue('Quiz');
  await press('event-save-draft');
  expect(await AsyncStorage.getItem(STORED)).toBeNull();
});

test('a draft opens with what was typed since it was saved, which then leaves the phone', async () => {
  fakeBusinesses(withDraft(clientKey));
  // The same client key ties this stored form to the draft, though it lies under the storage key
  // of a new event. The price exists only here, so seeing it proves that the newer typing was
  // used.
  await AsyncStorage.setItem(STORED, JSON.stringify({ ...COMPLETE, clientKey, price: '$5' }));
  await open({ draftKey: clientKey });
  expect(screen.getByTestId('event-price')).toHaveDisplayValue('$5');
  await press('event-save-draft');
  expect(await AsyncStorage.getItem(STORED)).toBeNull();
});

describe('on two tabs', () => {
  // Both tabs stay mounted and use the same test ids, so a field is picked by its position: 0 for
  // the first tab, 1 for the second.
  const fields = (testID: string) => screen.getAllByTestId(testID);

  /** Opens one on each tab; what it gives brings a tab to the front. */
  async function openTwo(...draftKeys: (string | undefined)[]) {
    // Only `isFocused` changes between renders. The stable keys keep each composer and its state,
    // as switching tabs does.
    const tabs = (front: number) => (
      <>
        {draftKeys.map((draftKey, tab) => (
          <BusinessEventComposer
            businessId="shed"
            draftKey={draftKey}
            isFocused={tab === front}
            key={tab}
            onBack={() => {}}
            onPublished={() => {}}
          />
        ))}
      </>
    );
    const { rerender } = render(tabs(0), { member: 'ann' });
    await waitFor(() => expect(fields('event-title')).toHaveLength(2));
    return (front: number) => rerender(tabs(front));
  }

  // Finds the button by its tab's position first, because a lookup by id alone would fail when
  // both tabs show it.
  async function pressOn(tab: number, testID: string) {
    const button = await touchable(fields(testID)[tab]!);
    await act(async () => fireEvent.press(button));
  }

  // The description is typed on the second tab after the first has saved, and the price is saved
  // from the first after that. The last save of the second tab has to contain both, so it must
  // take in the other's save without losing its own typing.
  test('a draft goes on from what either has saved, and keeps what was typed', async () => {
    const { saveDraft } = fakeBusinesses(withDraft(clientKey));
    const bringUp = await openTwo(undefined, clientKey);
    await pressOn(0, 'event-save-draft');
    bringUp(1);
    fireEvent.changeText(fields('event-description')[1]!, 'Six rounds');
    bringUp(0);
    fireEvent.changeText(fields('event-price')[0]!, '$5');
    await pressOn(0, 'event-save-draft');
    bringUp(1);
    await pressOn(1, 'event-save-draft');
    const both = { ...COMPLETE, description: 'Six rounds', price: '$5' };
    expect(saveDraft.mock.lastCall).toEqual(['shed', clientKey, expect.objectContaining(both)]);
    bringUp(0);
    expect(fields('event-description')[0]).toHaveDisplayValue('Six rounds');
  });

  const QUIZ = ok({ status: 'published', eventId: 'quiz' });

  // The first tab's event exists although its answer was lost. Karaoke, typed on the second tab,
  // must become a second event instead of an update that renames the first.
  test.each(['a new event', 'its draft'])(
    'an event whose answer was lost on %s is not renamed into the next on the other',
    async (first) => {
      const dashboard = withDraft(clientKey);
      const { publish, updateEvent } = fakeBusinesses(dashboard);
      const bringUp = await openTwo(first === 'its draft' ? clientKey : undefined, undefined);
      publish.mockResolvedValueOnce(refused('network'));
      publish.mockResolvedValueOnce(QUIZ);
      await pressOn(0, 'event-review');
      await press('event-publish', 'event-review-edit');
      // Lists the event whose answer was refused above, so the composer can find out that the lost
      // request did arrive.
      dashboard.events = [dashboardEvent({ localDate: COMPLETE.date })];
      bringUp(1);
      fireEvent.changeText(fields('event-title')[1]!, 'Karaoke');
      await pressOn(1, 'event-review');
      await press('event-publish');
      expect(publish.mock.lastCall[1]).not.toBe(clientKey);
      expect(updateEvent).not.toHaveBeenCalled();
    },
  );

  test.each([
    ['arrives', QUIZ],
    ['is lost', refused('network')],
  ])(
    'the next event can be typed on one while the other publishes, whose answer %s',
    async (_name, answer) => {
      const dashboard = sampleDashboard();
      const { publish } = fakeBusinesses(dashboard);
      const bringUp = await openTwo(undefined, undefined);
      let arrive = () => {};
      // The first publication stays open until `arrive` is called, which leaves time to type on
      // the other tab.
      publish.mockReturnValueOnce(new Promise((resolve) => (arrive = () => resolve(answer))));
      publish.mockResolvedValueOnce(QUIZ);
      await pressOn(0, 'event-review');
      fireEvent.press(await touchable(screen.getByTestId('event-publish')));
      dashboard.events = [dashboardEvent({ localDate: COMPLETE.date })];
      bringUp(1);
      // The single lookup works because the first tab is on its review and shows no title field.
      fireEvent.changeText(screen.getByTestId('event-title'), 'Karaoke');
      await act(async () => arrive());
      // The late answer concerns the first form. Clearing the storage on its account would lose
      // what has been typed since.
      expect(await AsyncStorage.getItem(STORED)).toContain('Karaoke');
      await press('event-review');
      // Both tabs have a publish button at this point, so the second one is picked by its
      // position.
      await pressOn(1, 'event-publish');
      expect(publish.mock.lastCall[1]).not.toBe(clientKey);
    },
  );

  test('a draft that opens slowly goes on from what the other has saved meanwhile', async () => {
    const saved = withDraft(clientKey);
    const { dashboard } = fakeBusinesses(saved);
    let arrive = () => {};
    dashboard.mockResolvedValueOnce(ok(saved));
    // The second read of the dashboard, which is that of the draft's tab, hangs. When it is let go
    // it still brings the old draft without the price, so the price can only come from what the
    // first tab saved.
    dashboard.mockReturnValueOnce(new Promise((resolve) => (arrive = () => resolve(ok(saved)))));
    // Each wait lasts until the rest is done, which takes a busy machine more than the usual second.
    configure({ asyncUtilTimeout: 20_000 });
    const opening = openTwo(undefined, clientKey);
    fireEvent.changeText(await screen.findByTestId('event-price'), '$5');
    await press('event-save-draft');
    arrive();
    const bringUp = await opening;
    resetToDefaults();
    bringUp(1);
    expect(fields('event-price')[1]).toHaveDisplayValue('$5');
  });

  // The title is typed before the save and the price during it. Once the save is done, the title
  // counts as saved and gives way to Bingo from the other tab, while the price is still unsaved
  // and has to stay.
  test('what was typed before a save does not come back over what the other saves next', async () => {
    const { saveDraft } = fakeBusinesses(withDraft(clientKey));
    const bringUp = await openTwo(clientKey, undefined);
    fireEvent.changeText(fields('event-title')[0]!, 'Karaoke');
    let arrive = () => {};
    saveDraft.mockReturnValueOnce(new Promise((resolve) => (arrive = () => resolve(ok(null)))));
    fireEvent.press(fields('event-save-draft')[0]!);
    fireEvent.changeText(fields('event-price')[0]!, '$5');
    await act(async () => arrive());
    bringUp(1);
    fireEvent.changeText(fields('event-title')[1]!, 'Bingo');
    await pressOn(1, 'event-save-draft');
    bringUp(0);
    expect(fields('event-title')[0]).toHaveDisplayValue('Bingo');
    expect(fields('event-price')[0]).toHaveDisplayValue('$5');
  });

  // Saving turns the first tab's form into a draft of its own. The second tab, still meant for a
  // new event, must let go of the shared text, and the first must keep it.
  test('a new event begins empty once the other is saved as a draft', async () => {
    fakeBusinesses();
    await AsyncStorage.clear();
    const bringUp = await openTwo(undefined, undefined);
    fireEvent.changeText(fields('event-title')[0]!, 'Karaoke');
    await pressOn(0, 'event-save-draft');
    bringUp(1);
    expect(fields('event-title')[1]).toHaveDisplayValue('');
    bringUp(0);
    expect(fields('event-title')[0]).toHaveDisplayValue('Karaoke');
  });

  // Both tabs edit one stored form until it is published. After that the other tab has to begin
  // anew, or it could send the same event again.
  test('a new event is the same on both, and leaves both once it is published', async () => {
    const { publish } = fakeBusinesses();
    const bringUp = await openTwo(undefined, undefined);
    bringUp(1);
    fireEvent.changeText(fields('event-title')[1]!, 'Karaoke');
    bringUp(0);
    expect(fields('event-title')[0]).toHaveDisplayValue('Karaoke');
    await pressOn(0, 'event-review');
    bringUp(1);
    bringUp(0);
    // It is on the review still.
    await press('event-publish');
    expect(publish.mock.lastCall[2]).toMatchObject({ title: 'Karaoke' });
    bringUp(1);
    expect(screen.getByTestId('event-title')).toHaveDisplayValue('');
  });
});

test('after signing out and in again, what was typed is there', async () => {
  fakeBusinesses();
  // Without the form from the setup, the title can only come from what is typed below.
  await AsyncStorage.clear();
  const { change } = await open();
  fireEvent.changeText(screen.getByTestId('event-title'), 'Karaoke');
  change({ member: null });
  // As in the app, a new sign-in brings a new repository.
  fakeBusinesses();
  change({ member: 'ann' });
  expect(await screen.findByTestId('event-title')).toHaveDisplayValue('Karaoke');
});

// A form for a new event is kept through any sign-out, but typing into an existing event or draft
// is kept only if the sign-in ended by itself.
test.each([
  ['an event', { eventId: 'quiz' }],
  ['a draft', { draftKey: '5e1f3c52-0c3f-4f0e-8b1a-5f2d3c4b5a69' }],
])('what was typed into %s outlasts only a sign-in that ran out', async (_, props) => {
  fakeBusinesses(sampleDashboard({ events: [POSTPONED] }));
  const { change } = await open(props);
  const type = (title: string) => fireEvent.changeText(screen.getByTestId('event-title'), title);
  const comeBack = async () => {
    change({ member: null });
    change({ member: 'ann' });
    return screen.findByTestId('event-title');
  };
  type('Karaoke');
  // Marks the coming sign-out as one the member didn't choose. It counts for one return only:
  // Bingo is typed without a new mark and is gone afterwards.
  noteEndedSignIn();
  expect(await comeBack()).toHaveDisplayValue('Karaoke');
  type('Bingo');
  expect(await comeBack()).not.toHaveDisplayValue(/Karaoke|Bingo/);
});

test('what was typed into a draft comes back when its save fails after Back', async () => {
  const { saveDraft } = fakeBusinesses(withDraft(clientKey));
  // The stored form has the draft's key and the title Quiz. Left in place it would be laid over
  // the draft, and the last check expects the draft's own Pub Quiz.
  await AsyncStorage.clear();
  let arrive = () => {};
  saveDraft.mockReturnValueOnce(new Promise((done) => (arrive = () => done(refused('network')))));
  const { unmount } = await open({ draftKey: clientKey });
  fireEvent.changeText(screen.getByTestId('event-price'), '$5');
  fireEvent.press(screen.getByTestId('event-save-draft'));
  unmount();
  await act(async () => arrive());
  await open({ draftKey: clientKey });
  expect(screen.getByTestId('event-price')).toHaveDisplayValue('$5');
  await press('event-save-draft');
  expect(saveDraft.mock.lastCall[2]).toMatchObject({ title: 'Pub Quiz', price: '$5' });
});

// The page closes while its request is under way, and a new one opens before the answer. The new
// form must not pick up the old text or key, even if the draft's answer is lost.
test.each<[string, 'saveDraft' | 'publish', string[], string, object]>([
  ['a draft', 'saveDraft', [], 'event-save-draft', ok(null)],
  ['a draft whose answer is lost', 'saveDraft', [], 'event-save-draft', refused('network')],
  [
    'an event',
    'publish',
    ['event-review'],
    'event-publish',
    ok({ status: 'published', eventId: 'quiz' }),
  ],
])('after %s that is still on its way, the next begins empty', async (...row) => {
  const [, operation, steps, send, answer] = row;
  const dashboard = sampleDashboard();
  const repository = fakeBusinesses(dashboard);
  let arrive = () => {};
  repository[operation].mockReturnValueOnce(new Promise((done) => (arrive = () => done(answer))));
  const { unmount } = await open();
  await press(...steps);
  fireEvent.press(await touchable(screen.getByTestId(send)));
  // Lets the pending steps run, so the request has been sent before the page is closed.
  await act(async () => {});
  unmount();

  const opening = open();
  // Gives the new page time to get as far as it can while the request is still open.
  await act(() => new Promise(setImmediate));
  // The draft shows up on the dashboard even in the row whose answer is lost, so the composer can
  // see that the save did take place.
  if (operation === 'saveDraft') dashboard.drafts = withDraft(clientKey, COMPLETE).drafts;
  await act(async () => arrive());
  await opening;
  expect(screen.getByTestId('event-title')).toHaveDisplayValue('');
  fireEvent.changeText(screen.getByTestId('event-title'), 'Karaoke');
  await press('event-save-draft');
  expect(repository.saveDraft.mock.lastCall[1]).not.toBe(clientKey);
});

test('a draft that is opened again during its save waits for what is saved', async () => {
  const repository = fakeBusinesses(withDraft(clientKey, COMPLETE));
  await open({ draftKey: clientKey });
  let arrive = () => {};
  repository.saveDraft.mockReturnValueOnce(new Promise((done) => (arrive = () => done(ok(null)))));
  fireEvent.press(screen.getByTestId('event-save-draft'));
  // Forgets the reads made by the first opening, so the check below counts only those of the
  // second.
  repository.dashboard.mockClear();
  const subject = { member: 'ann', businessId: 'shed', draftKey: clientKey };
  const opening = openComposer(repository as unknown as BusinessRepository, subject);
  await act(async () => {});
  // A read during the save could still bring the draft as it was before, so the dashboard must
  // stay untouched until the save has ended.
  expect(repository.dashboard).not.toHaveBeenCalled();
  await act(async () => arrive());
  expect(await opening).toMatchObject({ form: COMPLETE });
});

test.each(['the next event', 'its draft', 'its event'])(
  'after a save that is on its way for longer than anybody waits, %s is opened later',
  async (what) => {
    const repository = fakeBusinesses(withDraft(clientKey)) as unknown as BusinessRepository;
    const subject = {
      ...{ member: 'ann', businessId: 'shed' },
      ...(what === 'its draft' && { draftKey: clientKey }),
      ...(what === 'its event' && { eventId: clientKey }),
    };
    // Fake timers have to be in place before the opening starts, or its wait would run on the real
    // clock.
    jest.useFakeTimers();
    let arrive = () => {};
    // Registers a change under this key that doesn't end by itself. The ten seconds below outlast
    // the opening's patience, which then gives a problem instead of an outdated form. Once the
    // change ends, opening works again.
    void rememberChange(clientKey, new Promise<void>((done) => (arrive = done)));
    const opening = openComposer(repository, subject);
    await jest.advanceTimersByTimeAsync(10_000);
    jest.useRealTimers();
    expect(await opening).toEqual({ problem: reasonText('network') });
    arrive();
    expect(await openComposer(repository, subject)).not.toEqual(await opening);
  },
);

/**
 * Unfolds the calendar and picks a new day, which the edit of the postponed event needs before it
 * can be sent.
 */
const SET_DATE = ['event-date-toggle', 'event-date-day-2026-03-20'];

// A closed page can't show its own notice, so the failure has to reach the member through a
// dialog, whichever of the requests it was.
test.each<[string, 'saveDraft' | 'publish' | 'updateEvent', string[], string]>([
  ['a draft', 'saveDraft', [], 'event-save-draft'],
  ['a publication', 'publish', ['event-review'], 'event-publish'],
  ['an edit', 'updateEvent', SET_DATE, 'event-publish'],
])('the failure of %s is told though its page has closed', async (_, operation, steps, send) => {
  const repository = fakeBusinesses(sampleDashboard({ events: [POSTPONED] }));
  let arrive = () => {};
  const answer = new Promise((done) => (arrive = () => done(refused('network'))));
  repository[operation].mockReturnValueOnce(answer);
  const { unmount } = await open(operation === 'updateEvent' ? { eventId: 'quiz' } : {});
  await press(...steps);
  fireEvent.press(screen.getByTestId(send));
  await act(async () => {});
  unmount();
  await act(async () => arrive());
  expect(notify).toHaveBeenCalledWith({ title: reasonText('network') });
});

// The note names the old day, and the old time is filled in again. Other details weren't kept on
// this phone, so the member is asked to add them.
test('a postponed event without kept details says what is missing', async () => {
  fakeBusinesses(sampleDashboard({ events: [POSTPONED] }));
  await open({ eventId: 'quiz' });
  expect(screen.getByTestId('event-postponed-note')).toHaveTextContent(/March 7.*add any you want/);
  expect(screen.getByText('7 PM')).toBeOnTheScreen();
});

// Kept details count only for the day they were kept on, here March 7. Details without a day are
// accepted as well, while those kept for March 1 are dropped, and the price stays empty.
test.each([
  ['on its day', { day: '2026-03-07' }, '$5'],
  ['by an earlier version', {}, '$5'],
  ['before another phone gave it another day', { day: '2026-03-01' }, ''],
])('a postponed event whose details were kept %s', async (_, kept, price) => {
  const details = { category: 'sports', price: '$5', ...kept };
  await AsyncStorage.setItem(
    'saltmere.business-postponed.v1:ann:shed:quiz',
    JSON.stringify(details),
  );
  fakeBusinesses(sampleDashboard({ events: [POSTPONED] }));
  await open({ eventId: 'quiz' });
  expect(screen.getByTestId('event-price')).toHaveDisplayValue(price);
  const asksForRest = screen.queryByText(/add any you want/) !== null;
  // The request to add details appears exactly when none could be restored.
  expect(asksForRest).toBe(!price);
});

// No place is known in any row, yet a missing name, date or time is reported first; so these rows
// also fix the order of the questions. Values of the wrong kind, such as a venue of 7, have to
// count as not given.
test.each([
  [{ title: ' ' }, 'Give the event a name.'],
  [{ date: 'soon' }, 'Choose a date from today forward.'],
  [
    { noSetTime: false, start: { hour: 7, minute: 0, meridiem: null } },
    'Add a start time, or choose No set time.',
  ],
  [{ city: 'Biloxi' }, 'Add the name of the place.'],
  [{ venue: 7 }, 'Choose where this event happens.'],
])('a form with %j can’t be published', (given, problem) => {
  const form = toEventForm('key', { ...COMPLETE, ...given });
  expect(whatIsMissing(form, { usualPlace: null, currentPlace: null })?.problem).toBe(problem);
});

/**
 * With a current place the question of where is settled, so the tests below see only problems of
 * time.
 */
const PLACES = { usualPlace: null, currentPlace: 'The Shed' };

// An end before the start normally means the next day: 22:00 to 02:00 lasts four hours. Equal
// times are questioned in a new event. In a listed one, an untouched end is questioned when the
// moved start has passed it: from 19:00–21:00, a start at 22:30 asks, but not if the end becomes
// 01:00. Times that were listed that way, such as 21:00–21:00, are left alone, and so is
// 18:00–17:00 with its start moved to 19:00.
test.each([
  ['a new event', null, '21:00', '21:00', true],
  ['a new event', null, '22:00', '02:00', false],
  ['a new event', null, '18:00', '17:00', false],
  ['an event', ['19:00', '21:00'], '21:00', '21:00', true],
  ['an event', ['19:00', '21:00'], '22:30', '21:00', true],
  ['an event', ['19:00', '21:00'], '22:30', '01:00', false],
  ['an event', ['00:30', '02:00'], '22:00', '02:00', false],
  ['an event', ['21:00', '21:00'], '21:00', '21:00', false],
  ['an event', ['18:00', '17:00'], '19:00', '17:00', false],
  ['an event', ['14:00', '01:00'], '12:00', '01:00', false],
  ['an event', ['22:00', '02:00'], '02:00', '02:00', true],
])('the end of %s from %j is asked about at %s to %s: %s', (_, listed, start, end, asks) => {
  const timed = ([from, to]: string[]) =>
    toEventForm('key', { ...COMPLETE, noSetTime: false, start: clockOf(from), end: clockOf(to) });
  // Without an earlier form the rules treat the times as those of a new event.
  const before = listed ? timed(listed) : undefined;
  expect(whatIsMissing(timed([start, end]), PLACES, before)).toEqual(
    asks
      ? { problem: 'The event has to end after it starts: change the end, or choose No end time.' }
      : null,
  );
});

// The half-chosen end stays in the form but doesn't matter while there is no set time. Turning
// that off makes the same end count, and the missing half has to be chosen.
test('an end without AM or PM is asked for, unless the event has no set time', () => {
  const end = { hour: 11, minute: 0, meridiem: null };
  const form = toEventForm('key', { ...COMPLETE, start: clockOf('21:00'), end });
  expect(whatIsMissing(form, PLACES)).toBeNull();
  expect(whatIsMissing({ ...form, noSetTime: false }, PLACES)?.problem).toBe(CHOOSE_TIME);
});

test.each([{ newPlace: 'The Pier' }, { venue: { venue_id: 'v', name: 'The Shed' } }])(
  'a draft gives back a form with %j',
  (place) => {
    // Half past midnight is a telling case: 12:30 AM has to become 00:30 and come back as 12, or
    // the round trip would move it to noon.
    const start = { hour: 12, minute: 30, meridiem: 'AM' };
    const form = toEventForm('key', { title: 'Quiz', price: '$5', start, ...place });
    expect(formOfDraft({ id: '', clientKey: 'key', fields: draftFieldsOf(form) }, null)).toEqual(
      form,
    );
  },
);

// The instant is 01:00 UTC on July 2, which is still July 1 at the event: 18:00 in Phoenix, seven
// hours behind, and 20:00 where no zone is given. With no local date the day has to be derived
// too, and taking it from the UTC text would be one day late.
test.each([
  [undefined, '20:00'],
  ['America/Phoenix', '18:00'],
])('an evening in the zone %s keeps its day and its time', (timeZone, startTime) => {
  const event = sampleEvent({
    startTime: '2026-07-02T01:00:00+00:00',
    localDate: undefined,
    timeZone,
  });
  expect(eventFieldsOf(formOfEvent('key', event))).toMatchObject({ date: '2026-07-01', startTime });
});

// Only the title is edited here. Sending the members' time along with it would turn their time
// into the organizer's own statement, so the form carries no set time instead.
test('a start time that members have named is not sent as the organizer’s', () => {
  const event = sampleEvent({ startTimeSource: 'community' });
  const fields = eventFieldsOf({ ...formOfEvent('key', event), title: 'Quiz Finals' });
  expect(fields).toMatchObject({ noSetTime: true });
  expect(fields).not.toHaveProperty('startTime');
});
