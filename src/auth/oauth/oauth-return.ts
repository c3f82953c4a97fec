/** The link by which a provider's sign-in page comes back to the app. */

export const CALLBACK_PATH = 'auth/callback';

export function isOAuthCallback(link: string): boolean {
  return link.includes(CALLBACK_PATH);
}

/** The authorization code of a return link; what the provider refused is raised in its words. */
export function readAuthorizationCode(link: string): string {
  const url = new URL(link);
  const query = url.searchParams;
  const fragment = new URLSearchParams(url.hash.replace(/^#/, ''));

  const refusal =
    query.get('error_description') ??
    fragment.get('error_description') ??
    query.get('error') ??
    fragment.get('error');
  if (refusal !== null) throw new Error(refusal);

  const code = query.get('code') ?? fragment.get('code');
  if (code === null) throw new Error('Google sign-in came back without a code.');
  return code;
}
