/*
 * Renders the whole forecast page over sample events and checks what a reader sees: how many days
 * are listed, the summary, the deck of standouts, a failed refresh and the empty states. Changing
 * the range goes through a rerender, as the page takes its dates from a prop and does not store
 * them.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import { type DayRange } from '@/data/events/day-windows';
import { ForecastScreen } from '@/explore/forecast/ForecastScreen';
import { sampleEvent } from '@test/event-samples';
import { renderInSession } from '@test/sample-session';

/**
 * Title, day and index together keep the ids apart across several calls.
 */
const on = (day: string, count: number, title = 'Band') =>
  Array.from({ length: count }, (_, index) =>
    sampleEvent({ id: `${title} ${day} ${index}`, title, startTime: `2026-${day}T19:00:00-05:00` }),
  );
const MARCH = { start: '2026-03-14', end: '2026-03-20' };

const forecast = (range?: DayRange) => (
  <ForecastScreen onBack={jest.fn()} onChangeRange={jest.fn()} range={range} refocusToken={0} />
);
/**
 * The last five characters of a day's test id are its month and day, such as 03-14.
 */
const days = () =>
  screen.queryAllByTestId(/^forecast-day-/).map(({ props }) => props.testID.slice(-5));
const summary = () => screen.getByTestId('forecast-summary');

it('grows by whole days, and begins anew with other dates', async () => {
  // The five events of March 10 fall in this week and are left out: 20 + 10 + 24 + 1 = 55.
  const events = [
    ...on('03-10', 5),
    ...on('03-14', 20),
    ...on('03-15', 10),
    ...on('03-16', 24),
    ...on('04-01', 1),
  ];
  const { rerender } = await renderInSession(forecast(), events);
  expect(summary()).toHaveTextContent('55 coming up after this week');
  expect(screen.getByLabelText('Jump to April, 1 event')).toBeOnTheScreen();
  expect(days()).toEqual(['03-14', '03-15']);
  fireEvent.press(screen.getByText('Show more'));
  expect(days()).toEqual(['03-14', '03-15', '03-16']);

  // New dates mean a new query, so the summary passes through its loading words and the list is
  // back to its first two days. The April event falls outside: 20 + 10 + 24 = 54.
  rerender(forecast(MARCH));
  expect(summary()).toHaveTextContent('Looking further ahead…');
  await screen.findByText('54 events on these dates');
  expect(days()).toEqual(['03-14', '03-15']);
  expect(screen.queryByTestId('forecast-months')).toBeNull();
});

it('shows a deck only for chosen dates with two standouts', async () => {
  const events = [
    ...on('03-14', 3),
    ...on('03-15', 1, 'Oyster Festival'),
    ...on('03-16', 1, 'Kite Festival'),
  ];
  const { rerender } = await renderInSession(forecast(MARCH), events);
  expect(screen.getAllByTestId(/^deck-card-/)).toHaveLength(2);
  expect(screen.getByLabelText(/every kind of event, March 14 to March 20$/)).toBeOnTheScreen();

  // Ending on March 15 drops the Kite Festival. Three bands and one festival make 4 events, but a
  // single standout is below the minimum of two.
  rerender(forecast({ ...MARCH, end: '2026-03-15' }));
  await screen.findByText('4 events on these dates');
  expect(screen.queryByTestId('forecast-high-tides')).toBeNull();
});

it('gives way to the failure of a refresh', async () => {
  const { listEvents } = await renderInSession(forecast(), on('03-14', 1));
  // Set after the first load has succeeded, so only the refresh fails.
  listEvents.mockRejectedValue(new Error('offline'));
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  expect(days()).toEqual([]);
  expect(screen.getByTestId('forecast-load-failed')).toBeOnTheScreen();
});

it('says why chosen dates are empty', async () => {
  const { inSession } = await renderInSession(forecast(MARCH), []);
  const empty = () => screen.getByTestId('forecast-empty');
  expect(empty()).toHaveTextContent(/^Nothing on these dates yet.*Choose other dates$/);
  // The first toggle narrows the selection to Sports, the second leaves nothing selected; each has
  // its own words and its own way out.
  await inSession(({ toggleCategory }) => toggleCategory('sports'));
  expect(empty()).toHaveTextContent(
    /^No SportsNothing in that category on these dates\..*datesShow all categories$/,
  );
  await inSession(({ toggleCategory }) => toggleCategory('sports'));
  expect(empty()).toHaveTextContent(/^No categories selected.*all\.Select all categories$/);
});
