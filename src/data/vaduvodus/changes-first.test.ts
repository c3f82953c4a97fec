import { forgetChanges } from '@/common/changes-under-way';
import { createSupabaseSharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { createSupabaseVaduvoduRepository } from '@/data/vaduvodus/vaduvodu-repository';
import { FAKE_CONFIG } from '@test/fake-backend';

const ID = '0a1b2c3d-0000-4000-8000-00000000000f';

/** The first request is answered when `answer` is called, later ones at once. */
function setUp() {
  const asked: string[] = [];
  let answer!: () => void;
  const first = new Promise<void>((resolve) => (answer = resolve));
  const http = async (url: string) => {
    asked.push(url.split('/').at(-1)!);
    if (asked.length === 1) await first;
    return Response.json([]);
  };
  const token = async () => 'ann';
  return {
    ...createSupabaseVaduvoduRepository(FAKE_CONFIG, token, http),
    ...createSupabaseSharedVaduvodusRepository(FAKE_CONFIG, token, http),
    asked,
    answer,
  };
}
type Repositories = ReturnType<typeof setUp>;

beforeEach(forgetChanges);

it.each<[change: string, by: (to: Repositories) => unknown, (to: Repositories) => Promise<object>]>(
  [
    [
      'edit_my_vaduvodu',
      (to) => to.editVaduvodu(ID, { title: null, eventIds: [ID] }),
      (to) => to.getMyVaduvodu(ID),
    ],
    ['revoke_my_vaduvodu', (to) => to.revokeVaduvodu(ID), (to) => to.listMyVaduvodus()],
    ['create_vaduvodu', (to) => to.createVaduvodu([ID]), (to) => to.listMyVaduvodus()],
    [
      'share_vaduvodu_with_friend',
      (to) => to.shareVaduvoduWithFriend(ID, 'b'.repeat(32)),
      (to) => to.listMyVaduvodus(),
    ],
    [
      'set_vaduvodu_interest',
      (to) => to.setVaduvoduInterest(ID, ID, true),
      (to) => to.getSharedVaduvodu(ID),
    ],
    [
      'dismiss_shared_vaduvodu',
      (to) => to.dismissSharedVaduvodu(ID),
      (to) => to.listSharedWithMe(),
    ],
  ],
)('whoever reads waits for the answer to %s', async (change, begin, read) => {
  const repositories = setUp();
  void begin(repositories);
  const reading = read(repositories);
  await new Promise(setImmediate);
  expect(repositories.asked).toEqual([change]);
  repositories.answer();
  await reading;
  expect(repositories.asked).toHaveLength(2);
});
