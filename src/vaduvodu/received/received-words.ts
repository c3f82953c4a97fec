/*
 * Holds the wording for received Vaduvodus, both for a member's copy and for one opened from a
 * link. Fixed sentences are constants, and wording that depends on a name, a date or a kind is
 * built by small functions. Those that join several parts pass them to lineOf, where a part may be
 * missing.
 */
import { formatShortEventDate } from '@/cards/event-words';
import { lineOf } from '@/common/line-of';
import { parseZonedDateKey } from '@/common/zoned-time';
import { type PublicVaduvodu } from '@/data/vaduvodus/received-vaduvodu';
import { type CancelledNotice, type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { type ConfirmCopy } from '@/platform/dialogs/dialogs';
import { vaduvoduEventNoticeLine } from '@/vaduvodu/itinerary/itinerary-words';
import { openLine } from '@/vaduvodu/vaduvodu-words';

/**
 * VaduvoduKindHeading indexes this by kind, so a new VaduvoduKind needs an entry here.
 */
export const FRIEND_KIND_DETAIL = {
  options: 'Nothing is decided yet. Times can overlap, and that is fine.',
  outing: 'One outing, in order. Nothing is booked, and no one is marked as going.',
} as const;

export function publicVaduvoduNoticeLine({ title, localDate }: CancelledNotice): string {
  // Noon in UTC, formatted in UTC, keeps the calendar day: 2026-03-06 becomes
  // 2026-03-06T12:00:00Z, which is still March 6 wherever the phone is. A date that doesn't parse
  // leaves no day for the line.
  const day = parseZonedDateKey(localDate) && formatShortEventDate(`${localDate}T12:00:00Z`, 'UTC');
  return lineOf(vaduvoduEventNoticeLine('cancelled', title), day);
}

export const SHARED_ONE_TITLE = 'Shared Vaduvodu';
export const SHARED_ONE_LOAD_FAILED =
  "Couldn't load this Vaduvodu. Check your connection and try again.";
export const SHARED_ONE_NEEDS_ACCOUNT = 'Sign in again on Account to see this Vaduvodu.';
export const SHARED_ONE_NOT_FOUND = "This Vaduvodu isn't available to you anymore.";
export const SHARED_ONE_EXPIRED = 'This Vaduvodu has expired, so its events are no longer shown.';
export const SHARED_ONE_UNAVAILABLE = 'Nothing in this Vaduvodu is on Saltmere anymore.';
export const REMOVE_FROM_LIST = 'Remove from my list';
/**
 * RemoveCopy uses this for each outcome other than "dismissed" and "needs-account".
 */
export const REMOVE_FAILED = "Couldn't remove it right now. Try again.";
export const REMOVE_NEEDS_ACCOUNT = 'Sign in again on Account to change your list.';
export const REMOVED = 'Removed from your list.';

/**
 * Builds the question asked before a removal. Without a sender the message says "the sender" where
 * it would otherwise say, for example, "Bo".
 */
export function removeSharedCopy(
  sender: { displayName: string } | undefined,
  joined: boolean,
): ConfirmCopy {
  // Starts with a space because it is joined straight onto the message's last sentence. A member
  // who hasn't joined gets an empty string, and so no trailing space.
  const aboutComments = joined
    ? " Your comments in its plan stay there, and you won't be able to delete them after this. Delete them first if you don't want them kept."
    : '';
  return {
    title: 'Remove this Vaduvodu?',
    message: `It comes off your Shared with me list. Saltmere doesn't notify ${sender?.displayName ?? 'the sender'}, and their Vaduvodu doesn't change. It returns if they send it again.${aboutComments}`,
    confirmLabel: 'Remove',
  };
}

export const PUBLIC_VADUVODU_TITLE = "You've been sent a Vaduvodu";
/**
 * Needs the same keys as VaduvoduKind, because publicVaduvoduTitle looks the title up here.
 */
export const PUBLIC_VADUVODU_KIND_TITLES = { options: 'Ideas to choose from', outing: 'A plan' };
export const PUBLIC_VADUVODU_KIND_LEDES = {
  options: 'A few ideas for things to do. Pick what appeals. Nothing is booked.',
  outing: 'Events lined up for one outing. Nothing is booked.',
};
export const PUBLIC_VADUVODU_PLAIN_TITLE = 'Vaduvodu';
export const PUBLIC_VADUVODU_BACK = 'Feed';
export const PUBLIC_VADUVODU_SOME_GONE = 'Some events in this Vaduvodu are no longer available.';
export const PUBLIC_VADUVODU_NO_SERVER = "Vaduvodu links can't be opened in this build.";

/**
 * Each state has a heading and a body. The body for not-found names two possible causes, a stopped
 * share and an incomplete link, since the state alone doesn't tell them apart.
 */
export const PUBLIC_VADUVODU_STATES = {
  expired: {
    heading: 'This Vaduvodu has expired.',
    body: 'Vaduvodus stay open until a week after their last event.',
  },
  unavailable: {
    heading: "This Vaduvodu isn't available anymore.",
    body: 'Its events are no longer on Saltmere.',
  },
  'not-found': {
    heading: "This Vaduvodu isn't available.",
    body: 'The person who shared it may have stopped sharing it, or the link may be incomplete. There is still plenty to find on Saltmere.',
  },
  failed: {
    heading: "We couldn't load this Vaduvodu right now.",
    body: 'Check your connection and try again.',
  },
};

/**
 * An outing gives "A plan", and a Vaduvodu without a kind gets the general title.
 */
export function publicVaduvoduTitle(kind: VaduvoduKind | undefined): string {
  return kind ? PUBLIC_VADUVODU_KIND_TITLES[kind] : PUBLIC_VADUVODU_TITLE;
}

export function publicVaduvoduLine(vaduvodu: PublicVaduvodu): string {
  // The name is tested first, so that a missing sender never reads as "From null".
  return lineOf(vaduvodu.senderName && `From ${vaduvodu.senderName}`, openLine(vaduvodu));
}
