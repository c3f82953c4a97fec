/*
 * Turns an owner's choices into repository calls, and their outcomes into a notice, a step and a
 * fresh read of the page. Risky choices first go through `ask`; the call itself then runs under a
 * busy key through `run`. Most of the simple changes share `change`, while turning on, checking
 * and disconnecting have follow-ups of their own. A failure is usually told along with a test of
 * whether the change shows in the page after all, because a lost answer doesn't mean a lost
 * change.
 */
import { useState } from 'react';

import { noteDisconnection } from '@/business-connections/disconnections';
import { type ConnectedPage, type LoadedPage } from '@/business-connections/page/useConnectedPage';
import { placeSavedText } from '@/business-connections/place/PlaceStep';
import { useSpokenNotice } from '@/business-connections/useSpokenNotice';
import { type Surroundings } from '@/business-connections/useSurroundings';
import { FAILURE_NOTICE } from '@/business-connections/words/connections-words';
import {
  dismissConfirmation,
  importsDisconnectChoice,
  pauseConfirmation,
  removeConfirmation,
} from '@/business-connections/words/imports-line-words';
import { IMPORTS_COPY as COPY } from '@/business-connections/words/imports-words';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { type BusinessConnectionsRepository } from '@/data/business/connections-repository';
import {
  type ImportItem,
  type ImportItemStatus,
  type ImportsOverview,
  type PlaceStatus,
} from '@/data/business/imports-records';
import {
  type BusinessConnectionsResult,
  type ConnectionsFailure,
} from '@/data/business/page-service-request';
import { announceListingChange } from '@/data/events/listing-changes';
import { type ConfirmCopy } from '@/platform/dialogs/dialogs';

/** "auto" is the place step for a Page that lacks one, else the hub. */
export type PageStep = 'auto' | 'place' | 'summary' | 'hub';

/**
 * Names the work under way; items carry their id, so a card can tell its own work from another's.
 */
export type BusyKey = 'check' | 'enabled' | 'enable' | 'flyers' | 'disconnect' | `item:${string}`;

export type PageActions = ReturnType<typeof usePageActions>;

interface ActionNeeds extends Pick<Surroundings, 'announce' | 'ask'> {
  repository: BusinessConnectionsRepository;
  connectionId: string;
  page: ConnectedPage;
  firstImport: boolean;
  onDisconnected?: () => void;
}

/**
 * Whether an overview already shows what a change was meant to bring about.
 */
type Shows = (imports: ImportsOverview) => boolean;

const areOn =
  (on: boolean): Shows =>
  ({ settings }) =>
    settings.enabled === on;

/**
 * Also true when the item is gone from the overview altogether, as it may be after a removal.
 */
const isNoLonger =
  (itemId: string, status: ImportItemStatus): Shows =>
  ({ items }) =>
    !items.some((item) => item.id === itemId && item.status === status);

/** What an owner does to a Page, one thing at a time, and the step and notice that it leads to. */
export function usePageActions(needs: ActionNeeds) {
  const { repository, connectionId, page, announce, ask } = needs;
  // Read on the first render only; a later change of `firstImport` does not move the step.
  const [step, setStep] = useState<PageStep>(needs.firstImport ? 'summary' : 'auto');
  const [firstCheck, setFirstCheck] = useState({
    awaitingPlace: false,
    previousSuccessAt: null as string | null,
  });
  const [busy, setBusy] = useState<BusyKey | null>(null);
  const loaded = page.state.status === 'loaded' ? page.state : null;
  const { notice, setNotice, tell } = useSpokenNotice<LoadedPage>(announce, loaded, page.readNow);
  const action = useOneAtATime();

  // Busy is set inside the guarded callback, so a press that is not let through can't relabel the
  // work in progress. `finally` clears it even when the work rejects.
  function run(key: BusyKey, work: () => Promise<void>) {
    action.run(() => {
      setBusy(key);
      return work().finally(() => setBusy(null));
    });
  }

  /** Its answer may only have been lost. */
  function tellFailure(failure: ConnectionsFailure, isMadeIn: Shows) {
    tell(
      'problem',
      FAILURE_NOTICE[failure],
      ({ imports }) => imports !== null && isMadeIn(imports),
    );
  }

  // Reloads after success and failure alike: the first brings in the new state, the second finds
  // out whether the change was made anyway. `done` is told before that reload, so it rests on the
  // answer and not on the page.
  function change(
    key: BusyKey,
    send: () => Promise<BusinessConnectionsResult<null>>,
    done: string,
    isMadeIn: Shows,
  ) {
    run(key, async () => {
      const answer = await send();
      if (answer.ok) tell('info', done);
      else tellFailure(answer.failure, isMadeIn);
      page.reload();
    });
  }

  function confirm(copy: ConfirmCopy, destructive: boolean, onPress: () => void) {
    ask(copy.title, copy.message, [{ label: copy.confirmLabel, destructive, onPress }]);
  }

  function showHub() {
    setStep('hub');
    page.reload();
  }

  // `health` must come from the overview before the switch. Its last success is kept so that the
  // first check can tell a new success from that one: if it was T1, a read still giving T1 is not
  // done, while T2 is.
  function turnOn({ health }: ImportsOverview, place: PlaceStatus | null | undefined) {
    run('enable', async () => {
      const answer = await repository.setImportsEnabled(connectionId, true);
      if (!answer.ok) {
        tellFailure(answer.failure, areOn(true));
        // On failure the hub is shown with the problem, and its reload fetches the settings as
        // they really are.
        return showHub();
      }
      setNotice(null);
      announce(COPY.turnedOn);
      setFirstCheck({
        awaitingPlace: place === 'awaiting-review',
        previousSuccessAt: health.lastSuccessAt,
      });
      setStep('summary');
    });
  }

  // Both outcomes note the disconnection before the answer is looked at. Success puts the returned
  // connection straight into the page instead of reloading, and `onDisconnected` is called last,
  // on success alone.
  function disconnect(pageName: string, removeImported: boolean) {
    run('disconnect', async () => {
      const answer = await repository.disconnect(connectionId, { removeImported });
      // It may have arrived without its answer, so whoever shows the Page or its events asks again.
      noteDisconnection();
      if (!answer.ok) {
        // Looks at the connection and not the imports, so it works even when no overview could be
        // read; that is why `tellFailure` is not used.
        const isMadeIn = ({ connection }: LoadedPage) => connection.status === 'disconnected';
        tell('problem', FAILURE_NOTICE[answer.failure], isMadeIn);
        page.reload();
        // Out of reach, the lists could read nothing either.
        if (removeImported)
          void repository.connections().then(({ ok }) => ok && announceListingChange());
        return;
      }
      if (removeImported) announceListingChange();
      const events = removeImported
        ? 'Its events are coming down from Saltmere.'
        : 'Events already listed stay on Saltmere.';
      tell('info', `Disconnected ${pageName}. ${events}`);
      // Also discards a page read still under way, whose answer might hold the connection as it
      // was before.
      page.showConnection(answer.value);
      needs.onDisconnected?.();
    });
  }

  const setEnabled = (on: boolean, done: string) =>
    change('enabled', () => repository.setImportsEnabled(connectionId, on), done, areOn(on));

  return {
    step,
    setStep,
    firstCheck,
    busy,
    notice,
    showHub,
    turnOn,

    /** The place step has said so already. */
    placeChanged(status: PlaceStatus | null) {
      setNotice({ tone: 'info', text: placeSavedText(status) });
      showHub();
    },

    // Gives `tell` no test, since a requested check is not something the overview is compared for.
    // A refusal also skips the reload.
    checkNow: () =>
      run('check', async () => {
        const answer = await repository.checkNow(connectionId);
        if (!answer.ok) {
          // Being limited gets its own words, as the remedy is to wait.
          const tooSoon = answer.failure === 'rate_limited';
          return tell('problem', tooSoon ? COPY.checkTooSoon : FAILURE_NOTICE[answer.failure]);
        }
        tell('info', COPY.checkRequested);
        page.reload();
      }),

    askToPause: (pageName: string) =>
      confirm(pauseConfirmation(pageName), true, () => setEnabled(false, COPY.paused)),

    resume: () => setEnabled(true, COPY.resumed),

    setFlyerReading: (on: boolean) =>
      change(
        'flyers',
        () => repository.setFlyerReading(connectionId, on),
        on ? COPY.flyerTurnedOn : COPY.flyerTurnedOff,
        ({ flyerReading }) => flyerReading?.on === on,
      ),

    askToDisconnect(pageName: string, managedHere: boolean) {
      const { title, message, keepLabel, removeLabel } = importsDisconnectChoice(
        pageName,
        managedHere,
      );
      // Keeping the events is offered in either case; the destructive choice appears only when
      // there is a label for it.
      ask(title, message, [
        { label: keepLabel, onPress: () => disconnect(pageName, false) },
        ...(removeLabel
          ? [{ label: removeLabel, destructive: true, onPress: () => disconnect(pageName, true) }]
          : []),
      ]);
    },

    // Not marked destructive, unlike removal. The change counts as made once the item has left
    // 'needs-detail', whatever it became.
    askToDismiss: ({ id }: ImportItem) =>
      confirm(dismissConfirmation(), false, () =>
        change(
          `item:${id}`,
          () => repository.dismissItem(id),
          COPY.dismissed,
          isNoLonger(id, 'needs-detail'),
        ),
      ),

    // The title serves the question alone; the call and the busy key go by id.
    askToRemove: ({ id, title }: ImportItem) =>
      confirm(removeConfirmation(title), true, () =>
        change(
          `item:${id}`,
          () => repository.removeItem(id),
          COPY.removed,
          isNoLonger(id, 'published'),
        ),
      ),
  };
}
