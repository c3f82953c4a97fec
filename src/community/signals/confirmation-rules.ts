/*
 * Decides when members stop being asked whether an event is on, and holds the words for the
 * question, its answers and its failures. The tables are keyed by answer word and by failure, so
 * callers look a text up without branching.
 */
import { CONTRIBUTION_RESTRICTED, NOT_SENT } from '@/community/failure-words';
import { type EventConfirmationFailure } from '@/data/community/confirmation-repository';
import { eventDayHasPassed, parseEventTime } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';

/** At the event’s end; without a usable end, when its day is over. */
export function hasConfirmationWindowClosed(event: Event, now: Date): boolean {
  const start = parseEventTime(event.startTime);
  const end = parseEventTime(event.endTime);
  // An unreadable start leaves the window open, even if the end can be read.
  if (start === null) return false;
  // An end counts only when later than the start. From 19:00 to 22:00 the window closes at 22:00
  // exactly; with both at 19:00 it stays open until the event's day has passed.
  return end !== null && end > start ? now.getTime() >= end : eventDayHasPassed(event, now);
}

export const EVENT_CONFIRMATION_ASK = 'Know this event?';
export const EVENT_CONFIRMATION_SIGN_IN = 'Know this event? Sign in to help Saltmere confirm it.';
export const EVENT_CONFIRMATION_THANKS = 'Thanks — Saltmere will check this.';
export const EVENT_CONFIRMATION_UNDO_HINT = 'Takes back your answer';

export const EVENT_CONFIRMATION_LABELS = {
  'on-as-listed': {
    give: 'I know it’s on',
    given: 'You said it’s on · Undo',
    hint: 'Tells Saltmere you know this event is happening as listed',
  },
  'not-as-listed': {
    give: 'It’s not on as listed',
    given: 'You said it’s not on as listed · Undo',
    hint: 'Tells Saltmere this event isn’t happening as listed',
  },
} as const;

/**
 * The Record type makes the compiler demand a text for each failure.
 */
export const EVENT_CONFIRMATION_PROBLEM: Readonly<Record<EventConfirmationFailure, string>> = {
  'needs-account': 'Helping confirm an event needs a Saltmere account.',
  'terms-required': 'Accept the Saltmere Terms of Use, then try again.',
  'posting-restricted': CONTRIBUTION_RESTRICTED,
  'daily-limit': 'You’ve sent a lot of these today. Try again tomorrow.',
  'not-eligible': 'Saltmere isn’t asking about this event any more.',
  unavailable: NOT_SENT,
};
