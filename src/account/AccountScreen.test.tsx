/*
 * Drives the whole account screen through its test IDs, from signing in by code or Google to the
 * hub, the keyboard and the help links. The show helper renders the screen with a made-up auth
 * value, and answers holds back each sign-in call until the test settles it. That lets a test look
 * at the screen between a press and its answer. Time is faked throughout, because the resend wait
 * is measured in seconds.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, ScrollView, StyleSheet } from 'react-native';

import { HELP_EMAIL, HELP_URL } from '@/account/account-links';
import { AccountScreen } from '@/account/AccountScreen';
import { type AuthContextValue } from '@/auth/AuthProvider';
import { ANA, fakeFriends, fakePhotos, photoOf } from '@test/fake-members';
import { render } from '@test/render';

const press = (testID: string) => fireEvent.press(screen.getByTestId(testID));
const type = (testID: string, text: string) =>
  fireEvent.changeText(screen.getByTestId(testID), text);
const error = () => screen.queryByTestId('account-error');

/**
 * Starts signed out unless told otherwise. The value is handed back with its mocks, and change
 * replaces the auth value as a whole, so callers spread the parts they want to keep.
 */
function show(auth: Partial<AuthContextValue>, openUrl = jest.fn(async (_: string) => {})) {
  const value: AuthContextValue = {
    status: 'signed-out',
    signOut: jest.fn(async () => {}),
    ...auth,
  };
  const view = render(<AccountScreen onOpen={() => {}} openUrl={openUrl} />, { member: value });
  return { ...value, openUrl, change: (next: AuthContextValue) => view.change({ member: next }) };
}

/** Sign-in whose answers the test gives one by one. */
function answers() {
  // The calls still waiting for an answer, oldest first; sending and verifying share the one
  // queue.
  const settle: { ok: () => void; fail: (message: string) => void }[] = [];
  const wait = () =>
    new Promise<void>((resolve, reject) =>
      settle.push({ ok: resolve, fail: (message) => reject(new Error(message)) }),
    );
  const emailSignIn = { sendCode: jest.fn(wait), verifyCode: jest.fn(wait) };
  return {
    emailSignIn,
    // Answers the oldest waiting call inside act, so the screen has updated when this resolves.
    // With no call waiting, shift gives undefined and the test's callback throws, so using next
    // also proves that a call was made.
    next: (how: (answer: (typeof settle)[0]) => void) => act(async () => how(settle.shift()!)),
  };
}

/**
 * Goes from the intro to the code step with a send that succeeds.
 */
async function sendCode(email: string, next: ReturnType<typeof answers>['next']) {
  press('account-continue-email');
  type('account-email-input', email);
  press('account-send-code');
  await next(({ ok }) => ok());
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('signs in with a code: a wrong address, a short code, an old one, a resend', async () => {
  const { emailSignIn, next } = answers();
  show({ emailSignIn });
  press('account-continue-email');
  type('account-email-input', 'ana@coast');
  press('account-send-code');
  expect(error()).toHaveTextContent(
    'That email address does not look right. Check it and try again.',
  );

  // Typing clears the error at once, before the new address is sent.
  type('account-email-input', ' Ana@Coast.example ');
  expect(error()).toBeNull();
  press('account-send-code');
  // Submitting from the keyboard while the first send is unanswered must not send a second code.
  fireEvent(screen.getByTestId('account-email-input'), 'submitEditing');
  // One call in all: "ana@coast" never reached the client, and the second address arrives trimmed
  // and in lower case.
  expect(emailSignIn.sendCode.mock.calls).toEqual([['ana@coast.example']]);
  await next(({ ok }) => ok());

  expect(screen.getByText(/We sent a 6-digit code to/)).toHaveTextContent(
    'We sent a 6-digit code to ana@coast.example.',
  );
  type('account-code-input', '12345');
  press('account-verify-code');
  expect(error()).toHaveTextContent('Enter the 6 digits from the email.');
  // The space is dropped: "123 456" is verified as "123456", while the five digits above were
  // refused without a call.
  type('account-code-input', '123 456');
  press('account-verify-code');
  expect(emailSignIn.verifyCode.mock.calls).toEqual([['ana@coast.example', '123456']]);
  await next(({ fail }) => fail('Token has expired or is invalid'));
  expect(error()).toHaveTextContent('That code has expired. Send a new one and try again.');
  // A refused code stays in the field, so it can be corrected.
  expect(screen.getByTestId('account-code-input')).toHaveProp('value', '123456');

  // The wait is 60 seconds from the send: after 20 of them the message says 40, and after 40 more
  // the next press goes through.
  jest.advanceTimersByTime(20_000);
  press('account-resend-code');
  expect(error()).toHaveTextContent('A code is on its way. You can ask for another in 40 seconds.');
  jest.advanceTimersByTime(40_000);
  press('account-resend-code');
  // The first send and this one; the press that came too early did not reach the client.
  expect(emailSignIn.sendCode).toHaveBeenCalledTimes(2);
  await next(({ ok }) => ok());
  // A new code makes the old digits useless, so a resend that succeeds empties the field.
  expect(screen.getByTestId('account-code-input')).toHaveProp('value', '');
});

it('lets a visitor correct the address, and is not moved on by what they left behind', async () => {
  const { emailSignIn, next } = answers();
  show({ emailSignIn });
  await sendCode('anna@coast.example', next);
  press('account-edit-email');
  type('account-email-input', 'ana@coast.example');
  press('account-send-code');
  // Leaves for the intro while the send is still unanswered. The answer that then arrives must not
  // pull the visitor on to the code step.
  press('account-back-to-intro');
  await next(({ ok }) => ok());
  expect(screen.getByTestId('account-signed-out')).toBeVisible();

  press('account-continue-email');
  // The corrected address is kept, though the visitor went back to the intro.
  expect(screen.getByTestId('account-email-input')).toHaveProp('value', 'ana@coast.example');
  press('account-send-code');
  await next(({ ok }) => ok());
  expect(screen.getByText(/We sent/)).toHaveTextContent(/ana@coast.example/);
});

it('takes the code that was sent though the answer was lost', async () => {
  const { emailSignIn, next } = answers();
  show({ emailSignIn });
  press('account-continue-email');
  type('account-email-input', 'ana@coast.example');
  press('account-send-code');
  // The request may have reached the server although its answer was lost, so the visitor is still
  // on the email step.
  await next(({ fail }) => fail('Failed to fetch'));
  press('account-send-code');
  // A refusal for asking too soon shows that a code did go out. The screen therefore moves on to
  // the code step, with the message shown there.
  await next(({ fail }) => fail('For security purposes, you can only request this after 59 s.'));
  expect(error()).toHaveTextContent(/^A code was just sent/);
  type('account-code-input', '123456');
  press('account-verify-code');
  // The address is the one typed on the email step, even though no send ever succeeded.
  expect(emailSignIn.verifyCode.mock.calls).toEqual([['ana@coast.example', '123456']]);
});

it('signs in with Google: cancelled, refused, not available', async () => {
  const signInWithGoogle = jest.fn<Promise<'cancelled'>, []>(async () => 'cancelled');
  const { change, ...auth } = show({ signInWithGoogle });
  press('account-continue-google');
  // Checked before the answer is let through; the empty act below then flushes it.
  expect(screen.getByTestId('account-continue-google')).toBeBusy();
  await act(async () => {});
  // Cancelling is a choice and not a failure, so no message is shown and the button can be pressed
  // again.
  expect(error()).toBeNull();
  expect(screen.getByTestId('account-continue-google')).toBeEnabled();

  signInWithGoogle.mockRejectedValue(new Error('access_denied'));
  press('account-continue-google');
  await act(async () => {});
  expect(error()).toHaveTextContent(/^Google did not grant access/);

  // Without a Google sign-in the message appears straight after the press, as there is no promise
  // to wait for.
  change({ ...auth, signInWithGoogle: undefined });
  press('account-continue-google');
  expect(error()).toHaveTextContent("Google sign-in isn't available right now.");
});

it('says that e-mail sign-in is off where there is no backend', async () => {
  // The auth value carries no emailSignIn, so the screen falls back to unavailableEmailSignIn,
  // whose refusal comes after the press on send.
  show({});
  press('account-continue-email');
  type('account-email-input', 'ana@coast.example');
  press('account-send-code');
  await act(async () => {});
  expect(error()).toHaveTextContent(
    "Email sign-in isn't switched on yet. Saltmere works without it in the meantime.",
  );
});

it('shows who is signed in, and signs out without an unhandled failure', async () => {
  const { signOut, change } = show({ status: 'restoring' });
  expect(screen.getByLabelText('Checking your account')).toBeBusy();
  // A sign-out that fails, to show that the screen catches the rejection.
  const failing = jest.fn(async () => {
    throw new Error('storage');
  });
  change({
    status: 'signed-in',
    user: { id: 'ana', email: 'ana@coast.example', name: 'Ana', providers: ['email'] },
    signOut: failing,
  });
  // Going from restoring to signed in must not sign anyone out by itself.
  expect(signOut).not.toHaveBeenCalled();
  // Text content is joined without spaces: the initial "A", the name "Ana", the address, the
  // method, and then the row that leads to the profile.
  expect(screen.getByTestId('account-identity')).toHaveTextContent(
    'AAnaana@coast.exampleSigned in with Email›Set up your profile',
  );
  expect(screen.getByTestId('account-build-identity')).toHaveTextContent(/^Saltmere/);
  press('account-sign-out');
  await act(async () => {});
  expect(failing).toHaveBeenCalledTimes(1);
});

it('greets the member by their profile, and keeps it when it can’t be read again', async () => {
  const friends = fakeFriends({ ...ANA, nickname: ' Annie ', photo: photoOf(ANA) });
  // Reads photos only when it is called, which is after the constant below has its value. A new
  // token makes the hub read its data again.
  const hub = (reloadToken: number) => (
    <AccountScreen
      friendsRepository={friends}
      onOpen={() => {}}
      photoRepository={photos}
      reloadToken={reloadToken}
    />
  );
  const photos = fakePhotos();
  const user = { id: 'ana', email: 'ana@coast.example', avatarUrl: 'https://p.example/a' };
  const view = render(hub(0), { member: { status: 'signed-in', user } });
  expect(screen.queryByTestId('account-email')).toBeNull();
  await act(async () => {});

  // The second read fails, and the nickname from the first must stay on the screen.
  friends.readMyProfile.mockResolvedValue({ outcome: 'failed' });
  view.rerender(hub(1));
  await act(async () => {});
  // One read for each token, 0 and 1.
  expect(friends.readMyProfile).toHaveBeenCalledTimes(2);
  // The nickname was stored as " Annie " and is shown trimmed.
  expect(screen.getByLabelText('Your profile, Annie')).toHaveTextContent(/@anaana@coast.example/);

  // From the profile’s photo to the account’s picture, and from that to the initial.
  for (const uri of [photoOf(ANA), user.avatarUrl]) {
    // Each failed image gives way to the next address, so the element is looked up afresh on every
    // round.
    const image = screen.getByTestId('account-avatar-image');
    expect(image.props.source).toMatchObject([{ uri }]);
    fireEvent(image, 'error', { nativeEvent: {} });
  }
  expect(screen.getByTestId('account-initial')).toHaveTextContent('A');
});

// The last two values are the padding expected under the page and whether the scroll view adjusts
// its own insets. Just one of the two ways is at work in each case.
it.each([
  ['shrinks the page to the sign-in form', { status: 'signed-out' }, 300, false],
  ['scrolls the hub to its field', { status: 'signed-in', user: { id: 'ana' } }, 0, true],
] as const)('an iPhone’s keyboard %s', async (_what, auth, takes, scrolls) => {
  show(auth);
  const page = screen.UNSAFE_getByType(ScrollView);
  const frame = page.parent!;
  const layout = { x: 0, y: 0, width: 390, height: 800 };
  // The frame must know its own layout before the keyboard shows, or it has nothing to measure the
  // overlap against.
  await act(async () => fireEvent(frame, 'layout', { nativeEvent: { layout }, persist() {} }));
  // The keyboard's top is at 500 in a frame 800 high, so 300 are covered. That is the padding
  // expected for the form; the hub's frame gets 0.
  const keyboard = { screenX: 0, screenY: 500, width: 390, height: 300 };
  await act(async () => {
    DeviceEventEmitter.emit('keyboardWillShow', { duration: 0, endCoordinates: keyboard });
  });
  const { paddingBottom } = StyleSheet.flatten(frame.props.style);
  expect([paddingBottom, page.props.automaticallyAdjustKeyboardInsets]).toEqual([takes, scrolls]);
});

it('shows the help address where no mail can be opened, until the next try', async () => {
  const openUrl = jest.fn(async (_: string) => {
    throw new Error('no mail app');
  });
  show({}, openUrl);
  press('account-organizer-contact');
  await act(async () => {});
  expect(openUrl).toHaveBeenCalledWith(HELP_URL);
  expect(screen.getByTestId('account-organizer-fallback')).toHaveTextContent(
    `Email us at ${HELP_EMAIL}`,
  );
  // The next try takes the fallback away at once, before its own answer is known.
  press('account-organizer-contact');
  expect(screen.queryByTestId('account-organizer-fallback')).toBeNull();
  press('account-privacy-policy');
  await act(async () => {});
});
