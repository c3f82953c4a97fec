/*
 * Reads whether the member has accepted the current Terms, and records their acceptance. Both
 * calls go through ask, which fetches a token, calls one backend function and reads the first row
 * of its answer. Failures are thrown, with a class of their own for Terms that changed meanwhile.
 */
import { SALTMERE_WEB_ORIGIN } from '@/common/settings';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  callBackendFunction,
  type HttpClient,
  platformHttp,
  requireToken,
} from '@/data/backend/backend-request';

export const TERMS_URL = `${SALTMERE_WEB_ORIGIN}/terms`;

export interface TermsStatus {
  currentVersion: string;
  /** The member has accepted that version. */
  accepted: boolean;
}

/** The Terms changed while the member was reading them. */
export class TermsChangedError extends Error {
  override name = 'TermsChangedError';

  constructor() {
    super('terms-changed');
  }
}

export interface TermsRepository {
  readMyStatus(): Promise<TermsStatus>;
  accept(version: string): Promise<TermsStatus>;
}

export const createDefaultTermsRepository = whenConfigured(createSupabaseTermsRepository);

export function createSupabaseTermsRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): TermsRepository {
  async function ask(name: string, body: Record<string, unknown>): Promise<TermsStatus> {
    const token = await requireToken(getAccessToken, 'needs-account');
    const answer = await callBackendFunction(config, http, name, body, token);
    // Has to come before the check of ok, which a 409 would fail too and so end as an ordinary
    // error.
    if (answer.status === 409) throw new TermsChangedError();
    if (!answer.ok) throw new Error(`${name} ${answer.status}`);
    return toTermsStatus(await answer.json());
  }

  return {
    readMyStatus: () => ask('my_terms_acceptance', {}),
    accept: (version) => ask('accept_terms', { accepted_version: version }),
  };
}

/**
 * An empty list or anything but a list leaves no version, and this throws: without a version there
 * is nothing to accept. A row with a version but no accepted_at gives accepted: false.
 */
function toTermsStatus(rows: unknown): TermsStatus {
  const row: unknown = Array.isArray(rows) ? rows[0] : undefined;
  const { current_version: currentVersion, accepted_at: acceptedAt } = (row ?? {}) as Record<
    string,
    unknown
  >;
  if (typeof currentVersion !== 'string' || currentVersion === '') {
    throw new Error('no Terms version');
  }
  return { currentVersion, accepted: typeof acceptedAt === 'string' };
}
