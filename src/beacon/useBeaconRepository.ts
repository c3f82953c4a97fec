import { useMemberRepository } from '@/auth/useMemberRepository';
import {
  type BeaconRepository,
  createDefaultBeaconRepository,
} from '@/data/beacons/beacon-repository';

/** The signed-in member's, unless the caller has one of its own, or says that there is none. */
export function useBeaconRepository(given?: BeaconRepository | null): BeaconRepository | null {
  const own = useMemberRepository(createDefaultBeaconRepository);
  return given === undefined ? (own ?? null) : given;
}
