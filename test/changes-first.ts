import { forgetChanges } from '@/common/changes-under-way';
import { type SupabaseConfig } from '@/data/backend/backend-config';
import { type AccessTokenGetter, type HttpClient } from '@/data/backend/backend-request';
import { FAKE_CONFIG } from '@test/fake-backend';

type Create<Repository> = (
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient,
) => Repository;

type Case<Repository> = [
  /** The last part of the address that the change is sent to. */
  change: string,
  begin: (repository: Repository) => Promise<unknown>,
  read: (repository: Repository) => Promise<unknown>,
];

/** Changes what is named by its id alone: whose it is shows only once it has been read. */
export const onceRead =
  <Repository>(read: (repository: Repository) => Promise<unknown>) =>
  (change: (repository: Repository) => Promise<unknown>) =>
  async (repository: Repository) => {
    await read(repository);
    await change(repository);
  };

/** Begins a reading while the change is under way. */
async function readMeanwhile<Repository>(
  create: Create<Repository>,
  rows: readonly object[],
  [change, begin, read]: Case<Repository>,
) {
  forgetChanges();
  const asked: string[] = [];
  let answer!: () => void;
  const answered = new Promise<void>((resolve) => (answer = resolve));
  const repository = create(
    FAKE_CONFIG,
    async () => 'ann',
    async (url) => {
      asked.push(url.split('/').at(-1)!);
      if (asked.at(-1) === change) await answered;
      return Response.json(rows);
    },
  );
  begin(repository).catch(() => {});
  await new Promise(setImmediate);
  expect(asked.at(-1)).toBe(change);
  const before = asked.length;
  const reading = read(repository).catch(() => {});
  await new Promise(setImmediate);
  return { hasRead: () => asked.length > before, answer, reading };
}

/** Each reading is to be sent only once the change before it has been answered. */
export function itReadsAfterChanges<Repository>(
  create: Create<Repository>,
  cases: readonly Case<Repository>[],
  /** What every request is answered with, for changes that follow a reading. */
  rows: readonly object[] = [],
) {
  it.each(cases)('whoever reads waits for the answer to %s', async (...given) => {
    const { hasRead, answer, reading } = await readMeanwhile(create, rows, given);
    expect(hasRead()).toBe(false);
    answer();
    await reading;
    expect(hasRead()).toBe(true);
  });
}

/** None of these changes alters what is read. */
export function itReadsDuringChanges<Repository>(
  create: Create<Repository>,
  cases: readonly Case<Repository>[],
  rows: readonly object[] = [],
) {
  it.each(cases)('nobody who reads something else waits for %s', async (...given) => {
    expect((await readMeanwhile(create, rows, given)).hasRead()).toBe(true);
  });
}
