/*
 * Drives the whole Tide Watch screen through a mocked thumbs-up repository whose answers each test
 * releases by hand, so that the states between asking and answering can be checked. Most tests
 * call open() to render the five sample events, answer or fail a pending call by its name and ids,
 * and read the outcome through ranking() and summary().
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import {
  createDefaultThumbsUpRepository,
  type ThumbsUpRepository,
} from '@/data/marks/thumbs-up-repository';
import { TideWatchScreen } from '@/feed/tide-watch/TideWatchScreen';
import { deferredRepository } from '@test/deferred-repositories';
import { sampleEvent } from '@test/event-samples';
import { at, renderInSession } from '@test/sample-session';

jest.mock('@/data/marks/thumbs-up-repository');

/**
 * The order here is not the expected one, so a screen that kept the input order would fail.
 */
const events = [
  sampleEvent({ id: 'c' }),
  sampleEvent({ id: 'a' }),
  sampleEvent({ id: 'b', endTime: at('20:00') }),
  sampleEvent({ id: 'd' }),
  sampleEvent({ id: 'e', startTime: at('18:00') }),
];
/**
 * The ids in a call's name are sorted, though the events above are not.
 */
const READ = 'read a b c d e';
const tallies = (counts: Record<string, number>) =>
  Object.entries(counts).map(([eventId, count]) => ({ eventId, count, mine: false }));
/**
 * Takes the last character of each test id, in screen order, so the sample ids must stay one
 * character long.
 */
const ranking = () =>
  screen
    .queryAllByTestId(/^tide-watch-entry-/)
    .map(({ props }) => props.testID.at(-1))
    .join('');
const summary = () => screen.getByTestId('tide-watch-summary');
const onBack = jest.fn();

async function open() {
  const counts = deferredRepository<ThumbsUpRepository>('counts', {
    readThumbsUp: 'read',
    addThumbsUp: 'add',
    removeThumbsUp: 'remove',
  });
  // Must come before the render, or the screen would not find this repository.
  jest.mocked(createDefaultThumbsUpRepository).mockReturnValue(counts.repository);
  const view = await renderInSession(<TideWatchScreen onBack={onBack} refocusToken={0} />, events);
  return { ...view, counts };
}

it('ranks by count, then time, then id, and lets go of what ends', async () => {
  const { counts, change } = await open();
  expect(summary()).toHaveTextContent('Reading the tide…');
  await counts.answer(READ, tallies({ a: 3, b: 5, c: 3, d: 0, e: 3 }));
  // b leads with 5. At 3 each, e goes first by time and a before c by id; d has 0 and is left out.
  expect(ranking()).toBe('beac');
  expect(summary()).toHaveTextContent('What’s getting a thumbs up near Gulfport');
  // This is exactly when b ends, so the end minute already counts as over.
  change({ now: at('20:00') });
  expect(ranking()).toBe('eac');
});

it('stays while other events are counted, and when that fails', async () => {
  const { counts, listEvents } = await open();
  await counts.answer(READ, tallies({ a: 3, b: 5, c: 3, e: 3 }));
  // Other events need other counts. Until these come, the old tallies go on ranking what is left.
  listEvents.mockResolvedValue(events.filter(({ id }) => id !== 'b'));
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  expect(ranking()).toBe('eac');
  await counts.fail('read a c d e');
  expect(ranking()).toBe('eac');
});

it('moves no card under the finger, though the answer to a press was lost', async () => {
  const { counts, change } = await open();
  change({ member: 'ana' });
  await counts.answer(READ, tallies({ a: 3, b: 5, c: 3, d: 0, e: 3 }));
  fireEvent.press(screen.getByTestId('thumbs-up-card-c'));
  await counts.fail('add c');
  // With 4, c would pass e and a if the list were ranked again; the card shows the new count but
  // keeps its place.
  await counts.answer('read c', [{ eventId: 'c', count: 4, mine: true }]);
  expect(screen.getByTestId('thumbs-up-card-count-c')).toHaveTextContent('4');
  expect(ranking()).toBe('beac');
  expect(counts.waiting()).toEqual([]);
});

it('visibly tries again when the counts did not come', async () => {
  const { counts, listEvents } = await open();
  await counts.fail(READ);
  expect(screen.getByTestId('tide-watch-counts-failed')).toBeOnTheScreen();
  // Forgets the first load, so that the check below sees just what the retry asks for.
  listEvents.mockClear();

  fireEvent.press(screen.getByText('Try again'));
  expect(summary()).toHaveTextContent('Reading the tide…');
  await counts.answer(READ, []);
  expect(listEvents).not.toHaveBeenCalled();
  expect(screen.getByText(/within 25 miles of Gulfport that people/)).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Browse this week'));
  expect(onBack).toHaveBeenCalled();
});

it('does not wait for counts where there is no backend', async () => {
  jest.mocked(createDefaultThumbsUpRepository).mockReturnValue(undefined);
  await renderInSession(<TideWatchScreen onBack={onBack} refocusToken={0} />, events);
  expect(summary()).toHaveTextContent("Couldn't load Tide Watch");
});
