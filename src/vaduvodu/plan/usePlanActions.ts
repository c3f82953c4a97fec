import { useRef, useState } from 'react';

import { useTerms } from '@/auth/terms/terms-context';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { useIsShown } from '@/common/hooks/useIsShown';
import { useOneAtATime } from '@/common/hooks/useOneAtATime';
import { orFoundMade } from '@/common/lost-answer';
import { type ReportReason } from '@/data/community/report-repository';
import { cleanVaduvoduComment, vaduvoduCommentProblem } from '@/data/vaduvodus/plan-comment';
import { type PlanComment } from '@/data/vaduvodus/plan-records';
import {
  type PlanAnswer,
  type VaduvoduPlanRepository,
} from '@/data/vaduvodus/vaduvodu-plan-repository';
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
import { isPosted, type TypedComment } from '@/vaduvodu/plan/useTypedComment';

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
  /** The word of an action whose answer was lost, if the plan shows that it arrived. */
  found?: (plan: PlanAnswer) => NoInfer<Word> | false;
  /** What follows the words that are the action's own. */
  on: { [Own in NoInfer<Word>]?: () => void };
  /** Follows any other word too. */
  onRefused?: () => void;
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
  const isShown = useIsShown();
  const tellOnceClosed = useTellOnceClosed();
  const [pending, setPending] = useState<{ kind: ActionKind; target?: string } | null>(null);
  const [note, setNote] = useState<{ area: Area; text: string } | null>(null);
  const [reasonsOf, setReasonsOf] = useState<string | null>(null);
  /** What was posted, and the comments that stood there before it. */
  const added = useRef<{ to: readonly PlanComment[]; body: string | null }[]>([]);

  function fail(area: Area, text: string) {
    setNote({ area, text });
    tellOnceClosed(text);
  }

  function refused(word: string, area: Area) {
    if (OUT_OF_DATE.includes(word)) {
      // Elsewhere the plan can't show that the comment isn't in it.
      if (area === 'composer') tellOnceClosed(planProblemText(word));
      return reload();
    }
    if (word === 'terms-required' && isShown()) terms.requireAcceptance();
    if (word === 'revoked') reload();
    fail(area, planProblemText(word));
  }

  function start<Word extends string>(action: Action<Word>) {
    const { kind, target, area, send, found, on, onRefused } = action;
    run(async () => {
      setPending({ kind, target });
      setNote(null);
      const { outcome } = await orFoundMade(send(), async () => {
        const word = found?.(await repository.getPlan(vaduvoduId));
        return word ? { outcome: word } : null;
      });
      setPending(null);
      const own = on[outcome as Word];
      if (own) return own();
      onRefused?.();
      refused(outcome, area);
    });
  }

  /** What an action on a comment has come to once the comment is gone. */
  const goneFrom =
    <Word extends string>({ id }: PlanComment, word: Word) =>
    (plan: PlanAnswer) =>
      plan.outcome === 'found' && !plan.comments.some((comment) => comment.id === id) && word;

  const about = ({ id }: PlanComment) => ({ target: id, area: `comment ${id}` as const });

  function takeAway(
    kind: 'delete' | 'remove',
    comment: PlanComment,
    send: () => ReturnType<VaduvoduPlanRepository['removeComment']>,
  ) {
    const found = goneFrom(comment, 'done');
    start({ kind, ...about(comment), send, found, on: { done: reload } });
  }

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
      const found = (plan: PlanAnswer) => plan.outcome === 'found' && 'joined';
      start({ kind: 'join', area: 'invitation', send, found, on: { joined: reload } });
    },

    leave() {
      const send = () => repository.leavePlan(vaduvoduId);
      const found = (plan: PlanAnswer) => plan.outcome === 'not-joined' && 'left';
      confirm(leavePlanCopy, () =>
        start({ kind: 'leave', area: 'people', send, found, on: { left: reload } }),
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
          found: (plan) =>
            plan.outcome === 'found' &&
            !plan.participants.some((participant) => participant.ref === ref) &&
            'removed',
          on: { removed: reload },
        }),
      );
    },

    post(typed: TypedComment, comments: readonly PlanComment[]) {
      const { text } = typed;
      const problem = vaduvoduCommentProblem(text);
      if (problem && problem !== 'empty') setNote({ area: 'composer', text: PLAN_PROBLEM.invalid });
      if (problem || !terms.ensureAccepted()) return;
      const earlier = typed.lostPost(text);
      const body = cleanVaduvoduComment(text);
      const posted = earlier ?? {
        body,
        earlierIds: comments.map(({ id }) => id),
        unread: added.current.filter((one) => one.to === comments && one.body === body).length,
      };
      const found = (plan: PlanAnswer) =>
        plan.outcome === 'found' && isPosted(posted, plan.comments) && 'added';

      async function send() {
        typed.notePosting(text);
        if (earlier) {
          const plan = await repository.getPlan(vaduvoduId);
          if (plan.outcome !== 'found') return { outcome: plan.outcome };
          if (found(plan)) return { outcome: 'added' as const };
        }
        return repository.addComment(vaduvoduId, text);
      }
      const onAdded = () => {
        added.current.push({ to: comments, body });
        typed.posted();
        reload();
      };
      const onRefused = () => typed.giveBack(posted);
      start({ kind: 'post', area: 'composer', send, found, on: { added: onAdded }, onRefused });
    },

    deleteComment(comment: PlanComment) {
      const send = () => repository.deleteMyComment(comment.id);
      confirm(deleteCommentCopy, () => takeAway('delete', comment, send));
    },

    removeComment(comment: PlanComment) {
      const send = () => repository.removeComment(comment.id);
      confirm(removeCommentCopy(authorOf(comment)), () => takeAway('remove', comment, send));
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
        'not-available': () => fail(about(comment).area, PLAN_BLOCK_UNAVAILABLE),
      };
      confirm(blockAuthorCopy(authorOf(comment)), () =>
        start({
          kind: 'block',
          ...about(comment),
          send,
          // It may be gone for another reason, so nobody is told that they are safe.
          found: goneFrom(comment, 'not-blockable'),
          on,
        }),
      );
    },
  };
}
