/*
 * Renders the kit's route with three pairings of `__DEV__` and the mocked setting: either one
 * alone brings the page up, and with both off it stays away.
 */
import { render, screen } from '@testing-library/react-native';
import { Text as MockText } from 'react-native';

import KitRoute from '@/app/(feed)/kit';

let mockKitOn = false;
jest.mock('@/common/settings', () => ({
  // A getter is read at each access, so a value set just before rendering still counts.
  get KIT_PAGE_ON() {
    return mockKitOn;
  },
}));
jest.mock('@/shell/useGoBack', () => ({ useGoBack: () => jest.fn() }));
jest.mock('@/shell/NothingHere', () => ({ NothingHere: () => <MockText>Nothing here</MockText> }));

const development = globalThis as unknown as { __DEV__: boolean };
// `__DEV__` is global, and the last case leaves it false.
afterEach(() => {
  development.__DEV__ = true;
});

it.each([
  ['development', true, false, true],
  ['a build made for tests', false, true, true],
  ['a release', false, false, false],
])('in %s', (_, dev, on, shown) => {
  development.__DEV__ = dev;
  mockKitOn = on;
  render(<KitRoute />);
  expect(screen.queryByTestId('kit-page') !== null).toBe(shown);
});
