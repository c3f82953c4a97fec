import { counted } from '@/common/counted';
import { lineOf } from '@/common/line-of';
import { type ReportReason } from '@/data/community/report-repository';
import { type PlanComment } from '@/data/vaduvodus/plan-records';
import { type ConfirmCopy } from '@/platform/dialogs/dialogs';
import { commentWhenLabel } from '@/vaduvodu/short-dates';

export const PLAN_TITLE = 'Plan';
export const PLAN_PRIVACY =
  "Only people in this plan see who's in it and what they say. It's never on the Vaduvodu's link page.";
export const PLAN_JOIN = 'Join this plan';
export const PLAN_JOIN_BODY =
  "Join to see who's in and talk it over. The others in the plan will see the name on your friends profile.";
export const PLAN_NO_ONE_YET = "It's just you so far. Friends you send it to can join.";
export const PLAN_NO_COMMENTS = 'No comments yet.';
export const PLAN_COMPOSER_LABEL = 'Add a comment';
export const PLAN_COMPOSER_PLACEHOLDER = 'Say something about the plan';
export const PLAN_POST = 'Post';
export const PLAN_LEAVE = 'Leave this plan';
export const PLAN_CLOSED = 'No longer shared, so nothing new can be added.';
export const PLAN_LOAD_FAILED = "Couldn't load this plan. Check your connection and try again.";
export const PLAN_NEEDS_ACCOUNT = 'Sign in again on Account to see this plan.';
export const PLAN_REPORT_QUESTION =
  "Why are you reporting it? Saltmere reviews every report. The author isn't told who sent it.";
export const PLAN_REPORTED = 'Thanks. Saltmere will review your report.';
export const PLAN_ALREADY_REPORTED = "You've already reported this. Saltmere will review it.";
export const PLAN_JUMP_HINT = "Goes to this Vaduvodu's plan, further down";
export const PLAN_NAMELESS = 'A Saltmere member';
export const PLAN_BLOCKED =
  "Blocked. You won't see each other in plans, and they can't find you or ask to be friends. Unblock them on Friends.";
export const PLAN_BLOCK_UNAVAILABLE =
  "Blocking from a plan isn't available yet. You can still report the comment.";

export const PLAN_PROBLEM = {
  'terms-required': 'Accept the Terms of Use, then try again.',
  restricted: "This account can't join plans or comment right now.",
  'profile-required': 'Choose a name on the Friends page first. It is what others in the plan see.',
  revoked: 'This Vaduvodu is no longer shared, so nothing new can be added.',
  invalid:
    "Saltmere can't post that. Keep it under 500 characters, without special invisible characters.",
  'rate-limited': "You've done a lot today. Try again later.",
  'needs-account': 'Sign in again on Account, then try again.',
  failed: "That didn't go through. Check your connection and try again.",
} as const;

export function planProblemText(word: string): string {
  return PLAN_PROBLEM[word as keyof typeof PLAN_PROBLEM] ?? PLAN_PROBLEM.failed;
}

export const PLAN_REPORT_REASONS: Record<ReportReason, string> = {
  inappropriate: 'Inappropriate or abusive',
  misleading: 'Spam or misleading',
  privacy: 'Privacy or impersonation',
  'child-safety': 'Child safety concern',
  other: 'Something else',
};

export function planJumpLabel(count: number): string {
  if (count === 0) return lineOf(PLAN_TITLE, 'No comments yet');
  return lineOf(PLAN_TITLE, counted(count, 'comment'));
}

export const authorOf = ({ authorName }: PlanComment) => authorName ?? PLAN_NAMELESS;

export function commentByline(comment: PlanComment, now: Date | null): string {
  return lineOf(
    comment.isMine ? 'You' : authorOf(comment),
    comment.byOwner && !comment.isMine && 'sent it',
    commentWhenLabel(comment.createdAt, now),
  );
}

export const leavePlanCopy: ConfirmCopy = {
  title: 'Leave this plan?',
  message:
    "You won't see who's in it or what they say. Your comments stay in the plan for the others, so delete them first if you don't want them kept.",
  confirmLabel: 'Leave',
};

export const deleteCommentCopy: ConfirmCopy = {
  title: 'Delete your comment?',
  message: 'No one in the plan will see it anymore.',
  confirmLabel: 'Delete',
};

export const removeCommentCopy = (name: string): ConfirmCopy => ({
  title: 'Remove this comment?',
  message: `${name}'s comment will be taken off your plan for everyone.`,
  confirmLabel: 'Remove',
});

export const blockAuthorCopy = (name: string): ConfirmCopy => ({
  title: `Block ${name}?`,
  message:
    "You won't see each other in plans or each other's comments, you won't be friends, and neither of you can find or ask the other. They aren't told. You can unblock them on Friends.",
  confirmLabel: 'Block',
});

export const removeParticipantCopy = (name: string): ConfirmCopy => ({
  title: `Remove ${name}?`,
  message:
    "They'll leave the plan and it will leave their Shared with me. Their comments stay until you remove them. You can send it to them again later.",
  confirmLabel: 'Remove',
});
