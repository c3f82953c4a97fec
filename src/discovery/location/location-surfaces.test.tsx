/*
 * Renders the location chip, the recovery card and the empty-area notice, and checks their words
 * and which session action a press calls. show() lays the facts of one case over a shared session
 * whose actions are mocks, so no position is looked for and no state moves. The last test covers
 * the status line without rendering.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { type DiscoverySession, SessionContext } from '@/discovery/DiscoverySession';
import { AreaEmptyState } from '@/discovery/location/AreaEmptyState';
import { deviceOrigin, manualOrigin } from '@/discovery/location/discovery-origin';
import { originStatusLine } from '@/discovery/location/location-words';
import { LocationChip } from '@/discovery/location/LocationChip';
import { LocationRecovery } from '@/discovery/location/LocationRecovery';

/**
 * Both origins have the same point and the default radius of 25, so differences in wording come
 * from the source, the label and the place.
 */
const BILOXI = manualOrigin({ latitude: 30.4, longitude: -88.9, label: 'Biloxi, MS' });
const HERE = deviceOrigin({ latitude: 30.4, longitude: -88.9, label: 'Gulfport', place: null });

/**
 * The radius of 50 differs from the origins' 25, which shows whose radius a text uses: the chip
 * reads the origin's, the recovery card the session's. The cast hides absent fields, so a
 * component that needs another one must have it added here.
 */
const session = {
  origin: null,
  originStatus: 'unset',
  locationStatus: 'idle',
  radiusMiles: 50,
  setRadius: jest.fn(),
  openAreaChooser: jest.fn(),
  requestDeviceLocation: jest.fn(),
  openLocationSettings: jest.fn(),
  turnOnLocation: jest.fn(),
} as Partial<DiscoverySession> as DiscoverySession;

// Clearing forgets the calls but keeps the same functions. That matters because the recovery table
// holds references to them, taken when the tests are defined.
beforeEach(() => jest.clearAllMocks());

/**
 * The facts are spread last, so they win over the shared session.
 */
function show(element: React.ReactElement, facts: Partial<DiscoverySession>) {
  render(<SessionContext value={{ ...session, ...facts }}>{element}</SessionContext>);
}

describe('the chip', () => {
  // The first row has two claims at once: restoring wins over a denied permission, so the chip
  // doesn't offer to set a location too early.
  it.each<[string, string, Partial<DiscoverySession>]>([
    [
      'Locating…',
      'Discovery location: Locating…. Change location',
      { originStatus: 'restoring', locationStatus: 'denied' },
    ],
    ['Locating…', 'Discovery location: Locating…. Change location', { locationStatus: 'locating' }],
    [
      'Set location',
      'Discovery location: Set location. Change location',
      { locationStatus: 'blocked' },
    ],
    [
      'Gulfport',
      'Showing events within 25 miles of you (Gulfport). Change location',
      { origin: HERE },
    ],
    ['Biloxi', 'Showing events within 25 miles of Biloxi. Change location', { origin: BILOXI }],
  ])('reads %s and says %s', (label, spoken, facts) => {
    show(<LocationChip />, facts);
    fireEvent.press(screen.getByRole('button', { name: spoken }));
    expect(screen.getByText(label)).toBeTruthy();
    expect(session.openAreaChooser).toHaveBeenCalledTimes(1);
  });
});

describe('the recovery card', () => {
  // Denied and unavailable share one action but differ in reason and label; the other two statuses
  // each have an action of their own.
  it.each([
    {
      locationStatus: 'denied',
      reason: 'Saltmere uses your approximate location to show what’s on within 50 miles.',
      label: 'Use my location',
      action: session.requestDeviceLocation,
    },
    {
      locationStatus: 'blocked',
      reason: 'Location is off for Saltmere. Turn it on in Settings, or choose a place.',
      label: 'Open Settings',
      action: session.openLocationSettings,
    },
    {
      locationStatus: 'services-off',
      reason: 'Your phone’s location is off. Turn it on, or choose a place.',
      label: 'Turn on location',
      action: session.turnOnLocation,
    },
    {
      locationStatus: 'unavailable',
      reason: 'Saltmere couldn’t find your location just now.',
      label: 'Try again',
      action: session.requestDeviceLocation,
    },
  ] as const)('says what to do when $locationStatus', ({ reason, label, action, ...facts }) => {
    // Only locationStatus is left in the facts. The null origin and the 'unset' status come from
    // the shared session, and the card needs both to appear.
    show(<LocationRecovery />, facts);
    expect(screen.getByTestId('location-recovery-reason')).toHaveTextContent(reason);
    fireEvent.press(screen.getByRole('button', { name: label }));
    expect(action).toHaveBeenCalledTimes(1);
  });

  // Each row breaks one condition of needsLocationRecovery: the first two statuses are no problem,
  // the third is still restoring, and the last already has an origin.
  it.each<Partial<DiscoverySession>>([
    { locationStatus: 'idle' },
    { locationStatus: 'locating' },
    { locationStatus: 'denied', originStatus: 'restoring' },
    { locationStatus: 'denied', originStatus: 'set', origin: BILOXI },
  ])('stays away with %p', (facts) => {
    show(<LocationRecovery />, facts);
    expect(screen.queryByTestId('location-recovery')).toBeNull();
  });
});

describe('an area where nothing is on', () => {
  it('offers the wider circles', () => {
    show(<AreaEmptyState />, { origin: BILOXI });
    expect(screen.getByRole('header')).toHaveTextContent(
      'Nothing Saltmere knows about within 25 miles of Biloxi this week.',
    );
    // A radius of 25 leaves 50 and 100 as wider ones, so the current radius must not have a
    // button.
    expect(screen.queryByTestId('area-empty-radius-25')).toBeNull();
    fireEvent.press(screen.getByRole('button', { name: 'Look within 100 miles of Biloxi' }));
    expect(session.setRadius).toHaveBeenCalledWith(100);
  });

  it('has none beyond the widest, and no spotting without a place to do it', () => {
    // 100 is the widest radius, so widerRadii gives an empty list. HERE has a null place, which
    // leaves the spotting button visible but disabled.
    show(<AreaEmptyState />, { origin: { ...HERE, radiusMiles: 100 } });
    expect(screen.getByRole('header')).toHaveTextContent(/ miles of you this week\.$/);
    expect(screen.queryByTestId('area-empty-wider')).toBeNull();
    expect(screen.getByTestId('area-empty-spot-event')).toBeDisabled();
  });
});

it('says where the area in use comes from', () => {
  expect(originStatusLine(null)).toBe('No location yet');
  expect(originStatusLine(HERE)).toBe('Using your location · Gulfport');
  // The chosen label "Biloxi, MS" is cut at the comma, while a phone label is shown whole.
  expect(originStatusLine(BILOXI)).toBe('Using a chosen location · Biloxi');
});
