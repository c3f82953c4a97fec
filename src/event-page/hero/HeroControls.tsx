import { ActivityIndicator, Pressable } from 'react-native';

import { type FavoriteControl } from '@/cards/saved/useFavorites';
import { SymbolIcon } from '@/design/Symbol';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { heroControlStyle } from '@/event-page/hero/hero-control-style';

const ICON_SIZE = 20;

export function SaveControl({ favorite }: { favorite: FavoriteControl }) {
  const colors = useSaltmereColors();
  const { isSaved, busy, press } = favorite;
  const ink = isSaved ? colors.onAccentStrong : colors.onAnchor;
  return (
    <Pressable
      accessibilityLabel={isSaved ? 'Saved' : 'Save this event'}
      accessibilityRole="button"
      aria-busy={busy}
      aria-selected={isSaved}
      onPress={press}
      style={heroControlStyle(colors, isSaved)}
      testID="favorite-toggle"
    >
      {busy ? (
        <ActivityIndicator color={ink} size="small" testID="favorite-toggle-busy" />
      ) : (
        <SymbolIcon
          color={ink}
          names={
            isSaved
              ? { ios: 'bookmark.fill', android: 'bookmark_added', web: 'bookmark_added' }
              : { ios: 'bookmark', android: 'bookmark_add', web: 'bookmark_add' }
          }
          size={ICON_SIZE}
          weight="semibold"
        />
      )}
    </Pressable>
  );
}

export function ShareControl({ onPress }: { onPress: () => void }) {
  const colors = useSaltmereColors();
  return (
    <Pressable
      accessibilityHint="Opens the share sheet with this event's link"
      accessibilityLabel="Share this event"
      accessibilityRole="button"
      onPress={onPress}
      style={heroControlStyle(colors, false)}
      testID="event-share"
    >
      <SymbolIcon
        color={colors.onAnchor}
        names={{ ios: 'square.and.arrow.up', android: 'share', web: 'share' }}
        size={ICON_SIZE}
        weight="semibold"
      />
    </Pressable>
  );
}
