import { useAuth } from '@/auth/AuthProvider';
import {
  type ThumbsUpCounts,
  useThumbsUpCounts,
  useThumbsUpRepository,
} from '@/cards/thumbs-up/useThumbsUp';
import { useOwnedState } from '@/common/hooks/useOwnedState';

/** One card's thumbs-up button. */
export interface CardThumbsUp {
  /** Null until it is known. */
  count: number | null;
  mine: boolean;
  /** Could not be read: a press tries again. */
  unavailable: boolean;
  busy: boolean;
  note: 'account' | 'failed' | null;
  onPress: () => void;
}

interface ListThumbsUp {
  /** Nothing without a backend. */
  forCard: (eventId: string) => CardThumbsUp | undefined;
  counts: ThumbsUpCounts;
  available: boolean;
}

/** The thumbs-up buttons of a whole list, and its counts to sort by. */
export function useListThumbsUp(eventIds: readonly string[], refresh: unknown): ListThumbsUp {
  const { status, user } = useAuth();
  const repository = useThumbsUpRepository();
  const counts = useThumbsUpCounts(repository, eventIds, refresh);
  /** The card on which a visitor pressed last. */
  const [wanted, setWanted] = useOwnedState<string | null>(user?.id, null);
  const available = repository !== undefined;

  function forCard(eventId: string): CardThumbsUp | undefined {
    if (!available) return undefined;
    const { count, mine, reading, loadFailed, busy, failed } = counts.of(eventId);
    const note = () => {
      if (wanted === eventId) return 'account';
      return failed ? 'failed' : null;
    };
    return {
      count,
      mine: mine === true,
      unavailable: loadFailed,
      busy: busy || reading,
      note: note(),
      onPress: () => {
        if (status === 'signed-in' || loadFailed) counts.toggle(eventId);
        else if (count !== null) setWanted(eventId);
      },
    };
  }

  return { forCard, counts, available };
}
