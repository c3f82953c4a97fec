import { type Session } from '@supabase/auth-js';

import { type SupabaseConfig } from '@/data/backend/backend-config';
import { platformHttp } from '@/data/backend/backend-request';

/**
 * Ends a member's sessions at the backend, after the phone has forgotten its own. auth-js
 * cannot do that with an expired token: it would store the renewed session again.
 */
export async function endSessions(
  { url, anonKey }: SupabaseConfig,
  session: Session,
  isSignedInAgain: () => Promise<boolean>,
): Promise<void> {
  const post = (path: string, token: string, body?: object) =>
    platformHttp(`${url}/auth/v1/${path}`, {
      method: 'POST',
      headers: {
        apikey: anonKey,
        Authorization: `Bearer ${token}`,
        'Content-Type': 'application/json',
      },
      body: body && JSON.stringify(body),
    });

  const isExpired = (session.expires_at ?? Infinity) * 1000 <= Date.now();
  if (!isExpired) {
    const { status } = await post('logout?scope=global', session.access_token);
    // The phone's clock may be behind the backend's.
    if (status !== 401 && status !== 403) return;
  }

  const renewal = await post('token?grant_type=refresh_token', anonKey, {
    refresh_token: session.refresh_token,
  });
  if (!renewal.ok) return;
  const renewed: Session = await renewal.json();
  // A late global sign-out would end the member's new session too.
  const scope = (await isSignedInAgain()) ? 'local' : 'global';
  await post(`logout?scope=${scope}`, renewed.access_token);
}
