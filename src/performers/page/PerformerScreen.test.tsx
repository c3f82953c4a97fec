/*
 * Renders the performer page with a session whose repository is a mock, and moves the clock, the
 * refocus token and the pull to refresh by hand. `open` does the set-up and waits for the first
 * read; `rows` reads the listed event ids back from the test ids.
 */
import { act, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import { type Event } from '@/data/events/event';
import { type DiscoverySession, SessionContext } from '@/discovery/DiscoverySession';
import { appearanceIds, performerByKey } from '@/performers/catalog/performer-catalog';
import { NO_OTHER_APPEARANCES, NO_UPCOMING_APPEARANCES } from '@/performers/page/Appearances';
import { PerformerScreen } from '@/performers/page/PerformerScreen';
import { render } from '@test/render';
import { at, eventAt, settle, venueAt } from '@test/sample-session';

// Replaces the focus hook with one that does nothing, so the page renders without a navigator.
jest.mock('expo-router', () => ({ useFocusEffect: jest.fn() }));

const KEY = 'thaddeus-brinewell';
/**
 * This act has exactly two dates in the table, which the cast to a pair relies on.
 */
const [FIRST, SECOND] = appearanceIds(performerByKey(KEY)!) as [string, string];
const show = (id: string, day: number) =>
  eventAt(venueAt('Hall'), 'Show', { id, startTime: at('11:00', day), endTime: at('13:00', day) });

/**
 * `refocus` renders the same page with token 1 in place of 0, which is how the page learns that it
 * is in front again.
 */
async function open(events: Event[], fromEventId?: string, key = KEY) {
  const getEvents = jest.fn(async () => events);
  const session = { repository: { getEvents } } as unknown as DiscoverySession;
  const page = (refocusToken: number) => (
    <SessionContext value={session}>
      <PerformerScreen {...{ fromEventId, refocusToken }} onBack={jest.fn()} performerKey={key} />
    </SessionContext>
  );
  const view = render(page(0), { now: at('12:00') });
  await settle();
  return { ...view, getEvents, refocus: () => view.rerender(page(1)) };
}

/**
 * The eight characters and hyphen in the pattern keep out the section's own id,
 * "performer-appearances". The last 36 characters are the event's UUID.
 */
const rows = () =>
  screen.queryAllByTestId(/^performer-appearance-\w{8}-/).map((row) => row.props.testID.slice(-36));
const refreshControl = () => screen.UNSAFE_getByType(RefreshControl).props;

test('lists the act’s own dates once each, and drops them as they end', async () => {
  // The stranger is in no catalog row, and FIRST comes twice, on the 7th and the 9th, so the
  // answer needs both filtering and removal of duplicates.
  const stranger = show('00000000-0000-4000-8000-000000000000', 8);
  const page = await open([show(FIRST, 9), stranger, show(SECOND, 6), show(FIRST, 7)], FIRST);
  const line = () => screen.queryByTestId('performer-no-appearances');
  expect(rows()).toEqual([SECOND, FIRST]);
  expect(line()).toBeNull();

  // By noon on the 8th the show of the 6th is over. FIRST stays through its copy on the 9th, and
  // as the page was opened from it, the line says "no other".
  page.change({ now: at('12:00', 8) });
  expect(rows()).toEqual([FIRST]);
  expect(line()).toHaveTextContent(NO_OTHER_APPEARANCES);
  page.change({ now: at('12:00', 10) });
  expect(line()).toHaveTextContent(NO_UPCOMING_APPEARANCES);
  // One read in all: dates leave the list by the clock, not by asking again.
  expect(page.getEvents.mock.calls).toEqual([[[FIRST, SECOND]]]);
});

test('a failed read is silent on coming back, and seen after a pull', async () => {
  const { getEvents, refocus } = await open([show(FIRST, 7)]);
  getEvents.mockRejectedValue(new Error('offline'));
  refocus();
  // Has to be checked before `settle`, while the second read is still under way.
  expect(refreshControl().refreshing).toBe(false);
  await settle();
  expect(getEvents).toHaveBeenCalledTimes(2);
  expect(rows()).toEqual([FIRST]);

  // A pull is a request the person made, so its failure replaces the rows that the silent one left
  // standing.
  act(() => refreshControl().onRefresh());
  expect(refreshControl().refreshing).toBe(true);
  await settle();
  expect(rows()).toEqual([]);
  expect(screen.getByTestId('performer-load-failed')).toBeOnTheScreen();
});

// "nobody" has no catalog entry, so there are no ids to read.
test('asks for nothing under an unknown key', async () => {
  const { getEvents } = await open([], undefined, 'nobody');
  expect(screen.getByText('Performer not found')).toBeOnTheScreen();
  expect(getEvents).not.toHaveBeenCalled();
});
