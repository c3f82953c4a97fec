/*
 * Takes a visitor through sign-in under fake timers, with a mock for the navigation, to see when
 * the remembered path is followed. The path lives in the module and would outlast a test, so it is
 * cleared before each.
 */
import { act } from '@testing-library/react-native';

import { type AuthContextValue } from '@/auth/AuthProvider';
import {
  clearSignInReturn,
  pendingSignInReturn,
  rememberSignInReturn,
  SIGN_IN_RETURN_MS,
  useSignInReturn,
} from '@/auth/sign-in-return';
import { renderHook } from '@test/render';

function setUp(status: AuthContextValue['status']) {
  const navigate = jest.fn();
  const view = renderHook(() => useSignInReturn(navigate), { member: { status } });
  return { navigate, signIn: () => view.change({ member: 'ana' }) };
}

beforeEach(() => {
  jest.useFakeTimers();
  clearSignInReturn();
});
afterEach(() => jest.useRealTimers());

// The limit itself still counts: 900,000 ms leads back, 900,001 ms leads nowhere.
it.each([
  ['leads back', SIGN_IN_RETURN_MS, ['/beacon/details']],
  ['leads nowhere once it is old', SIGN_IN_RETURN_MS + 1, []],
])('%s after sign-in, and is forgotten', (_, age, paths) => {
  const { navigate, signIn } = setUp('signed-out');
  act(() => rememberSignInReturn('/beacon/details'));
  jest.advanceTimersByTime(age);
  expect(navigate).not.toHaveBeenCalled();
  signIn();
  expect(navigate.mock.calls.flat()).toEqual(paths);
  expect(pendingSignInReturn()).toBeNull();
});

it('starts its time anew when remembered again, and can be forgotten', () => {
  const { navigate, signIn } = setUp('signed-out');
  act(() => rememberSignInReturn('/beacon'));
  jest.advanceTimersByTime(SIGN_IN_RETURN_MS);
  // The same path notifies no listener, but its time is renewed: sign-in comes 1,800,000 ms after
  // the first call and 900,000 ms after this one.
  act(() => rememberSignInReturn('/beacon'));
  jest.advanceTimersByTime(SIGN_IN_RETURN_MS);
  signIn();
  expect(navigate).toHaveBeenCalledWith('/beacon');
  // The member is signed in by now, so the path is followed at once.
  act(() => rememberSignInReturn('/map'));
  expect(navigate).toHaveBeenLastCalledWith('/map');
});
