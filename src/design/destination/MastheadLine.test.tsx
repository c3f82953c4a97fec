/*
 * Renders three lines at once, then reads the calls to the mocked announcement function to pin
 * which texts reach it and in what order.
 */
import { render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { MastheadLine } from '@/design/destination/MastheadLine';

it('is said on iPhones only when it is live, and by its label where it has one', () => {
  const say = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  render(
    <>
      <MastheadLine>Near Gulfport</MastheadLine>
      <MastheadLine accessibilityLiveRegion="polite">{3} events</MastheadLine>
      <MastheadLine accessibilityLabel="March 6 to 8" accessibilityLiveRegion="polite">
        Mar 6–8
      </MastheadLine>
    </>,
  );
  // The first line isn't live, so it adds no call.
  expect(say.mock.calls.map(([text]) => text)).toEqual(['3 events', 'March 6 to 8']);
});
