/*
 * Checks the Page service's JSON about event imports and turns it into typed values. Small readers
 * such as `text`, `count` and `fields` replace a wrong value with null, zero or an empty row, so
 * the converters can look into nested data without throwing. Each converter then decides which
 * fields it can't do without: some answer null when one is missing, while those for the result of
 * a change always return an object. The lists of words at the top serve both as the source of the
 * types and as the check at run time.
 */
import { isRow, oneOf, readableRows, type Row } from '@/data/backend/row-fields';
import { type EventRow } from '@/data/events/to-event';

/**
 * A status that is not listed here makes `toImportItem` drop the whole item, so a new one has to
 * be added before its items can appear.
 */
export const IMPORT_ITEM_STATUSES = [
  'published',
  'needs-detail',
  'waiting-place',
  'ready',
  'already-listed',
  'withdrawn',
  'dismissed',
  'suppressed',
  'test-held',
  'not-event',
  'past',
] as const;
/**
 * `as const` keeps the exact words, from which the types below are derived. A word added to a list
 * widens its type and the check together.
 */
export const IMPORT_MISSING = ['title', 'date', 'start', 'place'] as const;
const PLACE_KINDS = ['place', 'organizer', 'new-place'] as const;
const PLACE_STATUSES = ['confirmed', 'awaiting-review'] as const;
const HEALTH_STATES = ['setup', 'ok', 'paused', 'needs_reconnect', 'failing', 'checking'] as const;
const CATALOGS = ['development', 'production'] as const;
const MATCHES = ['page-address', 'name', 'search'] as const;

export type ImportItemStatus = (typeof IMPORT_ITEM_STATUSES)[number];
export type ImportMissing = (typeof IMPORT_MISSING)[number];
export type PlaceStatus = (typeof PLACE_STATUSES)[number];
export type ImportsCatalog = (typeof CATALOGS)[number];

/** An announcement that the service read from a post. */
export interface ImportItem {
  id: string;
  status: ImportItemStatus;
  title: string | null;
  localDate: string | null;
  /** Worded by the service. */
  startLabel: string | null;
  untimed: boolean;
  placeName: string | null;
  eventId: string | null;
  postUrl: string | null;
  postedAt: string | null;
  missing: ImportMissing[];
  /**
   * This is passed on as it came, or as an empty row, so its values have to be checked where they
   * are used.
   */
  known: Row;
  reason: string | null;
  test: boolean;
}

/** Where a Page’s events happen. */
export interface ImportsPlace {
  kind: (typeof PLACE_KINDS)[number];
  status: PlaceStatus;
  name: string | null;
  address: string | null;
  city: string | null;
}

export interface ImportsOverview {
  /** A paused Page is not enabled; one that is neither has its imports off. */
  settings: { enabled: boolean; paused: boolean; place: ImportsPlace | null; managedHere: boolean };
  flyerReading: { available: boolean; on: boolean } | null;
  health: {
    state: (typeof HEALTH_STATES)[number];
    lastSuccessAt: string | null;
    lastCheckedAt: string | null;
    nextCheckAt: string | null;
  };
  catalog: ImportsCatalog;
  summary: { published: number; needsDetail: number; waiting: number };
  items: ImportItem[];
}

export interface PlaceSuggestion {
  venueId: string;
  name: string;
  address: string | null;
  city: string | null;
  match: (typeof MATCHES)[number];
}

export interface PlaceChoiceResult {
  status: PlaceStatus | null;
}

export interface ItemChangeResult {
  status: ImportItemStatus | null;
  eventId: string | null;
}

/** For `toEvent`, which checks the rest of it. */
export type ImportedEventRow = EventRow;

/**
 * It stands in an empty row for anything else, so that reading a field of it gives undefined and
 * doesn't throw.
 */
const fields = (value: unknown): Row => (isRow(value) ? value : {});
/**
 * An empty string counts as missing, which lets callers test for null alone.
 */
const text = (value: unknown) => (typeof value === 'string' && value !== '' ? value : null);
/**
 * TypeScript infers a type guard from this expression, so values that pass it count as booleans
 * afterwards.
 */
const isFlag = (value: unknown) => typeof value === 'boolean';
/**
 * `Number.isFinite` converts nothing, so the text '3' gives 0, as do NaN and undefined. 2.9
 * becomes 2, and -1 becomes 0.
 */
const count = (value: unknown) =>
  Number.isFinite(value) ? Math.max(0, Math.floor(value as number)) : 0;

export function toImportItem(value: unknown): ImportItem | null {
  const row = fields(value);
  const id = text(row.id);
  const status = oneOf(IMPORT_ITEM_STATUSES, row.status);
  // Without an id or a known status there is nothing to show or act on. The other fields fall back
  // to null, false or an empty value.
  if (!id || !status) return null;
  return {
    id,
    status,
    title: text(row.title),
    localDate: text(row.localDate),
    startLabel: text(row.startLabel),
    untimed: row.untimed === true,
    placeName: text(row.placeName),
    eventId: text(row.eventId),
    postUrl: text(row.postUrl),
    postedAt: text(row.postedAt),
    missing: toMissing(row.missing),
    known: fields(row.known),
    reason: text(row.reason),
    test: row.test === true,
  };
}

function toMissing(words: unknown): ImportMissing[] {
  // Unknown words are left out one by one, since `flatMap` adds nothing for an empty list:
  // ['date', 'colour'] gives ['date'].
  return Array.isArray(words) ? words.flatMap((word) => oneOf(IMPORT_MISSING, word) ?? []) : [];
}

function toSettings(row: Row): ImportsOverview['settings'] | null {
  const { enabled, paused, managedHere } = row;
  // These flags have no default: guessing one could show imports as on or off when the service
  // said neither.
  if (!isFlag(enabled) || !isFlag(paused) || !isFlag(managedHere)) return null;
  // A missing place is a valid answer and means that none has been chosen.
  if (row.place === undefined || row.place === null)
    return { enabled, paused, place: null, managedHere };

  const given = fields(row.place);
  const kind = oneOf(PLACE_KINDS, given.kind);
  const status = oneOf(PLACE_STATUSES, given.status);
  // A place that is there but has an unknown kind or status fails the settings, and with them the
  // whole overview, so it isn't mistaken for no place.
  if (!kind || !status) return null;
  const where = { name: text(given.name), address: text(given.address), city: text(given.city) };
  return { enabled, paused, place: { kind, status, ...where }, managedHere };
}

export function toImportsOverview(value: unknown): ImportsOverview | null {
  const answer = fields(value);
  const settings = toSettings(fields(answer.settings));
  const health = fields(answer.health);
  const state = oneOf(HEALTH_STATES, health.state);
  const catalog = oneOf(CATALOGS, answer.catalog);
  // These parts are required. An empty list of items is fine, but a missing one is not.
  if (!settings || !state || !catalog || !Array.isArray(answer.items)) return null;

  // The rest is optional: `flyerReading` becomes null unless both flags are booleans, and a
  // missing summary gives three zeros.
  const { available, on } = fields(answer.flyerReading);
  const { published, needsDetail, waiting } = fields(answer.summary);
  return {
    settings,
    flyerReading: isFlag(available) && isFlag(on) ? { available, on } : null,
    health: {
      state,
      lastSuccessAt: text(health.lastSuccessAt),
      lastCheckedAt: text(health.lastCheckedAt),
      nextCheckAt: text(health.nextCheckAt),
    },
    catalog,
    summary: {
      published: count(published),
      needsDetail: count(needsDetail),
      waiting: count(waiting),
    },
    items: readableRows(answer.items, toImportItem),
  };
}

function toSuggestion(row: Row): PlaceSuggestion | null {
  const venueId = text(row.venueId);
  const name = text(row.name);
  if (!venueId || !name) return null;
  // An unknown kind of match is treated as a plain search hit, so the suggestion is kept but
  // sorted after those at the Page's address.
  const match = oneOf(MATCHES, row.match) ?? 'search';
  return { venueId, name, address: text(row.address), city: text(row.city), match };
}

/** Those at the Page’s own address come first. */
export function toPlaceSuggestions(answer: unknown): PlaceSuggestion[] | null {
  const { suggestions } = fields(answer);
  if (!Array.isArray(suggestions)) return null;
  // Filtering twice keeps the service's own order within each group. Matches a, b, c with only c
  // at the Page's address come out as c, a, b.
  const all = readableRows(suggestions, toSuggestion);
  return [
    ...all.filter(({ match }) => match === 'page-address'),
    ...all.filter(({ match }) => match !== 'page-address'),
  ];
}

/**
 * It never answers null, so `read` reports the change as done even when no status can be found in
 * the answer.
 */
export function toPlaceChoiceResult(answer: unknown): PlaceChoiceResult {
  const { place, settings } = fields(answer);
  const statusOf = (holder: unknown) => oneOf(PLACE_STATUSES, fields(holder).status);
  // The status is looked for on the answer itself, then on `place`, then on `settings.place`. The
  // first known word wins, so an unknown one further out doesn't hide a good one deeper in.
  return { status: statusOf(answer) ?? statusOf(place) ?? statusOf(fields(settings).place) };
}

/**
 * Each field is taken from the answer itself or else from its `item`, independently of the other.
 * As above, an unreadable answer gives nulls and no failure.
 */
export function toItemChangeResult(value: unknown): ItemChangeResult {
  const answer = fields(value);
  const item = fields(answer.item);
  return {
    status: oneOf(IMPORT_ITEM_STATUSES, answer.status) ?? oneOf(IMPORT_ITEM_STATUSES, item.status),
    eventId: text(answer.eventId) ?? text(item.eventId),
  };
}

export function toImportedEventRow(answer: unknown): ImportedEventRow | null {
  const event = fields(fields(answer).event);
  // Only these four are checked, and only for being text, so an empty string passes. The row is
  // then handed on unchanged under a cast.
  const needed = [event.id, event.title, event.starts_at, event.category];
  return needed.every((value) => typeof value === 'string')
    ? (event as unknown as ImportedEventRow)
    : null;
}
