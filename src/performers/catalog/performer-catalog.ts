/*
 * Indexes the table once, as the module loads, by performer key and by event id, so that each
 * lookup is a single map read that gives null on a miss.
 */
import { type PerformerMediaEntry } from '@/performers/catalog/performer-entry';
import { PERFORMER_MEDIA_CATALOG } from '@/performers/catalog/performer-table';

const BY_KEY = new Map<unknown, PerformerMediaEntry>(
  PERFORMER_MEDIA_CATALOG.map((entry) => [entry.key, entry]),
);
/**
 * This runs while the module loads and can call `appearanceIds` from further down because function
 * declarations are hoisted. An event id listed twice would go to the later entry.
 */
const BY_EVENT = new Map<unknown, PerformerMediaEntry>(
  PERFORMER_MEDIA_CATALOG.flatMap((entry) => appearanceIds(entry).map((id) => [id, entry])),
);

/** Events name no performer: one has it when the catalog lists the event. */
export function performerFor(eventId: unknown): PerformerMediaEntry | null {
  return BY_EVENT.get(eventId) ?? null;
}

export function performerByKey(key: unknown): PerformerMediaEntry | null {
  return BY_KEY.get(key) ?? null;
}

export function appearanceIds(entry: PerformerMediaEntry): string[] {
  return entry.appearances.map(({ eventId }) => eventId);
}

export function otherAppearanceIds(entry: PerformerMediaEntry, eventId: string): string[] {
  return appearanceIds(entry).filter((id) => id !== eventId);
}
