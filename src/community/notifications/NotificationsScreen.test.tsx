/*
 * Takes the notifications screen through a mark, failed readings and a change of member, with
 * repositories whose answers the test gives by hand. It is one sequence on one mounted screen, so
 * each step rests on those before it.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { NotificationsScreen } from '@/community/notifications/NotificationsScreen';
import { type NotificationsRepository } from '@/data/community/notifications-repository';
import { deferredMemberRepositories } from '@test/deferred-repositories';
import { render } from '@test/render';

/**
 * Count 2 and 12:05 give the plural sentence with “12:05 PM” that WORDS expects.
 */
const DOUBT = {
  id: 'n',
  kind: 'time-disputed',
  eventId: 'e',
  eventTitle: 'Gumbo',
  commentId: null,
  localStart: '12:05',
  count: 2,
  read: false,
};
const WORDS = '2 locals disagree with your 12:05 PM, Gumbo';

test('a mark stands until the next reading, and the list is one member’s alone', async () => {
  const people = deferredMemberRepositories<NotificationsRepository>({
    list: 'list',
    markRead: 'mark',
  });
  // A new token asks for another reading without mounting the screen again.
  const page = (token: number) => (
    <NotificationsScreen createRepository={people.createRepository} reloadToken={token} />
  );
  const ann = people.signIn('ann');
  const view = render(page(0), { wrapper: people.wrapper });
  await ann.answer('list', [DOUBT]);
  fireEvent.press(screen.getByLabelText(`New. ${WORDS}`));
  await ann.fail('mark n');
  view.rerender(page(1));
  await ann.fail('list');
  expect(screen.getByLabelText(WORDS)).toBeOnTheScreen();
  view.rerender(page(2));
  await ann.answer('list', [DOUBT]);
  expect(screen.getByTestId('notification-unread-n')).toBeOnTheScreen();

  // The token stays the same, so the change of member alone must clear Ann’s row, even before
  // Bob’s reading has answered.
  const bob = people.signIn('bob');
  view.rerender(page(2));
  expect(screen.queryByTestId('notification-n')).toBeNull();
  await bob.fail('list');
  expect(screen.getByTestId('notifications-failed')).toBeOnTheScreen();
});
