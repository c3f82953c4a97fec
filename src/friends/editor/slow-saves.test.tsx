/*
 * Runs the profile form against a backend whose saves take seconds, fail, or succeed without an
 * answer. Jest's fake timers stand in for the waiting, so a test decides whether a save ends
 * before or after the member types, leaves or comes back. Each test makes one backend with
 * `slowBackend`, opens pages on it, and then compares what is stored with what was typed. Pages
 * opened by the same test share that backend, which is how a second page meets a save that the
 * first one began.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { forgetChanges } from '@/common/changes-under-way';
import { type Profile } from '@/data/members/member-records';
import { EditProfileScreen } from '@/friends/editor/EditProfileScreen';
import { notify } from '@/platform/dialogs/dialogs';
import { ANA, fakeDiscovery, fakeFriends, fakePhotos } from '@test/fake-members';
import { render } from '@test/render';

// The last test counts the calls of `notify`, which the automatic mock records without showing a
// dialog.
jest.mock('@/platform/dialogs/dialogs');

const get = (testID: string) => screen.getByTestId(testID);
/**
 * The async `act` lets the promises that a press starts settle as far as they can without a timer.
 */
const press = (testID: string) => act(async () => fireEvent.press(get(testID)));
const type = (testID: string, text: string) => fireEvent.changeText(get(testID), text);
/**
 * The async variant also runs promises between timers. A second save sets its timer only once the
 * first has answered, so plain advancing could miss it.
 */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

beforeEach(() => jest.useFakeTimers());
// The module of changes under way and the `notify` mock outlive a test, and the last table expects
// no `notify` calls at all, so both are emptied here.
afterEach(() => {
  jest.useRealTimers();
  forgetChanges();
  jest.mocked(notify).mockClear();
});

/** A backend whose saves take these seconds each, and lose those that are below zero. */
function slowBackend(form: 'open' | 'closed', ...seconds: number[]) {
  // The nickname and about line differ from what the tests type, so a field that was never saved
  // can be told from one that was.
  let stored: Profile = { ...ANA, nickname: 'Annie', bio: 'On the pier' };
  let losesAnswers = false;
  const [friends, discovery, onDone] = [fakeFriends(), fakeDiscovery(), jest.fn()];

  async function store(change: Partial<Profile>) {
    // Each save takes the next number off the list. Once it is empty a save takes zero seconds,
    // though its timer still has to be advanced.
    const takes = seconds.shift() ?? 0;
    await new Promise((resolve) => setTimeout(resolve, Math.abs(takes) * 1000));
    // A lost save fails after its full wait and leaves `stored` as it was.
    if (takes < 0) throw new Error('lost');
    // The change is merged when the wait ends, not when the save begins, so fields that a save
    // doesn't send keep what earlier ones stored.
    stored = { ...stored, ...change };
    // Thrown after storing: the change is there, but the page hears only of a failure.
    if (losesAnswers) throw new Error('lost');
    return { outcome: 'saved', profile: stored } as const;
  }
  friends.readNameProfileStatus.mockResolvedValue(form);
  friends.readMyProfile.mockImplementation(async () => ({ outcome: 'found', profile: stored }));
  friends.saveNameProfile.mockImplementation(store);
  friends.saveMyProfile.mockImplementation((handle, displayName) => store({ handle, displayName }));
  // Both options go out in each call, so a save built on an outdated read would put the other one
  // back.
  discovery.saveOptions.mockImplementation((bio, discoverable) => store({ bio, discoverable }));
  discovery.readOptions.mockImplementation(async () => ({
    outcome: 'found',
    options: { bio: stored.bio!, discoverable: stored.discoverable!, open: true },
  }));

  const createDiscovery = () => discovery;
  async function open() {
    const page = (
      <EditProfileScreen
        createDiscoveryRepository={createDiscovery}
        onBack={() => {}}
        onDone={onDone}
        onSignIn={() => {}}
        photoRepository={fakePhotos()}
        repository={friends}
      />
    );
    const view = render(page, { member: 'ana' });
    // Ten seconds let the page finish its reads, and also count towards a save that is still
    // running.
    await pass(10);
    return view;
  }
  return { open, onDone, stored: () => stored, loseAnswers: () => (losesAnswers = true) };
}

test.each([
  ['the editor', 'open', 'name-profile', { nickname: 'Nan' }, { bio: 'At sea' }],
  ['the older form', 'closed', 'friends-profile', { name: 'Nan' }, { handle: 'nan' }],
  ['its options', 'closed', 'friends-options', { bio: 'At sea' }, { discoverable: false }],
] as const)('a save of %s keeps what one before it is still saving', async (...given) => {
  // The first save takes 25 seconds. The second page opens and saves about ten seconds in, and the
  // last 20 bring the clock to 30, past the end of both.
  const [, form, button, first, second] = given;
  const { open, stored } = slowBackend(form, 25);
  const prefix = form === 'open' ? 'name' : 'friends';
  async function save(change: object) {
    // Each change holds exactly one field, whose name completes the test ID: `nickname` gives
    // `name-nickname-input`. Text is typed, a boolean flips a switch.
    const [[field, value]] = Object.entries(change) as [[string, string | boolean]];
    if (typeof value === 'string') type(`${prefix}-${field}-input`, value);
    else fireEvent(get(`${prefix}-${field}`), 'valueChange', value);
    await press(`${button}-save`);
  }
  const page = await open();
  await save(first);
  page.unmount();
  await open();
  await save(second);
  await pass(20);
  // The form's `name` is stored as `displayName`, so it is taken out and compared under that key.
  // Rows that don't change it expect the fixture's own.
  const { name, ...changes } = { name: ANA.displayName, ...first, ...second };
  expect(stored()).toMatchObject({ ...changes, displayName: name });
});

test('what a lost save brings back joins what is typed by then, and is still to be sent', async () => {
  const { open, stored, onDone } = slowBackend('open', -25);
  const page = await open();
  type('name-nickname-input', 'Nan');
  await press('name-profile-save');
  page.unmount();
  await open();
  // Typed at about ten seconds, while the first save is lost only at 25. The nickname therefore
  // comes back to a page that is itself saving.
  type('name-bio-input', 'At sea');
  await press('name-profile-save');
  await pass(20);
  expect(stored()).toMatchObject({ nickname: 'Annie', bio: 'At sea' });
  // The about line is stored, but the returned nickname was not part of that save, so the form has
  // to stay open.
  expect(onDone).not.toHaveBeenCalled();
  await press('name-profile-save');
  await pass(1);
  expect(stored()).toMatchObject({ nickname: 'Nan', bio: 'At sea' });
  expect(onDone).toHaveBeenCalledTimes(1);
});

test('an about line that is typed on during the older form’s save is not lost', async () => {
  // One wait is for the names and one for the about line that follows. The first ends at two
  // seconds and the second at four, so the typing at three falls within the second.
  const { open, stored, onDone } = slowBackend('closed', 2, 2);
  await open();
  type('friends-name-input', 'Nan');
  await press('friends-profile-save');
  type('friends-bio-input', 'At');
  await pass(3);
  type('friends-bio-input', 'At sea');
  await pass(3);
  expect(onDone).not.toHaveBeenCalled();
  await press('friends-profile-save');
  await pass(1);
  expect(stored()).toMatchObject({ displayName: 'Nan', bio: 'At sea' });
  expect(onDone).toHaveBeenCalledTimes(1);
});

test('the editor closes once saved, though an iPhone corrects a word as Save locks the field', async () => {
  const { open, onDone } = slowBackend('open', 2);
  await open();
  type('name-bio-input', 'On teh pier');
  await press('name-profile-save');
  // The handler is called directly, because `fireEvent` doesn't deliver text to an input that
  // can't be edited.
  act(() => get('name-bio-input').props.onChangeText('On the pier'));
  await pass(3);
  expect(onDone).toHaveBeenCalledTimes(1);
});

test('an about line that the older form was to save along comes back with the names when that fails after Back', async () => {
  const { open } = slowBackend('closed', -2);
  const page = await open();
  type('friends-name-input', 'Nan');
  type('friends-bio-input', 'At sea');
  await press('friends-profile-save');
  page.unmount();
  // The save fails at two seconds, with no page open. What was typed must therefore be kept for
  // the next page to read.
  await pass(3);
  await open();
  expect(get('friends-name-input')).toHaveProp('value', 'Nan');
  expect(get('friends-bio-input')).toHaveProp('value', 'At sea');
});

test.each([
  ['the editor', 'open', 'name-bio-input', 'name-profile-save', 'bio'],
  ['the older form', 'closed', 'friends-name-input', 'friends-profile-save', 'displayName'],
  ['its about line', 'closed', 'friends-bio-input', 'friends-profile-save', 'bio'],
] as const)('a save of %s counts as saved where only its answer was lost', async (...given) => {
  const [, form, field, save, stores] = given;
  const { open, stored, onDone, loseAnswers } = slowBackend(form, 2, 2);
  loseAnswers();
  const page = await open();
  type(field, 'Nan');
  await press(save);
  await pass(3);
  // The backend threw, yet the form closes once, as after an ordinary save.
  expect([stored()[stores], onDone.mock.calls.length]).toEqual(['Nan', 1]);

  page.unmount();
  const next = await open();
  type(field, 'Nanette');
  await press(save);
  // The same again with the page gone before the answer: the text is stored, and no dialog may
  // claim otherwise.
  next.unmount();
  await pass(3);
  expect([stored()[stores], jest.mocked(notify).mock.calls]).toEqual(['Nanette', []]);
});
