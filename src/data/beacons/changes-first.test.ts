/*
 * Checks that listMine and readBeacon each come after a confirmation still under way, which covers
 * both keys that confirmBeacon remembers it under.
 */
import { createSupabaseBeaconRepository } from '@/data/beacons/beacon-repository';
import { itReadsAfterChanges } from '@test/changes-first';

const CONFIRMED = {
  event: 'Trivia',
  date: '2026-03-06',
  place: 'Pier',
  startTime: null,
  endTime: null,
};

itReadsAfterChanges(createSupabaseBeaconRepository, [
  ['confirm_beacon', (to) => to.confirmBeacon('b', CONFIRMED), (to) => to.listMine()],
  ['confirm_beacon', (to) => to.confirmBeacon('b', CONFIRMED), (to) => to.readBeacon('b')],
]);
