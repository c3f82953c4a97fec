import { act, render, renderHook } from '@testing-library/react-native';
import { type ReactNode } from 'react';

import { type AuthUser } from '@/auth/auth-user';
import { AuthContext, type AuthContextValue, AuthProvider, useAuth } from '@/auth/AuthProvider';
import { type AuthClient } from '@/auth/session/auth-client';
import { type KeptTyping, useKeptTyping, useLateTyping } from '@/auth/useKeptTyping';

jest.mock('@/platform/outside/links', () => ({
  launchLink: async () => null,
  onLink: () => () => {},
}));

const ana: AuthUser = { id: 'ana' };
const ben: AuthUser = { id: 'ben' };

/** An app with one page to type on, which may be closed. */
function open(subject: string) {
  let change: (user: AuthUser | null) => void = () => {};
  const client = {
    getUser: async () => null,
    onUserChange: (listener) => {
      change = listener;
      return () => {};
    },
    signOut: async () => change(null),
    startAutoRefresh: () => {},
    stopAutoRefresh: () => {},
  } as Partial<AuthClient> as AuthClient;
  const app = {} as { auth: AuthContextValue; page: KeptTyping<string>; late?: string };

  function Page() {
    const page = useKeptTyping<string>(subject);
    useLateTyping<string>(subject, (late) => (app.late = late));
    app.page = page;
    return null;
  }
  function App({ isOpen }: { isOpen: boolean }) {
    app.auth = useAuth();
    return isOpen ? <Page /> : null;
  }
  const tree = (isOpen: boolean) => (
    <AuthProvider client={client}>
      <App isOpen={isOpen} />
    </AuthProvider>
  );
  const view = render(tree(true));
  const signIn = (user: AuthUser | null) => act(async () => change(user));
  return {
    app,
    signIn,
    expire: () => signIn(null),
    signOut: () => act(async () => app.auth.signOut()),
    close: () => view.rerender(tree(false)),
    reopen: () => view.rerender(tree(true)),
  };
}
type Steps = (keyof ReturnType<typeof open>)[];

it.each<[string, Steps, AuthUser, string | undefined]>([
  ['is gone with its page', ['close', 'reopen'], ana, undefined],
  ['outlasts a sign-in that ran out', ['expire', 'close', 'reopen'], ana, 'Parking is free'],
  ['is given to nobody else', ['expire', 'close', 'reopen'], ben, undefined],
  ['is gone once the member signs out', ['signOut', 'close', 'reopen'], ana, undefined],
])('what was typed %s', async (title, steps, next, text) => {
  const { app, signIn, ...does } = open(title);
  await signIn(ana);
  app.page.keep('Parking is free');
  for (const step of steps) await (does as Record<string, () => unknown>)[step]!();
  await signIn(next);
  expect(app.page.read()).toBe(text);
});

it('outlasts pages that close only as the member signs in again', async () => {
  const { app, signIn, expire, close, reopen } = open('a page of Account');
  await signIn(ana);
  app.page.keep('Parking is free');
  await expire();
  await signIn(ana);
  close();
  reopen();
  expect(app.page.read()).toBe('Parking is free');
  app.page.keep(undefined);
  expect(app.page.read()).toBeUndefined();
});

it('comes back from a page that closed before its sending failed, to the same member', async () => {
  const { app, signIn, signOut, close, reopen } = open('a late failure');
  await signIn(ana);
  const left = app.page;
  close();
  reopen();
  left.keep('Parking is free');
  expect([app.late, app.page.read()]).toEqual(['Parking is free', 'Parking is free']);

  await signOut();
  left.keep('Parking is free');
  await signIn(ana);
  expect(app.page.read()).toBeUndefined();
});

it('stays for the page that it was typed on when another of the same subject closes', async () => {
  const { app, signIn, expire, close, reopen } = open('two pages');
  await signIn(ana);
  const other = renderHook(() => useKeptTyping<string>('two pages'), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <AuthContext value={app.auth}>{children}</AuthContext>
    ),
  });
  app.page.keep('Parking is free');
  other.result.current.keep(undefined);
  other.unmount();
  await expire();
  close();
  reopen();
  await signIn(ana);
  expect(app.page.read()).toBe('Parking is free');
});
