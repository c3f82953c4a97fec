import { type RefObject } from 'react';
import { type ScrollView } from 'react-native';

import { type BeaconStanding } from '@/beacon/screen/beacon-standing';
import { type BeaconScreenState } from '@/beacon/screen/screen-state';
import { type BeaconFlow } from '@/beacon/screen/useBeaconFlow';
import { type BeaconHistory } from '@/beacon/useBeaconHistory';
import { type Instant } from '@/common/zoned-time';
import { type BeaconRepository } from '@/data/beacons/beacon-repository';

/** The ways out of the Vedude screen. One that is not given is not offered. */
export interface BeaconWays {
  onSignIn: () => void;
  onBackToFeed: () => void;
  onViewMyBeacons?: () => void;
  onOpenEvent?: (eventId: string) => void;
  onBusinessEvent?: () => void;
  onEnterDetails?: () => void;
}

/** What the view of one kind of state is given. */
export interface ViewProps<Kind extends BeaconScreenState['kind']> {
  state: Extract<BeaconScreenState, { kind: Kind }>;
  flow: BeaconFlow;
  standing: BeaconStanding;
  history: BeaconHistory;
  repository: BeaconRepository;
  ways: BeaconWays;
  openSettings: () => void;
  reduceMotion: boolean;
  scroll: RefObject<ScrollView | null>;
  now?: Instant;
}
