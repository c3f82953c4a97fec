import { useEffect, useRef, useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { useTerms } from '@/auth/terms/terms-context';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { useOwnedState } from '@/common/hooks/useOwnedState';
import { type VaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository-type';
import { cleanVaduvoduTitle, vaduvoduTitleProblem } from '@/data/vaduvodus/vaduvodu-title';
import { useOptionalNow } from '@/shell/now';
import { type DraftEvents } from '@/vaduvodu/collecting/useDraftEvents';
import { type VaduvoduReady } from '@/vaduvodu/draft/draft-rules';
import { useVaduvoduDraft, type VaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { createLink, kindToSend } from '@/vaduvodu/link/link-rules';
import { type VaduvoduSendProblem } from '@/vaduvodu/link/link-words';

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
  const lock = useOneAtATime();
  const [sending, setSending] = useState(false);
  const [nameEdit, setNameEdit] = useOwnedState<string | null>(member, null);
  // A refusal for want of an account shows though the member counts as signed in, until that changes.
  const [problem, setProblem] = useOwnedState<VaduvoduSendProblem | null>(member, null);
  const nameText = nameEdit ?? draft?.title ?? '';

  function keepName() {
    if (nameEdit === null || vaduvoduTitleProblem(nameEdit)) return;
    draft?.setTitle(cleanVaduvoduTitle(nameEdit));
    setNameEdit(null);
  }

  /** The screen as it stands when an answer comes: null once it has closed. */
  const screen = useRef<{ viewer?: string; keepName: () => void } | null>(null);
  useEffect(() => {
    screen.current = { viewer: member, keepName };
    return () => {
      screen.current = null;
    };
  });

  async function offerLink(url: string) {
    if (await share(url)) draft?.markReadyHandedOff(url);
  }

  async function makeLink(from: VaduvoduDraft, backend: VaduvoduRepository) {
    const reading = await review.readAgain();
    const { events } = reading;
    const link = await createLink(backend, events, kindToSend(hasKinds, from.kind, events.length));
    if (typeof link === 'string') return setProblem(link);
    // The link shows only while the draft holds exactly its events.
    review.takeOutUnlisted(reading);
    screen.current?.keepName();
    from.setReady({ ...link, sentAt: (now ?? new Date()).toISOString(), memberId: member });
    onMade(from.latest().ready!);
    if (screen.current?.viewer !== member) return;
    await offerLink(link.url);
  }

  function send() {
    if (lock.isRunning() || !draft || !repository) return;
    keepName();
    if (vaduvoduTitleProblem(nameText)) return setProblem('name');
    if (member === undefined) return setProblem('sign-in');
    if (cleanVaduvoduTitle(nameText) !== null && !terms.ensureAccepted()) return;
    setSending(true);
    setProblem(null);
    onStart();
    lock.run(() =>
      makeLink(draft, repository)
        .catch(() => setProblem('failed'))
        .finally(() => setSending(false)),
    );
  }

  return {
    nameText,
    editName(text: string) {
      setNameEdit(text);
      if (problem === 'name') setProblem(null);
    },
    keepName,
    dropNameEdit: () => setNameEdit(null),
    canSend: repository !== null && draft !== null && status !== 'restoring',
    sending,
    problem,
    send,
    offerLink,
    signIn() {
      draft?.setAwaitingSignIn(true);
      onSignIn?.();
    },
  };
}
