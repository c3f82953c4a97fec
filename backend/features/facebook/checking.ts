/*
 * Reads the posts of Facebook Pages into import items and publishes the complete ones as events.
 * advanceImports is the step to call as time passes: it finds imports that are due and runs
 * finishCheck, which reads each post with readPost and sends open items through decide. decide
 * settles an item in one status and publishes it when nothing stands in the way. The imports row
 * holds the timers, in milliseconds and null when not running, and an item's status determines
 * whether a later check touches it.
 */
import { SALTMERE_TIME_ZONE, zonedDateKey, zonedDateOf } from '@/common/zoned-time';
import {
  IMPORT_MISSING,
  type ImportItemStatus,
  type ImportMissing,
} from '@/data/business/imports-records';

import { type State } from '../../feature';
import { ids } from '../../ids';
import { FACEBOOK_PAGES, type PlannedPost } from '../../program/facebook-pages';
import { instantOf, listedAt, plain } from '../beacons/beacon-publishing';
import { businesses } from '../business/business-rows';
import { events, findEvent, timestamp, toEventRow } from '../events';
import {
  connections,
  developmentEvents,
  type ImportsRow,
  type ItemRow,
  items,
  itemsOfPage,
  pageImports,
} from './page-rows';
import { announcedDay, plannedPost, wordsOf } from './posts';

/** Turns posts into items, and items into events, as the clock runs. */

const CHECK_MS = 3000;
export const CHECK_EVERY_MS = 3_600_000;

/** Those that a check looks at again. */
const OPEN: ImportItemStatus[] = ['needs-detail', 'waiting-place', 'ready'];

export function businessOfPage(state: State, page: string) {
  const own = state.rows(connections).filter((connection) => connection.page === page);
  return state
    .rows(businesses)
    .find(({ connection_id }) => own.some(({ id }) => id === connection_id));
}

export function missingOf(item: ItemRow, imports: ImportsRow): ImportMissing[] {
  const { title, date, start, untimed, venue_id } = item;
  // An untimed post counts as having a start: null with untimed true is complete, null with
  // untimed false is missing. The Page's own venue fills in for a post that names none.
  const known = { title, date, start: start ?? untimed, place: venue_id ?? imports.venue_id };
  return IMPORT_MISSING.filter((kind) => !known[kind]);
}

function publish(state: State, imports: ImportsRow, item: ItemRow): string {
  const { page, post, category, start } = item;
  const day = item.date!;
  const planned = {
    key: `${page} ${post}`,
    title: item.title!,
    text: wordsOf(state, page, plannedPost(page, post)!) ?? undefined,
    category,
    place: '',
    at: start ?? undefined,
    day,
    timeZone: SALTMERE_TIME_ZONE,
    startsAt: instantOf(day, start),
    endsAt: null,
    flyerName: '',
    repeats: null,
  };
  const now = state.now().getTime();
  const event = {
    ...toEventRow(planned, state.origin, now),
    venue_id: item.venue_id ?? imports.venue_id,
    business_id: businessOfPage(state, page)?.id ?? null,
    publication_basis: 'business',
    source_url: `https://www.facebook.com/${page}.example/posts/${post}`,
    source_title: FACEBOOK_PAGES[page]!.name,
    source_captured_at: timestamp(now),
  };
  state.rows(imports.catalog === 'development' ? developmentEvents : events).push(event);
  return event.id;
}

/** Takes an open item as far as it can go now. */
export function decide(state: State, imports: ImportsRow, item: ItemRow): void {
  const settle = (status: ImportItemStatus, more?: Partial<ItemRow>) =>
    void Object.assign(item, { status, reason: null }, more);

  // The order of these steps matters: a past item is closed even if details are missing, and the
  // later steps use date and title as set, which missingOf has checked by then. Date keys compare
  // as text in calendar order.
  if (item.date && item.date < zonedDateKey(zonedDateOf(state.now()))) return settle('past');
  if (missingOf(item, imports).length > 0) return settle('needs-detail');
  if (imports.review_ends !== null) return settle('waiting-place');
  if (imports.venue_id && item.venue_id && item.venue_id !== imports.venue_id)
    return settle('waiting-place', { reason: 'other-venue' });
  if (!imports.enabled) return settle('ready');
  // An event with the same title, place and day is linked instead of being published a second
  // time.
  const listed = listedAt(state, item.venue_id ?? imports.venue_id, item.date!).find(
    ({ title }) => plain(title) === plain(item.title!),
  );
  if (listed) return settle('already-listed', { event_id: listed.id });
  settle('published', {
    event_id: publish(state, imports, item),
    venue_id: item.venue_id ?? imports.venue_id,
  });
}

export function takeDown(state: State, item: ItemRow, status: 'suppressed' | 'withdrawn'): void {
  for (const table of [events, developmentEvents])
    state.remove(table, ({ id }) => id === item.event_id);
  // Neither status is in OPEN, so later checks leave the item alone and do not publish it again.
  // The id is cleared last because the removals above still need it.
  Object.assign(item, { status, event_id: null });
}

export function readPost(state: State, imports: ImportsRow, post: PlannedPost): ItemRow {
  const { page } = imports;
  // What is announced on the flyer counts as not announced while flyer_reading is off; the item
  // becomes not-event and is read afresh by later checks.
  const read = post.announces?.onFlyer && !imports.flyer_reading ? undefined : post.announces;
  const day = read && announcedDay(state, page, post);
  return {
    id: ids.importItem(page, post.key),
    page,
    post: post.key,
    status: !read ? 'not-event' : read.test ? 'test-held' : 'ready',
    category: read?.category ?? 'other',
    title: read?.title ?? null,
    date: day ? zonedDateKey(day) : null,
    start: read?.at ?? null,
    untimed: read?.untimed ?? false,
    venue_id: read?.venue ? ids.venue(read.venue) : null,
    reason: null,
    event_id: null,
  };
}

export function finishCheck(state: State, imports: ImportsRow): void {
  // last_checked moves on even when the import is failing, so the regular rhythm continues while
  // last_success stays behind.
  Object.assign(imports, { check_ends: null, last_checked: state.now().getTime() });
  if (imports.failing) return;
  imports.last_success = imports.last_checked;
  for (const post of FACEBOOK_PAGES[imports.page]!.posts) {
    const read = readPost(state, imports, post);
    // A known item wins over the fresh reading, so its status and event_id survive; for a new post
    // the reading itself is stored.
    const item = state.rows(items).find(({ id }) => id === read.id) ?? read;
    if (item === read) state.rows(items).push(item);
    // Its flyer may be read by now.
    if (item.status === 'not-event') Object.assign(item, read);
    if (OPEN.includes(item.status)) decide(state, imports, item);
  }
}

export function startCheck(state: State, imports: ImportsRow): void {
  imports.check_ends ??= state.now().getTime() + CHECK_MS;
}

/** After a pause the next regular check will do. */
export function turnOn(state: State, imports: ImportsRow): void {
  if (!imports.enabled && !imports.paused) startCheck(state, imports);
  Object.assign(imports, { enabled: true, paused: false });
}

function isReadable(state: State, { page, manager_id }: ImportsRow): boolean {
  return state
    .rows(connections)
    .some((row) => row.page === page && row.member_id === manager_id && row.status === 'active');
}

export function advanceImports(state: State): void {
  const now = state.now().getTime();
  for (const imports of state.rows(pageImports)) {
    const isReviewed = (imports.review_ends ?? Infinity) <= now;
    if (isReviewed) imports.review_ends = null;
    // A null timer becomes Infinity and is never due, so an import that was never checked waits
    // for startCheck or the end of a review. One checked at 10:00 is due again at 11:00, and a
    // review that has just ended makes it due at once.
    const isRegular = isReviewed || (imports.last_checked ?? Infinity) + CHECK_EVERY_MS <= now;
    const isDue = (imports.check_ends ?? Infinity) <= now || (imports.enabled && isRegular);
    // If the manager has no active connection, a check_ends that has passed stays in place and is
    // tried again on the next call.
    if (isDue && isReadable(state, imports)) finishCheck(state, imports);

    // Its owner may have removed the event on the dashboard.
    if (imports.catalog === 'development') continue;
    // findEvent looks in the events table alone, so without the skip above, published items of the
    // development catalog would be taken down.
    for (const item of itemsOfPage(state, imports.page)) {
      if (item.status === 'published' && !findEvent(state, item.event_id!))
        takeDown(state, item, 'suppressed');
    }
  }
}
