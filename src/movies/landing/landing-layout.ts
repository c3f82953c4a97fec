import { BottomTabInset, Spacing } from '@/design/tokens';

export const LANDING_PRESSED = { opacity: 0.78 };

/** The masthead, and the top of the search bar: it shows that the page goes on. */
const AROUND_THE_STAGE = 150;

/** `height` is the window's, without its safe-area insets. */
export function consoleHeightFor(height: number): number {
  return Math.max(380, Math.min(height - BottomTabInset - AROUND_THE_STAGE, 760));
}

/** A page that reaches the bottom of the screen lies under the tab bar, and leaves room for it. */
export function consoleBottomSpace(
  measuredBottom: number | null,
  screenHeight: number,
  bottomInset: number,
): number {
  const underTabBar = measuredBottom !== null && screenHeight - measuredBottom < Spacing.four;
  return Spacing.two + (underTabBar ? bottomInset + BottomTabInset : 0);
}
