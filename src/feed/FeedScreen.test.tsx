/*
 * Renders the whole feed inside a hand-made session and drives it by changing the clock and the
 * session's facts. The main concern is when the list may reorder: time passing must not move a
 * card, while a new events array may. The other cases cover the wording of an empty day and how
 * much of a long day is drawn at first.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { buildDiscoveryWindow } from '@/data/events/day-windows';
import { type Event } from '@/data/events/event';
import { ALL_CATEGORIES } from '@/discovery/categories';
import { type DiscoverySession, SessionContext } from '@/discovery/DiscoverySession';
import { manualOrigin } from '@/discovery/location/discovery-origin';
import { FeedScreen } from '@/feed/FeedScreen';
import { sampleEvent } from '@test/event-samples';
import { render } from '@test/render';

/**
 * The fixed offset makes each clock time the same instant on any machine, whatever its own time
 * zone.
 */
const at = (clock: string) => new Date(`2026-03-06T${clock}:00-06:00`);
/**
 * 6 March 2026 is a Friday, so index 2 is the Sunday and index 3 the Monday.
 */
const DAYS = buildDiscoveryWindow(at('12:00'), 'America/Chicago');
const TODAY = DAYS[0]!;
const SUNDAY = DAYS[2]!;
const MONDAY = DAYS[3]!;

/**
 * Holds only the fields these tests need, hence the cast. `events` is null until a test supplies
 * its own.
 */
const session = {
  origin: manualOrigin({ latitude: 30.4, longitude: -88.9, label: 'Biloxi, MS' }),
  originStatus: 'set',
  locationStatus: 'idle',
  days: DAYS,
  selectedDay: TODAY,
  selectedCategories: ALL_CATEGORIES,
  lens: 'high-tides',
  events: null,
  loadFailed: false,
  refreshing: false,
  weekEventCount: 12,
  daysWithEvents: null,
  reload: jest.fn(),
  selectAllCategories: jest.fn(),
} as Partial<DiscoverySession> as DiscoverySession;

const on = (id: string, from: string, to: string) =>
  sampleEvent({
    id,
    title: id,
    startTime: at(from).toISOString(),
    endTime: at(to).toISOString(),
  });

/**
 * Returns a function that renders the same feed again at another time. Facts given to that
 * function replace the first ones and are laid over the base session, so anything still wanted,
 * such as `selectedDay`, must be repeated. Called with a time alone it passes on the very same
 * events array.
 */
function open(facts: Partial<DiscoverySession>, clock = '12:30') {
  const feed = (more: Partial<DiscoverySession>) => (
    <SessionContext value={{ ...session, ...more }}>
      <FeedScreen />
    </SessionContext>
  );
  const view = render(feed(facts), { now: at(clock) });
  return (time: string, more = facts) => view.rerender(feed(more), { now: at(time) });
}

/** The cards and the boundary between them, from top to bottom. */
const list = () =>
  screen
    .getAllByTestId(/^(event-card-|feed-today-boundary)/)
    .map(({ props }) => props.testID.replace('event-card-', ''));
const picks = () => screen.getAllByTestId(/^deck-card-/).map(({ props }) => props.testID);
const summary = () => screen.getByTestId('feed-summary');

describe('today', () => {
  const events: readonly Event[] = [
    on('lunch', '11:00', '13:00'),
    on('coffee', '08:00', '10:00'),
    on('band', '20:00', '22:00'),
  ];
  // The list draws its later rows from timers, so with fake timers they appear only when this runs
  // them.
  const drawTheRest = () => act(() => jest.runOnlyPendingTimers());

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('keeps its cards in place while the clock goes on, and its counts up to date', () => {
    // At 12:30 'coffee' has ended, 'lunch' is under way and 'band' is still to come, so the
    // boundary falls after the first card. The summary's two parts have no space between them
    // because they are separate texts read as one.
    const goOn = open({ events });
    drawTheRest();
    expect(list()).toEqual(['coffee', 'feed-today-boundary', 'lunch', 'band']);
    expect(summary()).toHaveTextContent('1 happening now2 happening today');

    // 'lunch' ended at 13:00, but the array is the same one, so its card stays below the boundary
    // and in the picks. Only its ended time and the summary move with the clock.
    goOn('13:05');
    expect(list()).toEqual(['coffee', 'feed-today-boundary', 'lunch', 'band']);
    expect(screen.getByTestId('ended-time-lunch')).toBeOnTheScreen();
    expect(picks()).toContain('deck-card-lunch');
    expect(summary()).toHaveTextContent('1 to choose from');

    // A copy of the array counts as a new list, so the order is taken again. 'lunch' now joins the
    // ended cards, ahead of 'coffee', which ended earlier, and leaves the picks.
    goOn('13:05', { events: [...events] });
    expect(list()).toEqual(['lunch', 'coffee', 'feed-today-boundary', 'band']);
    expect(picks()).toEqual(['deck-card-band']);

    // With all three over, nothing is left to stand below a boundary, so none is drawn.
    goOn('23:00', { events: [...events] });
    expect(list()).toEqual(['lunch', 'coffee', 'band']);
    expect(summary()).toHaveTextContent('3 happened today');
    expect(screen.getByTestId('discovery-deck-empty')).toHaveTextContent(
      /^Today's standouts are over/,
    );
  });

  // The clock and events are those of the first test at 12:30; only the selected day differs. The
  // cards keep the order in which they were given.
  it('is the only day with a boundary', () => {
    open({ events, selectedDay: SUNDAY });
    drawTheRest();
    expect(list()).toEqual(['lunch', 'coffee', 'band']);
    expect(summary()).toHaveTextContent('1 happening now3 happening today');
  });
});

// Each row gives a name, the session facts, a text that must appear and the button's label, where
// null means that no button may be shown.
it.each<[string, Partial<DiscoverySession>, string, string | null]>([
  ['no categories', { selectedCategories: [] }, 'No categories selected', 'Select all categories'],
  ['every category', {}, 'Nothing on yet', null],
  [
    'one category',
    { selectedCategories: ['sports'], selectedDay: SUNDAY },
    "Nothing in that category for Sun. Try another day, or see everything that's on.",
    'Show all categories',
  ],
  [
    'two categories',
    { selectedCategories: ['sports', 'community'] },
    "Nothing in those categories for Today. Try another day, or see everything that's on.",
    'Show all categories',
  ],
])('says what an empty day lacks: %s', (_, facts, words, action) => {
  open({ events: [], ...facts });
  expect(screen.getByText(words)).toBeOnTheScreen();
  const button = screen.queryByTestId('feed-empty-day-all-categories');
  // Returning here ends the case, as there is nothing to press.
  if (!action) return expect(button).toBeNull();
  fireEvent.press(screen.getByText(action));
  expect(session.selectAllCategories).toHaveBeenCalled();
});

it('draws only the beginning of a long day at first, and of the next', () => {
  jest.useFakeTimers();
  const many = Array.from({ length: 30 }, (_, index) => on(`band-${index}`, '20:00', '22:00'));
  // Sunday is not today, so the time order plays no part and only the number of drawn cards
  // matters.
  const goOn = open({ events: many, selectedDay: SUNDAY });
  const first = list().length;
  expect(first).toBeLessThan(15);
  act(() => jest.runOnlyPendingTimers());
  expect(list().length).toBeGreaterThan(first);

  // The null in between stands for the wait while the next day loads. After it the list must begin
  // again with its first few cards, even though the previous day had been drawn further.
  goOn('12:30', { events: null, selectedDay: MONDAY });
  goOn('12:30', { events: [...many], selectedDay: MONDAY });
  expect(list()).toHaveLength(first);

  // Other categories, or another radius: the same day comes back.
  act(() => jest.runOnlyPendingTimers());
  // The day's key is the same before and after, so a change of key cannot be what starts the list
  // afresh here; having been without events must be enough.
  goOn('12:30', { events: null, selectedDay: MONDAY });
  goOn('12:30', { events: [...many], selectedDay: MONDAY });
  expect(list()).toHaveLength(first);
  jest.useRealTimers();
});
