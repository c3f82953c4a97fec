/*
 * Looks up the performer's other event ids in the catalogue, reads those events through a keyed
 * load, and keeps the ones that are not over. The same ids serve both to ask the repository and to
 * filter its answer.
 */
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type Event } from '@/data/events/event';
import { useOptionalDiscoverySession } from '@/discovery/DiscoverySession';
import { otherAppearanceIds } from '@/performers/catalog/performer-catalog';
import { type PerformerMediaEntry } from '@/performers/catalog/performer-entry';
import { upcomingAppearances } from '@/performers/upcoming-appearances';
import { useOptionalNow } from '@/shell/now';

/** A performer's dates beside this event. There are none while they are read, or if that fails. */
export function useOtherAppearances(
  entry: PerformerMediaEntry,
  eventId: string,
  wanted: boolean,
): Event[] {
  const repository = useOptionalDiscoverySession()?.repository;
  const now = useOptionalNow();
  // With no ids the key below is null, as it is without a repository or while the dates aren't
  // wanted.
  const ids = otherAppearanceIds(entry, eventId);
  const { value } = useKeyedLoad(
    {
      owner: repository,
      key: wanted && repository && ids.length > 0 ? `${entry.key}|${eventId}` : null,
      read: async () => repository?.getEvents(ids),
    },
    { newKey: 'clear' },
  );
  // Filtered at each render and not when the answer arrives, so a later `now` drops events that
  // are over without another read.
  return value && now ? upcomingAppearances(ids, value, now) : [];
}
