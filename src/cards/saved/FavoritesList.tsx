import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { ListFailed } from '@/cards/ListFailed';
import { SavedCards } from '@/cards/saved/SavedCards';
import { SavedEventNotices } from '@/cards/saved/SavedEventNotices';
import { useFavoritesRepository } from '@/cards/saved/useFavorites';
import { useFavoritesList } from '@/cards/saved/useFavoritesList';
import { type FavoritesRepository } from '@/data/favorites-repository';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface FavoritesListProps {
  onOpenEvent?: (eventId: string) => void;
  reloadToken?: number;
  /** The member's own by default. */
  repository?: FavoritesRepository | null;
  heading?: boolean;
}

export function FavoritesList({
  onOpenEvent,
  reloadToken = 0,
  repository: given,
  heading = true,
}: FavoritesListProps) {
  const colors = useSaltmereColors();
  const repository = useFavoritesRepository(given);
  const { events, failed, refresh } = useFavoritesList(repository, reloadToken);

  return (
    <View style={styles.list} testID="favorites-list">
      {heading && (
        <Text accessibilityRole="header" style={[SaltmereType.heading, { color: colors.text }]}>
          Saved
        </Text>
      )}
      <SavedEventNotices reloadToken={reloadToken} repository={repository} />
      {!events && !failed && (
        <ActivityIndicator color={colors.textMuted} testID="favorites-loading" />
      )}
      {failed && (
        <ListFailed
          name="favorites"
          onRetry={refresh}
          retryLabel="Try again"
          text="Couldn't load what you've saved. Check your connection and try again."
        />
      )}
      {events?.length === 0 && (
        <Text style={[SaltmereType.body, { color: colors.textMuted }]} testID="favorites-empty">
          Nothing saved yet — tap Save on an event and it will be waiting here.
        </Text>
      )}
      {events && events.length > 0 && (
        <SavedCards events={events} onOpenEvent={onOpenEvent} reloadToken={reloadToken} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: Spacing.three },
});
