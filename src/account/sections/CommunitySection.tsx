/*
 * Puts the member's own Beacons, the credit settings and the hidden members under one heading. The
 * Beacons are loaded here and summed up by beaconRowState for the row, while the other two parts
 * receive just the reloadToken and look after themselves.
 */
import { AccountRow } from '@/account/AccountRow';
import { beaconRowState } from '@/account/row-states';
import { RowGroup } from '@/account/sections/RowGroup';
import { useMyBeacons } from '@/beacon/useBeaconHistory';
import { useBeaconRepository } from '@/beacon/useBeaconRepository';
import { HiddenBeaconMembers } from '@/community/provenance/HiddenBeaconMembers';
import { BeaconCreditSettings } from '@/community/signals/BeaconCreditSettings';
import { type BeaconRepository } from '@/data/beacons/beacon-repository';
import { Section } from '@/design/parts/Section';

interface CommunitySectionProps {
  onOpen: (path: string) => void;
  /**
   * Shared by the Beacon list and both components below the row, so one new value reaches all
   * three.
   */
  reloadToken: number;
  beaconRepository?: BeaconRepository | null;
}

/** What the member has shared with everybody. */
export function CommunitySection({ onOpen, reloadToken, beaconRepository }: CommunitySectionProps) {
  // The row stays usable without these results: while there is no list, or after a failure, it
  // loses its state line but still opens the Beacons.
  const { beacons, failed } = useMyBeacons(useBeaconRepository(beaconRepository), reloadToken);
  return (
    <Section title="Community">
      <RowGroup>
        <AccountRow
          detail="Events you've shared with the community"
          first
          hint="Opens the Beacons you've shared with the community"
          onPress={() => onOpen('/account/my-beacons')}
          state={beacons && !failed ? beaconRowState(beacons) : null}
          testID="account-my-beacons"
          title="My Beacons"
        />
      </RowGroup>
      <BeaconCreditSettings reloadToken={reloadToken} />
      <HiddenBeaconMembers reloadToken={reloadToken} />
    </Section>
  );
}
