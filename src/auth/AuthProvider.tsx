import { createContext, type ReactNode, use, useEffect, useMemo, useRef, useState } from 'react';

import { type AuthUser } from '@/auth/auth-user';
import { forgetTypingOf, noteEndedSignIn } from '@/auth/kept-typing';
import { isOAuthCallback } from '@/auth/oauth/oauth-return';
import {
  type AuthClient,
  createDefaultAuthClient,
  type EmailSignIn,
  type GoogleSignIn,
} from '@/auth/session/auth-client';
import { forgetChanges } from '@/common/changes-under-way';
import { renewTokensWith } from '@/data/backend/backend-request';
import { isAppActive, onAppActiveChange } from '@/platform/app-state';
import { notify, withdrawDialogs } from '@/platform/dialogs/dialogs';
import { launchLink, onLink } from '@/platform/outside/links';

export interface AuthContextValue {
  /** "restoring" while the stored session is read. */
  status: 'restoring' | 'signed-in' | 'signed-out';
  /** Present exactly while signed in. */
  user?: AuthUser;
  /** The member whose sign-in ended without their asking, until somebody signs in. */
  expiredMember?: string;
  /** This and the next two are absent when the backend is not configured. */
  emailSignIn?: EmailSignIn;
  /** Changes only with the member, not with each renewed token. */
  getAccessToken?: () => Promise<string | null>;
  signInWithGoogle?: GoogleSignIn;
  signOut: () => Promise<void>;
}

type Account = Pick<AuthContextValue, 'status' | 'user' | 'expiredMember'>;

const SIGNED_OUT: Account = { status: 'signed-out' };

const SIGN_IN_ENDED = {
  title: 'Your sign-in has ended',
  message: 'Sign in again on Account, then try again.',
};

export const AuthContext = createContext<AuthContextValue | null>(null);

export function useOptionalAuth(): AuthContextValue | null {
  return use(AuthContext);
}

export function useAuth(): AuthContextValue {
  const auth = useOptionalAuth();
  if (!auth) throw new Error('useAuth must be used within an AuthProvider.');
  return auth;
}

/** What went wrong, without the message: that may hold an address or a token. */
function failureKind(failure: unknown): string {
  const { name, code } = (failure ?? {}) as { name?: unknown; code?: unknown };
  const words = [name, code].filter((word) => typeof word === 'string' && word !== '');
  return words.length > 0 ? words.join(' ') : typeof failure;
}

function startClient(): AuthClient | null {
  try {
    return createDefaultAuthClient();
  } catch (failure) {
    console.warn(
      `Saltmere could not start its auth client, so nobody is signed in. (${failureKind(failure)})`,
    );
    return null;
  }
}

interface AuthProviderProps {
  children: ReactNode;
  /** null runs the app without a client. */
  client?: AuthClient | null;
}

export function AuthProvider({ children, client: given }: AuthProviderProps) {
  const [client] = useState(() => (given === undefined ? startClient() : given));
  const [account, setAccount] = useState<Account>(client ? { status: 'restoring' } : SIGNED_OUT);
  /** The member signed in at this moment, which may be ahead of what is drawn. */
  const memberNow = useRef<string | undefined>(undefined);
  const isSigningOut = useRef(false);

  useEffect(() => {
    if (!client) return;
    let shown = true;
    let heard = false;
    const follow = (user: AuthUser | null) => {
      const expiredMember = isSigningOut.current ? undefined : memberNow.current;
      if (expiredMember !== undefined && expiredMember !== user?.id) noteEndedSignIn();
      memberNow.current = user?.id;
      setAccount((before) => {
        // The end of a session is heard more than once.
        if (!user && before.status === 'signed-out') return before;
        const next: Account = user
          ? { status: 'signed-in', user }
          : { status: 'signed-out', expiredMember };
        // Each refreshed token brings the same member again.
        return JSON.stringify(before) === JSON.stringify(next) ? before : next;
      });
    };

    const unsubscribe = client.onUserChange((user) => {
      heard = true;
      if (shown) follow(user);
    });
    client.getUser().then(
      (user) => {
        if (shown && !heard) follow(user);
      },
      () => {
        if (shown && !heard) follow(null);
      },
    );
    return () => {
      shown = false;
      unsubscribe();
    };
  }, [client]);

  useEffect(() => {
    if (!client) return;
    let shown = true;
    const complete = (link: string | null) => {
      if (!shown || link === null || !isOAuthCallback(link)) return;
      // The sign-in screen tells of the failures of a sign-in that it began itself.
      client.completeOAuthReturn(link).catch(() => {});
    };
    launchLink().then(complete, () => {});
    const stopListening = onLink(complete);
    return () => {
      shown = false;
      stopListening();
    };
  }, [client]);

  useEffect(() => {
    if (client?.renewAccessToken) renewTokensWith(client.renewAccessToken);
  }, [client]);

  useEffect(() => {
    if (!client) return;
    const refreshWhile = (active: boolean) =>
      active ? client.startAutoRefresh() : client.stopAutoRefresh();
    refreshWhile(isAppActive());
    const stopListening = onAppActiveChange(refreshWhile);
    return () => {
      stopListening();
      client.stopAutoRefresh();
    };
  }, [client]);

  const member = account.user?.id;
  // A session may end from elsewhere: what its member was asked is not the next person's to answer.
  useEffect(() => {
    if (member === undefined) return;
    return () => {
      withdrawDialogs();
      forgetChanges();
    };
  }, [member]);

  // What they were about to do is dropped along with them, so no screen can say that it failed.
  const { expiredMember } = account;
  useEffect(() => {
    if (expiredMember === undefined) return;
    void notify(SIGN_IN_ENDED);
    return withdrawDialogs;
  }, [expiredMember]);

  const getAccessToken = useMemo(() => {
    if (!client) return undefined;
    return async () => {
      const token = await client.getAccessToken();
      // Work begun by one member is never sent in the name of the next.
      return member === undefined || memberNow.current === member ? token : null;
    };
  }, [client, member]);

  const signOut = useMemo(
    () => async () => {
      const leaving = memberNow.current;
      isSigningOut.current = true;
      await Promise.resolve(client?.signOut()).finally(() => {
        isSigningOut.current = false;
        if (leaving !== undefined) forgetTypingOf(leaving);
        // Somebody else may have signed in meanwhile.
        if (memberNow.current === leaving) {
          memberNow.current = undefined;
          setAccount(SIGNED_OUT);
        }
      });
    },
    [client],
  );

  const value = useMemo<AuthContextValue>(
    () => ({
      ...account,
      emailSignIn: client?.emailSignIn,
      getAccessToken,
      signInWithGoogle: client ? () => client.signInWithGoogle() : undefined,
      signOut,
    }),
    [account, client, getAccessToken, signOut],
  );

  return <AuthContext value={value}>{children}</AuthContext>;
}
