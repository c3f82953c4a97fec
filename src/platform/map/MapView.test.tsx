/*
 * Tests how MapView orders its markers and what it does when its screen loses focus, on Android
 * and on iPhones. A plain View takes the place of the map library, so markers can be read back in
 * the order drawn. A context takes the place of the router's focus, so a rerender can hide the map
 * or show it again.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createContext } from 'react';
import { Platform, View } from 'react-native';

import { MapView } from '@/platform/map/MapView';

/**
 * Jest hoists the mock factories above this line and lets them name outside variables only with
 * this prefix. The value is read later, when the hook runs.
 */
const mockFocus = createContext(true);

jest.mock('expo-router', () => ({
  useIsFocused: () => jest.requireActual('react').use(mockFocus),
}));
jest.mock('@/common/settings', () => ({ ANDROID_MAPS_KEY: 'key' }));
jest.mock('react-native-maps', () => ({ default: jest.requireActual('react-native').View }));

const OPENED = { latitude: 30, longitude: -89, latitudeDelta: 1, longitudeDelta: 1 };
const MOVED = { ...OPENED, latitude: 31, latitudeDelta: 0.2 };

function map(markers: string[], focused = true) {
  const Focus = mockFocus;
  return (
    <Focus value={focused}>
      <MapView
        bottomInset={0}
        fallback={null}
        initialRegion={OPENED}
        onPress={() => {}}
        renderCredit={() => null}
        testID="map"
      >
        {markers.map((id) => (
          <View key={id} testID={`marker-${id}`} />
        ))}
      </MapView>
    </Focus>
  );
}

const order = () => screen.getAllByTestId(/^marker-/).map(({ props }) => props.testID);

// Also puts Platform.OS back, so the change made for Android ends with each test.
afterEach(() => jest.restoreAllMocks());

describe('on Android', () => {
  beforeEach(() => void jest.replaceProperty(Platform, 'OS', 'android'));

  it('never moves a marker among the others', () => {
    render(map(['b', 'c', 'a']));
    const before = order();
    screen.rerender(map(['c', 'new', 'a', 'b']));
    // The order asked for is now c, a, b, yet the old markers must still stand as b, c, a; the new
    // one may stand anywhere.
    expect(order().filter((id) => id !== 'marker-new')).toEqual(before);
  });

  it('lets a hidden map go, and opens it again where it was left', () => {
    render(map(['a']));
    fireEvent(screen.getByTestId('map'), 'regionChangeComplete', MOVED);
    screen.rerender(map(['a'], false));
    expect(screen.queryByTestId('map')).toBeNull();
    // Comes back with another marker, to show that none is kept from before the map was hidden.
    screen.rerender(map(['b']));
    expect(screen.getByTestId('map').props.initialRegion).toEqual(MOVED);
    expect(order()).toEqual(['marker-b']);
  });
});

it('keeps a hidden map on iPhones', () => {
  render(map(['a'], false));
  expect(order()).toEqual(['marker-a']);
});
