/*
 * Gives tests sample answers to a typed beacon and a mock repository that returns them. The
 * answers share one default result, whose fields a test overrides as it needs.
 */
import { type BeaconHold, type BeaconReading } from '@/data/beacons/beacon-reading';
import {
  type TypedBeaconAnswer,
  type TypedBeaconListing,
  type TypedBeaconResult,
  type TypedBeaconSubmission,
} from '@/data/beacons/typed-beacon';

export const LISTING: TypedBeaconListing = {
  id: 'trivia',
  title: 'Trivia Night!',
  date: '2026-03-14',
  startTime: '19:00',
  endTime: null,
};

export function accepted(result: Partial<TypedBeaconResult> = {}): TypedBeaconAnswer {
  return {
    ok: true,
    result: {
      submissionId: 'mine',
      status: 'published',
      eventId: 'event',
      created: true,
      hold: null,
      closerLook: false,
      venueId: null,
      ...result,
    },
  };
}

export const PUBLISHED = accepted();

/**
 * A held beacon has no event, so the default id is cleared. `result` comes last and can override
 * even the hold.
 */
export function held(hold: BeaconHold, result: Partial<TypedBeaconResult> = {}) {
  return accepted({ status: 'held', eventId: null, hold, ...result });
}

/** Publishes whatever is posted, until a test says otherwise. */
export function typedRepository(listed: TypedBeaconListing[] = []) {
  // The mocks are new at each call, but `PUBLISHED` is one shared object and must not be changed.
  return {
    submitTypedBeacon: jest.fn(async (_submission: TypedBeaconSubmission) => PUBLISHED),
    listedAt: jest.fn(async (_venueId: string, _date: string) => listed),
    readBeacon: jest.fn(async (_submissionId: string): Promise<BeaconReading | null> => null),
  };
}
