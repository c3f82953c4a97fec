/*
 * Gives the owner's page its state and the actions on a loaded Vaduvodu. Sharing and changes to
 * the record go through run, which refuses to start while another is running, patches the state,
 * awaits the work and patches in what the answer changed; the work therefore returns a Patch. The
 * page is shown the loaded record with that state laid over it. Saving reads the latest record
 * first and applies the edit to that, so that changes made elsewhere in the meantime are not
 * overwritten.
 */
import { useRef, useState } from 'react';

import { useTerms } from '@/auth/terms/terms-context';
import { type KeptTyping } from '@/auth/useKeptTyping';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { AT_ONCE, changeInTurn, rememberChange } from '@/common/changes-under-way';
import { type FailedChange } from '@/common/failed-change';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { orFoundMade } from '@/common/lost-answer';
import { orFailed } from '@/common/or-failed';
import { type Event } from '@/data/events/event';
import { type MyVaduvodu } from '@/data/vaduvodus/my-vaduvodu';
import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { MY_VADUVODUS, vaduvoduSubject } from '@/data/vaduvodus/vaduvodu-repository';
import {
  type VaduvoduChanges,
  type VaduvoduRepository,
} from '@/data/vaduvodus/vaduvodu-repository-type';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import { confirmWithAlert } from '@/platform/dialogs/confirm-with-alert';
import { sameOrder } from '@/vaduvodu/draft/draft-rules';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { withAddedEvents } from '@/vaduvodu/itinerary/event-order';
import { withEdits } from '@/vaduvodu/owner/editor/editor-rules';
import { type EditedVaduvodu } from '@/vaduvodu/owner/editor/MyVaduvoduEditor';
import {
  failureIn,
  type OwnerState,
  problemsOf,
  shownVaduvodu,
  UNTOUCHED,
  withSaved,
} from '@/vaduvodu/owner/owner-state';
import {
  EDIT_PROBLEM_TEXT,
  type EndingAction,
  OWNER_PROBLEM_TEXT,
  SENDER_PROBLEM_TEXT,
  SHARE_PROBLEM_TEXT,
  VADUVODU_OWNER_CONFIRMATIONS,
} from '@/vaduvodu/owner/owner-words';
import { VADUVODU_KIND_PROBLEM_TEXT } from '@/vaduvodu/saved-plan-words';
import { presentShareSheet } from '@/vaduvodu/share-sheet';
import { readEventsById } from '@/vaduvodu/useOutcomeLoad';
import { vaduvoduUrl } from '@/vaduvodu/vaduvodu-links';

export function confirmVaduvoduOwnerAction(action: EndingAction, onConfirm: () => void): void {
  confirmWithAlert(VADUVODU_OWNER_CONFIRMATIONS[action], onConfirm);
}

export interface OwnerChoices {
  /** Resolves when the share sheet has closed, to false when it could not open. */
  share?: (url: string) => Promise<boolean>;
  confirm?: typeof confirmVaduvoduOwnerAction;
  onDeleted?: () => void;
}

interface Needs extends OwnerChoices {
  typing: KeptTyping<EditedVaduvodu>;
}

type Patch = Partial<OwnerState>;
/**
 * May be asynchronous, as adding events has to read the listed ones first.
 */
type EditOfLatest = (latest: MyVaduvodu) => VaduvoduChanges | Promise<VaduvoduChanges>;

/**
 * Clears what earlier actions left to say, but not editProblem or senderProblem; opening a form
 * clears those too.
 */
const NO_NOTES: Patch = { shareProblem: null, ownerProblem: null, editNote: null };
const FRESH_FORM: Patch = { ...NO_NOTES, editProblem: null, senderProblem: null };
const NO_FORM: Patch = { editing: false, pickerOpen: false };
const SAVING: Patch = { running: 'save', editProblem: null };
/**
 * For a change that is answered with 'revoked'. Stopping the sharing here sets `revoked` without
 * the note.
 */
const REVOKED: Patch = { revoked: true, editNote: 'revoked' };

/**
 * The hook returns no actions while there is nothing to act on, hence NonNullable.
 */
export type OwnerActions = NonNullable<ReturnType<typeof useOwnerActions>['actions']>;

/** What an owner does to a saved Vaduvodu: one thing at a time, and nothing once it is gone. */
export function useOwnerActions(
  repository: VaduvoduRepository | null,
  loaded: MyVaduvodu | undefined,
  reload: () => void,
  { share = presentShareSheet, confirm = confirmVaduvoduOwnerAction, onDeleted, typing }: Needs,
) {
  const terms = useTerms();
  const draft = useVaduvoduDraft();
  const eventRepository = useDiscoverySession().repository;
  const lock = useOneAtATime();
  // A ref holds at once, also for callbacks of an earlier render, where state would wait for the
  // next one.
  const isGone = useRef(false);
  const [state, setState] = useState(UNTOUCHED);
  const isShown = useIsShown();
  const tellOnceClosed = useTellOnceClosed();
  // Comes after the hooks above, which React needs to run in the same order on each render.
  if (!repository || !loaded || state.ended) return { state };

  const record = loaded;
  const { id } = record;
  const vaduvodu = shownVaduvodu(record, state);
  const problems = problemsOf(state, record);
  // Works on the current state, since answers arrive after other renders may have changed it.
  const patch = (changes: Patch) => setState((now) => ({ ...now, ...changes }));
  const isFree = () => !lock.isRunning() && !isGone.current;
  const forget = () => draft?.forgetSent(record.eventIds, id);

  /** `work` resolves to what its answer changes. */
  function run(start: Patch, work: () => Promise<Patch>) {
    // A press while something runs is dropped, not queued.
    if (!isFree()) return;
    lock.run(async () => {
      patch(start);
      // `work` has to turn failures into a Patch: if it rejected, the next line would not clear
      // `running`.
      const changes = await work();
      patch({ ...changes, running: null, senderPending: null });
      // Looks at this answer's changes alone, so an older problem still in the state is not told
      // again.
      const failure = failureIn(changes);
      if (failure) tellOnceClosed(failure);
    });
  }

  /** `madeIn` gives the answer of a change that a reading shows made. */
  function sendChange<Answer extends { outcome: string }>(
    asked: Promise<Answer>,
    madeIn: (reading: MyVaduvodu) => NoInfer<Answer> | false,
  ) {
    return orFoundMade(asked, async () => {
      // The `!` is needed because a function declaration does not keep the narrowing done by the
      // early return above.
      const latest = await repository!.getMyVaduvodu(id, AT_ONCE);
      return (latest.outcome === 'found' && madeIn(latest.vaduvodu)) || null;
    });
  }

  /** A later reading may still show it made. */
  const failed = (
    says: string,
    madeIn: (reading: MyVaduvodu) => unknown,
  ): FailedChange<MyVaduvodu> => ({
    says,
    // The record held when the change failed proves nothing, so a different reading has to show
    // it.
    isMadeIn: (reading) => reading !== record && Boolean(madeIn(reading)),
  });

  /** The sheet would open over another page. */
  function askForTerms() {
    if (isShown()) terms.requireAcceptance();
  }

  function end(ended: 'gone' | 'deleted'): Patch {
    // Set before the state is, so nothing can start between this answer and the next render.
    isGone.current = true;
    forget();
    return { ...NO_FORM, ended };
  }

  // Sets the state itself, because withSaved merges with what was saved before on the same record.
  // The empty Patch leaves run just its own fields to clear.
  function keep(changes: Partial<MyVaduvodu>): Patch {
    setState((now) => withSaved(now, record, changes));
    return {};
  }

  // The status and the message go together, whether the share found it out or sendOvertaken was
  // told.
  const overtaken = (word: 'expired' | 'unavailable'): Patch => ({
    statusOverride: word,
    shareProblem: word,
  });

  const endings: Record<EndingAction, () => Promise<Patch>> = {
    async 'stop-sharing'() {
      const madeIn = ({ revokedAt }: MyVaduvodu) =>
        revokedAt !== null && ({ outcome: 'revoked' } as const);
      const { outcome } = await sendChange(repository.revokeVaduvodu(id), madeIn);
      if (outcome === 'not-found') return end('gone');
      // What is left by now are the outcomes that have a text for this action.
      if (outcome !== 'revoked')
        return { ownerProblem: failed(OWNER_PROBLEM_TEXT['stop-sharing'][outcome], madeIn) };
      forget();
      return { revoked: true };
    },
    async delete() {
      // A deletion is shown by absence: if its answer is lost, a reading of 'not-found' counts as
      // done.
      const { outcome } = await orFoundMade(repository.deleteVaduvodu(id), async () => {
        const latest = await repository.getMyVaduvodu(id);
        return latest.outcome === 'not-found' ? latest : null;
      });
      if (outcome !== 'deleted' && outcome !== 'not-found') {
        return { ownerProblem: { says: OWNER_PROBLEM_TEXT.delete[outcome] } };
      }
      // Ends the actions before onDeleted is called, so nothing more can be started from there.
      const changes = end('deleted');
      onDeleted?.();
      return changes;
    },
  };

  async function readDraftEvents(eventIds: readonly string[]) {
    // With [a, b] in the record and [b, c] in the draft, c alone is read.
    const lacking = eventIds.filter((eventId) => !record.eventIds.includes(eventId));
    const events = lacking.length > 0 ? await readEventsById(eventRepository, lacking) : null;
    // Sets an empty list when nothing is lacking, which the editor tells apart from null. Ids
    // without an event are left out.
    patch({ draftEvents: lacking.flatMap((eventId) => events?.get(eventId) ?? []) });
  }

  async function sendChanges(changes: VaduvoduChanges): Promise<Patch> {
    // The title and the order of events must both match, since they are sent as one change.
    const madeIn = ({ title, eventIds }: MyVaduvodu) =>
      title === changes.title &&
      sameOrder(eventIds, changes.eventIds) &&
      ({ outcome: 'edited' } as const);
    const { outcome } = await sendChange(repository!.editVaduvodu(id, changes), madeIn);
    if (outcome === 'edited') {
      // The kept form has served its purpose once saved; left there, it would come back when the
      // editor next opens.
      typing.keep(undefined);
      draft?.followEdit(record, changes);
      reload();
      // Drops an earlier 'expired' or 'unavailable', so the status of the record counts again.
      return { ...NO_FORM, statusOverride: null, editNote: 'saved' };
    }
    if (outcome === 'not-available') return { ...NO_FORM, editNote: outcome };
    if (outcome === 'revoked') return { ...NO_FORM, ...REVOKED };
    if (outcome === 'not-found') return end('gone');
    if (outcome === 'terms-required') askForTerms();
    return { editProblem: failed(EDIT_PROBLEM_TEXT[outcome], madeIn) };
  }

  /** The name and the events are saved together, and may have changed since they were read. */
  async function editLatest(edit: EditOfLatest): Promise<Patch> {
    // The edit is worked out inside the read, so that orFailed covers a failure in either.
    const read = async () => {
      const answer = await repository!.getMyVaduvodu(id, AT_ONCE);
      return answer.outcome === 'found'
        ? { ...answer, changes: await edit(answer.vaduvodu) }
        : answer;
    };
    const latest = await orFailed(read());
    if (latest.outcome === 'found') return sendChanges(latest.changes);
    if (latest.outcome === 'not-found') return end('gone');
    // No isMadeIn here: nothing was sent yet, so no later reading could show it made.
    return { editProblem: { says: EDIT_PROBLEM_TEXT[latest.outcome] } };
  }

  // Reading and sending share one callback, so both belong to the same turn for this Vaduvodu.
  const saveOverLatest = (edit: EditOfLatest) =>
    rememberChange(
      MY_VADUVODUS,
      changeInTurn(vaduvoduSubject(id), () => editLatest(edit)),
    );

  const actions = {
    shareAgain: () =>
      run({ ...NO_NOTES, running: 'share' }, async () => {
        const answer = await orFailed(repository.reshareVaduvodu(id));
        const { outcome } = answer;
        if (outcome === 'expired' || outcome === 'unavailable') return overtaken(outcome);
        if (outcome !== 'created') return { shareProblem: outcome };
        // The sheet would open over another page, or for the next member.
        if (!isShown()) return {};
        // A share that rejects is treated like one that resolves to false.
        const opened = await share(vaduvoduUrl(answer.token)).catch(() => false);
        return opened ? {} : { shareProblem: 'failed' };
      }),

    sendOvertaken(word: 'expired' | 'unavailable') {
      patch(overtaken(word));
      tellOnceClosed(SHARE_PROBLEM_TEXT[word]);
    },

    askTo(action: EndingAction) {
      // Checked before asking, and again by run, because things may have changed while the
      // question was open.
      if (isFree()) confirm(action, () => run({ ...NO_NOTES, running: action }, endings[action]));
    },

    openEditor() {
      if (!isFree()) return;
      if (!record.editable) return patch({ ...FRESH_FORM, editNote: 'not-available' });
      // Drops the events of an earlier opening. They stay null until readDraftEvents has its
      // answer, and the form is open meanwhile.
      patch({ ...FRESH_FORM, editing: true, draftEvents: null });
      // The editor does without them.
      if (draft) readDraftEvents(draft.eventIds).catch(() => {});
    },

    openPicker() {
      if (isFree()) patch({ ...FRESH_FORM, pickerOpen: true });
    },

    closeForm() {
      // Closing the picker leaves kept typing alone, as that belongs to the editor.
      if (state.editing) typing.keep(undefined);
      patch({ ...NO_FORM, editProblem: null });
    },

    save(edited: VaduvoduChanges, from: VaduvoduChanges) {
      const { title, eventIds } = edited;
      // The terms matter for a new name. Reordering events or clearing the name does not ask for
      // them.
      const isNewName = title !== null && title !== from.title;
      if (!isFree() || (isNewName && !terms.ensureAccepted())) return;
      run(SAVING, async () => {
        // If [a, b] was edited to [b] while the latest became [a, b, c], [b, c] is sent: the
        // removal holds and c stays.
        const after = await saveOverLatest((latest) => withEdits(latest, from, edited));
        // Kept with the old `from`, so a second try still knows which changes were made here.
        if (after.editProblem) typing.keep({ name: title ?? '', eventIds, from });
        return after;
      });
    },

    addEvents: (added: readonly Event[]) =>
      run(SAVING, () =>
        saveOverLatest(async ({ title, eventIds }) => {
          // The latest list may hold events this page has not read, so they are read for placing
          // the added ones. The title goes back as it was found.
          const events = await readEventsById(eventRepository, eventIds);
          return { title, eventIds: withAddedEvents(eventIds, events, added) };
        }),
      ),

    changeSender(show: boolean) {
      // Hiding the name needs no accepted terms; showing it does.
      if (!isFree() || (show && !terms.ensureAccepted())) return;
      run(
        { ...NO_NOTES, running: 'sender', senderPending: show, senderProblem: null },
        async () => {
          // Passes on the name from the reading, because the answer is kept with both fields.
          const madeIn = ({ showSender, senderName }: MyVaduvodu) =>
            showSender === show && ({ outcome: 'saved', showSender, senderName } as const);
          const answer = await sendChange(repository.setVaduvoduSender(id, show), madeIn);
          const { outcome } = answer;
          if (outcome === 'saved') {
            // Keeps what the answer says, not what was asked for.
            return keep({ showSender: answer.showSender, senderName: answer.senderName });
          }
          if (outcome === 'revoked') return REVOKED;
          if (outcome === 'not-found') return end('gone');
          if (outcome === 'terms-required') askForTerms();
          return { senderProblem: failed(SENDER_PROBLEM_TEXT[outcome], madeIn) };
        },
      );
    },

    changeKind(kind: VaduvoduKind) {
      // After a failure nobody knows which one the backend holds.
      if (kind === vaduvodu.kind && !problems.kind) return;
      // `running` stays null here, yet the lock is held until the answer is in.
      run({ kindProblem: null }, async () => {
        const madeIn = (reading: MyVaduvodu) =>
          reading.kind === kind && ({ outcome: 'saved', kind } as const);
        const answer = await sendChange(repository.setVaduvoduKind(id, kind), madeIn);
        const { outcome } = answer;
        if (outcome === 'saved') return keep({ kind: answer.kind });
        // Not a problem to be tried again, so it is held as a state of its own.
        if (outcome === 'not-available') return { kindsUnavailable: true };
        if (outcome === 'revoked') return REVOKED;
        if (outcome === 'not-found') return end('gone');
        return { kindProblem: failed(VADUVODU_KIND_PROBLEM_TEXT[outcome], madeIn) };
      });
    },
  };

  return { state, vaduvodu, problems, actions };
}
