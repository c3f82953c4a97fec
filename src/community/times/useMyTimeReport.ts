import { useTerms } from '@/auth/terms/terms-context';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { TIME_REPORT_PROBLEM } from '@/community/times/time-report-rules';
import { useEventWork } from '@/community/useEventWork';
import {
  type TimeReport,
  TimeReportError,
  type TimeReportRepository,
} from '@/data/community/time-report-repository';

/** What a member can say of a time: the repository’s three changes. */
export type TimeWord = 'report' | 'confirm' | 'dispute';

interface Sending {
  busy?: boolean;
  sent?: boolean;
  problem?: string;
}

/** Neither dismissed nor superseded. */
const stands = (report: TimeReport | null | undefined) =>
  report?.status === 'pending' || report?.status === 'accepted';

/** Sends a word. After a lost answer, the member’s report tells whether it arrived. */
async function send(
  repository: TimeReportRepository,
  eventId: string,
  word: TimeWord,
  localStart: string,
): Promise<void> {
  try {
    await repository[word](eventId, localStart);
  } catch (error) {
    if (error instanceof TimeReportError && error.failure !== 'unavailable') throw error;
    const held = await repository.myReport(eventId).catch(() => null);
    const isOfThisTime = stands(held) && held?.localStart === localStart;
    if (!isOfThisTime || (held?.disputing === true) !== (word === 'dispute')) throw error;
  }
}

/** One member’s word on when one event starts. */
export function useMyTimeReport(
  repository: TimeReportRepository | undefined,
  eventId: string,
  sheetIsOpen: boolean,
  onChanged?: () => void,
) {
  const { requireAcceptance } = useTerms();
  const tellOncePageClosed = useTellOnceClosed();
  const tellOnceSheetClosed = useTellOnceClosed(sheetIsOpen);
  const [said, setSaid] = useOwnedState<{ word: TimeWord; localStart: string } | null>(
    repository,
    null,
  );
  // Each word starts a new reading, which drops the one before: that may not know of it.
  const read = useKeyedLoad({
    owner: repository,
    key: repository ? eventId : null,
    refresh: said,
    read: () => repository!.myReport(eventId),
  });
  const justSaid = said && (read.loading || read.failed);
  const answering = useEventWork<Sending>(repository);
  const reporting = useEventWork<Sending>(repository);

  /** Resolves to whether the backend took it. */
  async function say(word: TimeWord, localStart: string): Promise<boolean> {
    if (!repository) return false;
    const work = word === 'report' ? reporting : answering;
    const outcome = await work.start(eventId, { busy: true }, () =>
      send(repository, eventId, word, localStart).then(
        () => {
          setSaid({ word, localStart });
          onChanged?.();
          return { sent: true };
        },
        (error: unknown) => {
          const failure = error instanceof TimeReportError ? error.failure : 'unavailable';
          if (failure === 'terms-required') requireAcceptance();
          if (failure === 'not-eligible' && word !== 'report') onChanged?.();
          const problem = TIME_REPORT_PROBLEM[failure];
          // Only its sheet shows why a report failed.
          const tellOnceClosed = word === 'report' ? tellOnceSheetClosed : tellOncePageClosed;
          tellOnceClosed(problem);
          return { problem };
        },
      ),
    );
    return outcome?.sent === true;
  }

  return {
    /** Unless it was dismissed or superseded. */
    report: justSaid
      ? { localStart: said.localStart, disputing: said.word === 'dispute' }
      : stands(read.value)
        ? read.value!
        : null,
    /** The last thing that the member said on this page. */
    done: said?.word,
    answering: answering.of(eventId) ?? {},
    reporting: reporting.of(eventId) ?? {},
    say,
  };
}

export type MyTimeReport = ReturnType<typeof useMyTimeReport>;
