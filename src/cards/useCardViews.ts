import { type CardComments } from '@/cards/community/CardCommentsButton';
import { useCardComments } from '@/cards/community/useCardComments';
import { type CardCommunity, useCardCommunity } from '@/cards/community/useCardCommunity';
import { type CardSave, useCardFavorites } from '@/cards/saved/useCardFavorites';
import { type CardThumbsUp, useListThumbsUp } from '@/cards/thumbs-up/useCardThumbsUp';
import { useStableCardViews } from '@/cards/useStableCardViews';
import { type CardVaduvodu, useCardVaduvodu } from '@/cards/vaduvodu/useCardVaduvodu';
import { type Event } from '@/data/events/event';

/** What a list spreads on one of its cards. */
export interface CardViews {
  save?: CardSave;
  thumbsUp?: CardThumbsUp;
  community?: CardCommunity;
  vaduvodu?: CardVaduvodu;
  comments?: CardComments;
}

/** Given by the lists whose cards lead to an event's local notes. */
export interface CardNotes {
  onOpen?: (eventId: string) => void;
  /** The events whose notes are counted, where that is fewer than the whole list. */
  events?: readonly Event[];
}

/**
 * All per-card views of a list, each read once for all of its events and again when `refresh`
 * changes. A view stays the same object for as long as it shows the same.
 */
export function useCardViews(
  events: readonly Event[] | null | undefined,
  refresh: unknown,
  notes?: CardNotes,
) {
  const ids = (events ?? []).map(({ id }) => id);
  const { forCard, ...thumbsUp } = useListThumbsUp(ids, refresh);
  const saveOf = useStableCardViews(useCardFavorites(refresh));
  const thumbsUpOf = useStableCardViews(forCard);
  const vaduvoduOf = useStableCardViews(useCardVaduvodu());
  const communityOf = useStableCardViews(useCardCommunity(events, refresh));
  const openNotes = notes?.onOpen;
  const counted = openNotes ? (notes.events?.map(({ id }) => id) ?? ids) : [];
  const countOf = useCardComments(counted, refresh);
  const commentsOf = useStableCardViews(
    (id) => openNotes && { count: countOf(id), onPress: () => openNotes(id) },
  );

  return {
    viewsOf: (eventId: string): CardViews => ({
      save: saveOf(eventId),
      thumbsUp: thumbsUpOf(eventId),
      community: communityOf(eventId),
      vaduvodu: vaduvoduOf(eventId),
      comments: commentsOf(eventId),
    }),
    /** The counts of the whole list, for one that ranks by them. */
    thumbsUp,
  };
}
