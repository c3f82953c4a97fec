import { AT_ONCE } from '@/common/changes-under-way';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type BeaconReading } from '@/data/beacons/beacon-reading';
import { type BeaconRepository, type MyBeacon } from '@/data/beacons/beacon-repository';

export interface MyBeaconsState {
  /** Null until the first answer. A later load that fails leaves it as it is. */
  beacons: MyBeacon[] | null;
  failed: boolean;
  refresh: () => void;
}

/** What is known of a Vedude's event. */
export interface BeaconIdentity {
  event: string;
  date: string | null;
  place: string | null;
}

export type BeaconIdentities = ReadonlyMap<string, BeaconIdentity>;

export interface BeaconHistory extends MyBeaconsState {
  /** By submission id. Empty until every read for this very list has ended. */
  identities: BeaconIdentities;
}

const NO_IDENTITIES: BeaconIdentities = new Map();

const READ_STATUSES = ['ready', 'needs-info', 'confirmed', 'live'];

export function useMyBeacons(repository: BeaconRepository | null, reloadToken = 0): MyBeaconsState {
  const { value, failed, reload } = useKeyedLoad({
    owner: repository,
    key: repository && 'mine',
    refresh: reloadToken,
    read: () => repository!.listMine(),
  });
  return { beacons: value ?? null, failed, refresh: reload };
}

export function useBeaconHistory(
  repository: BeaconRepository | null,
  reloadToken = 0,
): BeaconHistory {
  const list = useMyBeacons(repository, reloadToken);
  const { value } = useKeyedLoad({
    owner: list.beacons,
    key: list.beacons && 'identities',
    read: () => readIdentities(repository!, list.beacons!),
  });
  return { ...list, identities: value ?? NO_IDENTITIES };
}

/** The list has waited for what is being confirmed: no name waits for it again. */
async function readIdentities(repository: BeaconRepository, beacons: readonly MyBeacon[]) {
  const found = await Promise.all(
    beacons
      .filter(({ status }) => READ_STATUSES.includes(status))
      .map(async ({ id }) => {
        const identity = identityOf(await repository.readBeacon(id, AT_ONCE).catch(() => null));
        return identity ? [[id, identity] as const] : [];
      }),
  );
  return new Map(found.flat());
}

function identityOf(reading: BeaconReading | null): BeaconIdentity | null {
  const { event, date = null, place = null } = reading?.confirmed ?? reading?.facts ?? {};
  return event ? { event, date, place } : null;
}
