import { Text } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { FavoritesList } from '@/cards/saved/FavoritesList';
import { AccountPage } from '@/design/AccountPage';
import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface SavedEventsScreenProps {
  onBack: () => void;
  onOpenEvent: (eventId: string) => void;
  reloadToken: number;
}

export function SavedEventsScreen({ onBack, onOpenEvent, reloadToken }: SavedEventsScreenProps) {
  const colors = useSaltmereColors();
  const { status } = useAuth();
  return (
    <AccountPage
      backLabel="Account"
      onBack={onBack}
      subtitle="What you've saved, soonest first."
      testID="saved-events-screen"
      title="Saved Events"
    >
      {status === 'signed-out' ? (
        <Text
          style={[SaltmereType.body, { color: colors.textMuted }]}
          testID="saved-events-signed-out"
        >
          {"Sign in on Account to see what you've saved."}
        </Text>
      ) : (
        <FavoritesList heading={false} onOpenEvent={onOpenEvent} reloadToken={reloadToken} />
      )}
    </AccountPage>
  );
}
