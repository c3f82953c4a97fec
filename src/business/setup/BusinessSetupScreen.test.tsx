/*
 * Tests the business setup through its screen, with a real draft in AsyncStorage and a fake
 * business repository. Much of it is about interruption: answers that get lost, screens that close
 * during Finish, logos that don't arrive, drafts that are damaged or can't be read. The thread
 * through these is that one setup must end in one business, which the tests check by the key sent
 * to create, the calls to update and what is left in storage. The last test checks directly how a
 * draft becomes a place line and the fields to send.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert, Platform } from 'react-native';

import { BusinessSetupScreen } from '@/business/setup/BusinessSetupScreen';
import { type BusinessSetupDraft, newSetupDraft } from '@/business/setup/setup-draft';
import { setupFieldsOf, whereLineOf } from '@/business/setup/setup-fields';
import * as photos from '@/data/business/business-photos';
import { confirm } from '@/platform/dialogs/dialogs';
import { fakeBusinesses, ok, refused } from '@test/fake-business';
import { authOf, type Member, render } from '@test/render';
import { touchable } from '@test/touchable';

/**
 * Drafts are kept per member and per connected Page. A setup without a Page uses "manual" in place
 * of the last part.
 */
const STORED = 'saltmere.business-setup.v1:ann:page';
/**
 * "Bar" is not a category the setup takes over; the first test expects it to be sent as "other".
 */
const PROFILE = { name: 'The Shed', category: 'Bar', city: 'Biloxi', hours: { Mon: '9–5' } };

// A draft outlives its screen, so one left by an earlier test would open in the next.
beforeEach(() => AsyncStorage.clear());

async function open(
  connectionId: string | null = 'page',
  member: Member = 'ann',
  button = 'business-finish',
) {
  const onFinished = jest.fn();
  const view = render(
    <BusinessSetupScreen
      connectionId={connectionId}
      loadProfile={async () => PROFILE}
      onBack={() => {}}
      onFinished={onFinished}
    />,
    { member },
  );
  // The button tells which step is expected: Finish stands on the review, so by default a setup
  // has to open there.
  await touchable(await screen.findByTestId(button));
  return { ...view, onFinished };
}

const finish = () => act(async () => fireEvent.press(screen.getByTestId('business-finish')));

/** A Finish asks twice. */
const loseAnswers = (create: jest.Mock) =>
  create.mockResolvedValueOnce(refused('network')).mockResolvedValueOnce(refused('network'));

test('an untouched Page profile keeps its key over a lost answer, and nothing is stored after', async () => {
  const { create } = fakeBusinesses();
  loseAnswers(create);
  const first = await open();
  await finish();
  first.unmount();

  const { onFinished } = await open();
  await finish();
  // Presses Finish once more after it has succeeded. It must neither create again nor report a
  // second end.
  await finish();
  // The key is taken from the first call. Three equal calls, two lost and one answered, then prove
  // that it survived the unmount, although the member had changed nothing in the form.
  const sent = [
    expect.objectContaining({ category: 'other', hours: PROFILE.hours }),
    create.mock.calls[0][1],
    'page',
  ];
  expect(create.mock.calls).toEqual([sent, sent, sent]);
  expect(onFinished.mock.calls).toEqual([[{ id: 'shed' }, true]]);

  // Typing after the end must not bring the draft back into storage.
  await act(async () => fireEvent.changeText(screen.getByTestId('business-review-name'), 'Late'));
  expect(await AsyncStorage.getItem(STORED)).toBeNull();
});

test.each([
  ['who', 'business-next', 'business-presence-multiple'],
  ['about', 'business-skip', 'business-review-category-shop'],
])('a double tap that ends the step %s chooses nothing on the next', async (step, end, choice) => {
  fakeBusinesses();
  const draft = { step, name: 'The Shed', category: 'organizer' };
  await AsyncStorage.setItem(STORED, JSON.stringify(draft));
  await open('page', 'ann', end);
  // Both presses come without a pause, as in a double tap whose second half lands on the step that
  // has just appeared. After the wait in touchable the same choice does work.
  for (const id of [end, choice]) fireEvent.press(screen.getByTestId(id));
  expect(screen.getByTestId(choice)).not.toBeChecked();
  fireEvent.press(await touchable(screen.getByTestId(choice)));
  expect(screen.getByTestId(choice)).toBeChecked();
});

const BARN = { name: 'The Barn' };

const PHONE = { phone: '555 0100' };

/**
 * What happens between two Finishes: "call" enters a phone number, "undo" puts the first name
 * back, "refuse" is a Finish with a clear refusal, and "leave" closes the screen and opens it
 * again.
 */
type Step = 'rename' | 'call' | 'undo' | 'refuse' | 'leave';

// Each row holds the steps, the Page, whether the last create carries the first key, and the
// updates that follow. A rename while the screen stays open corrects the same business, so the new
// name goes out as an update. After leaving, a new name without a Page means another business: new
// key, no update. A new phone number alone keeps the business, and so does a Page, whatever the
// name.
test.each<[Step[], string | null, boolean, object[]]>([
  [[], null, true, []],
  [['rename'], null, true, [BARN]],
  [['leave'], null, true, []],
  [['leave', 'rename'], null, false, []],
  [['rename', 'leave'], null, false, []],
  [['leave', 'call'], null, true, [PHONE]],
  [['leave', 'rename', 'undo', 'call'], null, true, [PHONE]],
  [['leave', 'call', 'rename'], null, false, []],
  [['leave', 'rename', 'refuse', 'undo'], null, true, []],
  [['leave', 'rename'], 'page', true, [BARN]],
])(
  'Finish, a lost answer, %j and Finish again, for the Page %s: the same business is %s',
  async (steps, connectionId, isSame, changes) => {
    const { create, update } = fakeBusinesses();
    const draft = { ...newSetupDraft(), step: 'review', name: 'The Shed', hours: 'Late' };
    const key = STORED.replace('page', connectionId ?? 'manual');
    await AsyncStorage.setItem(key, JSON.stringify(draft));
    // Both tries of the first Finish get no answer, so the setup can't know whether the business
    // was made.
    loseAnswers(create);
    let view = await open(connectionId);
    await finish();

    const rename = (name: string) =>
      fireEvent.changeText(screen.getByTestId('business-review-name'), name);
    async function leave() {
      view.unmount();
      // The view is replaced, so the last expectation looks at the screen that is open at the end.
      view = await open(connectionId);
    }
    const take: Record<Step, () => unknown> = {
      rename: () => rename(BARN.name),
      call: () => fireEvent.changeText(screen.getByTestId('business-review-phone'), PHONE.phone),
      undo: () => rename(draft.name),
      async refuse() {
        // Unlike a lost answer, this one says that the renamed business was not made. Going back
        // to the old name must then lead back to the first key.
        create.mockResolvedValueOnce(refused('website-invalid'));
        await finish();
      },
      leave,
    };
    for (const step of steps) await take[step]();
    await finish();
    // The key in the stored draft is the one the first Finish sent, so comparing with it tells the
    // same business from a new one.
    expect(create.mock.lastCall[1] === draft.clientKey).toBe(isSame);
    expect(update.mock.calls).toEqual(changes.map((fields) => ['shed', fields]));
    expect(view.onFinished).toHaveBeenCalledTimes(1);
  },
);

/** With the only button where there is no such one. */
const answerAlerts = (label: string) =>
  jest
    .spyOn(Alert, 'alert')
    .mockClear()
    .mockImplementation((_title, _message, buttons) =>
      (buttons!.find(({ text }) => text === label) ?? buttons![0]!).onPress!(),
    );

const LOGO = { uri: 'file:///logo.jpg', mimeType: 'image/jpeg' };

/** Presses Finish and leaves the page. The picture goes up once `arrive` is called. */
async function leaveDuringFinish() {
  const { create } = fakeBusinesses();
  let arrive!: (url: string | null) => void;
  const upload = jest.spyOn(photos, 'uploadBusinessPhoto');
  // The first upload hangs until the test calls arrive, with an address for success or null for
  // failure. The executor runs at once, so arrive is set before it is returned.
  upload.mockReset().mockReturnValueOnce(new Promise((end) => (arrive = end)));
  await AsyncStorage.setItem(
    STORED,
    JSON.stringify({ step: 'review', name: 'The Barn', logo: LOGO }),
  );
  const { unmount, onFinished } = await open();
  // The act ends while the upload is still pending, so the unmount that follows falls in the
  // middle of the Finish.
  await act(async () => void fireEvent.press(screen.getByTestId('business-finish')));
  unmount();
  return { create, upload, arrive, leftPage: onFinished };
}

test('whoever opens the setup again during its Finish goes on with the same business', async () => {
  const { create, arrive, leftPage } = await leaveDuringFinish();
  const alert = answerAlerts('OK');
  // The draft has to stay until the logo is up, or closing the app now would lose the picture.
  expect(await AsyncStorage.getItem(STORED)).toContain('logo.jpg');
  const onFinished = jest.fn();
  render(<BusinessSetupScreen connectionId="page" onBack={() => {}} onFinished={onFinished} />, {
    member: 'ann',
  });
  expect(await screen.findByText('Finishing The Barn…')).toBeOnTheScreen();
  await act(async () => arrive('https://pictures.example/logo.jpg'));
  // The end goes to the screen that is open now, not to the one that started it. With a screen
  // there to take it, no alert is needed.
  expect(onFinished.mock.calls).toEqual([[{ id: 'shed' }, true]]);
  expect(leftPage).not.toHaveBeenCalled();
  expect(create).toHaveBeenCalledTimes(1);
  expect(alert).not.toHaveBeenCalled();
  expect(await AsyncStorage.getItem(STORED)).toBeNull();
});

test('whoever is elsewhere can send the logo again, is told of the end, and begins anew', async () => {
  const { upload, arrive } = await leaveDuringFinish();
  const alert = answerAlerts('Try again');
  // Together with the hanging first upload this makes three tries: two fail, the third succeeds.
  // "Try again" answers both questions, and the final message, which has no such button, gets its
  // only one pressed.
  upload.mockResolvedValueOnce(null).mockResolvedValueOnce('https://pictures.example/logo.jpg');
  await act(async () => arrive(null));
  expect(upload.mock.calls.map(([, photo]) => photo)).toEqual([LOGO, LOGO, LOGO]);
  expect(alert.mock.calls.map(([title]) => title)).toEqual([
    'We couldn’t add your logo',
    'We couldn’t add your logo',
    'Your business page is ready. Find The Barn under Your business.',
  ]);
  upload.mockRestore();
  // Opens with the name from the Page's profile, not "The Barn", so nothing of the finished setup
  // was left behind.
  await open();
  expect(screen.getByTestId('business-review-name')).toHaveDisplayValue(PROFILE.name);
});

test('on Android, the question about the logo takes down no other', async () => {
  const { arrive } = await leaveDuringFinish();
  // The first alert, the one from confirm, stays unanswered, so it is still open when the logo
  // fails.
  const alert = answerAlerts('Not now').mockImplementationOnce(() => {});
  jest.replaceProperty(Platform, 'OS', 'android');
  void confirm({ title: 'Delete it?', message: 'For good.', confirmLabel: 'Delete' });
  await act(async () => arrive(null));
  expect(alert).toHaveBeenCalledTimes(1);
  // The fourth argument of Alert.alert holds its options. Calling onDismiss closes the first
  // question, and only then may the one about the logo appear.
  await act(async () => alert.mock.lastCall![3]!.onDismiss!());
  expect(alert.mock.calls[1]![0]).toBe('We couldn’t add your logo');
  jest.restoreAllMocks();
});

test('after the app closed while the logo went up, another business begins with an empty form', async () => {
  const { upload, arrive } = await leaveDuringFinish();
  const manual = STORED.replace('page', 'manual');
  // Copies what is stored in the middle of the upload to the manual setup. That stands for an app
  // closed at this moment, while the real Finish can still run to its end under its own key.
  await AsyncStorage.setItem(manual, (await AsyncStorage.getItem(STORED))!);
  answerAlerts('OK');
  await act(async () => arrive('https://pictures.example/logo.jpg'));

  const { update } = fakeBusinesses();
  const alert = answerAlerts('Try again');
  upload.mockResolvedValueOnce('https://pictures.example/again.jpg');
  render(<BusinessSetupScreen connectionId={null} onBack={() => {}} onFinished={() => {}} />, {
    member: 'ann',
  });
  // The Barn has already been created, so its draft must not fill the form again. Only its logo is
  // still asked about, and the update carries nothing but that.
  expect(await screen.findByTestId('business-name')).toHaveDisplayValue('');
  expect(alert.mock.lastCall![1]).toContain('The Barn');
  expect(update).toHaveBeenCalledWith('shed', { logoUrl: 'https://pictures.example/again.jpg' });
  expect(await AsyncStorage.getItem(manual)).toBeNull();
});

test('a logo that had not gone up waits while another business is begun', async () => {
  const { update } = fakeBusinesses();
  const alert = answerAlerts('Try again');
  const upload = jest.spyOn(photos, 'uploadBusinessPhoto').mockReset();
  upload.mockResolvedValue('https://pictures.example/logo.jpg');
  const manual = STORED.replace('page', 'manual');
  // The businessId marks a business that exists already and only lacks its logo.
  const made = { step: 'review', name: 'The Barn', logo: LOGO, businessId: 'barn' };
  await AsyncStorage.setItem(manual, JSON.stringify(made));
  // Without a token the logo can't be sent, so no question comes up yet. The new form is usable
  // all the same.
  const signedOut = { ...authOf('ann'), getAccessToken: async () => null };
  const { unmount } = await open(null, signedOut, 'business-next');
  await act(async () => fireEvent.changeText(screen.getByTestId('business-name'), 'The Shed'));
  expect(alert).not.toHaveBeenCalled();
  unmount();

  // With the member back, the typed name and the waiting logo must both still be there: the new
  // draft has not overwritten the old business.
  await open(null, 'ann', 'business-next');
  expect(screen.getByTestId('business-name')).toHaveDisplayValue('The Shed');
  expect(alert.mock.lastCall![1]).toContain('The Barn');
  expect(update.mock.calls).toEqual([['barn', { logoUrl: 'https://pictures.example/logo.jpg' }]]);
  upload.mockRestore();
  // Only the draft of the new business remains; the logo that went up has left no entry.
  expect(await AsyncStorage.getAllKeys()).toEqual([manual]);
});

test('of two logos that had not gone up, each is asked about in its turn', async () => {
  fakeBusinesses();
  const alert = answerAlerts('Not now').mockImplementationOnce(() => {});
  const made = ['The Barn', 'The Pier'].map((name) => {
    return { step: 'review', name, logo: LOGO, businessId: name };
  });
  // Waiting logos have a list of their own for each member, apart from the drafts, so it can hold
  // more than one.
  await AsyncStorage.setItem('saltmere.business-pictures.v1:ann', JSON.stringify(made));
  await open(null, 'ann', 'business-next');
  // The first question is left open on purpose. The second must wait for its dismissal, and once
  // both are over the list is gone from storage.
  expect(alert).toHaveBeenCalledTimes(1);
  await act(async () => alert.mock.lastCall![3]!.onDismiss!());
  expect(alert.mock.calls.map(([, text]) => text)).toEqual([
    expect.stringContaining('The Barn'),
    expect.stringContaining('The Pier'),
  ]);
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
});

test('a wizard on each tab goes on from the other, also during Finish, and with its business', async () => {
  const { create } = fakeBusinesses();
  const onFinished = jest.fn();
  // Renders two setups for the same draft, of which only the one in front is focused. Rerendering
  // with the other number switches tabs without unmounting either.
  const tabs = (front: number) => (
    <>
      {[0, 1].map((tab) => (
        <BusinessSetupScreen
          connectionId={null}
          isFocused={tab === front}
          key={tab}
          onBack={() => {}}
          onFinished={() => onFinished(tab)}
        />
      ))}
    </>
  );
  const { rerender } = render(tabs(0), { member: 'ann' });
  const names = () => screen.getAllByTestId('business-name');
  await waitFor(() => expect(names()).toHaveLength(2));
  fireEvent.changeText(names()[0]!, 'The Shed');
  rerender(tabs(1));
  // The name was typed on the first tab and the category is chosen on the second. Finding both in
  // the call to create shows that each tab took up what the other had done.
  fireEvent.press(await touchable(screen.getAllByTestId('business-category-shop')[1]!));
  rerender(tabs(0));
  for (const id of ['business-next', 'business-next', 'business-skip'])
    fireEvent.press(await touchable(screen.getAllByTestId(id)[0]!));
  let answer = () => {};
  // Holds the answer back, so the tabs can be switched while the Finish is under way.
  create.mockReturnValueOnce(new Promise((end) => (answer = () => end(ok({ id: 'shed' })))));
  const finishButton = await touchable(screen.getByTestId('business-finish'));
  await act(async () => void fireEvent.press(finishButton));
  expect(create.mock.lastCall[0]).toMatchObject({ name: 'The Shed', category: 'shop' });
  rerender(tabs(1));
  expect(screen.getByText('Finishing The Shed…')).toBeOnTheScreen();
  await act(async () => answer());
  // Both tabs learn of the end, though only one of them pressed the button.
  expect(onFinished.mock.calls).toEqual([[0], [1]]);
});

// The second value stands in for getAccessToken: a token, a failure, or null for a member who has
// signed out. The third lists the alerts expected.
test.each([
  ['is told', async () => 'ann', ['We couldn’t add your logo']],
  [
    'is told without a connection',
    () => Promise.reject(new Error()),
    ['We couldn’t add your logo'],
  ],
  ['waits for a member who has signed out, and is not told to the next', async () => null, []],
])('a logo that does not arrive %s, and the business stands', async (_name, token, told) => {
  fakeBusinesses();
  const alert = answerAlerts('Not now');
  const logo = { uri: 'file:///logo.gif', mimeType: 'image/gif' };
  await AsyncStorage.setItem(STORED, JSON.stringify({ step: 'review', name: 'Shed', logo }));
  const { onFinished } = await open('page', { ...authOf('ann'), getAccessToken: token });
  await finish();
  expect(alert.mock.calls.map(([title]) => title)).toEqual(told);
  // Once the member has been told, the draft is done with. When nobody was told, it has to stay,
  // or the logo would be forgotten without a word.
  expect((await AsyncStorage.getItem(STORED)) === null).toBe(told.length > 0);
  expect(onFinished).toHaveBeenCalled();
});

// Broken JSON and an unknown step make the whole draft unusable, so the Page's profile fills the
// form. Fields of the wrong type cost only themselves: the name beside them is kept.
test.each([
  ['{"step":', 'The Shed'],
  ['{"step":"done","name":"Kept"}', 'The Shed'],
  ['{"step":"review","name":"Kept","city":7,"venue":[],"logo":"x"}', 'Kept'],
])('the damaged draft %s opens as %s', async (stored, name) => {
  fakeBusinesses();
  await AsyncStorage.setItem(STORED, stored);
  await open();
  expect(screen.getByTestId('business-review-name')).toHaveDisplayValue(name);
});

test('a draft that can’t be read is not written over', async () => {
  fakeBusinesses();
  const stored = JSON.stringify({ step: 'review', name: 'Kept' });
  await AsyncStorage.setItem(STORED, stored);
  const busy = new Error('busy');
  // The first two reads fail, so the setup opens without knowing that a draft exists. Storing the
  // edit that follows would destroy that draft, hence storage must stay as it was.
  jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(busy).mockRejectedValueOnce(busy);
  const { unmount } = await open();
  await act(async () => fireEvent.changeText(screen.getByTestId('business-review-name'), 'New'));
  expect(await AsyncStorage.getItem(STORED)).toBe(stored);
  unmount();

  // Now the read succeeds and the old draft is back, without the name typed in between.
  await open();
  expect(screen.getByTestId('business-review-name')).toHaveDisplayValue('Kept');
});

// Each row gives changes to a new draft, its place line and some of the fields sent. A street
// without a city shows in the line but makes no place. A city alone does, under the name of the
// business. With "multiple" the city is sent without a place, and hours that name no day go under
// "Hours".
test.each<[Partial<BusinessSetupDraft>, string, object]>([
  [{ placeName: 'Yard', street: '1 Bay St' }, 'Yard, 1 Bay St', { place: null, city: null }],
  [{ city: ' Biloxi ' }, 'Shed, Biloxi', { place: { name: 'Shed', city: 'Biloxi' } }],
  [
    { city: 'Biloxi', presence: 'multiple' },
    'Events at different places',
    { place: null, city: 'Biloxi' },
  ],
  [
    { presence: 'service_area', hours: ' Late ' },
    'Serves an area',
    { serviceArea: null, hours: { Hours: 'Late' } },
  ],
])('a draft with %j is at "%s"', (changes, where, fields) => {
  // The spaces around the name check the trimming: the second row expects "Shed" both in the line
  // and as the name of the place.
  const draft = { ...newSetupDraft(), name: ' Shed ', ...changes };
  expect(whereLineOf(draft)).toBe(where);
  expect(setupFieldsOf(draft)).toEqual(expect.objectContaining(fields));
});
