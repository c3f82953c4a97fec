import { useAuth } from '@/auth/AuthProvider';
import {
  FAVORITE_ACCOUNT_NOTE,
  SAVED,
  useFavoritePresses,
  useFavoritesRepository,
} from '@/cards/saved/useFavorites';
import { waitForChange } from '@/common/changes-under-way';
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
  const presses = useFavoritePresses(repository);
  const { value: favorites, reload } = useKeyedLoad({
    owner: repository,
    key: repository ? 'favorites' : null,
    refresh: reloadToken,
    read: async () => {
      const askedAt = presses.askNow();
      await waitForChange(SAVED);
      const events = await repository!.listFavorites();
      return { askedAt, ids: new Set(events.map(({ id }) => id)) };
    },
  });
  const canSave = status === 'signed-in' && repository !== undefined;
  /** The card on which a visitor without an account pressed last. */
  const [wanted, setWanted] = useOwnedState<string | null>(canSave, null);

  return (eventId) => {
    const answer = favorites && { askedAt: favorites.askedAt, value: favorites.ids.has(eventId) };
    const saved = presses.current(eventId, answer);
    async function toggle() {
      if ((await presses.press(eventId, saved !== true)) === false) reload();
    }
    return {
      saved,
      busy: presses.busy(eventId),
      note: wanted === eventId ? FAVORITE_ACCOUNT_NOTE : presses.problem(eventId, answer),
      onPress: () => (canSave ? void toggle() : setWanted(eventId)),
    };
  };
}
