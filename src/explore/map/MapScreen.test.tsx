/*
 * Tests MapScreen inside a sample discovery session, with react-native-maps replaced by a plain
 * View that reports to two mocks. One mock hears of each new instance, the other of each render,
 * and told reads and empties them, so a test can ask what was made or drawn since a given step.
 * Pins, halos and the preview card are found by their test ids.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { AccessibilityInfo, Platform } from 'react-native';

import { MapScreen } from '@/explore/map/MapScreen';
import { at, eventAt, renderInSession, settle, venueAt } from '@test/sample-session';

/**
 * The prefix "mock" is needed: Jest lifts jest.mock above the imports, and its Babel plugin lets
 * the factory use outer variables only if their names begin that way.
 */
const mockMade = jest.fn();
const mockDrawn = jest.fn();

jest.mock('react-native-maps', () => {
  const { useState } = jest.requireActual('react');
  const { View } = jest.requireActual('react-native');
  function Native(props: { testID: string }) {
    // A lazy initialiser runs when an instance mounts and not when it renders again. A changed key
    // therefore shows in mockMade, while changed props show only in mockDrawn.
    useState(() => mockMade(props.testID));
    mockDrawn(props.testID);
    return <View {...props} />;
  }
  return { __esModule: true, default: Native, Marker: Native };
});

/** What the map library was told since the last look. */
function told(mock: jest.Mock): string[] {
  // The Set folds repeats, so a pin drawn twice is listed once, in the order of first calls.
  // Clearing the mock makes the next look start from here.
  const ids = [...new Set(mock.mock.calls.flat())];
  mock.mockClear();
  return ids;
}

const pier = venueAt('Pier', 1, { logoUrl: 'https://pier.example/broken.png' });
const beach = venueAt('Beach', 2, { kind: 'area', logoUrl: 'https://beach.example/logo.png' });
/**
 * Pier has four sets, all ending at 23:00, which is one more than its card lists. Parade has no
 * venue and so counts as unplaced. Swim falls on another day than the rest, which leaves Beach
 * with a pin on that day and Pier without one.
 */
const EVENTS = [
  ...['18:00', '19:00', '20:00', '21:00'].map((time) =>
    eventAt(pier, `Set at ${time}`, { startTime: at(time), endTime: at('23:00') }),
  ),
  eventAt(beach, 'Bonfire', { startTime: at('22:00'), priceOrCover: 'No cover charge' }),
  eventAt(venueAt('Porch', 3, { kind: 'address' }), 'Yard sale', { startTime: at('09:00') }),
  eventAt(null, 'Parade'),
  eventAt(beach, 'Swim', { startTime: at('09:00', 7) }),
];

const pin = (name: string) => screen.getByTestId(`map-pin-${name}`);
const card = () => screen.queryByTestId('map-preview');
/**
 * A press that came through a marker carries the action "marker-press"; one on the bare map
 * carries none.
 */
const pressMap = (action?: string) =>
  fireEvent(screen.getByTestId('venue-map'), 'press', { nativeEvent: { action } });

// Also puts back what jest.replaceProperty changed, such as Platform.OS.
afterEach(() => jest.restoreAllMocks());

it('opens a card from a pin, and from the card an event or the place', async () => {
  const open = { onOpenEvent: jest.fn(), onOpenVenue: jest.fn(), onOpenList: jest.fn() };
  await renderInSession(<MapScreen {...open} />, EVENTS, at('18:30'));
  expect(screen.getByText('3 venues with events · Today · 1 live now')).toBeVisible();
  expect(screen.getByText('1 more on the list has no confirmed place yet')).toBeVisible();
  expect(screen.getByLabelText('See the list for Today')).toBeVisible();

  // The halo selects its venue just as the pin does. The map press that comes with a marker press
  // must not clear that selection again.
  fireEvent.press(screen.getByTestId('map-halo-Pier'));
  pressMap('marker-press');
  // Of Pier's four events the card lists those at 18:00, 19:00 and 20:00, and folds the one at
  // 21:00 into "+1 more".
  expect(card()).toHaveTextContent(/Gulfport · Today4 events.*Live Now.*Set at 20:00›\+1 more/);
  expect(pin('Pier').props).toMatchObject({ zIndex: 21, accessibilityState: { selected: true } });
  fireEvent.press(screen.getByText('Set at 19:00'));
  fireEvent.press(screen.getByLabelText('More at Pier'));
  expect(open.onOpenEvent).toHaveBeenCalledWith('Set at 19:00');
  expect(open.onOpenVenue).toHaveBeenCalledWith('Pier');

  fireEvent.press(screen.getByLabelText('Beach, approximate area, 1 event'));
  expect(card()).toHaveTextContent(/Gulfport · Approximate area · Today.*BonfireNo cover›/);
  fireEvent.press(pin('Porch'));
  expect(card()).not.toHaveTextContent(/More at/);
  // Without the marker action this is a press on the bare map, which closes the card.
  pressMap();
  expect(card()).toBeNull();
});

// At 22:45 Pier's sets have 15 minutes left, hence "ending soon". The answer about the screen
// reader comes from a promise, so the title has to be waited for.
it.each([true, false])('titles pins and halos only for a screen reader (on: %s)', async (on) => {
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValue(on);
  await renderInSession(<MapScreen />, EVENTS, at('22:45'));
  const label: string = pin('Pier').props.accessibilityLabel;
  await waitFor(() => expect(pin('Pier').props.title).toBe(on ? label : undefined));
  expect(screen.getByTestId('map-halo-Pier').props.title).toBe(
    on ? 'Pier, ending soon' : undefined,
  );
});

it('shows the next venue’s logo after one that is broken', async () => {
  await renderInSession(<MapScreen />, EVENTS);
  fireEvent.press(pin('Pier'));
  // Finds the image inside the logo by its recyclingKey prop, so that the error is fired on the
  // image itself.
  const [logo] = screen.getByLabelText('Pier logo').findAll(({ props }) => props.recyclingKey);
  fireEvent(logo!, 'error');
  // The monogram is aria-hidden, so the query has to ask for hidden elements.
  expect(within(card()!).getByTestId('venue-monogram-Pier', { hidden: true })).toBeTruthy();
  fireEvent.press(pin('Beach'));
  expect(screen.getByLabelText('Beach logo')).toBeVisible();
});

it('redraws only the pins that change, and makes the map anew only for another area', async () => {
  const { change, inSession } = await renderInSession(<MapScreen />, EVENTS, at('16:58'));
  // Pins go on tracking view changes until their graphic has been laid out. The test renderer does
  // no layout, so the event is fired by hand before the mocks are emptied.
  await waitFor(() => {
    for (const graphic of screen.getAllByTestId(/^pin-graphic-/)) fireEvent(graphic, 'layout');
    expect(pin('Pier').props.tracksViewChanges).toBe(false);
  });
  told(mockMade);
  told(mockDrawn);
  const drawnPins = () => told(mockDrawn).filter((id) => id !== 'venue-map');

  change({ now: at('16:59') });
  expect(drawnPins()).toEqual([]);
  // Between 16:59 and 17:01 the set at 18:00 comes within the hour. Pier gains a halo, which is a
  // new marker, while its pin is drawn again with another zIndex but not made anew.
  change({ now: at('17:01') });
  expect(drawnPins()).toEqual(['map-halo-Pier', 'map-pin-Pier']);
  expect(told(mockMade)).toEqual(['map-halo-Pier']);
  expect(pin('Pier').props).toMatchObject({ zIndex: 3, tracksViewChanges: false });

  // Selecting Beach changes how its pin looks, so that marker is made anew, and no other pin is
  // drawn.
  fireEvent.press(pin('Beach'));
  expect(drawnPins()).toEqual(['map-pin-Beach']);
  expect(told(mockMade)).toEqual(['map-pin-Beach']);

  await inSession(({ selectDay }) => selectDay('2026-03-07'));
  expect(told(mockMade)).not.toContain('venue-map');
  // Another day keeps the map where it is. Another radius changes the region, and with it the key
  // of the map.
  await inSession(({ setRadius }) => setRadius(50));
  expect(told(mockMade)).toContain('venue-map');
});

it('keeps the selection through another day and a failed load', async () => {
  const { inSession, listEvents } = await renderInSession(<MapScreen />, EVENTS);
  fireEvent.press(pin('Pier'));
  await inSession(({ selectDay }) => selectDay('2026-03-07'));
  expect(card()).toBeNull();

  // The working implementation is kept aside so that the retry can succeed after the rejected
  // load.
  const list = listEvents.getMockImplementation()!;
  listEvents.mockRejectedValue(new Error('lost'));
  await inSession(({ selectDay, reload }) => {
    selectDay('2026-03-06');
    reload();
  });
  // After a failed load neither pins nor the unplaced note remain, yet the selected id does: the
  // card returns by itself once the retry brings Pier back.
  expect(screen.queryAllByTestId(/^map-(pin|unplaced)/)).toEqual([]);
  listEvents.mockImplementation(list);
  fireEvent.press(screen.getByLabelText("Couldn't load events. Try again"));
  await settle();
  expect(card()).toHaveTextContent(/Set at 18:00/);
});

it('lays the empty area’s card over a week without events', async () => {
  await renderInSession(<MapScreen />, []);
  expect(screen.getByText('Nothing on the map for Today yet.')).toBeVisible();
  expect(screen.getByTestId('area-empty')).toBeVisible();
});

it('makes no map on Android without a key', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  // Drops what earlier tests left in the mock, so the empty list below speaks for this render
  // alone.
  told(mockMade);
  await renderInSession(<MapScreen />, EVENTS);
  expect(screen.getByTestId('map-unavailable')).toBeVisible();
  expect(told(mockMade)).toEqual([]);
});
