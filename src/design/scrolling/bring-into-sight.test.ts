/*
 * Feeds `bringIntoSight` made-up measurements and checks where it scrolls to. The page is already
 * scrolled by 500 and 80 of the 844 points are covered at the foot, so sight ends at 764.
 */
import { Dimensions, Keyboard, type NativeMethods, type ScrollView } from 'react-native';

import { bringIntoSight } from '@/design/scrolling/bring-into-sight';

const HEIGHT = 20;
const SCROLLED = 500;
const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1 };

// At 750 the text ends at 770, 6 too low, so the page moves on by 6 and a margin of 16. In the
// last row 500 - 536 would be -36, which is held at 0.
it.each([
  ['in sight', 400, undefined, undefined],
  ['under the bar at the foot', 750, undefined, 500 + 6 + 16],
  ['far below', 1364, undefined, 500 + 620 + 16],
  ['above', -310, undefined, 500 - 350 - 16],
  ['beneath the keyboard', 500, 450, 500 + 70 + 16],
  ['in sight above the keyboard', 400, 450, undefined],
  ['near the top of the page, and above', -480, undefined, 0],
])('a text %s', (_, y, keyboardTop, expected) => {
  const keyboard = { screenX: 0, screenY: keyboardTop!, width: 390, height: 300 };
  jest.spyOn(Keyboard, 'metrics').mockReturnValue(keyboardTop ? keyboard : undefined);
  jest.spyOn(Dimensions, 'get').mockReturnValue(WINDOW);
  const scrollTo = jest.fn();
  const content = {};
  const page = { getInnerViewRef: () => content, scrollTo } as unknown as ScrollView;
  const text = {
    measureLayout: (of, take) => of === content && take(16, SCROLLED + y, 358, HEIGHT),
    measureInWindow: (take) => take(16, y, 358, HEIGHT),
  } as NativeMethods;
  bringIntoSight(page, text, { top: 40, bottom: 80, animated: true });
  expect(scrollTo.mock.calls).toEqual(
    expected === undefined ? [] : [[{ y: expected, animated: true }]],
  );
});
