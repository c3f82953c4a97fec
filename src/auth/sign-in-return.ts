import { useEffect, useSyncExternalStore } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { createListeners } from '@/common/listeners';

/** How long after a visitor was sent to sign in they are still taken back. */
export const SIGN_IN_RETURN_MS = 900_000;

let path: string | null = null;
let rememberedAt = 0;
const listeners = createListeners();

function setPath(next: string | null) {
  if (next === path) return;
  path = next;
  listeners.notify();
}

/** Remembers the route to come back to, just before a visitor is sent to sign in. */
export function rememberSignInReturn(returnPath: string): void {
  rememberedAt = Date.now();
  setPath(returnPath);
}

export function clearSignInReturn(): void {
  setPath(null);
}

export function pendingSignInReturn(): string | null {
  return path;
}

/** Takes the member back once they are signed in. */
export function useSignInReturn(navigate: (path: string) => void): void {
  const pending = useSyncExternalStore(listeners.subscribe, pendingSignInReturn, () => null);
  const { status } = useAuth();

  useEffect(() => {
    if (pending === null || status !== 'signed-in') return;
    const age = Date.now() - rememberedAt;
    clearSignInReturn();
    if (age <= SIGN_IN_RETURN_MS) navigate(pending);
  }, [pending, status, navigate]);
}
