/*
 * Reads the member's standing, sends their acceptance and decides when the sheet is open. An
 * effect reads at each new repository or reload, and its answer, the acceptance and the asking are
 * each stored with the repository they belong to. The render then uses only what belongs to the
 * present one, so a change of member needs no clearing. Refs carry what late answers must check,
 * since their closures still hold the values of an older render.
 */
import { useEffect, useRef, useState } from 'react';

import { type TermsContextValue, type TermsStanding } from '@/auth/terms/terms-context';
import { useMemberRepository } from '@/auth/useMemberRepository';
import { withTimeout } from '@/common/time-limit';
import { type AccessTokenGetter } from '@/data/backend/backend-request';
import {
  TERMS_URL,
  TermsChangedError,
  type TermsRepository,
  type TermsStatus,
} from '@/data/members/terms-repository';

export const TERMS_TIME_LIMIT_MS = 15_000;

const TERMS_UPDATED =
  'The Terms of Use have just been updated. Read the new version, then accept it.';
const NOT_SENT = 'That didn’t go through. Check your connection and try again.';

interface TermsGate {
  terms: TermsContextValue;
  sheetVisible: boolean;
  closeSheet: () => void;
}

/**
 * Follows one member's standing at a time. Each signed-in member has a repository of their own, and
 * everything held here names the repository that it belongs to.
 */
export function useTermsGate(
  createRepository: (getAccessToken: AccessTokenGetter) => TermsRepository | undefined,
  openUrl: (url: string) => Promise<void>,
): TermsGate {
  const repository = useMemberRepository(createRepository);

  // Undefined means no answer yet; an entry without a status means that the read failed.
  const [last, setLast] = useState<{ of: TermsRepository; status?: TermsStatus }>();
  const [reloads, setReloads] = useState(0);
  const [rereading, setRereading] = useState(false);
  const [acceptance, setAcceptance] = useState<{
    of: TermsRepository;
    sending?: boolean;
    problem?: string;
  }>();
  // Names who is being asked rather than just that somebody is, so the sheet doesn't carry over to
  // the next member.
  const [askedBy, setAskedBy] = useState<TermsRepository>();

  const repositoryNow = useRef<TermsRepository>(undefined);
  // The latest read, so that an accepted answer can drop it from outside the effect.
  const readNow = useRef<{ dropped: boolean }>(undefined);
  // Set at once, unlike state, so a second press before the next render is stopped too.
  const sendingFor = useRef<TermsRepository>(undefined);

  useEffect(() => {
    if (!repository) return;
    repositoryNow.current = repository;
    return () => {
      repositoryNow.current = undefined;
    };
  }, [repository]);

  useEffect(() => {
    if (!repository) return;
    const read = { dropped: false };
    readNow.current = read;
    // A failure or a timeout comes here without a status, and replaces even an earlier "accepted"
    // with "failed".
    const settle = (status?: TermsStatus) => {
      if (read.dropped) return;
      setLast({ of: repository, status });
      setRereading(false);
      // Whoever was asked for nothing is not asked again when something else reads the standing.
      if (status?.accepted) setAskedBy(undefined);
    };
    withTimeout(repository.readMyStatus(), TERMS_TIME_LIMIT_MS).then(settle, () => settle());
    return () => {
      read.dropped = true;
    };
  }, [repository, reloads]);

  const own = repository && last?.of === repository ? last : undefined;
  const standing = standingOf(repository, own);
  const asking = repository !== undefined && askedBy === repository;
  const ownAcceptance = acceptance && acceptance.of === repository ? acceptance : undefined;

  // Leaves the last answer in place, so the standing doesn't fall back to "checking". The new
  // count makes the effect drop the read under way and begin another.
  const reload = () => {
    setReloads((count) => count + 1);
    setRereading(true);
  };

  // An old problem is cleared, but not an acceptance under way: the button would look ready while
  // presses did nothing.
  const ask = () => {
    if (!repository) return;
    if (!ownAcceptance?.sending) setAcceptance(undefined);
    setAskedBy(repository);
  };

  // Sends the version that was last read, so without a successful read there is nothing to accept.
  // A second call for the same member ends here while the first is open; another member's may go
  // out.
  const accept = async () => {
    const version = own?.status?.currentVersion;
    if (!repository || version === undefined || sendingFor.current === repository) return;
    sendingFor.current = repository;
    setAcceptance({ of: repository, sending: true });
    const sent = withTimeout(repository.accept(version), TERMS_TIME_LIMIT_MS).finally(() => {
      // By now another member may be sending, and their mark has to stay.
      if (sendingFor.current === repository) sendingFor.current = undefined;
    });
    let problem: string | undefined;
    try {
      const answer = await sent;
      // The member has changed or the gate is gone, so the answer concerns nobody here.
      if (repositoryNow.current !== repository) return;
      // A read that began before the acceptance knows less than its answer.
      if (readNow.current) readNow.current.dropped = true;
      setLast({ of: repository, status: answer });
      setRereading(false);
      setAskedBy(undefined);
    } catch (failure) {
      if (repositoryNow.current !== repository) return;
      const changed = failure instanceof TermsChangedError;
      problem = changed ? TERMS_UPDATED : NOT_SENT;
      // The version in hand is out of date, and only a new read brings the one to accept.
      if (changed) reload();
    }
    // Ends the sending in both cases, and after a success leaves no problem.
    setAcceptance({ of: repository, problem });
  };

  return {
    terms: {
      standing,
      reading: repository !== undefined && (!own || rereading),
      asking,
      accepting: ownAcceptance?.sending === true,
      acceptProblem: ownAcceptance?.problem,
      accept: () => void accept(),
      reload,
      ensureAccepted: () => {
        if (standing === 'accepted' || standing === 'not-needed') return true;
        // While "checking", a read is already under way, so only a failed one is started again.
        if (standing === 'failed') reload();
        ask();
        return false;
      },
      requireAcceptance: () => {
        reload();
        ask();
      },
      openTerms: () => void openUrl(TERMS_URL).catch(() => {}),
    },
    sheetVisible: asking && standing !== 'accepted' && standing !== 'not-needed',
    closeSheet: () => setAskedBy(undefined),
  };
}

function standingOf(
  repository: TermsRepository | undefined,
  last: { status?: TermsStatus } | undefined,
): TermsStanding {
  // The order matters: a missing repository, a missing answer and an answer without a status are
  // ruled out before the status is read.
  if (!repository) return 'not-needed';
  if (!last) return 'checking';
  if (!last.status) return 'failed';
  return last.status.accepted ? 'accepted' : 'needed';
}
