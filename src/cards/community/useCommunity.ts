import { useRef } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useTerms } from '@/auth/terms/TermsProvider';
import { usePublicRepository } from '@/auth/usePublicRepository';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import {
  COMMUNITY_REPORT_FAILED_NOTE,
  SPOT_FAILURE_NOTES,
  spotFailure,
  type SpotState,
} from '@/cards/community/community-words';
import { useEventWork } from '@/cards/marks/useEventWork';
import { type BeaconPhoto } from '@/common/beacon-photo';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { isBeaconError } from '@/data/beacons/beacon-error';
import {
  type CommunityRepository,
  type CommunitySignals,
  createDefaultCommunityRepository,
} from '@/data/community/community-repository';

export interface CommunityList {
  of: (eventId: string) => CommunitySignals | null;
  loadFailed: boolean;
  reporting: (eventId: string) => boolean;
  /** Until the next report, or a reading that has it. */
  reportFailed: (eventId: string) => boolean;
  /** Reports that the event is not happening, or takes the report back. */
  setNotHappening: (eventId: string, active: boolean) => void;
  spotState: (eventId: string) => SpotState;
  spot: (eventId: string, photo: BeaconPhoto) => void;
  reload: () => void;
}

export function useCommunityRepository(
  createRepository: typeof createDefaultCommunityRepository = createDefaultCommunityRepository,
): CommunityRepository | undefined {
  return usePublicRepository(createRepository);
}

const isTermsRefusal = (problem: unknown) =>
  isBeaconError(problem) && problem.failure === 'terms-required';

interface Report {
  /** Readings asked for after this know of it. */
  doneAt?: number;
  failed?: FailedChange<CommunitySignals>;
}

/** What members say of the events of a list, and the member's own part in it. */
export function useCommunityList(
  repository: CommunityRepository | undefined,
  eventIds: readonly string[],
  refresh?: unknown,
): CommunityList {
  const member = useAuth().user?.id;
  const { requireAcceptance } = useTerms();
  const tellOnceClosed = useTellOnceClosed();
  const reports = useEventWork<Report | 'sending'>(member);
  const spots = useEventWork<SpotState>(member);
  const clock = useRef(0);

  const key = [...new Set(eventIds)].sort().join(',');
  const load = useKeyedLoad({
    owner: repository,
    key: repository && key !== '' ? key : null,
    refresh,
    read: async () => {
      const askedAt = ++clock.current;
      const signals = await repository!.readSignals(key.split(','));
      return { askedAt, signals: new Map(signals.map((each) => [each.eventId, each])) };
    },
  });
  const answer = load.value;
  const of = (eventId: string) => answer?.signals.get(eventId) ?? null;

  /** For what failed once its page had closed: whether it is there all the same. */
  const shows = (eventId: string, isMadeIn: (signals: CommunitySignals) => boolean) => async () =>
    (await repository!.readSignals([eventId])).some(isMadeIn);

  return {
    of,
    loadFailed: load.failed,
    reporting: (eventId) => {
      const report = reports.of(eventId);
      if (typeof report !== 'object') return report === 'sending';
      // The counts follow with the next reading: until then a second press would say the same again.
      return load.loading && (report.doneAt ?? 0) > (answer?.askedAt ?? 0);
    },
    reportFailed: (eventId) => {
      const report = reports.of(eventId);
      return typeof report === 'object' && failureToSay(report.failed, of(eventId)) !== null;
    },
    setNotHappening: (eventId, active) => {
      if (!repository) return;
      reports.start(eventId, 'sending', async () => {
        try {
          await repository.setNotHappening(eventId, active);
        } catch (problem) {
          if (isTermsRefusal(problem)) requireAcceptance();
          const says = COMMUNITY_REPORT_FAILED_NOTE;
          const isMadeIn = (signals: CommunitySignals) => signals.iReportedNotHappening === active;
          tellOnceClosed(says, shows(eventId, isMadeIn));
          load.reload();
          return { failed: { says, isMadeIn } };
        }
        const doneAt = ++clock.current;
        load.reload();
        return { doneAt };
      });
    },
    spotState: (eventId) => spots.of(eventId) ?? 'idle',
    spot: (eventId, photo) => {
      if (!repository) return;
      reports.forget(eventId);
      spots.start(eventId, 'sending', async () => {
        try {
          await repository.spot(eventId, photo);
        } catch (problem) {
          const failure = isBeaconError(problem) ? problem.failure : undefined;
          if (failure === 'terms-required') requireAcceptance();
          const state = spotFailure(failure);
          const says = SPOT_FAILURE_NOTES[state];
          const isSent = ({ mySighting }: CommunitySignals) => mySighting !== 'none';
          if (says) tellOnceClosed(says, shows(eventId, isSent));
          load.reload();
          return state;
        }
        load.reload();
        return 'sent';
      });
    },
    reload: load.reload,
  };
}

export interface EventCommunity {
  signals: CommunitySignals | null;
  loadFailed: boolean;
  reporting: boolean;
  reportFailed: boolean;
  setNotHappening: (active: boolean) => void;
  spotState: SpotState;
  spot: (photo: BeaconPhoto) => void;
  reload: () => void;
}

export function useEventCommunity(
  repository: CommunityRepository | undefined,
  eventId: string,
): EventCommunity {
  const list = useCommunityList(repository, [eventId]);
  return {
    signals: list.of(eventId),
    loadFailed: list.loadFailed,
    reporting: list.reporting(eventId),
    reportFailed: list.reportFailed(eventId),
    setNotHappening: (active) => list.setNotHappening(eventId, active),
    spotState: list.spotState(eventId),
    spot: (photo) => list.spot(eventId, photo),
    reload: list.reload,
  };
}
