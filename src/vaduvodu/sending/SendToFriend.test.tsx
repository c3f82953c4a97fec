/*
 * Checks sending a Vaduvodu to a friend: what each answer says and leaves behind, that sends don't
 * overlap, and how many shared marks are kept. openPanel renders the panel with two friends and
 * one fixed answer for the send, then opens it. The marks live in AsyncStorage, which is cleared
 * before each test so that one test's sends don't count in another.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { screen } from '@testing-library/react-native';

import { type SharedVaduvodusRepository } from '@/data/vaduvodus/shared-vaduvodus-repository';
import { SendToFriend } from '@/vaduvodu/sending/SendToFriend';
import { markVaduvoduShared, readVaduvoduSharedMarks } from '@/vaduvodu/sending/shared-marks';
import { BO, CY, fakeFriends } from '@test/fake-members';
import { render } from '@test/render';
import { answering, holdBack, press, VADUVODU_ID } from '@test/vaduvodu-pages';

beforeEach(() => AsyncStorage.clear());

async function openPanel(outcome: string) {
  const send = answering(outcome);
  const onOvertaken = jest.fn();
  const friends = fakeFriends();
  friends.listFriends.mockResolvedValue({
    outcome: 'listed',
    friends: [BO, CY].map((card) => ({ ...card, since: '2026-01-01T00:00:00Z' })),
  });
  const sharing = { shareVaduvoduWithFriend: send } as unknown as SharedVaduvodusRepository;
  render(
    <SendToFriend
      friends={friends}
      onOvertaken={onOvertaken}
      sharing={sharing}
      vaduvoduId={VADUVODU_ID}
    />,
  );
  await press('send-to-friend-open');
  return { send, friends, onOvertaken };
}

// The last two columns are whether the friend and the Vaduvodu end up marked as sent, and how
// often the friends list is read. An "already-shared" counts as sent, and "not-a-friend" causes a
// second read because the list shown is out of date.
test.each([
  ['already-shared', 'Already sent to Bo Kerr.', true, 1],
  ['not-a-friend', "Bo Kerr isn't on your friends list anymore.", false, 2],
  ['limit', "You've sent a lot today. Try again later.", false, 1],
  ['failed', "Couldn't send it right now. Try again.", false, 1],
])('%s', async (outcome, notice, isSent, listReads) => {
  const { friends } = await openPanel(outcome);
  await press('send-to-friend-send-bob');
  expect(screen.getByTestId('send-to-friend-notice')).toHaveTextContent(notice);
  expect(screen.queryByTestId('send-to-friend-sent-bob') !== null).toBe(isSent);
  expect((await readVaduvoduSharedMarks()).has(VADUVODU_ID)).toBe(isSent);
  expect(friends.listFriends).toHaveBeenCalledTimes(listReads);
});

test('one send at a time, which ends and is told even after Done', async () => {
  const { send } = await openPanel('shared');
  // Held back so that the presses on the second friend and on Done fall while Bo's send is still
  // out.
  const answer = holdBack(send);
  await press('send-to-friend-send-bob');
  await press('send-to-friend-send-cyd');
  await press('send-to-friend-close');
  await answer('shared');
  expect(send.mock.calls).toEqual([[VADUVODU_ID, BO.memberRef]]);
  expect(screen.getByTestId('send-to-friend-notice')).toHaveTextContent('Sent to Bo Kerr.');
});

test('a Vaduvodu that has expired closes the panel and is left to the page', async () => {
  const { onOvertaken } = await openPanel('expired');
  await press('send-to-friend-send-bob');
  expect(onOvertaken).toHaveBeenCalledWith('expired');
  expect(screen.queryByTestId(/^send-to-friend-(picker|notice)$/)).toBeNull();
});

test('the marks keep the newest 200, also when they come together and over a damaged record', async () => {
  // Broken JSON on purpose: the first mark has to replace it rather than fail on it.
  await AsyncStorage.setItem('saltmere.vaduvodu-shared-marks.v1', '{"not": "a list"');
  const ids = Array.from(
    { length: 201 },
    (_, n) => String(n).padStart(8, '0') + VADUVODU_ID.slice(8),
  );
  // Started together, so marks that overwrote each other would show up as missing ids. The 201st
  // pushes out ids[0], and marking ids[5] again neither doubles it nor moves it to the front.
  await Promise.all([...ids, ids[5]!].map(markVaduvoduShared));
  expect([...(await readVaduvoduSharedMarks())]).toEqual(ids.slice(1).reverse());
});
