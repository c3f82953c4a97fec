/*
 * Holds the wording for a saved Vaduvodu, as its owner and as the friend who received it see it,
 * and builds the lines that contain a name or a count.
 */
import { lineOf } from '@/common/line-of';
import { vaduvoduEventCount } from '@/vaduvodu/draft/draft-words';

export const OWNER_PLAN_EDITABLE_LINE = 'Your plan · Only you can change it';
export const OWNER_PLAN_LINE = 'Your plan';
export const MY_VADUVODU_ORDER_NOTE = 'In the order you gave it, not time order.';
export const MY_VADUVODU_SORT_HINT = 'Edit Vaduvodu can sort it by time.';
export const MY_VADUVODU_ADD_EVENTS = 'Add events';
export const MY_VADUVODU_ADD_EVENTS_HINT =
  'Opens upcoming events to add to this Vaduvodu. Everyone with a link sees the new events.';
export const MY_VADUVODU_ARRANGE = 'Arrange your night';
export const MY_VADUVODU_ARRANGE_HINT =
  'Opens Edit Vaduvodu, to move events earlier or later, or sort them by time';

export const VADUVODU_KIND_PROBLEM_TEXT = {
  'needs-account': 'Sign in again on Account to change this Vaduvodu.',
  'rate-limited': "You've made a lot of changes today. Try again later.",
  failed: "Couldn't change that right now. Try again.",
} as const;

export const SENDER_ORDER_NOTE = 'In the order it was sent, not time order.';

/**
 * An empty name is treated like null or undefined, so the line never has a gap where the name
 * belongs.
 */
export function recipientPlanLine(sender: string | null | undefined): string {
  return sender
    ? `From ${sender} · Only ${sender} can change it`
    : 'Only the person who sent it can change it';
}

/**
 * A count of zero adds no part, so 0 cancelled and 2 postponed give the postponed part alone.
 */
export function vaduvoduNoticeCounts(cancelled: number, postponed: number): string | null {
  const parts = [
    cancelled > 0 && `${vaduvoduEventCount(cancelled)} cancelled`,
    postponed > 0 && `${vaduvoduEventCount(postponed)} postponed`,
  ];
  // With both counts at zero the joined line is empty, and null lets a caller test for nothing to
  // show.
  return lineOf(...parts) || null;
}

export function vaduvoduInterestCount(count: number): string {
  return `Interest in ${vaduvoduEventCount(count)}`;
}
