import { NativeTabs } from 'expo-router/unstable-native-tabs';
import { Platform } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSaltmereColors } from '@/design/useSaltmereColors';
import { ScreenFoot } from '@/shell/TabPages';
import { TABS } from '@/shell/tabs';
import { useDetours } from '@/shell/useDetours';

const { Icon, Label } = NativeTabs.Trigger;

/** Newer iPhones draw the bar in glass of their own colour. Ours is dark whatever the scheme. */
const DARK_GLASS = { ios: { experimental_userInterfaceStyle: 'dark' } } as const;

export function AppTabs() {
  const colors = useSaltmereColors();
  const tabListeners = useDetours();
  const { bottom } = useSafeAreaInsets();

  return (
    <ScreenFoot value={bottom}>
      <NativeTabs
        backBehavior="history"
        backgroundColor={colors.anchor}
        // At the end of a page an iPhone would show the page's ground through the bar.
        disableTransparentOnScrollEdge
        iconColor={colors.onAnchorMuted}
        labelStyle={{ color: colors.onAnchorMuted }}
        labelVisibilityMode="labeled"
        rippleColor={colors.anchorSurface}
        screenListeners={tabListeners}
      >
        {TABS.map(({ route, label, accessibilityLabel, symbol, image, lantern, testID }) => {
          const light = lantern ? colors.lantern : colors.accentStrong;
          // iPhones draw no pill behind the selected icon: dark on the dark bar it would be gone.
          const selectedIcon = Platform.OS === 'ios' ? light : colors.anchor;
          return (
            <NativeTabs.Trigger
              accessibilityLabel={accessibilityLabel}
              // Screens keep clear of the bars themselves, and draw their mastheads beneath the top one.
              disableAutomaticContentInsets
              // `useDetours` shows a tab's first page. A phone would do so on the second tap of a
              // double one too, and an Android phone before it tells of the press.
              disablePopToTop
              indicatorColor={light}
              key={route}
              name={route}
              testID={testID}
              unstable_nativeProps={DARK_GLASS}
            >
              <Label selectedStyle={{ color: light }}>{label}</Label>
              {image ? (
                <Icon selectedColor={selectedIcon} sf={symbol.ios} src={image} />
              ) : (
                <Icon md={symbol.android} selectedColor={selectedIcon} sf={symbol.ios} />
              )}
            </NativeTabs.Trigger>
          );
        })}
      </NativeTabs>
    </ScreenFoot>
  );
}
