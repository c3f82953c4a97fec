/*
 * Runs the hook in a search page inside the app's real tab, feed and account layouts, so that
 * leaving the page and coming back are true navigations. The repository answers nothing by itself:
 * each call to it is queued in `asked`, and a test settles the calls by index, in the order it
 * likes. `list` holds what the hook last returned. Before each test the page is opened and its
 * first reading answered with an empty list, so `asked[0]` is spent and later readings start at
 * `asked[1]`.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useEffect } from 'react';

import * as feedLayout from '@/app/(feed)/_layout';
import * as accountLayout from '@/app/account/_layout';
import { AuthProvider } from '@/auth/AuthProvider';
import { type Event } from '@/data/events/event';
import { type EventRepository } from '@/data/events/event-repository-type';
import { announceListingChange } from '@/data/events/listing-changes';
import { type QueriedEvents, useQueriedEvents } from '@/discovery/useQueriedEvents';
import { AppTabs } from '@/shell/AppTabs';
import { sampleEvent } from '@test/event-samples';

const parade = sampleEvent({ id: 'parade' });
const QUERY = { days: { first: '2026-03-06', last: '2026-03-08' } } as never;

let list: QueriedEvents;
let asked: { answer: (events: Event[]) => void; fail: () => void }[];

/**
 * The query is ignored; a reading stays open until a test calls `answer` or `fail` on its entry.
 */
const repository = {
  listEvents: () =>
    new Promise<Event[]>((answer, reject) => {
      asked.push({ answer, fail: () => reject(new Error('lost')) });
    }),
} as unknown as EventRepository;

function ListPage() {
  const events = useQueriedEvents(repository, QUERY);
  // Without a dependency list this runs after every commit of the page, so `list` is never a
  // render behind.
  useEffect(() => {
    list = events;
  });
  return null;
}
const OtherPage = () => null;

/**
 * The async `act` lets effects and settled promises run before the next expectation.
 */
const go = (path: string) => act(async () => router.push(path as never));
const announce = () => act(async () => announceListingChange());

beforeEach(async () => {
  asked = [];
  const files = {
    _layout: () => (
      <AuthProvider client={null}>
        <AppTabs />
      </AuthProvider>
    ),
    '(feed)/_layout': feedLayout,
    '(feed)/index': OtherPage,
    '(feed)/search': ListPage,
    '(feed)/event/[id]': OtherPage,
    map: OtherPage,
    'beacon/index': OtherPage,
    'account/_layout': accountLayout,
    'account/index': OtherPage,
  };
  renderRouter(files, { initialUrl: '/' });
  await go('/search');
  await act(async () => asked[0]!.answer([]));
  expect(list.events).toEqual([]);
});

it.each(['/event/a', '/account'])(
  'beneath %s waits with what has changed until the page is in front, and reads it once',
  async (path) => {
    await go(path);
    await announce();
    await announce();
    // Both changes only set the hook's reading time to zero while the page is covered. Coming back
    // finds the zero and reads once, and that reading sets a new time, so the second return finds
    // nothing to catch up with.
    expect(asked).toHaveLength(1);
    await act(async () => router.back());
    expect(asked).toHaveLength(2);
    await act(async () => asked[1]!.answer([parade]));
    expect(list.events).toEqual([parade]);

    await go(path);
    await act(async () => router.back());
    expect(asked).toHaveLength(2);
  },
);

it('in front ends with the last of two changes, whichever answer comes last', async () => {
  await announce();
  await announce();
  expect(list).toMatchObject({ events: [], refreshing: false, loadFailed: false });
  // The later reading is answered first. The answer to `asked[1]` then belongs to a superseded
  // reading and must not replace the parade.
  await act(async () => asked[2]!.answer([parade]));
  await act(async () => asked[1]!.answer([]));
  expect(list.events).toEqual([parade]);
});

it('shows nothing of a reading that failed, and tries again on the next return', async () => {
  await act(async () => list.reload());
  await act(async () => asked[1]!.answer([parade]));
  await announce();
  // A failed reading sets the reading time back to zero, which is why the return below asks a
  // fourth time although nothing else was announced.
  await act(async () => asked[2]!.fail());
  expect(list).toMatchObject({ events: [parade], refreshing: false, loadFailed: false });
  await go('/event/a');
  await act(async () => router.back());
  expect(asked).toHaveLength(4);
});
