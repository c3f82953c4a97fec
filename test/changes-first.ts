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
) {
  it.each(cases)('whoever reads waits for the answer to %s', async (change, begin, read) => {
    forgetChanges();
    const asked: string[] = [];
    let answer!: () => void;
    const first = new Promise<void>((resolve) => (answer = resolve));
    const repository = create(
      FAKE_CONFIG,
      async () => 'ann',
      async (url) => {
        asked.push(url.split('/').at(-1)!);
        if (asked.length === 1) await first;
        return Response.json([]);
      },
    );
    begin(repository).catch(() => {});
    const reading = read(repository).catch(() => {});
    await new Promise(setImmediate);
    expect(asked).toEqual([change]);
    answer();
    await reading;
    expect(asked).toHaveLength(2);
  });
}
