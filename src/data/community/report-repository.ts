/*
 * Sends a member's report on a contribution or its author to the backend, and holds the reasons
 * and the mail link for reporting by e-mail. A report is one request through ask, which is set up
 * with the error class and a word for each of three refused statuses. Callers get one of two
 * outcomes or a rejection, and isReportError tells them whether a failure came from here.
 */
import { SUPPORT_ADDRESS } from '@/common/settings';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import { MemberRequestError } from '@/data/backend/member-request-error';
import { createMemberRequests } from '@/data/backend/member-requests';

/**
 * The type below is derived from this list, so a reason added here extends both.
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

export class ReportError extends MemberRequestError<ReportFailure> {
  override name = 'ReportError';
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
 * The factory can be named above its definition because function declarations are hoisted.
 */
export const createDefaultReportRepository = whenConfigured(createSupabaseReportRepository);

export function createSupabaseReportRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): ReportRepository {
  const { ask } = createMemberRequests(config, getAccessToken, http, {
    error: ReportError,
    lostConnection: 'unavailable',
    refusals: [
      { status: 401, word: 'needs-account' },
      { status: 429, word: 'daily-limit' },
      { status: 404, word: 'not-reportable' },
    ],
  });

  return {
    async report(event, target, reason) {
      const said = await ask('report_community_beacon', { event, target, reason });
      // One reply is recognised by its word; whatever else ask resolves to counts as a new report.
      return said === 'already-reported' ? said : 'reported';
    },
  };
}
