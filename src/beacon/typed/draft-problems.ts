/*
 * Judges a typed draft and gives one message for each field that needs work, with no key for a
 * field that is fine. The draft first goes through the same clean-up that the submission uses, so
 * what is judged is what would be sent.
 */
import {
  COMMUNITY_LINK_MAX,
  type CommunityDraft,
  communityEventDetails,
  normalizeCommunityLink,
} from '@/beacon/typed/community-draft';
import { beaconStartHasPassed, formatBeaconDay } from '@/beacon/when/beacon-days';
import { formatBeaconTime, isClockEmpty } from '@/beacon/when/clock';
import { CHOOSE_TIME } from '@/beacon/when/when-words';
import { type Instant, zonedDateKey, zonedDateOf } from '@/common/zoned-time';

export const LINK_PROBLEM =
  'Check the link. It needs to be a full web address, like https://example.com.';

/**
 * Hyphens may stand only inside a label: "a-b" fits and "pier-" does not.
 */
const LABEL = '[a-z\\d](?:[a-z\\d-]*[a-z\\d])?';
const HTTPS_ADDRESS = new RegExp(
  `^https://${LABEL}(?:\\.${LABEL})+(?::\\d{1,5})?(?:[/?#][^\\s<>"]*)?$`,
  'i',
);

function isCommunityLink(link: string): boolean {
  return link.length <= COMMUNITY_LINK_MAX && HTTPS_ADDRESS.test(link);
}

export type DraftProblems = Partial<Record<'title' | 'date' | 'time' | 'place' | 'link', string>>;

export function validateCommunityDraft(
  draft: CommunityDraft,
  now: Instant = Date.now(),
): DraftProblems {
  const { title, date, startTime, place } = communityEventDetails(draft);
  const link = normalizeCommunityLink(draft.link);
  const problems: DraftProblems = {};

  if (!title) problems.title = 'Add what’s happening.';

  // Day keys run from year to day with leading zeros, so comparing them as strings puts them in
  // calendar order.
  if (!date) problems.date = 'Choose the day.';
  else if (date < zonedDateKey(zonedDateOf(now))) {
    problems.date = 'That day has passed. Choose the next day it happens.';
  }

  // The clock holds something that makes no start time, such as hour 7 without AM or PM. An empty
  // clock is no problem, since the time is optional.
  if (!startTime && !isClockEmpty(draft.start)) {
    problems.time = CHOOSE_TIME;
  } else if (!problems.date && beaconStartHasPassed(date, startTime, now)) {
    problems.time =
      `${formatBeaconTime(startTime)} on ${formatBeaconDay(date)} has already started, ` +
      'so Saltmere can’t post it. Choose the next day it happens, or check the time.';
  }

  if (!place) problems.place = 'Add where it’s happening.';
  // An empty link is allowed and is not tested.
  if (link && !isCommunityLink(link)) problems.link = LINK_PROBLEM;
  return problems;
}

/**
 * Counts keys, so a field without a problem must be left out and not set to undefined.
 */
export function hasProblems(problems: DraftProblems): boolean {
  return Object.keys(problems).length > 0;
}
