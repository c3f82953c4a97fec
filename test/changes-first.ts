import { forgetChanges } from '@/common/changes-under-way';
import { type SupabaseConfig } from '@/data/backend/backend-config';
import { type AccessTokenGetter, type HttpClient } from '@/data/backend/backend-request';
import { FAKE_CONFIG } from '@test/fake-backend';

type Case<Repository> = [
  /** The last part of the address that the change is sent to. */
  change: string,
  begin: (repository: Repository) => Promise<unknown>,
  read: (repository: Repository) => Promise<unknown>,
];

/** Each reading is to be sent only once the change before it has been answered. */
export function itReadsAfterChanges<Repository>(
  create: (
    config: SupabaseConfig,
    getAccessToken: AccessTokenGetter,
    http: HttpClient,
  ) => Repository,
  cases: readonly Case<Repository>[],
  /** What every request is answered with, for changes that follow a reading. */
  rows: readonly object[] = [],
) {
  it.each(cases)('whoever reads waits for the answer to %s', async (change, begin, read) => {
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
    const before = [...asked];
    const reading = read(repository).catch(() => {});
    await new Promise(setImmediate);
    expect(before.at(-1)).toBe(change);
    expect(asked).toEqual(before);
    answer();
    await reading;
    expect(asked.length).toBeGreaterThan(before.length);
  });
}
