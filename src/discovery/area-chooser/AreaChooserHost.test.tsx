/*
 * Renders the host with a hand-made session and a recent places store in memory, then drives it
 * through labels, roles and test ids. What the chooser asks of the session is checked on mocks,
 * and what it remembers is checked in the store's saved list. Both are set up by open, which must
 * be awaited so that the stored places have been read before a test touches the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { AreaChooserHost } from '@/discovery/area-chooser/AreaChooserHost';
import {
  createMemoryRecentPlacesStore,
  type RecentPlace,
} from '@/discovery/area-chooser/recent-places';
import { type DiscoverySession, SessionContext } from '@/discovery/DiscoverySession';
import { deviceOrigin, manualOrigin } from '@/discovery/location/discovery-origin';

/**
 * Shares its coordinates with HERE, so the wording can differ through the label and the kind of
 * origin alone.
 */
const BILOXI = manualOrigin({ latitude: 30.4, longitude: -88.9, label: 'Biloxi, MS' });
const HERE = deviceOrigin({
  latitude: 30.4,
  longitude: -88.9,
  label: 'Near Gulfport',
  place: null,
});
/**
 * Stored with no time zone, which lets a test below see where one comes from when the place is
 * picked.
 */
const MADISON: RecentPlace = {
  id: '2844520',
  name: 'Madison',
  kind: 'city',
  state: 'MS',
  latitude: 32.4738,
  longitude: -90.1301,
  timeZone: null,
  twin: false,
};

/**
 * One object serves the whole file, and its mocks gather calls until beforeEach clears them. The
 * casts let it hold just the fields named here; another field would read as undefined.
 */
const session = {
  origin: BILOXI,
  locationStatus: 'idle',
  radiusMiles: 50,
  setRadius: jest.fn(),
  setOrigin: jest.fn(),
  areaChooserOpen: true,
  closeAreaChooser: jest.fn(),
  requestDeviceLocation: jest.fn(),
  openLocationSettings: jest.fn(),
} as Partial<DiscoverySession> as DiscoverySession;

beforeEach(() => jest.clearAllMocks());

async function open(facts: Partial<DiscoverySession> = {}, recent: RecentPlace[] = []) {
  const store = createMemoryRecentPlacesStore(recent);
  render(
    <SessionContext value={{ ...session, ...facts }}>
      <AreaChooserHost recentPlacesStore={store} />
    </SessionContext>,
  );
  // Lets the promise of the store's load settle inside act. Without it the recent places could
  // arrive after a test has begun its checks.
  await act(async () => {});
  return store;
}

const type = (text: string) =>
  fireEvent.changeText(screen.getByLabelText('Search U.S. towns and cities'), text);

it('shows nothing until it is opened', async () => {
  await open({ areaChooserOpen: false });
  expect(screen.queryByTestId('area-chooser')).toBeNull();
});

describe('what is in use', () => {
  it.each([
    [null, 'No location yet', 'Not now'],
    [BILOXI, 'Using a chosen location · Biloxi', 'Keep Biloxi'],
    [HERE, 'Using your location · Near Gulfport', 'Keep Near Gulfport'],
  ])('with %p', async (origin, status, cancel) => {
    await open({ origin });
    expect(screen.getByTestId('location-status')).toHaveTextContent(status);
    fireEvent.press(screen.getByRole('button', { name: cancel }));
    expect(session.closeAreaChooser).toHaveBeenCalledTimes(1);
  });

  it('is the session’s radius, which a chip changes', async () => {
    await open();
    expect(screen.getByTestId('location-radius')).toHaveTextContent('Within 50 miles');
    expect(screen.getByRole('button', { name: 'Within 50 miles' })).toBeSelected();
    fireEvent.press(screen.getByRole('button', { name: 'Within 100 miles' }));
    expect(session.setRadius).toHaveBeenCalledWith(100);
    expect(session.closeAreaChooser).not.toHaveBeenCalled();
  });
});

it('says why the phone was not found, and what to do', async () => {
  await open({ locationStatus: 'blocked' });
  expect(screen.getByTestId('location-problem')).toHaveTextContent(/^Location is off for Saltmere/);
  fireEvent.press(screen.getByRole('button', { name: /^Open Settings/ }));
  expect(session.openLocationSettings).toHaveBeenCalledTimes(1);
});

it('waits while the phone is looked for', async () => {
  await open({ locationStatus: 'locating' });
  expect(screen.queryByTestId('location-problem')).toBeNull();
  expect(screen.getByRole('button', { name: /^Finding your location…/ })).toBeDisabled();
});

describe('choosing', () => {
  it('the coast leaves the recent places alone', async () => {
    const store = await open({}, [MADISON]);
    fireEvent.press(
      screen.getByRole('button', { name: 'Mississippi Gulf Coast, within 50 miles of Gulfport' }),
    );
    expect(session.setOrigin).toHaveBeenCalledWith(
      expect.objectContaining({ label: 'Gulfport, MS', radiusMiles: 50, source: 'manual' }),
    );
    expect(store.saved).toEqual([MADISON]);
  });

  it('a place found takes its own time, and is remembered', async () => {
    const store = await open({}, [MADISON]);
    type('flagstaff');
    // Text that is not blank hides the recent places, even though Madison is still stored.
    expect(screen.queryByTestId('area-recent')).toBeNull();
    fireEvent.press(screen.getByRole('button', { name: 'Flagstaff, AZ, City' }));
    expect(session.setOrigin).toHaveBeenCalledWith({
      label: 'Flagstaff, AZ',
      latitude: 35.1852,
      longitude: -111.6207,
      radiusMiles: 50,
      source: 'manual',
      timeZone: 'America/Phoenix',
    });
    // The store had been read when open returned, so the pick is saved at once, newest first.
    expect(store.saved.map(({ name }) => name)).toEqual(['Flagstaff', 'Madison']);
  });

  it('a recent place without a zone takes that of its neighbours, and keeps none', async () => {
    const store = await open({}, [MADISON]);
    await act(async () => fireEvent.press(screen.getByTestId('area-recent-2844520')));
    expect(session.setOrigin).toHaveBeenCalledWith(
      expect.objectContaining({ label: 'Madison, MS', timeZone: 'America/Chicago' }),
    );
    // The zone goes into the origin alone: the saved record still has null.
    expect(store.saved).toEqual([MADISON]);
  });
});

describe('the search', () => {
  // Three dots are not blank, so they count as a search and reach the no-match remark with 0 rows.
  // Franklin fills the list to its limit, and a match beyond it brings up the remark about more.
  it.each([
    ['franklin', 20, true],
    ['gulfport', 3, false],
    ['...', 0, false],
  ])('%p shows %d places', async (text, count, hasMore) => {
    await open();
    type(text);
    expect(screen.queryAllByTestId(/^area-place-/)).toHaveLength(count);
    expect(screen.queryByTestId('area-more') !== null).toBe(hasMore);
    expect(screen.queryByTestId('area-no-match') !== null).toBe(count === 0);
  });

  it('gives way to the recent places, until these are cleared', async () => {
    const store = await open({}, [MADISON]);
    type('gulf');
    // A lone space is trimmed to nothing, so the field counts as empty again.
    type(' ');
    expect(screen.getByTestId('area-recent-2844520')).toBeOnTheScreen();
    fireEvent.press(screen.getByRole('button', { name: 'Clear recent places' }));
    expect(screen.queryByTestId('area-recent')).toBeNull();
    // No wait is needed: the memory store empties its list before clear returns its promise.
    expect(store.saved).toEqual([]);
  });
});
