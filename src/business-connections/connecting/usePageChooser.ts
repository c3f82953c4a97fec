/*
 * Turns a result from Facebook into a choice of Pages and then into connections. takeResult loads
 * the pending Pages, toggle changes the selection, and connectSelected or discard ends the choice.
 * The state is null when closed, 'loading' while the Pages are fetched, and an object once they
 * can be chosen. Closing goes hand in hand with a notice that says why.
 */
import { useRef, useState } from 'react';

import { type ConnectResult } from '@/business-connections/connect-links';
import { type SpokenNotice } from '@/business-connections/useSpokenNotice';
import {
  BUSINESS_CONNECTIONS_COPY as COPY,
  FAILURE_NOTICE,
  RESULT_NOTICE,
} from '@/business-connections/words/connections-words';
import { counted } from '@/common/counted';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { type Connection, type PendingPage } from '@/data/business/connection-records';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import { type ConnectionsFailure } from '@/data/business/page-service-request';

export interface ReadyChooser {
  pages: PendingPage[];
  /** Facebook’s ids. */
  selected: string[];
  /**
   * Says which request is running, so the matching button can show it.
   */
  busy: 'select' | 'discard' | null;
  problem: string | null;
}

export type PageChooser = ReturnType<typeof usePageChooser>;

interface ChooserNeeds {
  repository: BusinessConnectionsRepository;
  notices: SpokenNotice;
  announce: (text: string) => void;
  onConnected: (connections: Connection[]) => void;
  /** The Pages may be connected all the same, when only the answer was lost. */
  onConnectFailed: () => void;
}

const connectProblem = (failure: ConnectionsFailure) =>
  failure === 'not_found' ? COPY.pendingExpired : FAILURE_NOTICE[failure];

/** From the return out of Facebook to the Pages that are connected. */
export function usePageChooser({
  repository,
  notices,
  announce,
  onConnected,
  onConnectFailed,
}: ChooserNeeds) {
  const [state, setState] = useState<ReadyChooser | 'loading' | null>(null);
  // Numbers the results, so an answer fetched for an earlier one can be told apart.
  const results = useRef(0);
  const action = useOneAtATime();
  const isShown = useIsShown();
  const ready = state === 'loading' ? null : state;

  // Does nothing when the chooser is closed or loading, so a late change can't bring it back.
  const change = (changes: Partial<ReadyChooser>) =>
    setState((now) => (now && now !== 'loading' ? { ...now, ...changes } : now));

  const close: SpokenNotice['tell'] = (tone, text) => {
    setState(null);
    notices.tell(tone, text);
  };

  async function takeResult(result: ConnectResult, reconnectPageId: string | null) {
    results.current += 1;
    const turn = results.current;
    // Any result but 'choose' closes the chooser with its notice. A cancellation is information,
    // the others are problems.
    if (result !== 'choose')
      return close(result === 'cancelled' ? 'info' : 'problem', RESULT_NOTICE[result]);

    notices.setNotice(null);
    setState('loading');
    const answer = await repository.pending();
    // A newer result has taken over, or the screen is no longer shown.
    if (turn !== results.current || !isShown()) return;
    if (!answer.ok) {
      return close('problem', connectProblem(answer.failure));
    }
    const { pages, expiresAt } = answer.value;
    // No Pages and no expiry means that the pending choice is gone. With an expiry it still
    // exists, but Facebook gave no Pages.
    if (pages.length === 0)
      return close('problem', expiresAt === null ? COPY.pendingExpired : RESULT_NOTICE.no_pages);

    // Ticks the Page being reconnected, provided it can be read. With a null id nothing matches
    // and the selection starts empty.
    const own = pages.find(({ pageId, canRead }) => canRead && pageId === reconnectPageId);
    setState({ pages, selected: own ? [own.pageId] : [], busy: null, problem: null });
    announce(`${COPY.chooseHeading}. ${counted(pages.length, 'Page')} listed.`);
  }

  async function select({ pages, selected }: ReadyChooser) {
    change({ busy: 'select', problem: null });
    // Sends the ids in the order listed, not the order ticked: Pages A, B, C with C and A selected
    // give [A, C].
    const ids = pages.map(({ pageId }) => pageId).filter((id) => selected.includes(id));
    const answer = await repository.selectPending(ids);
    // Off screen, a failure is still told, while a success adds no notice.
    if (!isShown())
      return answer.ok ? undefined : notices.tell('problem', connectProblem(answer.failure));
    if (answer.ok) {
      const names = answer.value.map(({ pageName }) => pageName);
      close('info', names.length === 0 ? COPY.discarded : `Connected ${names.join(', ')}.`);
      // Called after close, so the chooser is gone before the screen opens a Page.
      onConnected(answer.value);
      return;
    }
    // Runs for each kind of failure, as the list may have changed in spite of it.
    onConnectFailed();
    const problem = connectProblem(answer.failure);
    // With the pending choice gone, trying again is useless and the card closes. Other failures
    // keep the card and its selection, so the member can press again.
    if (answer.failure === 'not_found') {
      close('problem', problem);
    } else {
      change({ busy: null, problem });
      announce(problem);
    }
  }

  async function forget() {
    change({ busy: 'discard' });
    await repository.discardPending();
    close('info', COPY.discarded);
  }

  return {
    state,
    isActing: action.isRunning,
    takeResult,
    toggle(pageId: string) {
      // Ignored while a request runs, since that request already holds its selection.
      if (!ready || ready.busy) return;
      const others = ready.selected.filter((id) => id !== pageId);
      const selected = ready.selected.includes(pageId) ? others : [...others, pageId];
      // A changed selection also clears the problem left by the last try.
      change({ selected, problem: null });
    },
    connectSelected() {
      // An empty selection is not sent.
      if (ready && ready.selected.length > 0) action.run(() => select(ready));
    },
    discard() {
      if (ready) action.run(forget);
    },
  };
}
