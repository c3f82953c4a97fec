import { act, fireEvent, screen } from '@testing-library/react-native';

import { NotificationsScreen } from '@/community/notifications/NotificationsScreen';
import {
  useNotifications,
  useNotificationsRepository,
} from '@/community/notifications/useNotifications';
import { type NotificationsRepository } from '@/data/community/notifications-repository';
import { Text } from '@/design/Text';
import { deferredMemberRepositories } from '@test/deferred-repositories';
import { render } from '@test/render';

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

/** Every reading begins by looking for marks that are still on their way. */
const begin = () => act(async () => {});

test('a mark stands until the next reading, and the list is one member’s alone', async () => {
  const people = deferredMemberRepositories<NotificationsRepository>({
    list: 'list',
    markRead: 'mark',
  });
  const page = (token: number) => (
    <NotificationsScreen createRepository={people.createRepository} reloadToken={token} />
  );
  const ann = people.signIn('ann');
  const view = render(page(0), { wrapper: people.wrapper });
  await begin();
  await ann.answer('list', [DOUBT]);
  fireEvent.press(screen.getByLabelText(`New. ${WORDS}`));
  await ann.fail('mark n');
  view.rerender(page(1));
  await begin();
  await ann.fail('list');
  expect(screen.getByLabelText(WORDS)).toBeOnTheScreen();
  view.rerender(page(2));
  await begin();
  await ann.answer('list', [DOUBT]);
  expect(screen.getByTestId('notification-unread-n')).toBeOnTheScreen();

  const bob = people.signIn('bob');
  view.rerender(page(2));
  expect(screen.queryByTestId('notification-n')).toBeNull();
  await begin();
  await bob.fail('list');
  expect(screen.getByTestId('notifications-failed')).toBeOnTheScreen();
});

test('“Mark all read” holds for a list that is being read again, and for the next page', async () => {
  const people = deferredMemberRepositories<NotificationsRepository>({
    list: 'list',
    markRead: 'mark',
  });
  function Count() {
    const { unread } = useNotifications(useNotificationsRepository(people.createRepository));
    return <Text testID="count">{unread}</Text>;
  }
  const page = (token: number) => (
    <NotificationsScreen createRepository={people.createRepository} reloadToken={token} />
  );
  const ann = people.signIn('ann');
  const view = render(page(0), { wrapper: people.wrapper });
  await begin();
  await ann.answer('list', [DOUBT]);
  view.rerender(page(1));
  await begin();
  fireEvent.press(screen.getByTestId('notifications-mark-all'));
  await ann.answer('list', [DOUBT]);
  expect(screen.getByLabelText(WORDS)).toBeOnTheScreen();

  view.rerender(<Count />);
  await begin();
  expect(ann.waiting()).toEqual(['mark']);
  await ann.answer('mark');
  // The page that has closed asks too.
  await ann.answer('list', [{ ...DOUBT, read: true }]);
  await ann.answer('list', [{ ...DOUBT, read: true }]);
  expect(screen.getByTestId('count')).toHaveTextContent('0');
});
