import { useTerms } from '@/auth/terms/terms-context';
import { usePublicRepository } from '@/auth/usePublicRepository';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import {
  COMMUNITY_REPORT_FAILED_NOTE,
  SPOT_FAILURE_NOTES,
  spotFailure,
  type SpotState,
} from '@/cards/community/community-words';
import { useListReading } from '@/cards/marks/useListReading';
import { useSharedWork } from '@/cards/marks/useSharedWork';
import { type BeaconPhoto } from '@/common/beacon-photo';
import { type FailedChange, failureToSay } from '@/common/failed-change';
import { isBeaconError } from '@/data/beacons/beacon-error';
import {
  type CommunityRepository,
  type CommunitySignals,
  createDefaultCommunityRepository,
} from '@/data/community/community-repository';

export interface CommunityList {
  of: (eventId: string) => CommunitySignals | null;
  /** What `of` gives is from before the member's report, and could not be read again. */
  missesReport: (eventId: string) => boolean;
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
  failed?: FailedChange<CommunitySignals>;
}

/** What members say of the events of a list, and the member's own part in it. */
export function useCommunityList(
  repository: CommunityRepository | undefined,
  eventIds: readonly string[],
  refresh?: unknown,
): CommunityList {
  const { requireAcceptance } = useTerms();
  const tellOnceClosed = useTellOnceClosed();

  const load = useListReading(repository, eventIds, refresh, (ids) => repository!.readSignals(ids));
  const answer = load.value;
  const askedAt = answer?.askedAt ?? 0;
  const of = (eventId: string) => answer?.byEvent.get(eventId) ?? null;

  // The counts change only with a reading, on every screen that shows the event.
  const readAgain = ({ eventId }: { eventId: string }) => {
    if (eventIds.includes(eventId)) load.reload();
  };
  const reports = useSharedWork<Report>('not-happening', readAgain);
  const spots = useSharedWork<SpotState>('spotted', readAgain);

  const isReportUnread = (eventId: string) => {
    const report = reports.of(eventId);
    if (!report || report.endedAt === Infinity) return false;
    return !report.state.failed && report.endedAt > askedAt;
  };

  /** For what failed once its page had closed: whether it is there all the same. */
  const shows = (eventId: string, isMadeIn: (signals: CommunitySignals) => boolean) => async () =>
    (await repository!.readSignals([eventId])).some(isMadeIn);

  return {
    of,
    missesReport: (eventId) => load.failed && !load.loading && isReportUnread(eventId),
    reporting: (eventId) =>
      reports.of(eventId)?.endedAt === Infinity ||
      // The counts follow with the next reading: until then a second press would say the same again.
      (load.loading && isReportUnread(eventId)),
    reportFailed: (eventId) => {
      const report = reports.of(eventId);
      const isLast = report?.isOwn && report.endedAt > (spots.of(eventId)?.begunAt ?? 0);
      return isLast === true && failureToSay(report?.state.failed, of(eventId)) !== null;
    },
    setNotHappening: (eventId, active) => {
      if (!repository) return;
      void reports.start(eventId, {}, async () => {
        try {
          await repository.setNotHappening(eventId, active);
        } catch (problem) {
          if (isTermsRefusal(problem)) requireAcceptance();
          const says = COMMUNITY_REPORT_FAILED_NOTE;
          const isMadeIn = (signals: CommunitySignals) => signals.iReportedNotHappening === active;
          tellOnceClosed(says, shows(eventId, isMadeIn));
          return { failed: { says, isMadeIn } };
        }
        return {};
      });
    },
    spotState(eventId) {
      const spot = spots.of(eventId);
      if (!spot || spot.isOwn || spot.endedAt === Infinity) return spot?.state ?? 'idle';
      // Of a photo sent from another page, the next reading tells.
      return spot.state === 'sent' && spot.endedAt > askedAt ? 'sent' : 'idle';
    },
    spot: (eventId, photo) => {
      if (!repository) return;
      void spots.start(eventId, 'sending', async () => {
        try {
          await repository.spot(eventId, photo);
        } catch (problem) {
          const failure = isBeaconError(problem) ? problem.failure : undefined;
          if (failure === 'terms-required') requireAcceptance();
          const state = spotFailure(failure);
          const says = SPOT_FAILURE_NOTES[state];
          const isSent = ({ mySighting }: CommunitySignals) => mySighting !== 'none';
          if (says) tellOnceClosed(says, shows(eventId, isSent));
          return state;
        }
        return 'sent';
      });
    },
    reload: load.reload,
  };
}

export interface EventCommunity {
  /** Null too where they would contradict what the member has just reported. */
  signals: CommunitySignals | null;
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
  refresh?: unknown,
): EventCommunity {
  const list = useCommunityList(repository, [eventId], refresh);
  return {
    signals: list.missesReport(eventId) ? null : list.of(eventId),
    reporting: list.reporting(eventId),
    reportFailed: list.reportFailed(eventId),
    setNotHappening: (active) => list.setNotHappening(eventId, active),
    spotState: list.spotState(eventId),
    spot: (photo) => list.spot(eventId, photo),
    reload: list.reload,
  };
}
