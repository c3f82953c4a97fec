/*
 * Reads and changes the start time a member has given for an event. The three changes are made by
 * one helper that differs just in the backend function it names; it checks the clock time, sends
 * it and registers the request under the event's key. myReport reads under the same key, so it
 * waits for a change to that event still being sent, and toTimeReport checks what comes back.
 */
import { readAfterChanges, rememberChange } from '@/common/changes-under-way';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import { MemberRequestError } from '@/data/backend/member-request-error';
import { createMemberRequests } from '@/data/backend/member-requests';
import { SIGNAL_REFUSALS, type SignalRefusal } from '@/data/backend/refusals';

const STATUSES = ['pending', 'accepted', 'dismissed', 'superseded'] as const;

/** The member's own word on when an event starts. */
export interface TimeReport {
  /** 24-hour clock, "19:30". */
  localStart: string;
  reportedAt: string;
  status: (typeof STATUSES)[number];
  /** It disputes the time that other members gave. */
  disputing?: true;
}

export type TimeReportFailure = SignalRefusal | 'not-eligible' | 'unavailable';

export class TimeReportError extends MemberRequestError<TimeReportFailure> {
  override name = 'TimeReportError';
}

/** Start times of events whose listing gives none. All three changes take "HH:MM". */
export interface TimeReportRepository {
  myReport(eventId: string): Promise<TimeReport | null>;
  report(eventId: string, localStart: string): Promise<void>;
  confirm(eventId: string, localStart: string): Promise<void>;
  dispute(eventId: string, localStart: string): Promise<void>;
}

/** What whoever reads waits for. */
const timeOf = (eventId: string) => `time of ${eventId}`;

/**
 * Runs from "00:00" to "23:59" with two digits for the hour, so "7:30" and "24:00" do not pass.
 */
const CLOCK = /^([01]\d|2[0-3]):[0-5]\d$/;

export const createDefaultTimeReportRepository = whenConfigured(createSupabaseTimeReportRepository);

export function createSupabaseTimeReportRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): TimeReportRepository {
  // Three statuses share the word 'not-eligible', so callers that look at the failure alone cannot
  // tell a 403 from a 404 or 409.
  const { call } = createMemberRequests(config, getAccessToken, http, {
    error: TimeReportError,
    lostConnection: 'unchanged',
    refusals: [
      ...SIGNAL_REFUSALS,
      { status: 403, word: 'not-eligible', tellsStatus: true },
      { status: 404, word: 'not-eligible', tellsStatus: true },
      { status: 409, word: 'not-eligible', tellsStatus: true },
    ],
  });

  const sender = (name: string) => async (event: string, localStart: string) => {
    // Comes before the request, so a malformed time is neither sent nor registered as a change.
    // The function is async, so the caller sees a rejection.
    if (!CLOCK.test(localStart)) throw new TimeReportError('unavailable', 'not a time');
    await rememberChange(timeOf(event), call(name, { event, local_start: localStart }));
  };

  return {
    async myReport(eventId) {
      const read = async () => (await call('my_event_time_report', { event: eventId })).json();
      const answer: unknown = await readAfterChanges(timeOf(eventId), read);
      // The answer may be a list or a single row. An empty list gives undefined, which
      // toTimeReport turns into null, meaning no report.
      return toTimeReport(Array.isArray(answer) ? answer[0] : answer);
    },
    report: sender('report_event_time'),
    confirm: sender('confirm_event_time'),
    dispute: sender('dispute_event_time'),
  };
}

function toTimeReport(row: unknown): TimeReport | null {
  if (row === null || typeof row !== 'object') return null;
  const { local_start, reported_at, status, disputing } = row as Record<string, unknown>;
  // The pattern has no end anchor, so "19:30:00" passes too and is cut to "19:30" below.
  if (typeof local_start !== 'string' || !/^\d\d:\d\d/.test(local_start)) return null;
  if (typeof reported_at !== 'string') return null;
  // An unknown status reads as 'pending'. The disputing key is left out unless the row says true,
  // as its type allows no false.
  return {
    localStart: local_start.slice(0, 5),
    reportedAt: reported_at,
    status: STATUSES.find((known) => known === status) ?? 'pending',
    ...(disputing === true ? { disputing } : {}),
  };
}
