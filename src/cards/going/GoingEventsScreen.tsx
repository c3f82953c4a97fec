import { Text } from 'react-native';

import { useAuth } from '@/auth/AuthProvider';
import { GOING_LIST_SIGNED_OUT, GOING_LIST_SUBTITLE } from '@/cards/going/going-words';
import { GoingList, NothingYet } from '@/cards/going/GoingList';
import { useGoingRepository } from '@/cards/going/useGoing';
import { type createDefaultGoingRepository } from '@/data/going-repository';
import { AccountPage } from '@/design/AccountPage';
import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface GoingEventsScreenProps {
  onBack: () => void;
  onOpenEvent: (eventId: string) => void;
  reloadToken: number;
  createRepository?: typeof createDefaultGoingRepository;
}

export function GoingEventsScreen({
  onBack,
  onOpenEvent,
  reloadToken,
  createRepository,
}: GoingEventsScreenProps) {
  const colors = useSaltmereColors();
  const { status } = useAuth();
  const repository = useGoingRepository(createRepository);

  function body() {
    if (status === 'signed-out') {
      return (
        <Text
          style={[SaltmereType.body, { color: colors.textMuted }]}
          testID="going-events-signed-out"
        >
          {GOING_LIST_SIGNED_OUT}
        </Text>
      );
    }
    if (status === 'signed-in' && !repository) return <NothingYet />;
    return (
      <GoingList onOpenEvent={onOpenEvent} reloadToken={reloadToken} repository={repository} />
    );
  }

  return (
    <AccountPage
      backLabel="Account"
      onBack={onBack}
      subtitle={GOING_LIST_SUBTITLE}
      testID="going-events-screen"
      title="Going"
    >
      {body()}
    </AccountPage>
  );
}
