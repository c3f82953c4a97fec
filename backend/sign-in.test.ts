/*
 * Signs in, refreshes and signs out with the real client library over HTTP, against one backend
 * started for all tests. Each test begins with a `reset`, which gives new rows but keeps the
 * address. A phone is an `AuthClient` with a store of its own, so several of them act as separate
 * devices. Time is moved by orders to `/control/`, and whether a token still counts is seen from
 * the status `readTerms` gets.
 */
import { AuthClient } from '@supabase/auth-js';

import { type Backend, startBackend } from './server';

/** The app's own sign-in library against the backend: they must understand each other. */

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
});
beforeEach(() => backend.reset());
afterAll(() => backend.stop());

/**
 * `autoRefreshToken` is off so that tokens change only when a test asks for it; a refresh in the
 * background would spoil the comparisons.
 */
function newPhone() {
  const store = new Map<string, string>();
  return new AuthClient({
    url: `${backend.url}/auth/v1`,
    headers: { apikey: 'key' },
    flowType: 'pkce',
    autoRefreshToken: false,
    detectSessionInUrl: false,
    persistSession: true,
    storage: {
      // The library expects null for a missing key, where a `Map` gives undefined.
      getItem: (key) => store.get(key) ?? null,
      setItem: (key, value) => void store.set(key, value),
      removeItem: (key) => void store.delete(key),
    },
  });
}

/**
 * Moves the backend's clock only. The library goes on counting by the real one, so after a jump it
 * has to be told to refresh.
 */
async function control(order: string, body: unknown) {
  const answer = await fetch(`${backend.url}/control/${order}`, {
    method: 'POST',
    body: JSON.stringify(body),
  });
  expect(answer.ok).toBe(true);
}

/**
 * Each call takes a new phone, so calling it twice with one address gives two sessions of the same
 * member.
 */
async function signIn(email = 'ana@saltmere.example') {
  const phone = newPhone();
  expect((await phone.signInWithOtp({ email })).error).toBeNull();
  const { data, error } = await phone.verifyOtp({ email, token: '123456', type: 'email' });
  expect(error).toBeNull();
  return { phone, session: data.session! };
}

/**
 * Any function that needs a member would do. 200 means the token's session is alive, 401 that the
 * token has expired or the session has ended.
 */
async function readTerms(token: string) {
  const answer = await fetch(`${backend.url}/rest/v1/rpc/my_terms_acceptance`, {
    method: 'POST',
    headers: { apikey: 'key', Authorization: `Bearer ${token}` },
  });
  return answer.status;
}

test('signs in by a code, once, and only while it is new', async () => {
  const { phone, session } = await signIn();
  expect(session.user.email).toBe('ana@saltmere.example');
  // The library works this out from `expires_in` and its own clock, as the answer has no
  // `expires_at`.
  expect(session.expires_at! * 1000).toBeGreaterThan(Date.now());
  expect((await phone.getUser()).data.user?.id).toBe(session.user.id);
  expect(await readTerms(session.access_token)).toBe(200);

  const email = 'ben@saltmere.example';
  const other = newPhone();
  const verify = async (token: string) =>
    (await other.verifyOtp({ email, token, type: 'email' })).error?.message;
  await other.signInWithOtp({ email });
  // A wrong code must not use up the right one or open the way to a new one, hence the 429 on the
  // next line.
  expect(await verify('654321')).toBe('Token has expired or is invalid');
  expect((await other.signInWithOtp({ email })).error).toMatchObject({ status: 429 });
  // An hour makes the code too old and also ends the wait for a new one. The next three lines show
  // both, and that the new code works a single time.
  await control('clock', { forwardSeconds: 3600 });
  expect(await verify('123456')).toBe('Token has expired or is invalid');
  expect((await other.signInWithOtp({ email })).error).toBeNull();
  expect(await verify('123456')).toBeUndefined();
  expect(await verify('123456')).toBe('Token has expired or is invalid');
});

test('signs in through the page that stands in for Google’s', async () => {
  const phone = newPhone();
  const redirectTo = 'zoruderudavidu://auth/callback';
  const begin = async () => {
    const { data } = await phone.signInWithOAuth({
      provider: 'google',
      options: { redirectTo, skipBrowserRedirect: true },
    });
    // Stands for the browser: it fetches the page and takes the links from its HTML, where `&` is
    // written as `&amp;`.
    const page = await (await fetch(data.url!)).text();
    const links = [...page.matchAll(/href="([^"]+)"/g)].map(([, link]) =>
      link!.replaceAll('&amp;', '&'),
    );
    return { url: data.url!, links };
  };

  const { url, links } = await begin();
  expect(links).toHaveLength(3);
  // The last link is the way back for someone who cancels, so it carries an error and no code.
  expect(links[2]).toBe(`${redirectTo}?error=access_denied`);
  // The redirect leads to the app's own scheme, which `fetch` can't follow, so only its header is
  // read.
  const chosen = await fetch(new URL(links[0]!, url), { redirect: 'manual' });
  const back = new URL(chosen.headers.get('location')!);
  expect(back.href).toContain(redirectTo);

  const code = back.searchParams.get('code')!;
  // The code alone is not enough: `signInWithOAuth` left a verifier in the first phone's store,
  // and this phone has none. The failed attempt must not spoil the code for its owner, who uses it
  // next.
  const stranger = await newPhone().exchangeCodeForSession(code);
  expect(stranger.error).not.toBeNull();
  const { data, error } = await phone.exchangeCodeForSession(code);
  expect(error).toBeNull();
  expect(data.user).toMatchObject({
    app_metadata: { provider: 'google' },
    user_metadata: { full_name: 'Della Fontaine' },
  });
});

test('refreshing changes the token; an old one that comes back ends the session', async () => {
  const { phone, session } = await signIn();
  await control('clock', { forwardSeconds: 3600 });
  // Exactly 3600 seconds after it was issued the token is already refused, since the end itself no
  // longer counts.
  expect(await readTerms(session.access_token)).toBe(401);

  const next = (await phone.refreshSession()).data.session!;
  expect(next.refresh_token).not.toBe(session.refresh_token);
  expect(await readTerms(next.access_token)).toBe(200);

  // The answer to a refresh may be lost on the way: the same question is answered again.
  const lost = newPhone();
  // A phone with an empty store, so the token passed in is what gets sent. Little real time has
  // gone by since its first use, well inside the ten seconds allowed.
  const again = await lost.refreshSession({ refresh_token: session.refresh_token });
  expect(again.error).toBeNull();
  await control('clock', { forwardSeconds: 60 });
  const thief = await newPhone().refreshSession({ refresh_token: session.refresh_token });
  expect(thief.error?.message).toContain('Already Used');
  // This token had most of its hour left. It fails because the late reuse removed the session it
  // names.
  expect(await readTerms(next.access_token)).toBe(401);
});

test('signing out ends this session or all of the member’s, and nobody else’s', async () => {
  const first = await signIn();
  const second = await signIn();
  const third = await signIn();
  const other = await signIn('ben@saltmere.example');
  // Gives the statuses in the order of the array, so each position in the lists below is one
  // phone.
  const alive = () =>
    Promise.all([first, second, third, other].map((one) => readTerms(one.session.access_token)));

  await first.phone.signOut({ scope: 'local' });
  expect(await alive()).toEqual([401, 200, 200, 200]);
  await second.phone.signOut({ scope: 'global' });
  expect(await alive()).toEqual([401, 401, 401, 200]);
  // The refresh token must be gone as well, or the phone could come back with a new session token.
  expect((await third.phone.refreshSession()).error).not.toBeNull();
});
