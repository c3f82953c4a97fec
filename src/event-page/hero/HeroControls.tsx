import { type FavoriteControl } from '@/cards/saved/useFavorites';
import { HeroControl } from '@/event-page/hero/HeroControl';

export function SaveControl({ favorite }: { favorite: FavoriteControl }) {
  const { isSaved, busy, press } = favorite;
  return (
    <HeroControl
      accessibilityLabel={isSaved ? 'Saved' : 'Save this event'}
      aria-busy={busy}
      selected={isSaved}
      icon={
        isSaved
          ? { ios: 'bookmark.fill', android: 'bookmark_added', web: 'bookmark_added' }
          : { ios: 'bookmark', android: 'bookmark_add', web: 'bookmark_add' }
      }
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
      icon={{ ios: 'square.and.arrow.up', android: 'share', web: 'share' }}
      onPress={onPress}
      testID="event-share"
    />
  );
}
