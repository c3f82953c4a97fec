import { type BeaconFacts, type BeaconReading, toFacts } from '@/data/beacons/beacon-reading';
import { type BeaconRepository } from '@/data/beacons/beacon-repository';

/** What was read from a flyer: nothing but what is given. */
export function readFacts(found: Partial<BeaconFacts> = {}): BeaconFacts {
  return { ...toFacts({})!, ...found };
}

export function readingOf(status: string, more: Partial<BeaconReading> = {}): BeaconReading {
  return { status, facts: null, confirmed: null, ...more };
}

/** A repository that takes everything, and whose flyers are still being read. */
export function fakeBeacons() {
  type Fake = jest.Mocked<BeaconRepository>;
  return {
    createSubmission: jest.fn(async () => 'sent'),
    uploadPhoto: jest.fn(async () => {}),
    readBeacon: jest.fn(async () => readingOf('reading')),
    confirmBeacon: jest.fn(async () => 'confirmed'),
    photoSource: jest.fn(async (id: string) => ({ uri: `stored:${id}`, headers: {} })),
    listMine: jest.fn(async () => []),
    submitTypedBeacon: jest.fn(async () => ({ ok: false, refusal: 'unavailable' })),
    listedAt: jest.fn(async () => []),
  } as unknown as Fake;
}
