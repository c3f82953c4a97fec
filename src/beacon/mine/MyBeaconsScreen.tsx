/*
 * Puts the member's Beacons on an account page and picks what its body shows from the sign-in
 * status and the repository. The page frame owns the scroll view, so the scroll window is measured
 * here and handed down through the body to the list. The back link and title stay in place
 * whatever the body shows.
 */
import { useAuth } from '@/auth/AuthProvider';
import { type OpenBeacon } from '@/beacon/mine/BeaconRow';
import { MyBeaconsHistory } from '@/beacon/mine/MyBeaconsHistory';
import { useBeaconHistory } from '@/beacon/useBeaconHistory';
import { useBeaconRepository } from '@/beacon/useBeaconRepository';
import { type ListWindow } from '@/cards/list/list-layout';
import { useListWindow } from '@/cards/list/useListWindow';
import { type BeaconRepository } from '@/data/beacons/beacon-repository';
import { AccountPage } from '@/design/AccountPage';
import { Loading } from '@/design/Loading';
import { PageNote } from '@/design/notices/PageNote';

interface MyBeaconsScreenProps {
  onBack: () => void;
  onOpenBeacon: OpenBeacon;
  /**
   * Handed to the history hook; a new value makes it list the Beacons again.
   */
  reloadToken: number;
  repository?: BeaconRepository | null;
}

export function MyBeaconsScreen({ onBack, ...body }: MyBeaconsScreenProps) {
  // The listeners must go on the page's scroll view, or the window would not follow the scrolling
  // and far rows would not get their photos.
  const { window, listeners } = useListWindow();
  return (
    <AccountPage
      backLabel="Account"
      backTestID="my-beacons-back"
      onBack={onBack}
      scrollProps={listeners}
      subtitle="Every Vedude you've dropped. Only you can see these."
      testID="my-beacons-screen"
      title="My Beacons"
    >
      <Body {...body} window={window} />
    </AccountPage>
  );
}

function Body({
  onOpenBeacon,
  reloadToken,
  repository: given,
  window,
}: Omit<MyBeaconsScreenProps, 'onBack'> & { window: ListWindow }) {
  const { status } = useAuth();
  // Passes null until the member is signed in, even when a repository was given. Both hooks stand
  // above the early returns because React needs them to run in the same order on each render.
  const repository = useBeaconRepository(status === 'signed-in' ? given : null);
  const history = useBeaconHistory(repository, reloadToken);

  if (status === 'restoring') return <Loading />;
  if (status === 'signed-out') {
    return (
      <PageNote testID="my-beacons-signed-out" text="Sign in on Account to see your Beacons." />
    );
  }
  if (!repository) {
    return <PageNote text="Vedude isn't available in this build of Saltmere." />;
  }
  return (
    <MyBeaconsHistory
      history={history}
      onOpen={onOpenBeacon}
      repository={repository}
      window={window}
    />
  );
}
