import { type Event } from '@/data/events/event';
import { type EventRepository } from '@/data/events/event-repository-type';
import { type EventStatusNotice } from '@/data/events/event-status-notice';

export interface DraftReading {
  events: Event[];
  /** Of the events that did not come back; null when they could not be read. */
  notices: EventStatusNotice[] | null;
  /** Known to have neither an event nor a notice. */
  goneIds: string[];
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
  const notices =
    missing.length > 0 && repository.listEventStatusNotices
      ? await repository.listEventStatusNotices(missing).catch(() => null)
      : [];
  const isGone = (id: string) => notices !== null && !notices.some((notice) => notice.id === id);
  return {
    events,
    notices,
    goneIds: missing.filter(isGone),
    unlistedIds: missing.filter((id) => !isGone(id)),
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
