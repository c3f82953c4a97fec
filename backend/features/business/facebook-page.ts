/*
 * Ties a business to a Facebook Page through a member's connection and reads that tie back. The
 * tie itself is connection_id on the business row: linkPage sets it, and importsOf follows it to
 * describe the Page and the items that still lack a detail. Import settings and items are looked
 * up by Page, not by connection, so linking can change those as well.
 */
import { type BusinessDashboard } from '@/data/business/business-records';

import { type MemberCall, type State } from '../../feature';
import { FACEBOOK_PAGES } from '../../program/facebook-pages';
import { findEvent } from '../events';
import { businessOfPage, turnOn } from '../facebook/checking';
import { overviewOf } from '../facebook/overview';
import { connections, importsOfPage, itemsOfPage, ownConnections } from '../facebook/page-rows';
import { type BusinessRow, refusal } from './business-rows';

/** Where a business meets the Facebook Page service. */

/** A Page has the same business for all who have connected it. */
export function businessOfConnection(
  call: MemberCall,
  connectionId: string,
): BusinessRow | undefined {
  // An id that is not among the caller's own connections gives undefined, the same answer as a
  // Page without a business.
  const connection = ownConnections(call).find(({ id }) => id === connectionId);
  return connection && businessOfPage(call, connection.page);
}

/**
 * A disconnected connection counts as no Page, so the business can link another one while the old
 * connection_id is still stored.
 */
function connectedPageOf(state: State, business: BusinessRow) {
  return state
    .rows(connections)
    .find(({ id, status }) => id === business.connection_id && status !== 'disconnected');
}

/** A business has one Page, and a Page one business. Its imports begin, at the business’s place. */
export function linkPage(call: MemberCall, business: BusinessRow, connectionId: string): void {
  const connection = ownConnections(call).find(({ id }) => id === connectionId);
  if (!connection) throw refusal('not-found');
  // Linking the same connection again does nothing. This has to come before the checks below,
  // which would otherwise refuse the repeat with business-has-page.
  if (business.connection_id === connectionId) return;
  if (connection.status !== 'active') throw refusal('reconnect-required');
  if (connectedPageOf(call, business)) throw refusal('business-has-page');
  if (businessOfPage(call, connection.page)) throw refusal('page-has-business');
  business.connection_id = connectionId;

  const imports = importsOfPage(call, connection.page);
  // For a member who does not manage the Page's imports the link stands, but the settings and the
  // events stay as they are.
  if (imports.manager_id !== call.member.id) return;
  // A place kind that was set earlier is kept, along with its venue.
  if (!imports.place_kind) {
    imports.place_kind = business.venue_id ? 'place' : 'organizer';
    imports.venue_id = business.venue_id;
  }
  turnOn(call, imports);
  for (const { status, event_id } of itemsOfPage(call, connection.page)) {
    const event = status === 'published' && findEvent(call, event_id!);
    if (event) event.business_id = business.id;
  }
}

export function importsOf(
  state: State,
  business: BusinessRow,
): Pick<BusinessDashboard, 'facebook' | 'attention'> {
  const connection = connectedPageOf(state, business);
  if (!connection) return { facebook: null, attention: [] };
  const { settings, items } = overviewOf(state, connection);
  const connectionId = connection.id;
  return {
    facebook: {
      connectionId,
      pageName: FACEBOOK_PAGES[connection.page]!.name,
      needsReconnect: connection.status === 'needs_reconnect',
      paused: settings.paused,
      importsOn: settings.enabled,
    },
    attention: items
      .filter(({ status }) => status === 'needs-detail')
      .map(({ id, title, missing }) => ({ itemId: id, connectionId, title, missing })),
  };
}
