import { BackendControl } from '../../e2e/support/backend-control';

/** Node's own, handed in by the test environment. */
declare const machine: Pick<typeof globalThis, 'fetch' | 'Response' | 'setTimeout'>;

export const backend = new BackendControl(process.env.EXPO_PUBLIC_BACKEND_URL!);

let open = 0;

export const isRequestOpen = () => open > 0;

/** Real time, whatever the fake clock says. */
export const pause = (ms: number) => new Promise((resolve) => machine.setTimeout(resolve, ms));

/** Reaches the local backend and nothing else. */
export const localFetch: typeof fetch = async (address, options) => {
  if (!String(address).startsWith(`${backend.url}/`)) throw new TypeError('Network request failed');
  open += 1;
  try {
    const answer = await machine.fetch(String(address), options);
    const body = await answer.arrayBuffer();
    const whole = new machine.Response(body.byteLength ? body : null, answer);
    // Parsed here, lists and objects are those of the test's own realm.
    return Object.assign(whole, { json: async () => JSON.parse(await whole.text()) });
  } finally {
    open -= 1;
  }
};
