import { useEffect, useRef } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useTerms } from '@/auth/terms/terms-context';
import { useKeptTyping } from '@/auth/useKeptTyping';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { withTimeout } from '@/common/time-limit';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { cleanVaduvoduTitle, vaduvoduTitleProblem } from '@/data/vaduvodus/vaduvodu-title';
import { useOptionalNow } from '@/shell/now';
import { type DraftEvents } from '@/vaduvodu/collecting/useDraftEvents';
import { LINK_MAKING } from '@/vaduvodu/draft/draft-keeper';
import { sameSet, type VaduvoduReady } from '@/vaduvodu/draft/draft-rules';
import { useVaduvoduDraft, type VaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { createLink } from '@/vaduvodu/link/create-link';
import { kindToSend } from '@/vaduvodu/link/link-rules';
import { SEND_PROBLEM_TEXT, type VaduvoduSendProblem } from '@/vaduvodu/link/link-words';

/** The session's stand-in never answers, and a screen that has closed hears of no other one. */
const LONGEST_READ_MS = 30_000;

interface Needs {
  repository: VaduvoduRepository | null;
  review: DraftEvents;
  hasKinds: boolean;
  share: (url: string) => Promise<boolean>;
  /** A send has passed its checks. */
  onStart: () => void;
  /** The link has been made, though the screen may have closed. */
  onMade: (ready: VaduvoduReady) => void;
  onSignIn?: () => void;
}

export type LinkMaking = ReturnType<typeof useLinkMaking>;

/** Names the draft and turns it into a share link. */
export function useLinkMaking({
  repository,
  review,
  hasKinds,
  share,
  onStart,
  onMade,
  onSignIn,
}: Needs) {
  const draft = useVaduvoduDraft();
  const { status, user } = useAuth();
  const member = status === 'signed-in' ? user?.id : undefined;
  const terms = useTerms();
  const now = useOptionalNow();
  const tellOnceClosed = useTellOnceClosed();
  const sending = draft?.makingLink ?? false;
  const title = draft?.title ?? null;
  const kept = useKeptTyping<{ text: string; over: string | null }>('vaduvodu name');
  const typed = kept.read();
  const [nameEdit, setNameEdit] = useOwnedState(
    member,
    // Without an account they may have given it a newer name.
    typed?.over === title ? typed.text : null,
  );
  // A refusal for want of an account shows though the member counts as signed in, until that changes.
  const [problem, setProblem] = useOwnedState<VaduvoduSendProblem | null>(member, null);
  const nameText = nameEdit ?? title ?? '';

  function typeName(text: string | null) {
    setNameEdit(text);
    kept.keep(text === null ? undefined : { text, over: title });
  }

  function keepName() {
    if (nameEdit === null || vaduvoduTitleProblem(nameEdit)) return;
    draft?.setTitle(cleanVaduvoduTitle(nameEdit));
    typeName(null);
  }

  function fail(found: VaduvoduSendProblem) {
    setProblem(found);
    tellOnceClosed(SEND_PROBLEM_TEXT[found]);
  }

  /** Who looks at the screen when an answer comes. */
  const viewer = useRef<string>(undefined);
  useEffect(() => {
    viewer.current = member;
    return () => {
      viewer.current = undefined;
    };
  }, [member]);

  async function offerLink(url: string) {
    if (await share(url)) draft?.markReadyHandedOff(url);
  }

  async function makeLink(from: VaduvoduDraft, backend: VaduvoduRepository) {
    const sentAt = (now ?? new Date()).toISOString();
    const reading = await withTimeout(review.readAgain(), LONGEST_READ_MS);
    const { eventIds, lostLinkSince, madeIds, sent } = from.latest();
    const events = reading.events.filter(({ id }) => eventIds.includes(id));
    // The member has taken them all out, or finished the Vaduvodu.
    if (events.length === 0 && reading.events.length > 0) return;
    const since = lostLinkSince ?? sentAt;
    const link = await createLink(backend, events, {
      kind: kindToSend(hasKinds, from.kind, events.length),
      lost: { since, earlierIds: [...madeIds, sent?.id] },
      again: lostLinkSince !== null,
    });
    if (typeof link === 'string') {
      from.setLostLinkSince(link === 'failed' ? since : null);
      return fail(link);
    }
    // The link shows only while the draft holds exactly its events.
    review.takeOutUnlisted(reading);
    from.setReady({ ...link, sentAt, memberId: member });
    onMade(from.latest().ready!);
    if (viewer.current !== member || !sameSet(link.eventIds, from.latest().eventIds)) return;
    // A sheet that never answers must not hold back the next link.
    void offerLink(link.url).catch(() => fail('failed'));
  }

  function send() {
    if (sending || !draft || !repository) return;
    keepName();
    if (vaduvoduTitleProblem(nameText)) return setProblem('name');
    if (member === undefined) return setProblem('sign-in');
    if (cleanVaduvoduTitle(nameText) !== null && !terms.ensureAccepted()) return;
    setProblem(null);
    onStart();
    void draft.join(LINK_MAKING, () => makeLink(draft, repository).catch(() => fail('failed')));
  }

  return {
    nameText,
    editName(text: string) {
      typeName(text);
      // The Vaduvodu that is being made gets its name as soon as it is there.
      if (sending && !vaduvoduTitleProblem(text)) draft?.setTitle(cleanVaduvoduTitle(text));
      if (problem === 'name') setProblem(null);
    },
    keepName,
    dropName: () => typeName(null),
    canSend: repository !== null && draft !== null && status !== 'restoring',
    sending,
    problem,
    send,
    offerLink,
    signIn() {
      // A phone's field keeps the focus.
      keepName();
      draft?.setAwaitingSignIn(true);
      onSignIn?.();
    },
  };
}
