/*
 * Collects what members say about the start of events whose time is unknown, and works out
 * community_start from it. A call first looks for an eligible event, confirm and dispute then
 * check that the caller names the time now shown, and report stores the row and recounts the rows
 * of that event. The counts in first_start are added on each run, so community_start is rebuilt
 * from the rows and never incremented.
 */
import { SALTMERE_TIME_ZONE } from '@/common/zoned-time';

import {
  type Feature,
  forContributors,
  forMembers,
  type MemberCall,
  type Table,
} from '../../feature';
import { raised, Refusal } from '../../refusal';
import { type EventRow, events, findEvent, isOver, startFromMembers } from '../events';
import { notify } from '../notifications';

interface TimeReport {
  event_id: string;
  member_id: string;
  local_start: string;
  reported_at: string;
  disputing: boolean;
}

const timeReports: Table<TimeReport> = {
  name: 'event_time_reports',
  columns: {},
  key: ['event_id', 'member_id'],
};

/** So many members must name the same time before it is shown. */
const ENOUGH = 2;

function findUntimedEvent(call: MemberCall, id: string): EventRow {
  const event = findEvent(call, id);
  // An event that is not listed, or was posted by someone the caller has hidden, answers like an
  // unknown id.
  if (!event || !events.sees!(event, call)) throw raised(404, 'No such event');
  if (event.start_time_known || event.posted_by || isOver(event, call)) {
    throw raised(409, 'not-eligible');
  }
  return event;
}

/** Puts in a member's word on the time, in the place of an earlier one, and counts again. */
function report(call: MemberCall, event: EventRow, localStart: string, disputing: boolean): void {
  // Takes 00:00 to 23:59 with two digits for the hour, so 9:05 and 24:00 are refused. Times are
  // compared as text from here on, which relies on this one form.
  if (!/^([01]\d|2[0-3]):[0-5]\d$/.test(localStart)) {
    throw new Refusal(400, '22007', `invalid input syntax for type time: "${localStart}"`);
  }
  const row: TimeReport = {
    event_id: event.id,
    member_id: call.member.id,
    local_start: localStart,
    reported_at: call.now().toISOString(),
    disputing,
  };
  // Removing first keeps one row per event and member, so a member who disputes a time after
  // confirming it no longer counts as a supporter.
  call.remove(timeReports, (o) => o.event_id === row.event_id && o.member_id === row.member_id);
  call.rows(timeReports).push(row);

  const all = call.rows(timeReports).filter(({ event_id }) => event_id === event.id);
  for (const other of all.filter((o) => !o.disputing && o.local_start === localStart)) {
    const kind = disputing ? 'time-disputed' : 'time-confirmed';
    const deed = { to: other.member_id, from: row.member_id };
    notify(call, deed, { kind, event_id: event.id, local_start: localStart });
  }
  const naming = (at: string) => all.filter((o) => !o.disputing && o.local_start === at).length;
  const first = event.first_start;
  // A time from first_start stays the one that is counted; otherwise two members must name the
  // same time. Reports of 20:00, 20:00 and 21:00 give 20:00 with 2 supporters and 1 against,
  // because naming another time counts against it just as disputing does.
  const at = first?.local_start ?? all.find((o) => naming(o.local_start) >= ENOUGH)?.local_start;
  if (!at) return;
  event.community_start = startFromMembers(
    {
      day: event.local_date ?? event.starts_at.slice(0, 10),
      timeZone: event.time_zone ?? SALTMERE_TIME_ZONE,
    },
    at,
    (first?.supporters ?? 0) + naming(at),
    (first?.against ?? 0) + all.length - naming(at),
  );
}

function checkShown(event: EventRow, localStart: string): void {
  if (event.community_start?.local_start !== localStart) {
    throw raised(409, 'not-eligible');
  }
}

const ABOUT_A_TIME = { event: 'uuid', local_start: 'text' } as const;

export const eventTimes: Feature = {
  tables: [timeReports],
  functions: {
    my_event_time_report: forMembers({ event: 'uuid' }, (given, call) =>
      call
        .rows(timeReports)
        .filter((row) => row.event_id === given.event && row.member_id === call.member.id)
        .map(({ event_id, local_start, reported_at, disputing }) => {
          const shown = findEvent(call, event_id)?.community_start?.local_start;
          const status = !shown ? 'pending' : shown === local_start ? 'accepted' : 'superseded';
          return { local_start: `${local_start}:00`, reported_at, status, disputing };
        }),
    ),

    report_event_time: forContributors(ABOUT_A_TIME, ({ event, local_start }, call) =>
      report(call, findUntimedEvent(call, event), local_start, false),
    ),

    confirm_event_time: forContributors(ABOUT_A_TIME, ({ event: id, local_start }, call) => {
      const event = findUntimedEvent(call, id);
      checkShown(event, local_start);
      report(call, event, local_start, false);
    }),

    dispute_event_time: forContributors(ABOUT_A_TIME, ({ event: id, local_start }, call) => {
      const event = findUntimedEvent(call, id);
      checkShown(event, local_start);
      report(call, event, local_start, true);
    }),
  },
};
