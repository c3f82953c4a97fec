import { platformHttp } from '@/data/backend/backend-request';

type Fetch = typeof fetch;

const RETRY_MS = 15_000;
const TIME_LIMIT_MS = 10_000;

/**
 * Whether the backend itself has decided on a refresh. It may also be down or busy, or a captive
 * portal may answer in its place.
 */
function isDecision({ status, headers }: Response): boolean {
  return status < 500 && status !== 429 && /json/.test(headers.get('Content-Type') ?? '');
}

/** What the backend would say, so that auth-js gives the refresh up without retrying. */
function sessionEnded(): Response {
  return new Response(JSON.stringify({ msg: 'The session has ended.' }), { status: 400 });
}

/**
 * Token refreshes that don't reach the backend wait until they do. Left alone, auth-js
 * gives up on them and then tries nothing for a minute, or even signs the member out: back in reach
 * they could not even read what is open to everyone. A refresh ends once its token is no longer
 * the stored one.
 */
export function createPatientRefresh(isStored: (refreshToken: string) => Promise<boolean>) {
  const askers = new Set<(failure: unknown) => void>();
  let retrying = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wake = () => {};

  function tryNow() {
    clearTimeout(timer);
    wake();
  }

  function nextAttempt(): Promise<void> {
    return new Promise((resolve) => {
      wake = resolve;
      if (retrying) timer = setTimeout(resolve, RETRY_MS);
    });
  }

  const patientFetch: Fetch = async (input, init) => {
    const url = String(input);
    if (!url.includes('grant_type=refresh_token')) return platformHttp(url, init);
    const refreshToken: string = JSON.parse(String(init?.body)).refresh_token;
    do {
      try {
        const answer = await platformHttp(url, init);
        if (isDecision(answer)) return answer;
        throw new Error(`token refresh ${answer.status}`);
      } catch (failure) {
        askers.forEach((refuse) => refuse(failure));
        askers.clear();
        const due = nextAttempt();
        if (await isStored(refreshToken)) await due;
      }
    } while (await isStored(refreshToken));
    return sessionEnded();
  };

  /** While off, a failed refresh is tried again only for somebody who asks for a token. */
  function setRetrying(on: boolean) {
    retrying = on;
    if (on) tryNow();
    else clearTimeout(timer);
  }

  /** What hangs on a refresh fails with its next attempt, which is made at once. */
  function unlessOutOfReach<T>(result: Promise<T>): Promise<T> {
    return new Promise<T>((resolve, reject) => {
      const limit = setTimeout(
        () => reject(new Error('The connection is too slow.')),
        TIME_LIMIT_MS,
      );
      askers.add(reject);
      tryNow();
      result.then(resolve, reject).finally(() => {
        clearTimeout(limit);
        askers.delete(reject);
      });
    });
  }

  return { patientFetch, unlessOutOfReach, setRetrying, tryNow };
}
