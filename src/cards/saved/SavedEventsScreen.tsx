/*
 * Frames the saved events as a page under Account, with a sign-in note in place of the list for
 * signed-out visitors. The page's scroll listeners and the list's window come from one hook, so
 * scrolling the page drives which cards the list draws.
 */
import { useAuth } from '@/auth/AuthProvider';
import { useListWindow } from '@/cards/list/useListWindow';
import { FavoritesList } from '@/cards/saved/FavoritesList';
import { AccountPage } from '@/design/AccountPage';
import { PageNote } from '@/design/notices/PageNote';

interface SavedEventsScreenProps {
  onBack: () => void;
  onOpenEvent: (eventId: string) => void;
  reloadToken: number;
}

export function SavedEventsScreen({ onBack, onOpenEvent, reloadToken }: SavedEventsScreenProps) {
  // Only "signed-out" shows the note; any other status mounts the list.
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
        <PageNote
          testID="saved-events-signed-out"
          text="Sign in on Account to see what you've saved."
        />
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
