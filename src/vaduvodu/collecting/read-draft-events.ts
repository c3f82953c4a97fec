import { type Event } from '@/data/events/event';
import { type EventRepository } from '@/data/events/event-repository-type';
import { type EventStatusNotice } from '@/data/events/event-status-notice';

export interface DraftReading {
  events: Event[];
  /** Of the events that did not come back; null when it could not be read what became of them. */
  notices: EventStatusNotice[] | null;
  /** Known to have neither an event, for anybody, nor a notice. */
  goneIds: string[];
  /** Still listed, but the member has hidden their poster. */
  hiddenIds: string[];
  /** The others that did not come back: cancelled, postponed, or not known what. */
  unlistedIds: string[];
}

/** Rejects only when the events can't be read. */
export async function readDraftEvents(
  repository: EventRepository,
  ids: readonly string[],
): Promise<DraftReading> {
  const events = await repository.getEvents(ids);
  const missing = ids.filter((id) => !events.some((event) => event.id === id));
  const unexplained = { events, notices: null, goneIds: [], hiddenIds: [], unlistedIds: missing };
  if (missing.length === 0) return { ...unexplained, notices: [] };
  return explain(repository, missing).then(
    (explained) => ({ events, ...explained }),
    () => unexplained,
  );
}

async function explain(repository: EventRepository, missing: readonly string[]) {
  const notices = (await repository.listEventStatusNotices?.(missing)) ?? [];
  const hasNotice = (id: string) => notices.some((notice) => notice.id === id);
  const others = missing.filter((id) => !hasNotice(id));
  // The draft is the phone's, and hiding a poster is one member's choice, which they can undo.
  const hiddenIds = (others.length > 0 && (await repository.listHiddenEventIds?.(others))) || [];
  return {
    notices,
    hiddenIds,
    goneIds: others.filter((id) => !hiddenIds.includes(id)),
    unlistedIds: missing.filter(hasNotice),
  };
}

/**
 * Reads on whichever repository it was told last. The session's stand-in never answers, so a read
 * under way starts over when the repository is replaced.
 */
export function createPatientReader(first: EventRepository) {
  let current = first;
  const waiting = new Set<() => void>();
  return {
    follow(repository: EventRepository) {
      if (repository === current) return;
      current = repository;
      waiting.forEach((ask) => ask());
    },
    read: (ids: readonly string[]) =>
      new Promise<DraftReading>((resolve, reject) => {
        const ask = () => {
          const asked = current;
          const reading = readDraftEvents(asked, ids);
          const settle = () => {
            if (asked === current && waiting.delete(ask)) reading.then(resolve, reject);
          };
          reading.then(settle, settle);
        };
        waiting.add(ask);
        ask();
      }),
  };
}
