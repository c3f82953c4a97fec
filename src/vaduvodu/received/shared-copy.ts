/*
 * Reads a received copy along with its sender and events, and turns the result into a title and
 * subtitle. The copy and the list are asked for at the same time, but the events only afterwards,
 * since their ids come from a found copy.
 */
import { lineOf } from '@/common/line-of';
import { orFailed } from '@/common/or-failed';
import { type EventRepository } from '@/data/events/event-repository-type';
import { type SharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { sharedDetailLine, sharedStatusLabel } from '@/vaduvodu/lists/list-words';
import { SHARED_ONE_TITLE } from '@/vaduvodu/received/received-words';
import { readEventsById } from '@/vaduvodu/useOutcomeLoad';
import { openLine } from '@/vaduvodu/vaduvodu-words';

/** Only the list says who sent a copy: without it, the copy still opens. */
export async function readSharedCopy(
  sharing: SharedVaduvodusRepository,
  eventRepository: EventRepository,
  id: string,
) {
  // Only the list goes through orFailed. Losing it costs the summary, whereas a rejected copy
  // rejects the whole read.
  const [copy, list] = await Promise.all([
    sharing.getSharedVaduvodu(id),
    orFailed(sharing.listSharedWithMe()),
  ]);
  const rows = list.outcome === 'listed' ? list.vaduvodus : [];
  // Letter case is ignored, so an id written in capitals still finds its row.
  const summary = rows.find((row) => row.id.toLowerCase() === id.toLowerCase());
  if (copy.outcome === 'expired' || copy.outcome === 'unavailable') return { ...copy, summary };
  if (copy.outcome !== 'found') return copy;
  return {
    ...copy,
    summary,
    events: await readEventsById(eventRepository, copy.vaduvodu.eventIds),
  };
}

/** One that is on the member's list, whatever its standing. */
export type HeldCopy = Extract<
  Awaited<ReturnType<typeof readSharedCopy>>,
  { outcome: 'found' | 'expired' | 'unavailable' }
>;

export function headOfCopy(copy: HeldCopy | undefined): { title: string; subtitle?: string } {
  if (!copy) return { title: SHARED_ONE_TITLE };
  const { summary } = copy;
  // A found copy's own title comes before the list's. If neither has one, "From Bo" becomes the
  // title, and the subtitle leaves it out so that it isn't said twice.
  const title = (copy.outcome === 'found' ? copy.vaduvodu.title : null) ?? summary?.title;
  const from = summary && `From ${summary.from.displayName}`;
  return {
    title: title ?? from ?? SHARED_ONE_TITLE,
    subtitle: lineOf(
      title && from,
      summary && sharedDetailLine(summary),
      copy.outcome === 'found' ? openLine(copy.vaduvodu) : sharedStatusLabel(copy.outcome),
    ),
  };
}
