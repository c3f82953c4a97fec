/*
 * Renders the venue page over a sample session and checks which place it settles on, which rows it
 * lists, and what it keeps as time passes or a read fails. The `actions` prop prints the id of the
 * event that the place was taken from, which makes that choice visible.
 */
import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { NOTHING_ELSE_HERE, NOTHING_HERE } from '@/explore/venue/UpcomingHere';
import { VenueEventsScreen } from '@/explore/venue/VenueEventsScreen';
import { at, eventAt, renderInSession, settle, venueAt } from '@test/sample-session';

const pier = venueAt('Pier');
/**
 * Each venue stands for one case: Pier has several events, Hall a single one, Shed only one that
 * the page does not list, and Porch is a venue of kind 'address'.
 */
const EVENTS = [
  eventAt(pier, 'early', { startTime: at('13:00'), endTime: at('14:00') }),
  eventAt(pier, 'late', { endTime: at('21:00') }),
  eventAt(pier, 'past', { startTime: at('19:00', 1) }),
  eventAt(venueAt('Hall'), 'only'),
  eventAt(venueAt('Shed'), 'last', { startTime: at('19:00', 1) }),
  eventAt(venueAt('Porch', 0, { kind: 'address' }), 'sale'),
];

const page = (venueId?: string, from?: string, refocusToken = 0) => (
  <VenueEventsScreen
    actions={({ event }) => <Text testID="way-to">{event.id}</Text>}
    fromEventId={from}
    onBack={() => {}}
    onOpenEvent={() => {}}
    refocusToken={refocusToken}
    venueId={venueId}
  />
);

/**
 * The pattern allows only lower-case letters after the prefix, so 'venue-event-late' counts as a
 * row and 'venue-event-came-from-late' does not. Sample ids must therefore have no hyphens or
 * digits.
 */
const idsAfter = (start: string) =>
  screen
    .queryAllByTestId(new RegExp(`^${start}[a-z]+$`))
    .map(({ props }) => props.testID.slice(start.length));
const rows = () => idsAfter('venue-event-');

// Ids are matched trimmed and the venue's in any case. Coming from 'past' falls back to the first
// listed event, while Shed lists nothing and is known only through 'last'.
it.each([
  [' PIER ', undefined, { place: 'early', rows: ['early', 'late'], marked: [], alone: false }],
  ['Pier', ' late ', { place: 'late', rows: ['early', 'late'], marked: ['late'], alone: false }],
  ['Pier', 'past', { place: 'early', rows: ['early', 'late'], marked: [], alone: false }],
  ['Hall', 'only', { place: 'only', rows: ['only'], marked: ['only'], alone: true }],
  ['Shed', 'last', { place: 'last', rows: [], marked: [], alone: true }],
])('shows %j to somebody who came from %j', async (venueId, from, shown) => {
  await renderInSession(page(venueId, from), EVENTS);
  expect({
    place: screen.getByTestId('way-to').props.children,
    rows: rows(),
    marked: idsAfter('venue-event-came-from-'),
    alone: screen.queryByText(NOTHING_ELSE_HERE) !== null,
  }).toEqual(shown);
});

// In the last row the event is found, but it is at Hall, so it cannot vouch for Shed.
it.each([[' '], ['Porch'], ['Shed'], ['Shed', 'only']])(
  'knows no place %j',
  async (venueId, from = undefined) => {
    await renderInSession(page(venueId, from), EVENTS);
    expect(screen.getByText('Nothing listed here')).toBeVisible();
  },
);

// 'early' ends at 14:00 and is gone at 14:01. The place came with the read, so the heading
// outlasts the last row.
it('drops events as they end, and keeps the place', async () => {
  const { change } = await renderInSession(page('Pier'), EVENTS);
  change({ now: at('14:01') });
  expect(rows()).toEqual(['late']);
  change({ now: at('21:01') });
  expect(screen.getByText(NOTHING_HERE)).toBeVisible();
  expect(screen.getByRole('header', { name: 'Pier' })).toBeVisible();
});

// The new token asks for a second read of the same venue, whose failure leaves the old list
// standing. Hall has no earlier answer to fall back on.
it('keeps its list when the read on a return fails, but not for another venue', async () => {
  const { rerender, listEvents } = await renderInSession(page('Pier'), EVENTS);
  listEvents.mockRejectedValue(new Error('lost'));
  rerender(page('Pier', undefined, 1));
  await settle();
  expect(rows()).toEqual(['early', 'late']);
  rerender(page('Hall', undefined, 1));
  await settle();
  expect(screen.getByText("Couldn't load this place")).toBeVisible();
});
