/*
 * Reads and sends a member's own word on when an event starts. The nested call does the shared
 * work: it gets the token, asks the backend, hands back an ok answer and throws a TimeReportError
 * for a refusal. The three changes come from sender, which tests the time before anything is sent.
 * Reading is more lenient than sending: it accepts a longer time text and cuts it to "HH:MM".
 */
import {
  builtInSupabaseEnv,
  readSupabaseConfig,
  type SupabaseConfig,
  type SupabaseEnv,
} from '@/data/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  type HttpClient,
  platformHttp,
  readRefusal,
  type RefusalRule,
} from '@/data/backend-request';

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

export type TimeReportFailure =
  | 'needs-account'
  | 'daily-limit'
  | 'terms-required'
  | 'posting-restricted'
  | 'not-eligible'
  | 'unavailable';

export class TimeReportError extends Error {
  override name = 'TimeReportError';

  constructor(
    readonly failure: TimeReportFailure,
    message: string = failure,
  ) {
    super(message);
  }
}

/** Start times of events whose listing gives none. All three changes take "HH:MM". */
export interface TimeReportRepository {
  myReport(eventId: string): Promise<TimeReport | null>;
  report(eventId: string, localStart: string): Promise<void>;
  confirm(eventId: string, localStart: string): Promise<void>;
  dispute(eventId: string, localStart: string): Promise<void>;
}

/**
 * Three statuses share 'not-eligible', so that word alone can't tell which of them came back.
 */
const REFUSALS: readonly RefusalRule<TimeReportFailure>[] = [
  { status: 401, word: 'needs-account' },
  { status: 429, word: 'daily-limit' },
  { contribution: true },
  { status: 403, word: 'not-eligible' },
  { status: 404, word: 'not-eligible' },
  { status: 409, word: 'not-eligible' },
];

/**
 * "00:00" and "23:59" pass; "24:00", "19:60" and "7:30" don't, as the hour needs two digits.
 */
const CLOCK = /^([01]\d|2[0-3]):[0-5]\d$/;

export function createDefaultTimeReportRepository(
  getAccessToken: AccessTokenGetter,
  env: SupabaseEnv = builtInSupabaseEnv(),
): TimeReportRepository | undefined {
  const config = readSupabaseConfig(env);
  return config && createSupabaseTimeReportRepository(config, getAccessToken);
}

export function createSupabaseTimeReportRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): TimeReportRepository {
  // Resolves only with an ok answer, so callers needn't look at the status.
  async function call(name: string, body: Record<string, unknown>): Promise<Response> {
    const token = await getAccessToken();
    if (!token) throw new TimeReportError('needs-account');
    const answer = await callBackendFunction(config, http, name, body, token);
    if (answer.ok) return answer;
    const failure = (await readRefusal(answer, REFUSALS)) ?? 'unavailable';
    // These two failures can each stand for several answers, so the message names the function and
    // status, such as "confirm_event_time 409". For the others undefined is passed, which makes
    // the constructor use the failure word itself.
    const isStatusOnly = failure === 'not-eligible' || failure === 'unavailable';
    throw new TimeReportError(failure, isStatusOnly ? `${name} ${answer.status}` : undefined);
  }

  // Builds one method per backend function. The time is tested before a token is asked for, so a
  // malformed one costs no request. As the method is async, the caller sees a rejection and not a
  // synchronous throw.
  const sender = (name: string) => async (event: string, localStart: string) => {
    if (!CLOCK.test(localStart)) throw new TimeReportError('unavailable', 'not a time');
    await call(name, { event, local_start: localStart });
  };

  return {
    async myReport(eventId) {
      const answer: unknown = await (await call('my_event_time_report', { event: eventId })).json();
      // The answer may be a list or a single row. An empty list gives undefined here, which reads
      // as no report.
      return toTimeReport(Array.isArray(answer) ? answer[0] : answer);
    },
    report: sender('report_event_time'),
    confirm: sender('confirm_event_time'),
    dispute: sender('dispute_event_time'),
  };
}

function toTimeReport(row: unknown): TimeReport | null {
  // The null test is separate because typeof null is 'object' too.
  if (row === null || typeof row !== 'object') return null;
  const { local_start, reported_at, status, disputing } = row as Record<string, unknown>;
  // The pattern is anchored only at the start, so "19:30:00" passes and is cut to "19:30" below.
  if (typeof local_start !== 'string' || !/^\d\d:\d\d/.test(local_start)) return null;
  if (typeof reported_at !== 'string') return null;
  // A status outside the known four is shown as 'pending' and doesn't lose the report. The
  // disputing key is present only for a real true.
  return {
    localStart: local_start.slice(0, 5),
    reportedAt: reported_at,
    status: STATUSES.find((known) => known === status) ?? 'pending',
    ...(disputing === true ? { disputing } : {}),
  };
}
