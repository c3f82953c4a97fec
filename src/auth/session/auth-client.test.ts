/*
 * Drives the client of createSupabaseAuthClient, with the auth library inside it, against a fake
 * backend, a storage in memory and a stubbed browser. A test gives setUp the answers by path,
 * launches a client and judges by what is stored, what was asked and whom the listeners heard of.
 * Clients launched from one setUp share the storage, so a second launch acts as a restart of the
 * app. Answers can be held back, lost or swapped midway, which makes sign-outs, renewals and new
 * sign-ins overlap.
 */
import { type OAuthBrowser } from '@/auth/oauth/oauth-browser';
import {
  type AuthClient,
  createSupabaseAuthClient,
  NO_SECURE_RANDOM,
} from '@/auth/session/auth-client';
import { type RandomValues } from '@/platform/crypto/secure-random';

const config = { url: 'https://backend.example', anonKey: 'publishable' };

/**
 * Only expires_at follows expiresIn; expires_in stays 3600. With -60 the token ended a minute ago,
 * with 30 it is near enough to its end that reading it sets off a refresh.
 */
function sessionOf(id: string, { expiresIn = 3600 } = {}) {
  return {
    access_token: `${id}.access.token`,
    refresh_token: `${id}-refresh`,
    token_type: 'bearer',
    expires_in: 3600,
    expires_at: Math.floor(Date.now() / 1000) + expiresIn,
    user: { id, email: `${id}@coast.example`, created_at: '2026-01-01T00:00:00Z' },
  };
}

/**
 * A promise lets a test hold an answer back; 'lost' makes fetch reject with a TypeError, as it
 * does when the connection drops.
 */
type Answer = Response | Promise<Response> | 'lost';

/** A phone with its storage, and a backend whose answers the test decides, by path. */
function setUp(answers: Record<string, (init?: RequestInit) => Answer>) {
  const stored = new Map<string, string>();
  const storage = {
    getItem: async (key: string) => stored.get(key) ?? null,
    setItem: async (key: string, value: string) => void stored.set(key, value),
    removeItem: async (key: string) => void stored.delete(key),
  };
  // What was requested, in order, noted before the answer is worked out, so lost and unanswered
  // requests count too. The path /auth/v1/logout?scope=global is noted as 'logout global', a token
  // request without a scope as 'token'.
  const asked: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, init) => {
    const { pathname, searchParams } = new URL(String(input));
    const path = pathname.replace('/auth/v1/', '');
    asked.push(`${path} ${searchParams.get('scope') ?? ''}`.trim());
    // Paths without an answer get an empty 204. Answers are functions because the body of a
    // Response can be read just once, and a path may be asked again.
    const answer = answers[path]?.(init) ?? new Response(null, { status: 204 });
    if (answer === 'lost') throw new TypeError('Network request failed');
    return answer;
  });
  const openAuthSession = jest.fn<
    ReturnType<OAuthBrowser['openAuthSession']>,
    Parameters<OAuthBrowser['openAuthSession']>
  >(async () => ({ type: 'cancel' }));
  const browser = { redirectUrl: () => 'saltmere://auth/callback', openAuthSession };
  const random: RandomValues = (values) => crypto.getRandomValues(values);
  const launch = () => createSupabaseAuthClient(config, storage, browser, () => random);
  return { stored, storage, asked, browser, launch };
}

/**
 * The fake backend ignores the address and the code: the session in the verify answer decides who
 * gets signed in, so this serves for ben as well.
 */
const signIn = (client: AuthClient) => client.emailSignIn.verifyCode('ana@coast.example', '123456');

beforeEach(() => {
  jest.restoreAllMocks();
  // The library logs lost connections.
  jest.spyOn(console, 'error').mockImplementation();
});

describe('session', () => {
  it('is there again at the next launch', async () => {
    const { launch } = setUp({ verify: () => Response.json(sessionOf('ana')) });
    const client = launch();
    const heard = jest.fn();
    client.onUserChange(heard);
    await signIn(client);
    expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({ id: 'ana' }));

    const next = launch();
    expect(await next.getUser()).toMatchObject({ id: 'ana', email: 'ana@coast.example' });
    expect(await next.getAccessToken()).toBe('ana.access.token');
  });

  // The last row would hang if signOut awaited the backend's answer. After a 500 endSessions
  // stops, as it goes on to a renewal just for 401 and 403; a lost request makes it reject, which
  // signOut ignores.
  it.each<[string, () => Answer]>([
    ['answers', () => new Response(null, { status: 204 })],
    ['fails', () => Response.json({ msg: 'down' }, { status: 500 })],
    ['can’t be reached', () => 'lost'],
    ['never answers', () => new Promise(() => {})],
  ])('is gone from the phone after signing out while the backend %s', async (_, logout) => {
    const { launch, stored, asked } = setUp({
      verify: () => Response.json(sessionOf('ana')),
      logout,
    });
    const client = launch();
    await signIn(client);
    const heard = jest.fn();
    client.onUserChange(heard);

    await client.signOut();
    expect(asked).toContain('logout global');
    expect(heard).toHaveBeenLastCalledWith(null);
    expect([...stored]).toEqual([]);
    expect(await launch().getUser()).toBeNull();
  });

  it('is told of only once its token can be read, as it can late in a second window', async () => {
    const { launch, storage, stored } = setUp({ verify: () => Response.json(sessionOf('ana')) });
    // The write reports success at once but shows 80 ms later. Looking every 50 ms, the client
    // misses it at about 0 and 50 ms and finds it at about 100, and the listener is held back
    // until then.
    storage.setItem = async (key, value) => void setTimeout(() => stored.set(key, value), 80);
    const client = launch();
    const tokenWhenHeard = new Promise((resolve) => {
      client.onUserChange((user) => user && resolve(client.getAccessToken()));
    });
    await signIn(client);
    expect(await tokenWhenHeard).toBe('ana.access.token');
  });

  it('does not come back with a token refresh that was under way at signing out', async () => {
    let answerRefresh = (_: Response) => {};
    const { launch, stored, asked } = setUp({
      verify: () => Response.json(sessionOf('ana', { expiresIn: 30 })),
      token: () => new Promise((resolve) => (answerRefresh = resolve)),
    });
    const client = launch();
    await signIn(client);
    const token = client.getAccessToken();
    // Signing out before the refresh has left would miss the overlap. Yielding with setImmediate
    // lets the client get that far.
    while (!asked.includes('token')) await new Promise(setImmediate);

    await client.signOut();
    answerRefresh(Response.json(sessionOf('ana')));
    expect(await token).toBeNull();
    expect([...stored]).toEqual([]);
  });
});

describe('an old token', () => {
  async function setUpOld(token: () => Answer) {
    const phone = setUp({
      verify: () => Response.json(sessionOf('ana', { expiresIn: -60 })),
      token,
    });
    await signIn(phone.launch());
    return phone;
  }

  it.each<[string, () => Answer]>([
    ['out of reach', () => 'lost'],
    ['down', () => Response.json({ msg: 'down' }, { status: 503 })],
    ['too busy', () => Response.json({ msg: 'Request rate limit reached' }, { status: 429 })],
  ])('outlasts a backend that is %s, and is renewed once that ends', async (_, refuse) => {
    let refresh = refuse;
    const { launch, asked } = await setUpOld(() => refresh());
    const client = launch();
    const heard = jest.fn();
    client.onUserChange(heard);
    expect(await client.getUser()).toMatchObject({ id: 'ana' });
    await expect(client.getAccessToken()).rejects.toThrow();
    await expect(client.getAccessToken()).rejects.toThrow();

    refresh = () => Response.json({ ...sessionOf('ana'), access_token: 'a.new.token' });
    expect(await client.getAccessToken()).toBe('a.new.token');
    expect(asked.filter((path) => path === 'token')).toHaveLength(3);
    expect(heard).not.toHaveBeenCalledWith(null);
  });

  it('says nothing of the next member when its renewal ends late', async () => {
    let answerRefresh = (_: Response) => {};
    const phone = setUp({
      // The first verify is itself the first request noted, so the count is 1 and ana's old
      // session is given; by the second sign-in more was asked, and ben's is.
      verify: () => Response.json(phone.asked.length > 1 ? sessionOf('ben') : old),
      token: () => new Promise((resolve) => (answerRefresh = resolve)),
    });
    const old = sessionOf('ana', { expiresIn: -60 });
    await signIn(phone.launch());
    const client = phone.launch();
    const heard = jest.fn();
    client.onUserChange(heard);
    // Subscribing is enough to set off the renewal here, as the library looks up the session for
    // its first event.
    while (!phone.asked.includes('token')) await new Promise(setImmediate);

    await client.signOut();
    await signIn(client);
    answerRefresh(Response.json(sessionOf('ana')));
    for (let turn = 0; turn < 5; turn++) await new Promise(setImmediate);
    expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({ id: 'ben' }));
  });

  it('signs the member out when the backend no longer takes it', async () => {
    const { launch } = await setUpOld(() =>
      Response.json({ msg: 'Invalid Refresh Token' }, { status: 400 }),
    );
    const client = launch();
    const heard = jest.fn();
    client.onUserChange(heard);
    expect(await client.getAccessToken()).toBeNull();
    expect(heard).toHaveBeenLastCalledWith(null);
    expect(await client.getUser()).toBeNull();
  });
});

describe('signing out with a token that the backend takes no more', () => {
  const renewed = () => Response.json({ ...sessionOf('ana'), access_token: 'a.new.token' });
  const settle = async () => {
    for (let turn = 0; turn < 10; turn++) await new Promise(setImmediate);
  };

  // Returns with the member signed out and the renewal by endSessions still unanswered.
  // finishRenewal answers it and tells whether the last logout carried the renewed token.
  async function signOutWith(expiresIn: number) {
    let answerRefresh = (_: Response) => {};
    let ended = false;
    const phone = setUp({
      verify: () => Response.json(sessionOf('ana', { expiresIn })),
      token: () => new Promise((resolve) => (answerRefresh = resolve)),
      logout: (init) => {
        // Set anew by each logout: the first one of a token that looks good carries
        // 'ana.access.token', leaves this false and gets the 403 that makes endSessions renew.
        ended = new Headers(init?.headers).get('Authorization') === 'Bearer a.new.token';
        return ended
          ? new Response(null, { status: 204 })
          : Response.json({ msg: 'token is expired' }, { status: 403 });
      },
    });
    const client = phone.launch();
    await signIn(client);
    await client.signOut();
    await settle();
    const finishRenewal = async () => {
      answerRefresh(renewed());
      await settle();
      return ended;
    };
    return { ...phone, client, finishRenewal };
  }

  // With -60 endSessions skips the first logout and renews straight away; with 3600 it tries the
  // old token, gets a 403 and then renews. Both end in a logout with 'a.new.token'.
  it.each([
    ['expired', -60],
    ['good by the phone’s clock', 3600],
  ])('forgets it at once and ends the sessions with a new one: %s', async (_, expiresIn) => {
    const { stored, asked, finishRenewal } = await signOutWith(expiresIn);
    expect([...stored]).toEqual([]);
    expect(await finishRenewal()).toBe(true);
    expect(asked.at(-1)).toBe('logout global');
    expect([...stored]).toEqual([]);
  });

  it('spares the session that the member has begun meanwhile', async () => {
    const { client, asked, finishRenewal } = await signOutWith(-60);
    // verify gives ana again, whose id matches the session signed out, so isSignedInAgain holds
    // and the scope becomes local.
    await signIn(client);
    expect(await finishRenewal()).toBe(true);
    expect(asked.at(-1)).toBe('logout local');
  });
});

describe('a refresh that fails', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  async function setUpFailing() {
    const { launch, asked } = setUp({
      verify: () => Response.json(sessionOf('ana', { expiresIn: -60 })),
      token: () => 'lost',
    });
    const client = launch();
    await signIn(client);
    client.startAutoRefresh();
    await jest.advanceTimersByTimeAsync(1000);
    const attemptsInAMinute = async () => {
      // Emptied in place, because the fake fetch goes on pushing to this same array.
      asked.length = 0;
      await jest.advanceTimersByTimeAsync(60_000);
      return asked.length;
    };
    // Four in 60 seconds is a try every 15 on average. Checked here, so that the zeros counted
    // below mean that trying has stopped.
    expect(await attemptsInAMinute()).toBe(4);
    return { client, attemptsInAMinute };
  }

  it('ends with the session', async () => {
    const { client, attemptsInAMinute } = await setUpFailing();
    await client.signOut();
    // Lets the requests of the sign-out itself pass before counting: with an expired token
    // endSessions asks for a renewal, which is lost and not repeated.
    await jest.advanceTimersByTimeAsync(1000);
    expect(await attemptsInAMinute()).toBe(0);
  });

  it('is held while refreshing is stopped', async () => {
    const { client, attemptsInAMinute } = await setUpFailing();
    client.stopAutoRefresh();
    expect(await attemptsInAMinute()).toBe(0);
    expect(await client.getUser()).toMatchObject({ id: 'ana' });
    client.startAutoRefresh();
    expect(await attemptsInAMinute()).toBeGreaterThanOrEqual(4);
  });
});

describe('a token that the backend refuses before its time', () => {
  // By its expires_at the token is good for another hour, so getAccessToken would go on handing it
  // out; renew names it as the one the backend refused.
  async function setUpRefused(token: () => Answer) {
    const { launch } = setUp({ verify: () => Response.json(sessionOf('ana')), token });
    const client = launch();
    await signIn(client);
    const heard = jest.fn();
    client.onUserChange(heard);
    return { client, heard, renew: () => client.renewAccessToken!('ana.access.token') };
  }

  it('is renewed once, however many requests learn of it', async () => {
    const refresh = jest.fn(() =>
      Response.json({ ...sessionOf('ana'), access_token: 'a.new.token' }),
    );
    const { client, renew } = await setUpRefused(refresh);
    // The first call puts its promise under the refused token before the second looks, so both
    // share one refresh. After success the promise stays there, and the later call gets the same
    // token without asking.
    expect(await Promise.all([renew(), renew()])).toEqual(['a.new.token', 'a.new.token']);
    expect(await renew()).toBe('a.new.token');
    expect(refresh).toHaveBeenCalledTimes(1);
    expect(await client.getAccessToken()).toBe('a.new.token');
  });

  it('signs the member out when their session has ended elsewhere', async () => {
    const { client, heard, renew } = await setUpRefused(() =>
      Response.json({ msg: 'Refresh Token Not Found' }, { status: 400 }),
    );
    expect(await renew()).toBeNull();
    expect(heard).toHaveBeenLastCalledWith(null);
    expect(await client.getAccessToken()).toBeNull();
  });

  it('can be renewed later when the backend goes out of reach meanwhile', async () => {
    let answer: Answer = 'lost';
    const { heard, renew } = await setUpRefused(() => answer);
    // A rejected renewal is taken out of the kept ones, which lets the next call with the same
    // token ask again.
    await expect(renew()).rejects.toThrow();
    answer = Response.json({ ...sessionOf('ana'), access_token: 'a.new.token' });
    expect(await renew()).toBe('a.new.token');
    expect(heard).not.toHaveBeenCalledWith(null);
  });

  it('leaves the next member alone', async () => {
    const { client, renew } = await setUpRefused(() => 'lost');
    await client.signOut();
    expect(await renew()).toBeNull();
  });
});

describe('Google', () => {
  const back = (query: string) => ({
    type: 'success' as const,
    url: `saltmere://auth/callback?${query}`,
  });

  it('signs in with the code that the browser comes back with', async () => {
    const { launch, browser } = setUp({ token: () => Response.json(sessionOf('ana')) });
    browser.openAuthSession.mockResolvedValue(back('code=abc'));
    const client = launch();
    expect(await client.signInWithGoogle()).toBe('signed-in');
    expect(await client.getUser()).toMatchObject({ id: 'ana' });

    const [page, redirectUrl] = browser.openAuthSession.mock.calls[0]!;
    expect(redirectUrl).toBe('saltmere://auth/callback');
    // s256 shows that the proof key goes out hashed; without Web Crypto's digest the method would
    // be plain.
    expect(Object.fromEntries(new URL(page).searchParams)).toMatchObject({
      provider: 'google',
      redirect_to: 'saltmere://auth/callback',
      code_challenge_method: 's256',
      prompt: 'select_account',
    });
  });

  it('is cancelled by closing the browser, and refused in the provider’s words', async () => {
    const { launch, browser, asked } = setUp({});
    const client = launch();
    expect(await client.signInWithGoogle()).toBe('cancelled');
    // The code in the link counts for nothing once an error stands beside it: reading throws
    // before an exchange, so nothing is asked.
    browser.openAuthSession.mockResolvedValue(back('error=access_denied&code=abc'));
    await expect(client.signInWithGoogle()).rejects.toThrow('access_denied');
    expect(asked).toEqual([]);
  });

  it('asks for nothing without a source of secure random values', async () => {
    const { storage, browser, asked } = setUp({});
    const client = createSupabaseAuthClient(config, storage, browser, () => undefined);
    await expect(client.signInWithGoogle()).rejects.toThrow(NO_SECURE_RANDOM);
    expect(browser.openAuthSession).not.toHaveBeenCalled();
    expect(asked).toEqual([]);
  });

  it('exchanges a code once however often its link arrives, and anew after a refusal', async () => {
    let refuse = true;
    const { launch, asked } = setUp({
      token: () =>
        refuse
          ? Response.json({ msg: 'invalid flow state' }, { status: 404 })
          : Response.json(sessionOf('ana')),
    });
    const client = launch();
    const complete = () => client.completeOAuthReturn('saltmere://auth/callback?code=abc');
    // The proof key of a sign-in that has begun.
    const begin = () => client.signInWithGoogle();

    // The browser reports a cancel here, but the proof key is stored before it opens, and the
    // exchange needs it.
    await begin();
    // Both calls await the same exchange, so one request refuses both. The refused exchange is
    // then dropped, and the same code can be tried again.
    const refused = await Promise.allSettled([complete(), complete()]);
    expect(refused.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
    expect(asked).toEqual(['token']);

    refuse = false;
    await begin();
    expect(await Promise.all([complete(), complete()])).toEqual(['signed-in', 'signed-in']);
    // Comes after the exchange has ended well, and finds it still kept: no third request.
    expect(await complete()).toBe('signed-in');
    expect(asked).toEqual(['token', 'token']);
  });
});
