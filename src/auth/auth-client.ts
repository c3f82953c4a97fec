import {
  AuthClient as BackendAuthClient,
  isAuthRetryableFetchError,
  type Session,
} from '@supabase/auth-js';

import { type AuthUser, toAuthUser } from '@/auth/auth-user';
import { createOAuthBrowser, type OAuthBrowser } from '@/auth/oauth-browser';
import { readAuthorizationCode } from '@/auth/oauth-return';
import { createPatientRefresh } from '@/auth/patient-refresh';
import { installPkceSupport } from '@/auth/pkce-support';
import { type RandomValues, secureRandomValues } from '@/auth/secure-random';
import { createAsyncSessionStorage, type SessionStorage } from '@/auth/session-storage';
import {
  builtInSupabaseEnv,
  readSupabaseAuthConfig,
  type SupabaseConfig,
  type SupabaseEnv,
} from '@/data/backend-config';

export interface EmailSignIn {
  /** Sends a one-time code to the address; a new address gets an account. */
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
  /** Gives the way to stop listening. */
  onUserChange: (listener: (user: AuthUser | null) => void) => () => void;
  signOut: () => Promise<void>;
  startAutoRefresh: () => void;
  stopAutoRefresh: () => void;
}

export const NO_SECURE_RANDOM = 'This Saltmere build cannot sign in securely with a provider.';

const SESSION_KEY = 'saltmere-session';

export function createSupabaseAuthClient(
  { url, anonKey }: SupabaseConfig,
  storage: SessionStorage,
  browser: OAuthBrowser = createOAuthBrowser(),
  randomSource: () => RandomValues | undefined = secureRandomValues,
): AuthClient {
  const randomValues = randomSource();
  if (randomValues) installPkceSupport(randomValues);

  const { patientFetch, unlessOutOfReach } = createPatientRefresh();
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

  /** Whoever is stored is signed in, within reach of the backend or not. */
  async function storedSession(): Promise<Session | null> {
    try {
      const stored: Session | null = JSON.parse((await storage.getItem(SESSION_KEY)) ?? 'null');
      return stored?.refresh_token && stored.user?.id ? stored : null;
    } catch {
      return null;
    }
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
   * The library keeps a session that it could not end at the backend. With nothing stored it asks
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
    // The library trusts a token for as long as it was made for.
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
        listener(toAuthUser(session));
      });
      return () => data.subscription.unsubscribe();
    },

    signOut: async () => {
      // The backend ends the member's sessions elsewhere; this phone does not wait for it.
      const session = await storedSession();
      if (session) backend.admin.signOut(session.access_token, 'global').catch(() => {});
      await forgetSession();
    },

    startAutoRefresh: () => void backend.startAutoRefresh(),
    stopAutoRefresh: () => void backend.stopAutoRefresh(),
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
