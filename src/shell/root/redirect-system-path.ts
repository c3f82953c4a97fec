import { isOAuthCallback } from '@/auth/oauth/oauth-return';
import { businessConnectionsAppPathOfLink } from '@/business-connections/connect-links';
import { eventAppPath, eventIdOfLink } from '@/common/event-links';
import { vaduvoduAppPath, vaduvoduTokenOfLink } from '@/vaduvodu/vaduvodu-links';

/** Expo Go has no scheme of the app’s: its links name the development server before the path. */
const EXPO_GO_PREFIX = /^exps?:\/\/[^/]+\/--(?=\/)/;

/** The path in the app that an incoming link opens; a link of no known kind stays as it is. */
export function redirectSystemPath<Path extends string | null | undefined>({
  path,
}: {
  path: Path;
}): Path | string {
  if (!path) return path;
  // The sign-in itself is completed elsewhere, from the same link.
  if (isOAuthCallback(path)) return '/account';

  const token = vaduvoduTokenOfLink(path);
  if (token) return vaduvoduAppPath(token);

  const eventId = eventIdOfLink(path);
  if (eventId) return eventAppPath(eventId);

  const link = __DEV__ ? path.replace(EXPO_GO_PREFIX, '') : path;
  return businessConnectionsAppPathOfLink(link) ?? path;
}
