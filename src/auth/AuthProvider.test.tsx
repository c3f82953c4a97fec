/*
 * Checks the account that `AuthProvider` keeps, using a client whose answers the tests decide.
 * `setUp` renders `useAuth` under the provider and returns two levers: `restore` ends the pending
 * read of the stored session, and `hear` reports a change of user along with a matching token. The
 * app state and the links are mocked too, with their listeners caught in variables, so that a test
 * can also play the platform.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { Alert } from 'react-native';

import { type AuthUser } from '@/auth/auth-user';
import { AuthProvider, useAuth, useOptionalAuth } from '@/auth/AuthProvider';
import { type AuthClient } from '@/auth/session/auth-client';
import { choose, confirm } from '@/platform/dialogs/dialogs';

/**
 * Jest lifts `jest.mock` above the imports and accepts outside variables in its factories when
 * their names begin with `mock`.
 */
let mockActive = true;
let mockActiveChange: (active: boolean) => void;
jest.mock('@/platform/app-state', () => ({
  isAppActive: () => mockActive,
  onAppActiveChange: (listener: typeof mockActiveChange) => {
    mockActiveChange = listener;
    return () => {};
  },
}));

let mockLaunchLink: string | null = null;
let mockLink: (url: string) => void;
jest.mock('@/platform/outside/links', () => ({
  launchLink: async () => mockLaunchLink,
  onLink: (listener: typeof mockLink) => {
    mockLink = listener;
    return () => {};
  },
}));

const ana: AuthUser = { id: 'ana', email: 'ana@coast.example' };
const ben: AuthUser = { id: 'ben' };

/** A client whose session read and user changes the test decides. */
function setUp() {
  let change: (user: AuthUser | null) => void = () => {};
  let answer = (_: AuthUser | null) => {};
  let token: string | null = null;
  // `satisfies` checks the shape but leaves the mock types in place, so tests can still call
  // `signOut.mockRejectedValue`.
  const client = {
    emailSignIn: { sendCode: jest.fn(), verifyCode: jest.fn() },
    signInWithGoogle: jest.fn(),
    completeOAuthReturn: jest.fn(async () => {
      // Refuses each return, so the link test also shows that a failed one does not stop the next
      // from being tried.
      throw new Error('code abc was refused');
    }),
    // Reads the variable when called, so this client alone would give a later member's token to an
    // earlier member's work.
    getAccessToken: async () => token,
    getUser: () => new Promise<AuthUser | null>((resolve) => (answer = resolve)),
    onUserChange: (listener) => {
      change = listener;
      return () => {};
    },
    signOut: jest.fn(async () => {}),
    startAutoRefresh: jest.fn(),
    stopAutoRefresh: jest.fn(),
  } satisfies AuthClient;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AuthProvider client={client}>{children}</AuthProvider>
  );
  const { result, unmount } = renderHook(useAuth, { wrapper });
  return {
    client,
    auth: result,
    unmount,
    // The async `act` lets what follows the answer run before the test goes on.
    restore: (user: AuthUser | null) => act(async () => answer(user)),
    hear: (user: AuthUser | null) =>
      act(() => {
        // Set before the change is told, so a listener that asks at once gets the new token. A
        // null user makes it null.
        token = user && `${user.id}’s token`;
        change(user);
      }),
  };
}

beforeEach(() => {
  mockActive = true;
  mockLaunchLink = null;
});

describe('the account', () => {
  it.each([
    ['the stored member', ana, 'signed-in'],
    ['nobody', null, 'signed-out'],
  ])('restores %s', async (_, user, status) => {
    const { auth, restore } = setUp();
    expect(auth.current.status).toBe('restoring');
    await restore(user);
    expect(auth.current.status).toBe(status);
  });

  it('lets a change decide that was heard before the stored session was read', async () => {
    const { auth, restore, hear } = setUp();
    // ben is heard while the read is still open; ana, the older answer, must not replace him.
    hear(ben);
    await restore(ana);
    expect(auth.current.user).toEqual(ben);
  });

  it('is signed out when the client fails to sign out, and says so to the caller', async () => {
    const { auth, client, hear } = setUp();
    hear(ana);
    client.signOut.mockRejectedValue(new Error('storage'));
    // The failure has to reach the caller, and the member has to be gone all the same.
    await act(() => expect(auth.current.signOut()).rejects.toThrow('storage'));
    expect(auth.current.status).toBe('signed-out');
    expect(auth.current.user).toBeUndefined();
  });

  it('keeps the next member signed in when a sign-out ends late', async () => {
    const { auth, client, hear } = setUp();
    hear(ana);
    let end = () => {};
    client.signOut.mockReturnValue(new Promise<void>((resolve) => (end = resolve)));
    // Not awaited yet, so the sign-out is still open while ana leaves and ben arrives.
    const signingOut = auth.current.signOut();
    hear(null);
    hear(ben);
    await act(async () => {
      end();
      await signingOut;
    });
    // Clearing the user at the late end would have dropped ben.
    expect(auth.current.user).toEqual(ben);
  });

  it('runs without a client, signed out from the first frame', async () => {
    const { result } = renderHook(useAuth, {
      wrapper: ({ children }) => <AuthProvider client={null}>{children}</AuthProvider>,
    });
    // `toEqual` passes over undefined properties, so `user` and `getAccessToken` may be missing or
    // undefined here.
    expect(result.current).toEqual({ status: 'signed-out', signOut: expect.any(Function) });
  });

  it('needs a provider, or says that there is none', () => {
    // React reports an error thrown while rendering to the console; the mock keeps it out of the
    // test output.
    jest.spyOn(console, 'error').mockImplementation();
    expect(() => renderHook(useAuth)).toThrow('useAuth must be used within an AuthProvider.');
    expect(renderHook(useOptionalAuth).result.current).toBeNull();
  });
});

describe('getAccessToken', () => {
  it('stays the same while the same member stays signed in', () => {
    const { auth, hear } = setUp();
    hear(ana);
    const { getAccessToken } = auth.current;
    // A new object with the same id, so the function must hang on the id and not on the object.
    hear({ ...ana });
    hear({ ...ana, name: 'Ana' });
    expect(auth.current.user?.name).toBe('Ana');
    expect(auth.current.getAccessToken).toBe(getAccessToken);
    hear(ben);
    expect(auth.current.getAccessToken).not.toBe(getAccessToken);
  });

  it('never sends one member’s work in the name of another', async () => {
    const { auth, hear } = setUp();
    // Taken before a member is known. Such a function follows whoever signs in later, first ana
    // and then ben.
    const visitors = auth.current.getAccessToken!;
    hear(ana);
    const anas = auth.current.getAccessToken!;
    expect(await visitors()).toBe('ana’s token');
    hear(null);
    hear(ben);
    // With ben signed in, ana's function gives null rather than 'ben’s token', and it works again
    // once ana is back.
    expect(await anas()).toBeNull();
    expect(await visitors()).toBe('ben’s token');
    hear(ana);
    expect(await anas()).toBe('ana’s token');
  });
});

// The two answers in each row are those of `confirm` and `choose`: [true, 0] means confirmed and
// the first choice taken, [false, null] means both were turned down.
it.each([
  ['the same member, whose token was refreshed', ana, [true, 0]],
  ['nobody', null, [false, null]],
  ['the next member', ben, [false, null]],
])('a question put to a member is answered for %s', async (_, signedIn, answers) => {
  const alert = jest.spyOn(Alert, 'alert').mockClear().mockImplementation();
  const { hear } = setUp();
  hear(ana);
  const asked = Promise.all([
    confirm({ title: 'Block Theo?', message: '', confirmLabel: 'Block' }),
    choose({ title: 'Spot this too', choices: [{ label: 'Take Photo' }] }),
  ]);
  // The copy has ana's id in a new object, while null passes through `&&` unchanged.
  hear(signedIn && { ...signedIn });
  // Presses the second button of each alert after the change of user. In the last two rows the
  // press comes too late to count.
  alert.mock.calls.forEach(([, , buttons]) => buttons?.[1]?.onPress?.());
  expect(await asked).toEqual(answers);
});

describe('a sign-in that ends', () => {
  const alert = jest.spyOn(Alert, 'alert');
  beforeEach(() => alert.mockClear().mockImplementation());

  it('is told of once when its member did not ask for it', () => {
    const { auth, hear } = setUp();
    hear(ana);
    hear(null);
    // The repeated null must not raise a second alert.
    hear(null);
    expect(alert.mock.calls.map(([title, message]) => [title, message])).toEqual([
      ['Your sign-in has ended', 'Sign in again on Account, then try again.'],
    ]);
    expect(auth.current.expiredMember).toBe('ana');
    // The mark goes once the same member is signed in again.
    hear(ana);
    expect(auth.current.expiredMember).toBeUndefined();
  });

  it('is no news to a visitor, to whoever signs out, or to the next member', async () => {
    const { auth, client, hear, restore } = setUp();
    await restore(null);
    // Nobody was signed in, so this null ends nothing.
    hear(null);
    hear(ana);
    // The client reports the null from inside its own `signOut`, so the provider has to know by
    // then that the member asked for it.
    client.signOut.mockImplementation(async () => hear(null));
    await act(() => auth.current.signOut());
    hear(null);
    hear(ana);
    // ben follows ana with no null between them, which counts as a change of member and not as an
    // ended sign-in.
    hear(ben);
    expect(auth.current.expiredMember).toBeUndefined();
    expect(alert).not.toHaveBeenCalled();
  });
});

it('completes sign-ins that come back by a link, and leaves other links alone', async () => {
  mockLaunchLink = 'saltmere://auth/callback?code=abc';
  const { client } = setUp();
  // An empty async `act` gives the promise from `launchLink` time to settle.
  await act(async () => {});
  expect(client.completeOAuthReturn).toHaveBeenCalledWith(mockLaunchLink);
  // This link is not a return from a sign-in, so the count stays at 1.
  await act(async () => mockLink('saltmere://event/7'));
  expect(client.completeOAuthReturn).toHaveBeenCalledTimes(1);
  await act(async () => mockLink('saltmere://auth/callback?code=def'));
  expect(client.completeOAuthReturn).toHaveBeenCalledTimes(2);
});

it('refreshes the token only while the app is in front', () => {
  // The app begins in the background, so mounting alone must not start the refresh.
  mockActive = false;
  const { client, unmount } = setUp();
  expect(client.startAutoRefresh).not.toHaveBeenCalled();
  mockActiveChange(true);
  expect(client.startAutoRefresh).toHaveBeenCalledTimes(1);
  // Forgets earlier calls, so the counts below cover only the move to the background and the
  // unmount.
  client.stopAutoRefresh.mockClear();
  mockActiveChange(false);
  expect(client.stopAutoRefresh).toHaveBeenCalledTimes(1);
  unmount();
  expect(client.stopAutoRefresh).toHaveBeenCalledTimes(2);
});
