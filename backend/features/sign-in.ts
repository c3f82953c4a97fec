import { createHash, randomBytes } from 'node:crypto';

import {
  type Feature,
  type Member,
  type RouteAnswer,
  type RouteRequest,
  type State,
  type Table,
} from '../feature';
import { page, pageAnswer, text } from '../page';
import { GOOGLE_PEOPLE } from '../program/people';
import { Refusal } from '../refusal';
import {
  addMember,
  describeMember,
  findMember,
  findMemberById,
  members,
  openSession,
  refreshSession,
  type Session,
  sessionOf,
  sessions,
} from '../sessions';

/** Every code is this one: there is no mail to read it from. */
const CODE = '123456';
/**
 * A code holds for one hour.
 */
const CODE_MS = 3_600_000;

/** How long one address waits for its next code, unless it used the last one. */
const RESEND_MS = 5_000;

/**
 * The last code sent to an address. sendCode replaces the old row, so there is one for each
 * address at most.
 */
interface SentCode {
  email: string;
  sent_at: number;
}

const sentCodes: Table<SentCode> = {
  name: 'sent_codes',
  columns: { email: 'text', sent_at: 'number' },
  key: ['email'],
};

/**
 * A choice of account that waits to be exchanged. The challenge is stored as it came and the
 * method tells how to compare it, since the verifier arrives only with the exchange.
 */
interface Grant {
  code: string;
  member_id: string;
  challenge: string;
  method: string;
}

const grants: Table<Grant> = {
  name: 'sign_in_grants',
  columns: { code: 'text', member_id: 'uuid', challenge: 'text', method: 'text' },
  key: ['code'],
};

/**
 * Reads the body as a JSON object. Broken JSON and plain values such as 5 or null take different
 * paths but end in the same refusal.
 */
function given(request: RouteRequest): Record<string, unknown> {
  try {
    const body: unknown = JSON.parse(request.body.toString('utf8'));
    if (typeof body === 'object' && body !== null) return body as Record<string, unknown>;
  } catch {
    // Refused below, like any other body that is no object.
  }
  throw new Refusal(400, 'bad_json', 'Could not parse request body as JSON');
}

/**
 * Trims and lowers the address, so that sending, verifying and finding the member all compare the
 * same spelling. The pattern asks only for one @ with something on both sides and no spaces.
 */
function addressOf(body: Record<string, unknown>): string {
  const email = typeof body.email === 'string' ? body.email.trim().toLowerCase() : '';
  if (!/^[^\s@]+@[^\s@]+$/.test(email)) {
    throw new Refusal(400, 'validation_failed', 'Unable to validate email address: invalid format');
  }
  return email;
}

function sendCode(request: RouteRequest): RouteAnswer {
  const email = addressOf(given(request));
  const now = request.now().getTime();
  const last = request.rows(sentCodes).find((sent) => sent.email === email);
  // Rounded up, so that a remaining part of a second still counts: 1,200 ms after the last code,
  // 3,800 ms are left and the message says 4 seconds. At 5,000 ms the wait is 0 and a new code
  // goes out.
  const wait = last ? Math.ceil((last.sent_at + RESEND_MS - now) / 1000) : 0;
  if (wait > 0) {
    throw new Refusal(
      429,
      'over_email_send_rate_limit',
      `For security purposes, you can only request this after ${wait} seconds.`,
    );
  }
  // With no earlier code, `last` is undefined and equals no row, so nothing is removed.
  request.remove(sentCodes, (sent) => sent === last);
  request.rows(sentCodes).push({ email, sent_at: now });
  request.tell(`The code for ${email} is ${CODE}.`);
  return { body: {} };
}

function verifyCode(request: RouteRequest): RouteAnswer {
  const body = given(request);
  const email = addressOf(body);
  const now = request.now().getTime();
  // Good until just before the hour is up; at exactly 3,600,000 ms the code has expired.
  const isGood = ({ email: to, sent_at }: SentCode) => to === email && sent_at + CODE_MS > now;
  // Removing the row is both the check and the use of the code, so it works once. A wrong token is
  // caught before the removal and leaves the code in place for another try. With the row gone,
  // sendCode has no wait to impose either.
  if (body.token !== CODE || request.remove(sentCodes, isGood) === 0) {
    throw new Refusal(403, 'otp_expired', 'Token has expired or is invalid');
  }
  // An address that no member has yet becomes a member here, after the code has shown that it can
  // be read, and not when the code is sent.
  return {
    body: openSession(request, findMember(request, email) ?? addMember(request, { email })),
  };
}

/** An address with further values in its query, whatever it holds already. */
function withQuery(address: string, values: Record<string, string>): string {
  // The fragment is taken off and put back at the end, because a query after the # would count as
  // part of it. Adding code=abc to /home?tab=1#top gives /home?tab=1&code=abc#top.
  const [path, fragment] = address.split('#', 2) as [string, string?];
  const query = new URLSearchParams(values).toString();
  const joined = `${path}${path.includes('?') ? '&' : '?'}${query}`;
  return fragment === undefined ? joined : `${joined}#${fragment}`;
}

/** In the place of Google's own page. */
function chooseAccount(request: RouteRequest): RouteAnswer {
  const { query } = request;
  const back = query.get('redirect_to') ?? '';
  if (query.get('provider') !== 'google') {
    throw new Refusal(400, 'validation_failed', 'Unsupported provider: provider is not enabled');
  }
  // The way back needs a scheme, so a relative path is refused. Schemes of apps pass as well as
  // those of the web; the three that carry content or script of their own don't.
  if (!/^[a-z][a-z0-9+.-]*:/i.test(back) || /^(javascript|data|vbscript):/i.test(back)) {
    throw new Refusal(400, 'validation_failed', 'redirect_to is no address to come back to');
  }
  // Asked for now, because exchangeCode has nothing to compare the verifier with otherwise.
  const challenge = query.get('code_challenge');
  if (!challenge) throw new Refusal(400, 'validation_failed', 'code_challenge is missing');

  const people = Object.entries(GOOGLE_PEOPLE);
  // On the first visit `as` is missing, nobody is chosen and the page below is shown. Its links
  // come back here with `as` set. An unknown key shows the page again.
  const [picture, chosen] = people.find(([key]) => key === query.get('as')) ?? [];
  if (chosen) {
    // Someone who is a member already is taken as they are; the name and picture from the list
    // serve only for a new member.
    const member: Member =
      findMember(request, chosen.email) ??
      addMember(request, {
        email: chosen.email,
        name: chosen.name,
        avatar_url: `${request.origin}/pictures/people/${picture}.png`,
        provider: 'google',
      });
    const code = randomBytes(16).toString('hex');
    // A request that names no method means that the verifier itself is the challenge, as PKCE has
    // it.
    const method = query.get('code_challenge_method') ?? 'plain';
    request.rows(grants).push({ code, member_id: member.id, challenge, method });
    return { status: 302, headers: { Location: withQuery(back, { code }) } };
  }
  // A link of a query alone stays on the same path. It repeats all the values of this request, so
  // redirect_to and the challenge are still there after the choice. The argument is the person's
  // key, which is what `as` is matched with above.
  const here = (email: string) =>
    `?${new URLSearchParams({ ...Object.fromEntries(query), as: email })}`;
  return pageAnswer(
    page('Choose an account', [
      `<p>This stands in for Google’s page. Who is signing in to Saltmere?</p>`,
      ...people.map(
        ([key, { name, email }]) =>
          `<a class="choice" href="${text(here(key))}">` +
          `<img src="/pictures/people/${key}.png" alt="" width="44" height="44">` +
          `<span><b>${text(name)}</b><br>${text(email)}</span></a>`,
      ),
      `<p><a href="${text(withQuery(back, { error: 'access_denied' }))}">Cancel</a></p>`,
    ]),
  );
}

function exchangeCode(state: State, body: Record<string, unknown>): RouteAnswer {
  const grant = state.rows(grants).find(({ code }) => code === body.auth_code);
  if (!grant) {
    throw new Refusal(404, 'flow_state_not_found', 'invalid flow state, no valid flow state found');
  }
  const verifier = String(body.code_verifier ?? '');
  // With s256 the verifier is hashed with SHA-256 and written as base64url before comparing; with
  // any other method it is compared as it stands.
  const challenge =
    grant.method.toLowerCase() === 's256'
      ? createHash('sha256').update(verifier).digest('base64url')
      : verifier;
  if (challenge !== grant.challenge) {
    throw new Refusal(
      400,
      'bad_code_verifier',
      'code challenge does not match previously saved code verifier',
    );
  }
  // The grant goes before the session opens, so its code works once. A verifier that doesn't fit
  // is refused earlier and leaves the grant in place.
  state.remove(grants, (other) => other === grant);
  return { body: openSession(state, findMemberById(state, grant.member_id)) };
}

/**
 * Finds the session that the request comes with. No authorization header at all gives 401, while
 * one that leads to no session gives 403, so a client can tell the two apart.
 */
function ownSession(request: RouteRequest): Session {
  if (!request.headers.authorization) {
    throw new Refusal(401, 'no_authorization', 'This endpoint requires a Bearer token');
  }
  try {
    // The lookup can fail by throwing or by finding nothing, and both go on to the refusal below.
    const session = sessionOf(request, request.headers);
    if (session) return session;
  } catch {
    // Ended, too old or never one of ours: the app has to sign in again.
  }
  throw new Refusal(
    403,
    'session_not_found',
    'Session from session_id claim in JWT does not exist',
  );
}

function signOut(request: RouteRequest): RouteAnswer {
  const own = ownSession(request);
  const scope = request.query.get('scope') ?? 'global';
  // For a member with sessions A, B and C who signs out from A, local ends A, global ends all
  // three, and any other scope ends B and C. Sessions of other members are never touched.
  request.remove(sessions, (session) => {
    if (scope === 'local') return session === own;
    return session.member_id === own.member_id && (scope === 'global' || session !== own);
  });
  return { status: 204 };
}

export const signIn: Feature = {
  tables: [members, sessions, sentCodes, grants],
  routes: {
    'POST /auth/v1/otp': sendCode,
    'POST /auth/v1/verify': verifyCode,
    'GET /auth/v1/authorize': chooseAccount,
    'POST /auth/v1/token': (request) => {
      // Parsed before the grant type is looked at, so a broken body is answered as such whatever
      // type was asked for.
      const body = given(request);
      switch (request.query.get('grant_type')) {
        case 'pkce':
          return exchangeCode(request, body);
        case 'refresh_token':
          return { body: refreshSession(request, String(body.refresh_token ?? '')) };
        default:
          throw new Refusal(400, 'unsupported_grant_type', 'unsupported_grant_type');
      }
    },
    'GET /auth/v1/user': (request) => ({
      body: describeMember(findMemberById(request, ownSession(request).member_id)),
    }),
    'POST /auth/v1/logout': signOut,
  },
};
