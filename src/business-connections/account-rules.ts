/*
 * Tells a real account from an anonymous session, and shows the business connections to a real one
 * where they are configured.
 */
import { type AuthUser } from '@/auth/auth-user';
import {
  type BusinessConnectionsEnv,
  isBusinessConnectionsConfigured,
} from '@/data/business/connections-config';

/** An anonymous session can’t hold a Page. */
export function isRealAccount({ provider, providers, email }: AuthUser): boolean {
  // The list goes before the single provider, even when it is empty; an empty list leaves the
  // email to decide.
  const linked = providers ?? (provider ? [provider] : []);
  if (provider === 'anonymous') return false;
  return linked.length > 0 ? linked.some((key) => key !== 'anonymous') : Boolean(email?.trim());
}

/**
 * Without a user the answer is no, before the configuration is looked at.
 */
export function showsBusinessConnections(
  user: AuthUser | null | undefined,
  env?: BusinessConnectionsEnv,
  allowHttp?: boolean,
): boolean {
  return !!user && isRealAccount(user) && isBusinessConnectionsConfigured(env, allowHttp);
}
