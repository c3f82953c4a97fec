import { render as renderBare, renderHook as renderBareHook } from '@testing-library/react-native';
import { type ComponentType, Fragment, type ReactElement, type ReactNode } from 'react';

import { AuthContext, type AuthContextValue } from '@/auth/AuthProvider';
import { NowProvider } from '@/shell/now';

/** A member's id, null for a visitor, or the parts of the auth context that matter to a test. */
export type Member = string | null | Partial<AuthContextValue>;

export interface Surroundings {
  /** A visitor unless given. */
  member?: Member;
  /** Holds the clock at this time; without it the clock runs. */
  now?: Date | string;
}

interface Options extends Surroundings {
  /** Further providers, which stand inside those of the member and the clock. */
  wrapper?: ComponentType<{ children: ReactNode }>;
}

/** The auth context of a member, whose access token is their id. */
export function authOf(member: Member): AuthContextValue {
  const visitor: AuthContextValue = { status: 'signed-out', signOut: async () => {} };
  if (typeof member !== 'string') return { ...visitor, ...member };
  return {
    ...visitor,
    status: 'signed-in',
    user: { id: member },
    getAccessToken: async () => member,
  };
}

function surround({ member = null, now, wrapper: Inner = Fragment }: Options) {
  let auth = authOf(member);
  let time = now === undefined ? undefined : new Date(now);
  return {
    wrapper: ({ children }: { children: ReactNode }) => (
      <AuthContext value={auth}>
        <NowProvider now={time}>
          <Inner>{children}</Inner>
        </NowProvider>
      </AuthContext>
    ),
    set(next: Surroundings) {
      // As in the app, `getAccessToken` stays the same function while the member stays.
      if (next.member !== undefined && next.member !== member) {
        member = next.member;
        auth = authOf(member);
      }
      if (next.now !== undefined) time = new Date(next.now);
    },
  };
}

/** Renders under a member and a clock. `change` brings another member or time. */
export function render(element: ReactElement, options: Options = {}) {
  const { wrapper, set } = surround(options);
  const view = renderBare(element, { wrapper });
  const rerender = (next: ReactElement, surroundings: Surroundings = {}) => {
    element = next;
    set(surroundings);
    view.rerender(next);
  };
  return { ...view, rerender, change: (next: Surroundings) => rerender(element, next) };
}

/** The same for a hook. */
export function renderHook<Result, Props = undefined>(
  hook: (props: Props) => Result,
  { initialProps, ...options }: Options & { initialProps?: Props } = {},
) {
  const { wrapper, set } = surround(options);
  let props = initialProps as Props;
  const view = renderBareHook(hook, { wrapper, initialProps: props });
  const rerender = (next: Props, surroundings: Surroundings = {}) => {
    props = next;
    set(surroundings);
    view.rerender(next);
  };
  return { ...view, rerender, change: (next: Surroundings) => rerender(props, next) };
}
