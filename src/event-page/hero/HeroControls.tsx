/*
 * Two ready-made hero controls, for saving and for sharing an event. Neither holds state: saving
 * shows what the `favorite` it is given says, and sharing just passes the press on.
 */
import { type FavoriteControl } from '@/cards/saved/useFavorites';
import { icon } from '@/design/symbol-names';
import { HeroControl } from '@/event-page/hero/HeroControl';

export function SaveControl({ favorite }: { favorite: FavoriteControl }) {
  const { isSaved, busy, press } = favorite;
  // `selected` goes on to the button frame, while `on` changes the colours. Both follow `isSaved`,
  // as do the label and symbol, so they cannot disagree.
  return (
    <HeroControl
      accessibilityLabel={isSaved ? 'Saved' : 'Save this event'}
      aria-busy={busy}
      selected={isSaved}
      icon={isSaved ? icon('bookmark.fill', 'bookmark_added') : icon('bookmark', 'bookmark_add')}
      on={isSaved}
      onPress={press}
      testID="favorite-toggle"
    />
  );
}

export function ShareControl({ onPress }: { onPress: () => void }) {
  return (
    <HeroControl
      accessibilityHint="Opens the share sheet with this event's link"
      accessibilityLabel="Share this event"
      icon={icon('square.and.arrow.up', 'share')}
      onPress={onPress}
      testID="event-share"
    />
  );
}
