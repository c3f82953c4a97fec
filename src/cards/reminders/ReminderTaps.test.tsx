/*
 * Runs ReminderTaps with a real notifier on a fake phone, first with a plain callback for opening,
 * then inside a router to see which pages result. The last test leaves the component out and
 * checks how the notifier makes its channel.
 */
import { act, render } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';

import FeedLayout from '@/app/(feed)/_layout';
import { createReminderNotifier } from '@/cards/reminders/reminder-notifier';
import { ReminderTaps } from '@/cards/reminders/ReminderTaps';
import { FullScreenModal } from '@/design/modals/FullScreenModal';
import { AppTabs } from '@/shell/AppTabs';
import { fakePhone } from '@test/fake-phone';

/**
 * A higher `at` makes another notification for the same event; the same `at` is the same
 * notification told again.
 */
const tapOn = (eventId: string, at = 1) => ({
  notification: `${eventId} ${at}`,
  data: { kind: 'event-reminder', eventId },
});

it('opens each tapped reminder once', () => {
  const phone = fakePhone();
  const notifier = createReminderNotifier(phone.service);
  const opened: string[] = [];
  const taps = <ReminderTaps notifier={notifier} open={(id) => opened.push(id)} />;
  phone.launchBy(tapOn('a'));
  const view = render(taps);
  // Some phones tell of the tap that opened the app a second time.
  phone.tap(tapOn('a'));
  // It lacks the reminder kind, so it is passed over although it names an event.
  phone.tap({ notification: 'news', data: { eventId: 'b' } });
  expect(opened).toEqual(['a']);

  phone.tap(tapOn('a', 2));
  view.unmount();
  phone.tap(tapOn('c'));
  // The notifier outlives the component: the tap that launched the app has been taken and does not
  // open 'a' a third time. The tap on 'c' came while nobody listened.
  render(taps);
  expect(opened).toEqual(['a', 'a']);
});

it('opens the event’s page as the app starts', () => {
  const phone = fakePhone();
  const notifier = createReminderNotifier(phone.service);
  phone.launchBy(tapOn('a'));
  const Page = () => null;
  const app = renderRouter({
    _layout: () => (
      <>
        <ReminderTaps notifier={notifier} />
        <AppTabs />
      </>
    ),
    '(feed)/_layout': FeedLayout,
    '(feed)/index': Page,
    '(feed)/event/[id]': Page,
    map: Page,
    'beacon/index': Page,
    'account/index': Page,
  });
  expect(app.getPathname()).toBe('/event/a');
  act(() => phone.tap(tapOn('b')));
  act(() => phone.tap(tapOn('b', 2)));
  // The second tap on 'b' finds its page in front and pushes nothing. Going back twice therefore
  // passes 'a' and ends at the feed; a doubled page would end at 'a'.
  expect(app.getPathname()).toBe('/event/b');
  act(() => router.back());
  act(() => router.back());
  expect(app.getPathname()).toBe('/');
});

it('opens the event’s page in front of what lay over the last one', () => {
  const phone = fakePhone();
  const notifier = createReminderNotifier(phone.service);
  const close = jest.fn();
  const Covered = () => <FullScreenModal label="Location" onClose={close} visible />;
  renderRouter({
    _layout: () => (
      <>
        <ReminderTaps notifier={notifier} />
        <Stack />
      </>
    ),
    index: Covered,
    'event/[id]': () => null,
  });
  // Forgets calls from the first render, so that the count belongs to the tap.
  close.mockClear();
  act(() => phone.tap(tapOn('a')));
  expect(close).toHaveBeenCalledTimes(1);
});

it('makes the reminders’ channel first, and again after a failure', async () => {
  const { service } = fakePhone();
  const notifier = createReminderNotifier(service);
  service.createChannel.mockRejectedValueOnce(new Error('not now'));
  // Resolves although the channel failed. The two schedules that follow share one new attempt,
  // which makes two calls in all, not three.
  await notifier.requestPermission();
  const reminder = { eventId: 'a', title: '', body: '', fireAt: 1 };
  await Promise.all([notifier.schedule(reminder), notifier.schedule(reminder)]);
  expect(service.createChannel.mock.calls).toEqual([
    ['event-reminders', 'Event reminders'],
    ['event-reminders', 'Event reminders'],
  ]);
});
