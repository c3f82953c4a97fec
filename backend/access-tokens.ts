import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';

/** A new one at every start: a token of an earlier run is worth nothing. */
const SECRET = randomBytes(32);

export interface Claims {
  sub: string;
  session_id: string;
  /** Seconds since 1970. */
  exp: number;
  [claim: string]: unknown;
}

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const sign = (text: string) => createHmac('sha256', SECRET).update(text).digest();

export function writeAccessToken(claims: Claims): string {
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${text}.${sign(text).toString('base64url')}`;
}

/** Nothing for a token that was not written here. */
export function readAccessToken(token: string): Claims | undefined {
  const [head, body, signature] = token.split('.');
  if (!head || !body || !signature) return undefined;
  const expected = sign(`${head}.${body}`);
  const given = Buffer.from(signature, 'base64url');
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  return JSON.parse(Buffer.from(body, 'base64url').toString('utf8')) as Claims;
}
