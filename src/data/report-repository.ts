/*
 * Sends a member's report about an event, or about whoever posted it, to the backend. A missing
 * token, a failed call, a refusal and an unreadable answer each become a ReportError, whose
 * failure is a word from a fixed set. The default factory gives undefined when there is no backend
 * configuration, so its callers must cope with having no repository.
 */
import { SUPPORT_ADDRESS } from '@/common/settings';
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

/**
 * The type below is derived from this list, so a new reason is added here alone.
 */
export const REPORT_REASONS = [
  'inappropriate',
  'misleading',
  'privacy',
  'child-safety',
  'other',
] as const;
export type ReportReason = (typeof REPORT_REASONS)[number];

/** The contribution itself, or the member who posted it. */
export type ReportTarget = 'content' | 'member';

export const REPORT_EMAIL = SUPPORT_ADDRESS;
export const REPORT_EMAIL_URL = `mailto:${REPORT_EMAIL}?subject=Saltmere%20Report`;

export type ReportFailure = 'needs-account' | 'daily-limit' | 'not-reportable' | 'unavailable';

export class ReportError extends Error {
  override name = 'ReportError';

  /**
   * Without a message of its own the error carries the failure word, so a log still says
   * something.
   */
  constructor(
    readonly failure: ReportFailure,
    message: string = failure,
  ) {
    super(message);
  }
}

export function isReportError(value: unknown): value is ReportError {
  return value instanceof ReportError;
}

export interface ReportRepository {
  report(
    eventId: string,
    target: ReportTarget,
    reason: ReportReason,
  ): Promise<'reported' | 'already-reported'>;
}

/**
 * A refusal that matches none of these ends as 'unavailable' in report.
 */
const REFUSALS: readonly RefusalRule<ReportFailure>[] = [
  { status: 401, word: 'needs-account' },
  { status: 429, word: 'daily-limit' },
  { status: 404, word: 'not-reportable' },
];

export function createDefaultReportRepository(
  getAccessToken: AccessTokenGetter,
  env: SupabaseEnv = builtInSupabaseEnv(),
): ReportRepository | undefined {
  const config = readSupabaseConfig(env);
  return config && createSupabaseReportRepository(config, getAccessToken);
}

export function createSupabaseReportRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): ReportRepository {
  return {
    async report(event, target, reason) {
      const token = await getAccessToken();
      // Stops before any request is made.
      if (!token) throw new ReportError('needs-account');
      const name = 'report_community_beacon';
      // The catch covers only a call that rejects. An answer with an error status arrives as a
      // normal response and is sorted out below.
      const answer = await callBackendFunction(
        config,
        http,
        name,
        { event, target, reason },
        token,
      ).catch(() => {
        throw new ReportError('unavailable', 'network');
      });
      if (!answer.ok) {
        const failure = await readRefusal(answer, REFUSALS);
        // The fallback message keeps the function's name and the status, since 'unavailable' alone
        // would hide which answer came.
        throw failure
          ? new ReportError(failure as ReportFailure)
          : new ReportError('unavailable', `${name} ${answer.status}`);
      }
      const said: unknown = await answer.json().catch(() => {
        throw new ReportError('unavailable', `${name} gave no JSON`);
      });
      // The call has succeeded by now, so whatever else the body says, null included, counts as a
      // new report.
      return said === 'already-reported' ? said : 'reported';
    },
  };
}
