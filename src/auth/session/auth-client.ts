import {
  AuthClient as BackendAuthClient,
  isAuthRetryableFetchError,
  type Session,
} from '@supabase/auth-js';

import { type AuthUser, toAuthUser } from '@/auth/auth-user';
import { createOAuthBrowser, type OAuthBrowser } from '@/auth/oauth/oauth-browser';
import { readAuthorizationCode } from '@/auth/oauth/oauth-return';
import { installPkceSupport } from '@/auth/oauth/pkce-support';
import { endSessions } from '@/auth/session/end-sessions';
import { createPatientRefresh } from '@/auth/session/patient-refresh';
import { createAsyncSessionStorage, type SessionStorage } from '@/auth/session/session-storage';
import {
  builtInSupabaseEnv,
  readSupabaseAuthConfig,
  type SupabaseConfig,
  type SupabaseEnv,
} from '@/data/backend/backend-config';
import { type RandomValues, secureRandomValues } from '@/platform/crypto/secure-random';

export interface EmailSignIn {
  /** Whoever has no account yet gets one. */
  sendCode: (email: string) => Promise<void>;
  verifyCode: (email: string, code: string) => Promise<void>;
}

export type GoogleSignIn = () => Promise<'signed-in' | 'cancelled'>;

/** Signs the member in and out, and keeps the session. Its owner is the auth provider. */
export interface AuthClient {
  emailSignIn: EmailSignIn;
  signInWithGoogle: GoogleSignIn;
  completeOAuthReturn: (link: string) => Promise<'signed-in'>;
  getAccessToken: () => Promise<string | null>;
  /** Another token for one that the backend refused. Signs out when the session has ended there. */
  renewAccessToken?: (refused: string) => Promise<string | null>;
  getUser: () => Promise<AuthUser | null>;
  /** Returns the function that unsubscribes. */
  onUserChange: (listener: (user: AuthUser | null) => void) => () => void;
  signOut: () => Promise<void>;
  startAutoRefresh: () => void;
  stopAutoRefresh: () => void;
}

export const NO_SECURE_RANDOM = 'This Saltmere build cannot sign in securely with a provider.';

const SESSION_KEY = 'saltmere-session';
const STORAGE_LOOKS = 100;
const STORAGE_LOOK_MS = 50;

export function createSupabaseAuthClient(
  config: SupabaseConfig,
  storage: SessionStorage,
  browser: OAuthBrowser = createOAuthBrowser(),
  randomSource: () => RandomValues | undefined = secureRandomValues,
): AuthClient {
  const randomValues = randomSource();
  if (randomValues) installPkceSupport(randomValues);

  const { url, anonKey } = config;
  const { patientFetch, unlessOutOfReach, setRetrying, tryNow } = createPatientRefresh(
    // Storage that cannot be read just now has not ended the session.
    (refreshToken) =>
      readSession().then(
        (stored) => stored?.refresh_token === refreshToken,
        () => true,
      ),
  );
  const backend = new BackendAuthClient({
    url: `${url}/auth/v1`,
    fetch: patientFetch,
    headers: { apikey: anonKey, Authorization: `Bearer ${anonKey}` },
    storageKey: SESSION_KEY,
    storage,
    persistSession: true,
    autoRefreshToken: true,
    detectSessionInUrl: false,
    flowType: 'pkce',
    // It would refresh an old token first, and signing in or out would wait for that.
    skipAutoInitialize: true,
  });

  async function readSession(): Promise<Session | null> {
    const stored: Session | null = JSON.parse((await storage.getItem(SESSION_KEY)) ?? 'null');
    return stored?.refresh_token && stored.user?.id ? stored : null;
  }

  /** Whoever is stored is signed in, within reach of the backend or not. */
  const storedSession = () => readSession().catch(() => null);

  /** Word of a sign-in in another browser window can come before its session can be read here. */
  async function comesToBeStored(memberId: string): Promise<boolean> {
    for (let look = 0; look < STORAGE_LOOKS; look++) {
      const isStored = await readSession().then(
        (stored) => stored?.user.id === memberId,
        () => true,
      );
      if (isStored) return true;
      await new Promise((resolve) => setTimeout(resolve, STORAGE_LOOK_MS));
    }
    return false;
  }

  /** One return link can arrive three times; its code is good for one exchange. */
  const exchanges = new Map<string, ReturnType<typeof backend.exchangeCodeForSession>>();

  async function completeOAuthReturn(link: string): Promise<'signed-in'> {
    const code = readAuthorizationCode(link);
    let exchange = exchanges.get(code);
    if (!exchange) {
      exchange = backend.exchangeCodeForSession(code);
      exchanges.set(code, exchange);
    }
    const { error } = await exchange;
    if (error) {
      if (exchanges.get(code) === exchange) exchanges.delete(code);
      throw error;
    }
    return 'signed-in';
  }

  /**
   * auth-js keeps a session that it could not end at the backend. With nothing stored it asks
   * nobody. A token refresh under way may store the session once more, so look again.
   */
  async function forgetSession(): Promise<void> {
    for (let attempt = 0; attempt < 3; attempt++) {
      await storage.removeItem(SESSION_KEY);
      const { error } = await backend.signOut({ scope: 'local' });
      if (!error && (await storage.getItem(SESSION_KEY)) === null) return;
    }
  }

  async function renew(refused: string): Promise<string | null> {
    const isStored = async () => (await storedSession())?.access_token === refused;
    if (!(await isStored())) return null;
    const { data, error } = await unlessOutOfReach(backend.refreshSession());
    if (error && isAuthRetryableFetchError(error)) throw error;
    // auth-js trusts a token until its `expires_at`.
    if (!data.session && (await isStored())) await forgetSession();
    return data.session?.access_token ?? null;
  }

  /** By the token that was refused: a whole screen's requests learn of it at once. */
  const renewals = new Map<string, Promise<string | null>>();

  return {
    emailSignIn: {
      sendCode: async (email) => {
        const { error } = await backend.signInWithOtp({
          email,
          options: { shouldCreateUser: true },
        });
        if (error) throw error;
      },
      verifyCode: async (email, code) => {
        const { error } = await backend.verifyOtp({ email, token: code, type: 'email' });
        if (error) throw error;
      },
    },

    signInWithGoogle: async () => {
      if (!randomValues) throw new Error(NO_SECURE_RANDOM);
      const redirectUrl = browser.redirectUrl();
      const { data, error } = await backend.signInWithOAuth({
        provider: 'google',
        options: {
          redirectTo: redirectUrl,
          skipBrowserRedirect: true,
          // Else Google signs in whoever used it last on this phone, without a question.
          queryParams: { prompt: 'select_account' },
        },
      });
      if (error) throw error;
      if (!data.url) throw new Error('Google sign-in could not be started.');
      const result = await browser.openAuthSession(data.url, redirectUrl);
      return result.type === 'success' ? completeOAuthReturn(result.url) : 'cancelled';
    },

    completeOAuthReturn,

    getAccessToken: async () => {
      const { data, error } = await unlessOutOfReach(backend.getSession());
      // Out of reach is not signed out: the session is still there.
      if (error && isAuthRetryableFetchError(error)) throw error;
      return data.session?.access_token ?? null;
    },

    renewAccessToken: (refused) => {
      const renewal = renewals.get(refused) ?? renew(refused);
      renewals.set(refused, renewal);
      renewal.catch(() => renewals.delete(refused));
      return renewal;
    },

    getUser: async () => toAuthUser(await storedSession()),

    onUserChange: (listener) => {
      const { data } = backend.onAuthStateChange(async (event, session) => {
        // This event waits for an old token's renewal: somebody else may be signed in by then.
        if (event === 'INITIAL_SESSION' && !session && (await storedSession())) return;
        if (event === 'SIGNED_IN' && session && !(await comesToBeStored(session.user.id))) return;
        listener(toAuthUser(session));
      });
      return () => data.subscription.unsubscribe();
    },

    signOut: async () => {
      // The backend ends the member's sessions elsewhere; this phone does not wait for it.
      const session = await storedSession();
      const forgotten = forgetSession();
      if (session) {
        const isSignedInAgain = async () => {
          await forgotten.catch(() => {});
          return (await storedSession())?.user.id === session.user.id;
        };
        endSessions(config, session, isSignedInAgain).catch(() => {});
      }
      await forgotten;
      // A waiting refresh finds its session gone, and ends.
      tryNow();
    },

    startAutoRefresh: () => {
      setRetrying(true);
      void backend.startAutoRefresh();
    },
    stopAutoRefresh: () => {
      setRetrying(false);
      void backend.stopAutoRefresh();
    },
  };
}

/** Nothing when the backend is not configured, or outside the running app. */
export function createDefaultAuthClient(
  env: SupabaseEnv = builtInSupabaseEnv(),
  storage: SessionStorage = createAsyncSessionStorage(),
): AuthClient | null {
  const config = readSupabaseAuthConfig(env);
  return config && typeof window !== 'undefined' ? createSupabaseAuthClient(config, storage) : null;
}
