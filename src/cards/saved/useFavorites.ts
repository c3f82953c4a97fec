import { useAuth } from '@/auth/AuthProvider';
import { useMemberRepository } from '@/auth/useMemberRepository';
import { ownAnswer, usePressedMarks } from '@/cards/marks/usePressedMarks';
import { nextMoment } from '@/cards/marks/useSharedWork';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import {
  createDefaultFavoritesRepository,
  type FavoritesRepository,
} from '@/data/marks/favorites-repository';

export const FAVORITE_ACCOUNT_NOTE =
  'Saving events needs an account. Open the Account tab whenever you like — everything here stays open without one.';
export const FAVORITE_FAILED_NOTE = "That didn't save. Check your connection and try again.";

/** The signed-in member's saved events, or the repository given; null stands for none. */
export function useFavoritesRepository(
  given?: FavoritesRepository | null,
): FavoritesRepository | undefined {
  const own = useMemberRepository(createDefaultFavoritesRepository);
  return given === undefined ? own : (given ?? undefined);
}

/** Sends a press on a save control, whichever shows it. */
export function useFavoritePresses(repository: FavoritesRepository | undefined) {
  return usePressedMarks('saved', {
    send: (eventId, save) =>
      save ? repository!.addFavorite(eventId) : repository!.removeFavorite(eventId),
    says: () => FAVORITE_FAILED_NOTE,
    read: async (eventId) => ({ mine: await repository!.isFavorite(eventId) }),
  });
}

export interface FavoriteToggleState {
  /** Undefined until it is known. */
  saved: boolean | undefined;
  busy: boolean;
  failed: boolean;
  toggle: () => void;
}

/** Whether one event is saved, and the way to change it. */
export function useFavoriteToggle(
  repository: FavoritesRepository | undefined,
  eventId?: string,
  refresh?: unknown,
): FavoriteToggleState {
  const { value: answer } = useKeyedLoad(
    {
      owner: repository,
      key: (repository && eventId) ?? null,
      refresh,
      read: async () => {
        const askedAt = nextMoment();
        return ownAnswer(askedAt, await repository!.isFavorite(eventId!));
      },
    },
    { newKey: 'clear' },
  );
  const presses = useFavoritePresses(repository);
  if (!repository || !eventId)
    return { saved: undefined, busy: false, failed: false, toggle: () => {} };

  const saved = presses.current(eventId, answer)?.mine;
  return {
    saved,
    busy: presses.busy(eventId),
    failed: presses.problem(eventId, answer) !== null,
    toggle: () => void presses.press(eventId, saved !== true),
  };
}

export interface FavoriteControl {
  isSaved: boolean;
  busy: boolean;
  press: () => void;
  /** Somebody without an account wanted to save. */
  showSignIn: boolean;
  showFailed: boolean;
}

/** A save control for one event, which tells visitors what it needs. */
export function useFavoriteControl(
  eventId?: string,
  given?: FavoritesRepository | null,
  refresh?: unknown,
): FavoriteControl {
  const { status } = useAuth();
  const repository = useFavoritesRepository(given);
  const { saved, busy, failed, toggle } = useFavoriteToggle(repository, eventId, refresh);
  const canSave = status === 'signed-in' && repository !== undefined;
  // The note belongs to the visitor who pressed, not to whoever signs out later.
  const [showSignIn, setShowSignIn] = useOwnedState(canSave, false);

  return {
    isSaved: saved === true,
    busy,
    press: () => (canSave ? toggle() : setShowSignIn(true)),
    showSignIn,
    showFailed: failed,
  };
}
