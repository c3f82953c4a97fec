/*
 * Turns dashboard records into the words that the cards, the confirmation dialog and the Facebook
 * section show. The functions are pure: they read the record they are given and return text or
 * copy, so a change of wording needs no change in the components. Dates are written in US English
 * whatever the device's language.
 */
import { joined } from '@/business/kit/joined';
import { IMPORTS_COPY } from '@/business-connections/words/imports-words';
import { counted } from '@/common/counted';
import { parseZonedDateKey, startOfUtcDay } from '@/common/zoned-time';
import {
  type BusinessEventStatus,
  type DashboardEvent,
  type DashboardFacebook,
  listedDay,
} from '@/data/business/business-records';
import { type ConfirmCopy } from '@/platform/dialogs/dialogs';

/**
 * Must stay in UTC, because `eventLine` formats the start of a UTC day. For 14 June 2025 this
 * gives 'Sat, Jun 14', where a device five hours behind UTC would otherwise print the 13th.
 */
const DAY = new Intl.DateTimeFormat('en-US', {
  timeZone: 'UTC',
  weekday: 'short',
  month: 'short',
  day: 'numeric',
});

/**
 * States without an entry give undefined, so an upcoming event carries no label.
 */
const OFF_LABELS: Partial<Record<DashboardEvent['when'], string>> = {
  postponed: 'Postponed',
  cancelled: 'Cancelled',
};

/**
 * A part may be falsy: a day key that doesn't parse, no venue, an event not from Facebook, or a
 * state without a label.
 */
export function eventLine(event: DashboardEvent): string {
  const { venueName, fromFacebook, when } = event;
  const day = parseZonedDateKey(listedDay(event));
  return joined(
    [
      day && DAY.format(startOfUtcDay(day)),
      venueName,
      fromFacebook && 'From Facebook',
      OFF_LABELS[when],
    ],
    ' · ',
  );
}

export function activityLine({ going, likes, saves, comments }: DashboardEvent): string {
  return [
    `${going} going`,
    counted(likes, 'like'),
    counted(saves, 'save'),
    counted(comments, 'comment'),
  ].join(' · ');
}

export const STATUS_ON_ITS_WAY: Record<BusinessEventStatus, string> = {
  cancelled: 'Cancelling…',
  postponed: 'Postponing…',
  removed: 'Removing…',
};

export function statusQuestion(
  status: BusinessEventStatus,
  { fromFacebook }: DashboardEvent,
): ConfirmCopy {
  // All three are built on each call and one is picked by `status`; the message for a removal
  // depends on where the event came from.
  const questions = {
    cancelled: {
      title: 'Cancel this event?',
      message: 'It comes off Saltmere. People who saved it can still see it was cancelled.',
      confirmLabel: 'Cancel event',
    },
    postponed: {
      title: 'Postpone this event?',
      message:
        'It comes off Saltmere until you set a new date here. People who saved it see it was postponed.',
      confirmLabel: 'Postpone',
    },
    removed: {
      title: 'Remove this event?',
      message: fromFacebook
        ? 'It comes off Saltmere, and it won’t come back from your Facebook Page.'
        : 'It comes off Saltmere and can’t be edited after that.',
      confirmLabel: 'Remove',
    },
  };
  return { ...questions[status], cancelLabel: 'Keep it' };
}

/**
 * The order of the checks is the rule: the first that holds wins. A Page that is paused and also
 * needs a reconnect is reported as needing the reconnect, and `importsOn` counts only when neither
 * of the others is set.
 */
export function importsStanding({ needsReconnect, paused, importsOn }: DashboardFacebook) {
  const copy = IMPORTS_COPY;
  if (needsReconnect)
    return {
      label: copy.needsReconnect,
      tone: 'attention',
      line: copy.needsReconnectShort,
    } as const;
  if (paused) return { label: copy.importsPaused, tone: 'quiet', line: copy.pausedLine } as const;
  if (importsOn) return { label: copy.importsOn, tone: 'good', line: copy.onLine } as const;
  return { label: copy.importsOff, tone: 'quiet', line: copy.offLine } as const;
}
