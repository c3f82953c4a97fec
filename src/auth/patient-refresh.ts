type Fetch = typeof fetch;

const RETRY_MS = 5_000;
const TIME_LIMIT_MS = 10_000;

/**
 * Token refreshes that find no connection wait for one. Left alone, the sign-in library gives up on
 * them and then tries nothing for a minute: a member back in reach could not even read what is open
 * to everyone.
 */
export function createPatientRefresh(http: Fetch = (input, init) => fetch(input, init)) {
  const askers = new Set<(failure: unknown) => void>();
  let tryNow = () => {};

  const patientFetch: Fetch = async (input, init) => {
    if (!String(input).includes('grant_type=refresh_token')) return http(input, init);
    for (;;) {
      try {
        return await http(input, init);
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
