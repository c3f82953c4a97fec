/*
 * Frames the member's going list as an account page and picks its body by sign-in status.
 * Signed-out visitors get a note, and the others get GoingList, which does the reading and
 * removing with the repository made here.
 */
import { useAuth } from '@/auth/AuthProvider';
import { GOING_LIST_SIGNED_OUT, GOING_LIST_SUBTITLE } from '@/cards/going/going-words';
import { GoingList, NothingYet } from '@/cards/going/GoingList';
import { useGoingRepository } from '@/cards/going/useGoing';
import { type createDefaultGoingRepository } from '@/data/marks/going-repository';
import { AccountPage } from '@/design/AccountPage';
import { PageNote } from '@/design/notices/PageNote';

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
  const { status } = useAuth();
  const repository = useGoingRepository(createRepository);

  function body() {
    if (status === 'signed-out') {
      return <PageNote testID="going-events-signed-out" text={GOING_LIST_SIGNED_OUT} />;
    }
    // Without a repository a signed-in member sees the empty note. While the status is neither
    // signed in nor signed out, GoingList is shown even with an undefined repository.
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
