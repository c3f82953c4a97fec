/*
 * Holds the wording around interest in an event, for the friend who marks it and for the owner who
 * sees the count. Fixed lines are constants, and labels that need a title or a count are built by
 * small functions.
 */
import { counted } from '@/common/counted';
import { PLAN_PROBLEM } from '@/vaduvodu/plan/plan-words';

export const INTEREST_TOGGLE = "I'm interested";
export const INTEREST_PRIVACY_NOTE = 'Only the person who shared this will see it.';
export const INTEREST_MARK_HINT = "Tells the person who shared this. It doesn't mark you as going.";
export const INTEREST_UNMARK_HINT = 'Takes it back';
export const INTEREST_JOIN_NOTE = "After you join, you can mark the events you're interested in.";
export const INTEREST_NAMES_SHOW_HINT = 'Shows their names';
export const INTEREST_NAMES_HIDE_HINT = 'Hides their names';
export const INTEREST_NOT_GOING = "Interested isn't the same as going.";
export const INTEREST_SAFETY_LINE =
  'To report a comment, use Report under it. To block someone, open Friends.';
export const INTEREST_OPEN_FRIENDS = 'Open Friends';
export const INTEREST_OPEN_FRIENDS_HINT = 'Goes to your friends, where you can block someone';

/**
 * `useInterestMarks` looks the text up by the outcome of a save, so the keys have to match those
 * outcomes. `saved` and `not-available` have no entry because the hook deals with them before the
 * lookup. Three texts come from `PLAN_PROBLEM`, so that they read the same as elsewhere in a plan.
 */
export const INTEREST_PROBLEM = {
  'not-joined': 'Join this plan first, then mark what interests you.',
  'not-allowed': "That didn't go through.",
  'terms-required': PLAN_PROBLEM['terms-required'],
  restricted: "This account can't mark events right now.",
  'not-found': "This Vaduvodu isn't available to you anymore.",
  revoked: PLAN_PROBLEM.revoked,
  'event-unavailable': "This event can't be marked anymore.",
  limit: "You've marked a lot today. Try again later.",
  'needs-account': PLAN_PROBLEM['needs-account'],
  failed: "That didn't save. Check your connection and try again.",
} as const;

/**
 * The same whether marked or not; `InterestToggle` tells the state through `selected` and the
 * hint.
 */
export const interestToggleLabel = (title: string) => `Interested in ${title}`;

export function interestCountLabel(count: number): string {
  return counted(count, 'friend interested', 'friends interested');
}

/**
 * Starts with the visible count label, so what is spoken matches what is seen and only adds the
 * event.
 */
export function interestCountAccessibilityLabel(count: number, title: string): string {
  return `${interestCountLabel(count)} in ${title}`;
}
