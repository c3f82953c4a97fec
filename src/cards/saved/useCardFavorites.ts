import { useAuth } from '@/auth/AuthProvider';
import { ownAnswer } from '@/cards/marks/usePressedMarks';
import { nextMoment } from '@/cards/marks/useSharedWork';
import {
  FAVORITE_ACCOUNT_NOTE,
  useFavoritePresses,
  useFavoritesRepository,
} from '@/cards/saved/useFavorites';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';

/** One card's save button. */
export interface CardSave {
  /** Undefined until the member's saved events are known. */
  saved: boolean | undefined;
  busy: boolean;
  note: string | null;
  onPress: () => void;
}

/** The save buttons of a whole list, from one reading of the member's saved events. */
export function useCardFavorites(reloadToken: unknown): (eventId: string) => CardSave {
  const { status } = useAuth();
  const repository = useFavoritesRepository();
  const { value: favorites } = useKeyedLoad({
    owner: repository,
    key: repository ? 'favorites' : null,
    refresh: reloadToken,
    read: async () => {
      const askedAt = nextMoment();
      const events = await repository!.listFavorites();
      return { askedAt, ids: new Set(events.map(({ id }) => id)) };
    },
  });
  const presses = useFavoritePresses(repository);
  const canSave = status === 'signed-in' && repository !== undefined;
  /** The card on which a visitor without an account pressed last. */
  const [wanted, setWanted] = useOwnedState<string | null>(canSave, null);

  return (eventId) => {
    const answer = favorites && ownAnswer(favorites.askedAt, favorites.ids.has(eventId));
    const saved = presses.current(eventId, answer)?.mine;
    return {
      saved,
      busy: presses.busy(eventId),
      note: wanted === eventId ? FAVORITE_ACCOUNT_NOTE : presses.problem(eventId, answer),
      onPress: () => (canSave ? void presses.press(eventId, saved !== true) : setWanted(eventId)),
    };
  };
}
