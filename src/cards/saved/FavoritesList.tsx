/*
 * Shows a member's saved events together with notices about those cancelled or postponed. One
 * repository feeds both the notices and the list, and one reload token is handed to the notices,
 * the list and the cards so that they refresh together. The list's events and failed flag decide
 * between spinner, error, empty note and cards.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { type ListWindow } from '@/cards/list/list-layout';
import { SavedCards } from '@/cards/saved/SavedCards';
import { SavedEventNotices } from '@/cards/saved/SavedEventNotices';
import { useFavoritesRepository } from '@/cards/saved/useFavorites';
import { useFavoritesList } from '@/cards/saved/useFavoritesList';
import { type FavoritesRepository } from '@/data/marks/favorites-repository';
import { ListFailed } from '@/design/notices/ListFailed';
import { PageNote } from '@/design/notices/PageNote';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface FavoritesListProps {
  onOpenEvent?: (eventId: string) => void;
  reloadToken?: number;
  /** The member's own by default. */
  repository?: FavoritesRepository | null;
  /**
   * Turn this off where the surrounding page already has a title, as the saved events screen does.
   */
  heading?: boolean;
  window?: ListWindow;
}

export function FavoritesList({
  onOpenEvent,
  reloadToken = 0,
  repository: given,
  heading = true,
  window,
}: FavoritesListProps) {
  const colors = useSaltmereColors();
  const repository = useFavoritesRepository(given);
  // Events stay undefined until there is something to tell, which is not the same as an empty
  // array. Refresh is what the retry button calls; it does not touch the notices, which load by
  // themselves.
  const { events, failed, refresh } = useFavoritesList(repository, reloadToken);

  // The conditions are not exclusive: after a failed reload, failed can be true while earlier
  // events are still held, so the error stands above the old cards. The spinner needs both to be
  // missing.
  return (
    <View style={styles.list} testID="favorites-list">
      {heading && (
        <Text accessibilityRole="header" type="heading">
          Saved
        </Text>
      )}
      <SavedEventNotices reloadToken={reloadToken} repository={repository} />
      {!events && !failed && (
        <ActivityIndicator
          aria-label="Loading"
          color={colors.textMuted}
          testID="favorites-loading"
        />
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
        <PageNote
          testID="favorites-empty"
          text="Nothing saved yet — tap Save on an event and it will be waiting here."
        />
      )}
      {events && events.length > 0 && (
        <SavedCards
          events={events}
          onOpenEvent={onOpenEvent}
          reloadToken={reloadToken}
          window={window}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: Spacing.three },
});
