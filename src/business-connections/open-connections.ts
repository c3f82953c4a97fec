/*
 * Routes to the connections screen and to imported events, where the catalog an event came from
 * decides between an in-app preview path ('development') and the shared event opener (anything
 * else).
 */
import { router } from 'expo-router';

import {
  BUSINESS_CONNECTIONS_APP_PATH,
  businessEventPreviewAppPath,
} from '@/business-connections/connect-links';
import { type ImportsCatalog } from '@/data/business/imports-records';
import { openEvent } from '@/shell/open-event';

export function openBusinessConnections(): void {
  router.push(BUSINESS_CONNECTIONS_APP_PATH);
}

/** Events of the development catalog have no public page. */
export function openImportedEvent(eventId: string, catalog: ImportsCatalog): void {
  if (catalog === 'development') router.navigate(businessEventPreviewAppPath(eventId));
  else openEvent(eventId);
}
