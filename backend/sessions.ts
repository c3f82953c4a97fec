/*
 * Keeps members and their sessions as rows of the state, and turns sessions into the tokens a
 * client holds. `openSession` and `refreshSession` both answer through `describeSession`, which
 * signs a new access token each time. In the other direction `sessionOf` reads such a token from a
 * request and looks up its session, and `memberOf` goes on to the member. An access token
 * therefore counts only while its session's row exists: removing the row ends the session at once,
 * however long the token had left.
 */
import { randomBytes, randomUUID } from 'node:crypto';
import { type IncomingHttpHeaders } from 'node:http';

import { readAccessToken, writeAccessToken } from './access-tokens';
import { type Member, type State, type Table } from './feature';
import { Refusal } from './refusal';

export const members: Table<Member> = {
  name: 'members',
  columns: {
    id: 'uuid',
    email: 'text',
    name: 'text',
    avatar_url: 'text',
    provider: 'text',
    created_at: 'time',
    accepted_terms: 'text',
    accepted_terms_at: 'time',
    posting_restricted: 'boolean',
  },
  key: ['id'],
};

export interface Session {
  id: string;
  member_id: string;
  /**
   * The one token not used yet. Those before it move to `used`, which keeps them recognisable.
   */
  refresh_token: string;
  /** Refresh tokens used up, each with the time of its use in milliseconds. */
  used: Record<string, number>;
}

export const sessions: Table<Session> = {
  name: 'sessions',
  columns: { id: 'uuid', member_id: 'uuid', refresh_token: 'text', used: 'json' },
  key: ['id'],
};

/**
 * Also read by the server, which words an expired token differently for the storage.
 */
export const TOKEN_EXPIRED = 'PGRST303';

/**
 * Goes into both `exp` and `expires_in`, which must agree or the client would refresh at the wrong
 * time.
 */
const TOKEN_SECONDS = 3600;

/** A phone that lost the answer may ask again with the same token for so long. */
const REUSE_MS = 10_000;

/**
 * Compares letter by letter, so upper and lower case make different addresses.
 */
export function findMember(state: State, email: string): Member | undefined {
  return state.rows(members).find((member) => member.email === email);
}

/**
 * For ids taken from other rows, where a missing member is a broken state and no client's mistake.
 * Hence a plain `Error`, which the server answers with 500, and not a `Refusal`.
 */
export function findMemberById(state: State, id: string): Member {
  const member = state.rows(members).find((other) => other.id === id);
  if (!member) throw new Error(`There is no member ${id}.`);
  return member;
}

/**
 * Given fields replace the defaults, since they are spread last. It doesn't look for a row with
 * the same email; `findMember` would go on finding the older one.
 */
export function addMember(state: State, member: Pick<Member, 'email'> & Partial<Member>): Member {
  const added: Member = {
    id: randomUUID(),
    name: null,
    avatar_url: null,
    provider: 'email',
    created_at: state.now().toISOString(),
    accepted_terms: null,
    accepted_terms_at: null,
    posting_restricted: false,
    ...member,
  };
  state.rows(members).push(added);
  return added;
}

/**
 * Without a name `user_metadata` stays empty, and a picture is then left out too.
 */
export function describeMember(member: Member) {
  const { id, email, name, avatar_url, provider, created_at } = member;
  return {
    id,
    aud: 'authenticated',
    role: 'authenticated',
    email,
    created_at,
    app_metadata: { provider, providers: [provider] },
    user_metadata: name ? { full_name: name, name, avatar_url, picture: avatar_url } : {},
    identities: [{ id, identity_id: id, user_id: id, provider, identity_data: { email } }],
  };
}

function describeSession(state: State, session: Session) {
  const member = findMemberById(state, session.member_id);
  const user = describeMember(member);
  // Tokens count whole seconds. Rounding down means a token can end up to a second early, never
  // late.
  const issued = Math.floor(state.now().getTime() / 1000);
  return {
    access_token: writeAccessToken({
      sub: member.id,
      session_id: session.id,
      iat: issued,
      exp: issued + TOKEN_SECONDS,
      aud: user.aud,
      role: user.role,
      email: member.email,
      app_metadata: user.app_metadata,
      user_metadata: user.user_metadata,
    }),
    token_type: 'bearer',
    // Without `expires_at` the app counts by its own clock, which in tests may not be this one.
    expires_in: TOKEN_SECONDS,
    refresh_token: session.refresh_token,
    user,
  };
}

const newRefreshToken = () => randomBytes(12).toString('base64url');

/**
 * Leaves the member's other sessions alone, so several phones can be signed in side by side.
 */
export function openSession(state: State, member: Member) {
  const session: Session = {
    id: randomUUID(),
    member_id: member.id,
    refresh_token: newRefreshToken(),
    used: {},
  };
  state.rows(sessions).push(session);
  return describeSession(state, session);
}

/**
 * The first use of token A notes the time and makes B the current one. If A comes again within
 * 10,000 ms, the answer carries the current token and no new one is made; at 10,001 ms the whole
 * session is removed, and B dies with it. The access token plays no part, so an expired one
 * doesn't hinder a refresh.
 */
export function refreshSession(state: State, refreshToken: string) {
  const now = state.now().getTime();
  const session = state
    .rows(sessions)
    .find(({ refresh_token, used }) => refresh_token === refreshToken || refreshToken in used);
  if (!session) {
    throw new Refusal(
      400,
      'refresh_token_not_found',
      'Invalid Refresh Token: Refresh Token Not Found',
    );
  }
  const usedAt = session.used[refreshToken];
  if (usedAt === undefined) {
    // Must be noted before the token is replaced: the search above finds a used token only through
    // this record.
    session.used[refreshToken] = now;
    session.refresh_token = newRefreshToken();
  } else if (now - usedAt > REUSE_MS) {
    // Two hold the same token, and one of them must have stolen it.
    state.remove(sessions, (other) => other === session);
    throw new Refusal(400, 'refresh_token_already_used', 'Invalid Refresh Token: Already Used');
  }
  return describeSession(state, session);
}

/** The session whose token came with a request. Nothing without a token; a bad one is refused. */
export function sessionOf(state: State, headers: IncomingHttpHeaders): Session | undefined {
  const token = /^Bearer (.+)$/i.exec(headers.authorization ?? '')?.[1];
  if (!token) return undefined;
  const claims = readAccessToken(token);
  const session = state.rows(sessions).find(({ id }) => id === claims?.session_id);
  // An unreadable token and one whose session has ended get the same refusal. This comes before
  // the check of the time, so an expired token of an ended session isn't reported as expired.
  if (!claims || !session) throw new Refusal(401, 'PGRST301', 'No suitable key or wrong key type');
  // `exp` is in seconds and the clock in milliseconds. A token issued at second 1000 ends at 4600
  // and is refused from that very moment on.
  if (claims.exp * 1000 <= state.now().getTime()) {
    throw new Refusal(401, TOKEN_EXPIRED, 'JWT expired');
  }
  return session;
}

export function memberOf(state: State, headers: IncomingHttpHeaders): Member | undefined {
  const session = sessionOf(state, headers);
  return session && findMemberById(state, session.member_id);
}
