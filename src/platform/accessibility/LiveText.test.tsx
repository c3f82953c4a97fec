/*
 * Renders one live text three times and compares what was announced with what is shown.
 */
import { render } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { LiveText } from '@/platform/accessibility/LiveText';

it('is said on iPhones too, once for each text', () => {
  const say = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  const view = render(<LiveText>That didn’t save.</LiveText>);
  // The same words again: the announcing effect depends on the text, so this redraw adds no call.
  view.rerender(<LiveText>That didn’t save.</LiveText>);
  view.rerender(<LiveText>Saved.</LiveText>);
  expect(say.mock.calls.map(([text]) => text)).toEqual(['That didn’t save.', 'Saved.']);
  // Android goes by this prop, so it is checked beside the spoken calls.
  expect(view.getByText('Saved.')).toHaveProp('accessibilityLiveRegion', 'polite');
});
