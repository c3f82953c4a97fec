import { platformHttp } from '@/data/backend-request';

type Fetch = typeof fetch;

const RETRY_MS = 15_000;
const TIME_LIMIT_MS = 10_000;

/**
 * Whether the backend itself has decided on a refresh. It may also be down or busy, or a page of the
 * network may stand before it.
 */
function isDecision({ status, headers }: Response): boolean {
  return status < 500 && status !== 429 && /json/.test(headers.get('Content-Type') ?? '');
}

/**
 * Token refreshes that don't reach the backend wait until they do. Left alone, the sign-in library
 * gives up on them and then tries nothing for a minute, or even signs the member out: back in reach
 * they could not even read what is open to everyone.
 */
export function createPatientRefresh() {
  const askers = new Set<(failure: unknown) => void>();
  let tryNow = () => {};

  const patientFetch: Fetch = async (input, init) => {
    const url = String(input);
    if (!url.includes('grant_type=refresh_token')) return platformHttp(url, init);
    for (;;) {
      try {
        const answer = await platformHttp(url, init);
        if (isDecision(answer)) return answer;
        throw new Error(`token refresh ${answer.status}`);
      } catch (failure) {
        askers.forEach((refuse) => refuse(failure));
        askers.clear();
        await new Promise<void>((resolve) => {
          const timer = setTimeout(resolve, RETRY_MS);
          tryNow = () => {
            clearTimeout(timer);
            resolve();
          };
        });
      }
    }
  };

  /** What hangs on a refresh fails with its next attempt, which is made at once. */
  function unlessOutOfReach<T>(result: Promise<T>): Promise<T> {
    return new Promise<T>((resolve, reject) => {
      const timer = setTimeout(
        () => reject(new Error('The connection is too slow.')),
        TIME_LIMIT_MS,
      );
      askers.add(reject);
      tryNow();
      result.then(resolve, reject).finally(() => {
        clearTimeout(timer);
        askers.delete(reject);
      });
    });
  }

  return { patientFetch, unlessOutOfReach };
}
