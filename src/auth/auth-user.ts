/*
 * Reduces a session to the few fields the app reads about its member, or to null when it has no
 * usable id. Each optional field is checked at run time and set only when it holds something, so a
 * missing key is the one sign of an unknown value.
 */
import { type Session } from '@supabase/auth-js';

export interface AuthUser {
  id: string;
  email?: string;
  name?: string;
  avatarUrl?: string;
  provider?: string;
  /** Every provider linked to the account; absent rather than empty. */
  providers?: string[];
  createdAt?: string;
}

/** The fields of the session that are read. Profile data is whatever the provider sent. */
export type SessionUser = Pick<Session['user'], 'id' | 'email' | 'created_at'> & {
  app_metadata?: Record<string, unknown>;
  user_metadata?: Record<string, unknown>;
  identities?: { provider?: unknown }[];
};

/**
 * Blank text becomes undefined rather than '', so that `??` moves on to the next source: a
 * `full_name` of ' ' gives way to `name`.
 */
function clean(value: unknown): string | undefined {
  return typeof value === 'string' ? value.trim() || undefined : undefined;
}

export function toAuthUser(session: { user: SessionUser } | null | undefined): AuthUser | null {
  // A stored session may be damaged, whatever its type says.
  const user = session?.user;
  if (!user || !clean(user.id)) return null;
  const profile = user.user_metadata ?? {};
  const account = user.app_metadata ?? {};

  const provider = clean(account.provider);
  const identities = Array.isArray(user.identities) ? user.identities : [];
  // An array in the account data wins even when empty; the identities are then not consulted, and
  // `provider` alone fills the list.
  const linked = Array.isArray(account.providers)
    ? account.providers
    : identities.map((identity) => identity?.provider);
  // Trimming comes before the set, so 'google' and ' google ' count as one.
  const providers = [...new Set(linked.map(clean).filter((key) => key !== undefined))];
  if (providers.length === 0 && provider) providers.push(provider);

  // The id is kept exactly as stored; `clean` only tested it.
  const result: AuthUser = { id: user.id };
  if (typeof user.email === 'string' && user.email) result.email = user.email;
  const name = clean(profile.full_name) ?? clean(profile.name);
  if (name) result.name = name;
  const avatarUrl = clean(profile.avatar_url) ?? clean(profile.picture);
  if (avatarUrl) result.avatarUrl = avatarUrl;
  if (provider) result.provider = provider;
  if (providers.length > 0) result.providers = providers;
  if (clean(user.created_at)) result.createdAt = user.created_at;
  return result;
}
