/*
 * Builds the picture a member gets of a Page’s imports: settings, health, counts and items.
 * overviewOf starts from the Page’s one imports row, turns each stored item into its outward form
 * and counts statuses over that same list, so summary and items agree. Members connected to the
 * same Page get the same items; their own connection bears only on health and managedHere.
 */
import { formatClock } from '@/common/date-words';
import {
  type ImportItem,
  type ImportItemStatus,
  type ImportsOverview,
} from '@/data/business/imports-records';

import { type State } from '../../feature';
import { venueOf } from '../business/business-rows';
import { CHECK_EVERY_MS, missingOf } from './checking';
import {
  type ConnectionRow,
  importsOfPage,
  type ImportsRow,
  isoOf,
  type ItemRow,
  itemsOfPage,
  postAddress,
} from './page-rows';
import { plannedPost, postedAt } from './posts';

function clockLabel(start: string): string {
  // Expects HH:MM. Slicing from 3 skips the colon, so 19:05 gives hour 19 and minute 5.
  return formatClock({ hour: Number(start.slice(0, 2)), minute: Number(start.slice(3)) });
}

function toItem(state: State, imports: ImportsRow, item: ItemRow): ImportItem {
  const { id, page, status, title, untimed, reason } = item;
  // The post must still be in the Page’s plan, since its key is read below without a check.
  const post = plannedPost(page, item.post)!;
  // A venue named for the item itself goes before the place set for the whole Page.
  const venue = venueOf(state, { venue_id: item.venue_id ?? imports.venue_id });
  return {
    id,
    status,
    title,
    localDate: item.date,
    startLabel: item.start && clockLabel(item.start),
    untimed,
    placeName: status === 'not-event' ? null : (venue?.name ?? null),
    eventId: item.event_id,
    postUrl: postAddress(page, post.key),
    postedAt: postedAt(state, page, post),
    missing: status === 'needs-detail' ? missingOf(item, imports) : [],
    known: {},
    reason,
    test: post.announces?.test ?? false,
  };
}

function healthOf(
  { status }: ConnectionRow,
  imports: ImportsRow,
): ImportsOverview['health']['state'] {
  // The order ranks the states. Switching imports off sets paused as well as clearing enabled, so
  // paused has to be tested before setup, or a paused Page would look as if it had never been set
  // up.
  if (status === 'needs_reconnect') return status;
  if (imports.check_ends !== null) return 'checking';
  if (imports.paused) return 'paused';
  if (!imports.enabled) return 'setup';
  return imports.failing ? 'failing' : 'ok';
}

export function overviewOf(state: State, connection: ConnectionRow): ImportsOverview {
  const imports = importsOfPage(state, connection.page);
  const { enabled, paused, place_kind: kind, last_checked, catalog } = imports;
  const venue = venueOf(state, imports);
  const items = itemsOfPage(state, connection.page).map((item) => toItem(state, imports, item));
  const count = (status: ImportItemStatus) => items.filter((item) => item.status === status).length;
  // The place is null until a kind is chosen, and nextCheckAt is null while imports are off or
  // before a first check.
  return {
    settings: {
      enabled,
      paused,
      place: kind && {
        kind,
        status: imports.review_ends === null ? 'confirmed' : 'awaiting-review',
        name: venue?.name ?? null,
        address: venue?.address ?? null,
        city: venue?.city ?? null,
      },
      managedHere: imports.manager_id === connection.member_id,
    },
    flyerReading: { available: catalog === 'production', on: imports.flyer_reading },
    health: {
      state: healthOf(connection, imports),
      lastSuccessAt: isoOf(imports.last_success),
      lastCheckedAt: isoOf(last_checked),
      nextCheckAt: enabled && last_checked ? isoOf(last_checked + CHECK_EVERY_MS) : null,
    },
    catalog,
    summary: {
      published: count('published'),
      needsDetail: count('needs-detail'),
      waiting: count('waiting-place'),
    },
    items,
  };
}
