/*
 * Drives TimeReportPrompt with a repository whose calls are settled by hand, so a test can choose
 * the order in which readings and answers arrive or fail. Most of what is checked depends on that
 * order: an old reading landing after a newer word, a lost answer cleared up by a second reading,
 * a refusal that arrives once the sheet is closed. The event already shows a community time, so
 * the card with its confirm and dispute buttons is on screen from the start.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { TimeReportPrompt } from '@/community/times/TimeReportPrompt';
import {
  TimeReportError,
  type TimeReportRepository,
} from '@/data/community/time-report-repository';
import { type CommunityStart } from '@/data/events/event';
import { notify } from '@/platform/dialogs/dialogs';
import { deferredMemberRepositories } from '@test/deferred-repositories';
import { sampleEvent } from '@test/event-samples';
import { render } from '@test/render';

jest.mock('@/platform/dialogs/dialogs');
beforeEach(() => jest.mocked(notify).mockClear());

const event = sampleEvent({
  id: 'e',
  startTime: '2026-03-12T00:00:00Z',
  startTimeSource: 'community',
  communityStart: { localStart: '19:00', supporters: 1, status: 'supplied' } as CommunityStart,
});

function open() {
  // Maps repository methods to the names by which calls are settled: 'read e' is myReport for
  // event e.
  const people = deferredMemberRepositories<TimeReportRepository>({
    myReport: 'read',
    report: 'report',
    confirm: 'confirm',
    dispute: 'dispute',
  });
  const onChanged = jest.fn();
  const prompt = () => (
    <TimeReportPrompt
      createRepository={people.createRepository}
      event={event}
      onChanged={onChanged}
    />
  );
  const ann = people.signIn('ann');
  // The event's day must not have passed at this time, or the prompt would draw nothing.
  const view = render(prompt(), { wrapper: people.wrapper, now: '2026-03-12T03:00:00Z' });
  return { people, ann, onChanged, redraw: () => view.rerender(prompt()) };
}

const press = (id: string) => fireEvent.press(screen.getByTestId(`community-time-${id}`));

test('a word outlasts the reading begun before it, and is nobody else’s', async () => {
  const { people, ann, redraw } = open();
  press('confirm');
  await ann.answer('confirm e');
  // This settles the reading begun on mounting, which knows nothing of the confirmation. The next
  // line fails the one that the word itself started, and the card must go on showing the word.
  await ann.answer('read e', null);
  await ann.fail('read e');
  expect(screen.getByTestId('community-time-mine')).toHaveTextContent('You said 7 PM');

  people.signOut();
  redraw();
  // Signing out changes the member in the prompt's key, so the state with the thanks is dropped on
  // remounting.
  expect(screen.queryByTestId('time-report-thanks')).toBeNull();
  press('confirm');
  expect(screen.getByTestId('time-report-sign-in')).toBeOnTheScreen();
});

test('a time that is no longer asked about has the event read again', async () => {
  const { ann, onChanged } = open();
  // A dismissed report doesn't stand, so its disputing flag doesn't take the dispute button away.
  await ann.answer('read e', { localStart: '19:00', status: 'dismissed', disputing: true });
  press('dispute');
  await ann.fail('dispute e', new TimeReportError('not-eligible'));
  expect(screen.getByTestId('community-time-failure')).toHaveTextContent(/isn’t asking/);
  expect(onChanged).toHaveBeenCalledTimes(1);
});

test.each([
  ['holds', '19:00', 'community-time-mine'],
  ['does not hold', '18:00', 'community-time-failure'],
])('after a lost answer, a word that the backend %s is told as such', async (_, held, shown) => {
  const { ann } = open();
  await ann.answer('read e', null);
  press('confirm');
  await ann.fail('confirm e');
  // The second reading is made by send to learn whether the failed confirmation arrived. Held at
  // 19:00 it matches the time shown and counts as sent; at 18:00 the failure is passed on.
  await ann.answer('read e', { localStart: held, status: 'accepted' });
  expect(screen.getByTestId(shown)).toBeOnTheScreen();
  expect(screen.queryByTestId('time-report-thanks') !== null).toBe(held === '19:00');
});

// The last column is the number of dialogs expected. One dialog goes with no note in the sheet,
// and none with one note, so the member is told exactly once.
test.each([
  ['closed', ['time-report-cancel'], 1],
  ['closed and opened again', ['time-report-cancel', 'community-time-change'], 0],
])('a refused report whose sheet was %s is told once', async (_, presses, notices) => {
  const { ann } = open();
  await ann.answer('read e', null);
  for (const id of [
    'community-time-change',
    ...['toggle', 'hour-7', 'pm'].map((part) => `time-report-start-${part}`),
    'time-report-send',
  ])
    fireEvent.press(screen.getByTestId(id));
  // The label reads Close only while busy, which proves that the report is still under way before
  // the sheet is shut.
  expect(screen.getByTestId('time-report-cancel')).toHaveTextContent('Close');
  for (const id of presses) fireEvent.press(screen.getByTestId(id));
  await ann.fail('report e', new TimeReportError('daily-limit'));
  expect(notify).toHaveBeenCalledTimes(notices);
  expect(screen.queryAllByTestId('time-report-failure')).toHaveLength(1 - notices);
});
