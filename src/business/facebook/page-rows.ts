/*
 * Builds the rows of the Facebook screen by joining each connection that still stands with the
 * business found for it. A missing repository or a refused list gives a problem text and no rows,
 * while a refused lookup marks just its own row.
 */
import {
  BUSINESS_CONNECTIONS_COPY,
  FAILURE_NOTICE,
} from '@/business-connections/words/connections-words';
import { type ConnectionBusiness } from '@/data/business/business-records';
import { type BusinessRepository } from '@/data/business/business-repository';
import { stillConnected } from '@/data/business/connection-records';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';

/** A connected Page, with the business that it belongs to. */
export interface PageRow {
  id: string;
  pageName: string;
  needsReconnect: boolean;
  /**
   * Null means that no business was found, unless lookupFailed is true; then it is unknown.
   */
  business: ConnectionBusiness | null;
  lookupFailed: boolean;
}

export async function readPageRows(
  pages: BusinessConnectionsRepository | null,
  businesses: BusinessRepository | null,
): Promise<{ rows?: PageRow[]; problem?: string }> {
  if (!pages || !businesses) return { problem: BUSINESS_CONNECTIONS_COPY.unavailable };
  const list = await pages.connections();
  if (!list.ok) return { problem: FAILURE_NOTICE[list.failure] };

  // The lookups start together rather than one after another, and Promise.all keeps the rows in
  // the order of the list.
  const rows = stillConnected(list.value).map(async ({ id, pageName, status }) => {
    const lookup = await businesses.forConnection(id);
    return {
      id,
      pageName,
      needsReconnect: status === 'needs_reconnect',
      business: lookup.ok ? lookup.value : null,
      lookupFailed: !lookup.ok,
    };
  });
  return { rows: await Promise.all(rows) };
}
