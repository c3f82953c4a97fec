/*
 * Lays out the intro's body: why the last pick failed, the terms if they still stand in the way, a
 * tip for the photo, and the member's earlier submissions, which open through `flow`.
 */
import { TermsAcceptanceCard } from '@/auth/terms/TermsAcceptanceCard';
import { Column } from '@/beacon/Column';
import { BeaconWorkQueue } from '@/beacon/mine/BeaconWorkQueue';
import { PickNotice } from '@/beacon/views/PickNotice';
import { usePhotosAllowed } from '@/beacon/views/usePhotosAllowed';
import { type ViewProps } from '@/beacon/views/view-props';
import { Text } from '@/design/Text';

export function IntroView({
  state: { notice },
  flow,
  history,
  ways,
  openSettings,
}: ViewProps<'intro'>) {
  // The same hook decides in the intro's header whether a member can pick a photo, so the card and
  // those choices change together.
  const photosAllowed = usePhotosAllowed();
  return (
    <Column testID="beacon-intro">
      <PickNotice notice={notice} openSettings={openSettings} />
      {!photosAllowed && <TermsAcceptanceCard />}
      <Text color="textMuted" type="body">
        {"Get the whole flyer in frame if you can. It doesn't have to be perfect."}
      </Text>
      <BeaconWorkQueue
        beacons={history.beacons}
        failed={history.failed}
        identities={history.identities}
        onOpen={flow.openBeacon}
        onViewAll={ways.onViewMyBeacons}
      />
    </Column>
  );
}
