/*
 * Tests how the notifications repository reads its list, marks entries as read and fails, using
 * canned answers from a fake backend that records the requests.
 */
import { createSupabaseNotificationsRepository } from '@/data/community/notifications-repository';
import { FAKE_CONFIG, type FakeAnswer, fakeBackend } from '@test/fake-backend';

function setUp(answer: FakeAnswer, token: string | null = 'token') {
  const { asked, http } = fakeBackend(answer);
  return { asked, ...createSupabaseNotificationsRepository(FAKE_CONFIG, async () => token, http) };
}

test('bad rows are dropped one by one, and bad fields fall back', async () => {
  const row = { notification_id: 'n', updated_at: 'then', event_id: 'e', event_title: 'Trivia' };
  // Five rows go in and two come out: a missing title, a kind in the wrong case and null each cost
  // a row. In those that stay, a count of 0 becomes 1 and the text 'true' doesn't count as read.
  const body = [
    { ...row, kind: 'friend-request', count: 0, is_read: 'true' },
    { ...row, kind: 'time-confirmed', count: 3, local_start: '19:30:00', is_read: true },
    { ...row, kind: 'comment-reply', event_title: null },
    { ...row, kind: 'Comment-Reply' },
    null,
  ];
  expect(await setUp({ body }).list()).toMatchObject([
    { eventId: null, eventTitle: null, count: 1, read: false },
    { eventId: 'e', localStart: null, count: 3, read: true },
  ]);
});

test('marking none is not marking all', async () => {
  const { markRead, asked } = setUp({ status: 204 });
  // No argument goes out as null, an empty list as a list, and the two must stay apart.
  await markRead();
  await markRead([]);
  expect(asked.map(({ init }) => init.body)).toEqual(['{"ids":null}', '{"ids":[]}']);
});

test('failures reject', async () => {
  await expect(setUp({ status: 503 }).list()).rejects.toThrow('my_notifications 503');
  // The null token makes this a signed-out caller, who gets an error of its own.
  await expect(setUp({}, null).markRead()).rejects.toThrow('need a signed-in member');
});
