import { act } from '@testing-library/react-native';
import { type ReactNode } from 'react';

import { AuthContext, type AuthContextValue } from '@/auth/AuthProvider';
import { type AccessTokenGetter } from '@/data/backend/backend-request';

interface Call {
  what: string;
  answer: (value?: unknown) => void;
  fail: (problem?: Error) => void;
}

/** One person's repository for tests. It answers when it is told to: each call waits meanwhile. */
export function deferredRepository<Repository extends object>(
  name: string,
  /** What the calls are named: "add" for "add a", with the event's id. */
  operations: { [Operation in keyof Repository]: string },
) {
  const calls: Call[] = [];
  const ask = (operation: string) => (subject?: unknown) =>
    new Promise((resolve, reject) => {
      const what = [operation, ...[subject].flat()].filter((word) => typeof word === 'string');
      calls.push({
        what: what.join(' '),
        answer: resolve,
        fail: (problem = new Error(operation)) => reject(problem),
      });
    });
  const find = (what: string) => calls.findIndex((call) => call.what === what);
  const settle = async (what: string, how: (call: Call) => void) => {
    // Whoever waits for a change before they ask does so a moment later.
    if (find(what) < 0) await act(async () => {});
    await act(async () => {
      const at = find(what);
      if (at < 0) throw new Error(`${name} was not asked: ${what}`);
      how(calls.splice(at, 1)[0]!);
    });
  };
  return {
    repository: Object.fromEntries(
      Object.entries<string>(operations).map(([key, operation]) => [key, ask(operation)]),
    ) as Repository,
    waiting: () => calls.map(({ what }) => what),
    answer: (what: string, value?: unknown) => settle(what, (call) => call.answer(value)),
    fail: (what: string, problem?: Error) => settle(what, (call) => call.fail(problem)),
  };
}

/** People who use the app in turn, each with a deferred repository of their own. */
export function deferredMemberRepositories<Repository extends object>(
  operations: Parameters<typeof deferredRepository<Repository>>[1],
) {
  const members = new Map<unknown, ReturnType<typeof deferredRepository<Repository>>>();
  const nobody: AuthContextValue = { status: 'signed-out', signOut: async () => {} };
  let auth = nobody;

  const come = (name: string, next: AuthContextValue) => {
    auth = next;
    const member = deferredRepository<Repository>(name, operations);
    members.set(next.getAccessToken, member);
    return member;
  };
  return {
    /** Takes effect at the next render, as does leaving. */
    signIn: (name: string) =>
      come(name, {
        ...nobody,
        status: 'signed-in',
        // What a member was doing as another test ended is none of this one's.
        user: { id: `${name} in ${expect.getState().currentTestName}` },
        getAccessToken: async () => name,
      }),
    signOut: () => come('a visitor', nobody),
    restore: () => {
      auth = { ...nobody, status: 'restoring' };
    },
    createRepository: (getAccessToken?: AccessTokenGetter) =>
      members.get(getAccessToken)?.repository,
    wrapper: ({ children }: { children: ReactNode }) => (
      <AuthContext value={auth}>{children}</AuthContext>
    ),
  };
}
