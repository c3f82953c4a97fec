/*
 * Checks that pages inside a tab get the phone's own inset at the foot without the tab bar in it,
 * and that this still leaves them enough room.
 */
import { renderHook } from '@testing-library/react-native';
import { type ReactNode } from 'react';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { BottomTabInset } from '@/design/tokens';
import { ScreenFoot, TabPages } from '@/shell/TabPages';

// An iPhone's bar is 49 high. With 34 of the phone's own the tab reports 83, and `TabPages` must
// bring that back to 34. `given` is `foot` unless a row says otherwise.
it.each([
  { phone: 'an iPhone', foot: 34, top: 59, bottom: 34 + 49, bar: 34 + 49, given: 34 },
  { phone: 'an iPhone with a home button', foot: 0, top: 20, bottom: 49, bar: 49, given: 0 },
  { phone: 'an iPhone whose tabs leave out the bar', foot: 34, top: 59, bottom: 34, bar: 83 },
  { phone: 'an iPad, with the bar at the top', foot: 20, top: 74, bottom: 20, bar: 0 },
])(
  'keeps pages just clear of the tab bar on $phone',
  ({ foot, top, bottom, bar, given = foot }) => {
    const inTab = { top, bottom, left: 0, right: 0 };
    const wrapper = ({ children }: { children: ReactNode }) => (
      <ScreenFoot value={foot}>
        <SafeAreaInsetsContext value={inTab}>
          <TabPages>{children}</TabPages>
        </SafeAreaInsetsContext>
      </ScreenFoot>
    );
    const { result } = renderHook(useSafeAreaInsets, { wrapper });
    expect(result.current).toEqual({ ...inTab, bottom: given });
    // Pages add `BottomTabInset` themselves, so it must make up the rest: 83 - 34 = 49 at least.
    expect(result.current.bottom + BottomTabInset).toBeGreaterThanOrEqual(bar);
  },
);
