import { useAuth } from '@/auth/AuthProvider';
import { useListWindow } from '@/cards/list/useListWindow';
import { FavoritesList } from '@/cards/saved/FavoritesList';
import { AccountPage } from '@/design/AccountPage';
import { Text } from '@/design/Text';

interface SavedEventsScreenProps {
  onBack: () => void;
  onOpenEvent: (eventId: string) => void;
  reloadToken: number;
}

export function SavedEventsScreen({ onBack, onOpenEvent, reloadToken }: SavedEventsScreenProps) {
  const { status } = useAuth();
  const { window, listeners } = useListWindow();
  return (
    <AccountPage
      backLabel="Account"
      onBack={onBack}
      scrollProps={listeners}
      subtitle="What you've saved, soonest first."
      testID="saved-events-screen"
      title="Saved Events"
    >
      {status === 'signed-out' ? (
        <Text color="textMuted" testID="saved-events-signed-out" type="body">
          {"Sign in on Account to see what you've saved."}
        </Text>
      ) : (
        <FavoritesList
          heading={false}
          onOpenEvent={onOpenEvent}
          reloadToken={reloadToken}
          window={window}
        />
      )}
    </AccountPage>
  );
}
