import { NativeTabs } from 'expo-router/unstable-native-tabs';

import { useSaltmereColors } from '@/design/useSaltmereColors';
import { TABS } from '@/shell/tabs';
import { useDetours } from '@/shell/useDetours';

const { Icon, Label } = NativeTabs.Trigger;

export function AppTabs() {
  const colors = useSaltmereColors();
  const tabListeners = useDetours();

  return (
    <NativeTabs
      backBehavior="history"
      backgroundColor={colors.anchor}
      iconColor={{ default: colors.onAnchorMuted, selected: colors.anchor }}
      indicatorColor={colors.accentStrong}
      labelStyle={{
        default: { color: colors.onAnchorMuted },
        selected: { color: colors.accentStrong },
      }}
      labelVisibilityMode="labeled"
      rippleColor={colors.anchorSurface}
      screenListeners={tabListeners}
    >
      {TABS.map(({ route, label, accessibilityLabel, symbol, image, lantern, testID }) => (
        <NativeTabs.Trigger
          accessibilityLabel={accessibilityLabel}
          indicatorColor={lantern ? colors.lantern : undefined}
          key={route}
          name={route}
          testID={testID}
        >
          <Label selectedStyle={lantern ? { color: colors.lantern } : undefined}>{label}</Label>
          {image ? (
            <Icon selectedColor={colors.anchor} sf={symbol.ios} src={image} />
          ) : (
            <Icon md={symbol.android} sf={symbol.ios} />
          )}
        </NativeTabs.Trigger>
      ))}
    </NativeTabs>
  );
}
