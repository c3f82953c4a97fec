/*
 * Draws a row of buttons from `TABS` and lights the one whose route is in front in the navigator's
 * state. A press is first told to the navigator's listeners and then, if it was on another tab,
 * changes the route. The bar keeps no selection of its own: the new state comes back as props and
 * moves the light. The order of the buttons is that of `TABS`, not of the navigator's routes.
 */
import { Image } from 'expo-image';
import { type BottomTabBarProps } from 'expo-router/js-tabs';
import { Pressable, StyleSheet, View } from 'react-native';

import { sharpImage } from '@/design/paint/sharp-image';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { ContentColumn, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { pressKeys } from '@/platform/accessibility/press-keys';
import { type Tab, TABS } from '@/shell/tabs';

/**
 * Shared by symbols and images, so that both kinds come out alike. In the pill, 30 high, it leaves
 * 3 above and below.
 */
const ICON = 24;

/** The browser's bar at the bottom, drawn like a phone's. It lies over the end of the page. */
export function TabBar({ state, navigation, insets }: BottomTabBarProps) {
  const colors = useSaltmereColors();
  const focused = state.routes[state.index];

  function press(tab: Tab) {
    // Tabs and routes are matched by name, but listeners are told the route's key. A tab without a
    // route is still drawn, and a press on it does nothing.
    const route = state.routes.find(({ name }) => name === tab.route);
    if (!route) return;
    // Sent before the change of tab, while `state` still has the old one in front: a listener can
    // tell a first press from a repeated one.
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
    // By itself the stack would go to its first page on the second tap of a double one too.
    event.preventDefault();
    // Both come from `state.routes`, so comparing the objects is enough. For the tab already in
    // front the bar does nothing further: what a repeated press does is up to the listeners.
    if (route !== focused) navigation.navigate(route.name);
  }

  return (
    <View
      style={[styles.bar, { backgroundColor: colors.anchor, paddingBottom: insets.bottom }]}
      testID="tab-bar"
    >
      <View role="tablist" style={styles.tabs}>
        {TABS.map((tab) => (
          <TabButton
            key={tab.route}
            onPress={() => press(tab)}
            selected={tab.route === focused?.name}
            tab={tab}
          />
        ))}
      </View>
    </View>
  );
}

interface TabButtonProps {
  tab: Tab;
  selected: boolean;
  onPress: () => void;
}

function TabButton({ tab, selected, onPress }: TabButtonProps) {
  const colors = useSaltmereColors();
  // The colour's name, not its value: `Text` takes the name, and the pill looks it up in `colors`.
  const light = tab.lantern ? 'lantern' : 'accentStrong';
  // A selected icon takes the bar's own dark colour, since it stands on the lit pill. The label
  // has no pill behind it and takes the light colour instead.
  const iconColor = selected ? colors.anchor : colors.onAnchorMuted;

  return (
    <Pressable
      accessibilityLabel={tab.accessibilityLabel ?? tab.label}
      aria-selected={selected}
      onPress={onPress}
      role="tab"
      style={styles.tab}
      testID={tab.testID}
      // A click leaves the focus here: whoever then scrolls on with Space gives up no page.
      {...(selected ? undefined : pressKeys('tab'))}
    >
      {({ pressed }) => (
        <>
          <View
            style={[
              styles.pill,
              selected && { backgroundColor: colors[light] },
              pressed && !selected && { backgroundColor: colors.anchorSurface },
            ]}
          >
            {tab.image ? (
              <Image
                accessibilityLabel=""
                source={sharpImage(tab.image)}
                style={styles.image}
                tintColor={iconColor}
              />
            ) : (
              <SymbolIcon color={iconColor} names={tab.symbol} size={ICON} />
            )}
          </View>
          <Text
            allowFontScaling={false}
            color={selected ? light : 'onAnchorMuted'}
            numberOfLines={1}
            style={styles.label}
            type="caption"
          >
            {tab.label}
          </Text>
        </>
      )}
    </Pressable>
  );
}

/**
 * The row is 68 high, and the bottom inset is added beneath it as padding: with an inset of 34 the
 * bar takes up 102.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    // Chromium without a graphics card leaves a map's top blank if an opaque bar covers its foot.
    borderRadius: 0.1,
  },
  tabs: {
    flexDirection: 'row',
    ...ContentColumn,
    height: 68,
    paddingHorizontal: Spacing.one,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.one },
  pill: {
    width: 60,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SaltmereRadius.pill,
  },
  image: { width: ICON, height: ICON },
  label: { fontWeight: '600' },
});
