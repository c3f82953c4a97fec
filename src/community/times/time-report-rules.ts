/*
 * Decides whether members are asked for an event's start time and supplies the words for asking,
 * thanking and refusing. The prompt applies the eligibility rule before it mounts anything; the
 * cards, the sheet and the hook then take their texts from here.
 */
import { CONTRIBUTION_RESTRICTED, NOT_SENT } from '@/community/failure-words';
import { type TimeReportFailure } from '@/data/community/time-report-repository';
import { eventDayHasPassed, parseEventTime } from '@/data/events/chronology';
import { type CommunityStart, type Event } from '@/data/events/event';
import { isCommunityBeacon, lacksSourceTime } from '@/data/events/event-traits';

/** A listing without a time takes members’ word for it until its day is over. */
export function isTimeReportEligible(event: Event, now: Date): boolean {
  // All four conditions must hold. An unreadable start rules the event out, whereas
  // hasConfirmationWindowClosed leaves its window open in that case. The start having passed
  // doesn't matter while the day lasts.
  return (
    lacksSourceTime(event) &&
    !isCommunityBeacon(event) &&
    parseEventTime(event.startTime) !== null &&
    !eventDayHasPassed(event, now)
  );
}

export function communityTimeHeadline({ status, supporters }: CommunityStart): string {
  if (status === 'confirmed') return `Confirmed by ${supporters} locals`;
  // Other statuses, such as 'supplied', fall through to the wording for a single local, and the
  // supporter count is left out.
  return status === 'disputed' ? 'Still confirming' : 'Shared by a local';
}

export const TIME_REPORT_ACCOUNT_NOTE = 'Helping confirm a time needs a Saltmere account.';
/**
 * Used while the listing shows no time; the thanks further down belong to the card with a
 * community time.
 */
export const TIME_REPORT_THANKS = 'Thanks — Saltmere will check this before showing a time.';
export const COMMUNITY_TIME_NOTE = 'From the Saltmere community, not the organizer.';
export const COMMUNITY_TIME_DISPUTED = 'Locals disagree - Saltmere is still confirming.';
export const COMMUNITY_TIME_CONFIRMED = 'Thanks for confirming.';
export const COMMUNITY_TIME_DISPUTED_THANKS = 'Thanks - noted.';
export const COMMUNITY_TIME_SHOWING = 'Thanks — it’s showing as community reported.';
export const COMMUNITY_TIME_SUGGESTED = 'Thanks — locals see the time most members report.';

/**
 * Keyed by the sheet's mode: report while no time is shown, change once there is one.
 */
export const TIME_SHEET_TEXTS = {
  report: {
    title: 'Help confirm the time',
    body: 'What time does this start? It’s kept as a member’s report, never as the organizer’s time.',
  },
  change: {
    title: 'Suggest a different time',
    body: 'What time does this start? Locals see the time most members report, marked community reported.',
  },
} as const;

/**
 * Shown in the sheet for a report, on the page for an answer, and passed on for telling once that
 * place is closed.
 */
export const TIME_REPORT_PROBLEM: Readonly<Record<TimeReportFailure, string>> = {
  'needs-account': TIME_REPORT_ACCOUNT_NOTE,
  'terms-required': 'Accept the Saltmere Terms of Use, then send it again.',
  'posting-restricted': CONTRIBUTION_RESTRICTED,
  'daily-limit': 'You’ve sent a lot of times today. Try again tomorrow.',
  'not-eligible': 'Saltmere isn’t asking about this time any more.',
  unavailable: NOT_SENT,
};
