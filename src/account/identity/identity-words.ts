import Constants from 'expo-constants';

import { type AuthUser } from '@/auth/auth-user';
import { initialOf } from '@/data/members/member-names';

export function accountName(user: AuthUser): string {
  return user.name ?? user.email ?? 'Signed in';
}

/** The first letter or digit, of any script, of what the account is called. */
export function initialFor({ name, email }: Pick<AuthUser, 'name' | 'email'>): string {
  return initialOf(name ?? email ?? '');
}

export function providerLabel(key: string): string {
  return key.charAt(0).toUpperCase() + key.slice(1);
}

/** "Signed in with Apple, Email and Google"; nothing when no method is known. */
export function signedInWith({
  provider,
  providers = provider ? [provider] : [],
}: Pick<AuthUser, 'provider' | 'providers'>): string | null {
  const labels = providers.map(providerLabel);
  const last = labels.pop();
  if (last === undefined) return null;
  return `Signed in with ${labels.length > 0 ? `${labels.join(', ')} and ${last}` : last}`;
}

export function buildIdentity(
  label?: string,
  version: string | undefined = Constants.expoConfig?.version,
): string {
  const kind = label?.trim();
  return ['Saltmere', version, kind && `· ${kind}`].filter(Boolean).join(' ');
}

/** Lets an address or a handle that is too long for its line break between its parts. */
export function breakable(address: string): string {
  return address.replace(/(.)(?=[@._])/g, '$1\u200B');
}
