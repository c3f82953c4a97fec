/*
 * Takes a photographed flyer from upload to confirmation. A member creates a submission, its photo
 * arrives under that id, and the passing clock moves it from `received` through `reading` to a
 * result. Confirming stores the member's details and restarts the waiting time, after which the
 * clock hands it to `publish`. `since` marks the start of the present wait, and `hold` tells what
 * keeps a confirmed one from going live.
 */
import { randomUUID } from 'node:crypto';

import { parseZonedDateKey } from '@/common/zoned-time';

import { type Feature, forContributors, forMembers, type State } from '../../feature';
import { recognizeSample } from '../../pictures/sample-flyer';
import { sampleFacts } from '../../program/sample-flyers';
import { raised } from '../../refusal';
import { venues } from '../places';
import { seedBeaconHistory } from './beacon-history';
import { publish } from './beacon-publishing';
import {
  addSubmission,
  type ConfirmedDetails,
  inboxPhoto,
  ownSubmissions,
  refuseOverDailyLimit,
  type Submission,
  submissions,
  type TimeColumns,
} from './beacon-submissions';

/** Counted from the photo's arrival. */
const READING_FROM_MS = 2000;
/**
 * Measured from the arrival as well, not from the start of reading: after 3 seconds it is being
 * read, after 6 it is done.
 */
const READ_AFTER_MS = 6000;
/** Counted from the confirmation. */
const PUBLISHED_AFTER_MS = 2000;

/**
 * Recognizes the backend's own flyers instead of reading the picture. An unknown picture needs the
 * member's details; a known flyer without facts is unusable.
 */
function read(state: State, submission: Submission): Partial<Submission> {
  const photo = inboxPhoto(state, submission.id);
  const sample = photo ? recognizeSample(photo) : null;
  if (!sample) return { status: 'needs-info' };
  const facts = sampleFacts(sample);
  return { sample, facts, status: facts ? 'ready' : 'unusable' };
}

function advance(state: State, submission: Submission): void {
  const { status, hold } = submission;
  const now = state.now().getTime();
  // Keeps the first moment at which the photo was seen. It comes before the check for pausing, so
  // a paused submission still records the arrival.
  if (status === 'received' && inboxPhoto(state, submission.id)) submission.since ??= now;
  // With no start yet the wait is 0, so a submission without a photo stays where it is.
  const waited = now - (submission.since ?? now);

  if (submission.paused || submission.closer_look) return;
  if (status === 'received' || status === 'reading') {
    // The longer wait is tested first, so a jump of ten seconds goes straight to the result and
    // skips `reading`.
    if (waited >= READ_AFTER_MS) Object.assign(submission, read(state, submission));
    else if (waited >= READING_FROM_MS) submission.status = 'reading';
  } else if (status === 'confirmed' && submission.details) {
    // A hold for being too far off is tried again at each advance, since `publish` leaves `since`
    // alone; it goes live once the date comes within range. Holds for a date or a listed event
    // aren't retried here.
    if ((hold === 'pending' || hold === 'too-far') && waited >= PUBLISHED_AFTER_MS)
      publish(state, submission);
  }
}

/**
 * `confirmed` stays null until the member has given details.
 */
function readingOf(submission: Submission) {
  const { status, facts, details, hold, date_reason, closer_look, event_id } = submission;
  const confirmed = details && {
    ...details,
    hold,
    date_reason,
    closer_look,
    event_id,
    eligibility: closer_look ? 'closer-look' : 'public',
    published_dates: submission.published_dates,
    linked_events: submission.linked_dates.map((date) => ({ date })),
  };
  return { status, facts, confirmed };
}

const incomplete = () => raised(400, 'Add the event, a day and a place');

/**
 * Null means no time was given. Two digits are required, so "9:30" and "24:00" are refused;
 * publishing compares these times as text and relies on that form.
 */
function checkedTimes({ start_time, end_time }: TimeColumns): TimeColumns {
  const isTime = (time: string | null) => time === null || /^([01]\d|2[0-3]):[0-5]\d$/.test(time);
  if (!isTime(start_time) || !isTime(end_time)) throw incomplete();
  return { start_time, end_time };
}

/** The dates are those of the flyer: the member only chooses among them. */
function chosenDates({ facts }: Submission, chosen: unknown): ConfirmedDetails['schedule'] {
  if (!Array.isArray(chosen)) throw incomplete();
  return chosen.map((choice) => {
    // A null choice or an entry that the flyer doesn't have ends as a missing date here, and so is
    // refused before `choice.title` is reached.
    const date = facts?.schedule?.[choice?.entry]?.date;
    if (!date || typeof choice.title !== 'string') throw incomplete();
    return { entry: choice.entry, title: choice.title, date, ...checkedTimes(choice) };
  });
}

export const beacons: Feature = {
  tables: [submissions],
  seed: seedBeaconHistory,
  advance(state) {
    // Inside this method the name still means the function above, because a method's name isn't in
    // scope in its own body.
    for (const submission of state.rows(submissions)) advance(state, submission);
  },
  functions: {
    create_beacon_submission: forContributors({ capture_mode: 'text' }, (given, call) => {
      const { capture_mode } = given;
      if (capture_mode !== 'camera' && capture_mode !== 'library') {
        throw raised(400, 'A photo is taken or chosen');
      }
      // Comes before the row is added, so a refused attempt doesn't count toward the limit.
      refuseOverDailyLimit(call);
      return addSubmission(call, { id: randomUUID(), member_id: call.member.id, capture_mode }).id;
    }),

    my_beacons: forMembers({}, (_given, call) =>
      ownSubmissions(call)
        .map(({ id, capture_mode, created_at, status }) => ({
          id,
          capture_mode,
          created_at,
          status,
        }))
        .sort((one, other) => other.created_at.localeCompare(one.created_at)),
    ),

    my_beacon_reading: forMembers({ submission: 'uuid' }, ({ submission }, call) =>
      ownSubmissions(call)
        .filter(({ id }) => id === submission)
        .map(readingOf),
    ),

    confirm_beacon: forContributors(
      {
        submission: 'uuid',
        event_name: 'text',
        event_date: 'text',
        place_text: 'text',
        start_time: 'text?',
        end_time: 'text?',
        weekly: 'boolean?',
        schedule: 'json?',
        venue: 'uuid?',
      },
      (given, call) => {
        // Searching only the member's own makes another's submission look the same as one that
        // doesn't exist.
        const submission = ownSubmissions(call).find(({ id }) => id === given.submission);
        if (!submission) throw raised(404, 'There is no such Beacon');
        const { status, facts } = submission;
        // Answered before the input is checked, so a repeat changes nothing, whatever it sends.
        if (status === 'confirmed' || status === 'live') return 'already-confirmed';

        const [event, place] = [given.event_name.trim(), given.place_text.trim()];
        // `needs-info` may be confirmed too, as the member supplies what the picture didn't. One
        // still being read, or unusable, may not.
        const isRead = status === 'ready' || status === 'needs-info';
        if (!isRead || !event || !place || !parseZonedDateKey(given.event_date)) throw incomplete();
        if (given.venue && !call.rows(venues).some(({ id }) => id === given.venue)) {
          throw incomplete();
        }
        // The checks inside throw before the assignment takes place, so a refused confirmation
        // leaves the submission untouched. A weekly one whose flyer names no days gets undefined
        // here and is listed on its single date.
        submission.details = {
          event,
          date: given.event_date,
          place,
          venue_id: given.venue,
          ...checkedTimes(given),
          ...(given.weekly && {
            recurrence_days: facts?.recurrence_days,
            recurrence_text: facts?.recurrence_text,
          }),
          ...(given.schedule !== null && { schedule: chosenDates(submission, given.schedule) }),
        };
        submission.status = 'confirmed';
        // Starts the wait anew, now toward publishing.
        submission.since = call.now().getTime();
        // A test may have set the hold beforehand.
        submission.hold ??= 'pending';
        return 'confirmed';
      },
    ),
  },
};
