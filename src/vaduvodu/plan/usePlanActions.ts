import { useState } from 'react';

import { useTerms } from '@/auth/terms/terms-context';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { type ReportReason } from '@/data/community/report-repository';
import { vaduvoduCommentProblem } from '@/data/vaduvodus/plan-comment';
import { type PlanComment } from '@/data/vaduvodus/plan-records';
import { type VaduvoduPlanRepository } from '@/data/vaduvodus/vaduvodu-plan-repository';
import { orFailed } from '@/friends/or-failed';
import { type Confirm } from '@/platform/dialogs/confirm-with-alert';
import {
  authorOf,
  blockAuthorCopy,
  deleteCommentCopy,
  leavePlanCopy,
  PLAN_ALREADY_REPORTED,
  PLAN_BLOCK_UNAVAILABLE,
  PLAN_BLOCKED,
  PLAN_PROBLEM,
  PLAN_REPORTED,
  planProblemText,
  removeCommentCopy,
  removeParticipantCopy,
} from '@/vaduvodu/plan/plan-words';

type ActionKind =
  'join' | 'leave' | 'post' | 'remove-person' | 'delete' | 'remove' | 'report' | 'block';

/** Where a note shows. */
type Area = 'invitation' | 'people' | 'composer' | `comment ${string}`;

interface Action<Word extends string> {
  kind: ActionKind;
  /** The participant's ref, or the comment's id. */
  target?: string;
  area: Area;
  send: () => Promise<{ outcome: Word }>;
  /** What follows the words that are the action's own. */
  on: { [Own in NoInfer<Word>]?: () => void };
}

/** The plan is not what is shown: reading it again says more than a sentence would. */
const OUT_OF_DATE = ['not-available', 'not-found', 'not-joined'];

export type PlanActions = ReturnType<typeof usePlanActions>;

export function usePlanActions(
  repository: VaduvoduPlanRepository,
  vaduvoduId: string,
  confirm: Confirm,
  reload: () => void,
) {
  const terms = useTerms();
  const { run } = useOneAtATime();
  const [pending, setPending] = useState<{ kind: ActionKind; target?: string } | null>(null);
  const [note, setNote] = useState<{ area: Area; text: string } | null>(null);
  const [reasonsOf, setReasonsOf] = useState<string | null>(null);

  function refused(word: string, area: Area) {
    if (OUT_OF_DATE.includes(word)) return reload();
    if (word === 'terms-required') terms.requireAcceptance();
    if (word === 'revoked') reload();
    setNote({ area, text: planProblemText(word) });
  }

  function start<Word extends string>({ kind, target, area, send, on }: Action<Word>) {
    run(async () => {
      setPending({ kind, target });
      setNote(null);
      const { outcome } = await orFailed(send());
      setPending(null);
      const own = on[outcome as Word];
      if (own) own();
      else refused(outcome, area);
    });
  }

  const about = ({ id }: PlanComment) => ({ target: id, area: `comment ${id}` as const });

  return {
    busy: pending !== null,
    isPending: (kind: ActionKind, target?: string) =>
      pending?.kind === kind && pending.target === target,
    noteIn: (area: Area) => (note?.area === area ? note.text : null),
    /** The id of the comment whose reasons for a report are open. */
    reasonsOf,
    toggleReasons: ({ id }: PlanComment) => setReasonsOf(reasonsOf === id ? null : id),

    join() {
      if (!terms.ensureAccepted()) return;
      const send = () => repository.joinPlan(vaduvoduId);
      start({ kind: 'join', area: 'invitation', send, on: { joined: reload } });
    },

    leave() {
      const send = () => repository.leavePlan(vaduvoduId);
      confirm(leavePlanCopy, () =>
        start({ kind: 'leave', area: 'people', send, on: { left: reload } }),
      );
    },

    removePerson(ref: string, name: string) {
      const send = () => repository.removeParticipant(vaduvoduId, ref);
      confirm(removeParticipantCopy(name), () =>
        start({
          kind: 'remove-person',
          target: ref,
          area: 'people',
          send,
          on: { removed: reload },
        }),
      );
    },

    post(text: string, onPosted: () => void) {
      const problem = vaduvoduCommentProblem(text);
      if (problem && problem !== 'empty') setNote({ area: 'composer', text: PLAN_PROBLEM.invalid });
      if (problem || !terms.ensureAccepted()) return;
      const send = () => repository.addComment(vaduvoduId, text);
      const added = () => {
        onPosted();
        reload();
      };
      start({ kind: 'post', area: 'composer', send, on: { added } });
    },

    deleteComment(comment: PlanComment) {
      const send = () => repository.deleteMyComment(comment.id);
      confirm(deleteCommentCopy, () =>
        start({ kind: 'delete', ...about(comment), send, on: { done: reload } }),
      );
    },

    removeComment(comment: PlanComment) {
      const send = () => repository.removeComment(comment.id);
      confirm(removeCommentCopy(authorOf(comment)), () =>
        start({ kind: 'remove', ...about(comment), send, on: { done: reload } }),
      );
    },

    report(comment: PlanComment, reason: ReportReason) {
      const thank = (text: string) => () => {
        setReasonsOf(null);
        setNote({ area: about(comment).area, text });
      };
      start({
        kind: 'report',
        ...about(comment),
        send: () => repository.reportComment(comment.id, reason),
        on: {
          reported: thank(PLAN_REPORTED),
          'already-reported': thank(PLAN_ALREADY_REPORTED),
          'not-reportable': () => {
            setReasonsOf(null);
            reload();
          },
        },
      });
    },

    block(comment: PlanComment) {
      const send = () => repository.blockCommentAuthor(comment.id);
      const on = {
        blocked: () => {
          setReasonsOf(null);
          setNote({ area: 'people', text: PLAN_BLOCKED });
          reload();
        },
        'not-blockable': reload,
        'not-available': () => setNote({ area: about(comment).area, text: PLAN_BLOCK_UNAVAILABLE }),
      };
      confirm(blockAuthorCopy(authorOf(comment)), () =>
        start({ kind: 'block', ...about(comment), send, on }),
      );
    },
  };
}
