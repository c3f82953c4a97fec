import { router } from 'expo-router';

/** Unlike a push, opens no second page on a second press. */
export function openEvent(id: string): void {
  router.navigate({ pathname: '/event/[id]', params: { id } });
}

/** The same page, at its local notes. */
export function openEventCommunity(id: string): void {
  router.navigate({ pathname: '/event/[id]', params: { id, focus: 'community' } });
}
