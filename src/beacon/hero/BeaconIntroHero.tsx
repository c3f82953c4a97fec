/*
 * Draws the band that introduces the feature: badge, scene and heading, then whatever the caller
 * passes as children, and a row of steps at the bottom. The steps come from BEACON_STEPS, whose
 * keys also form the test IDs and pick the tint of the disc, so renaming a key reaches further
 * than the list.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeroBand } from '@/beacon/hero/HeroBand';
import { IconDisc } from '@/beacon/hero/IconDisc';
import { IntroScene, IntroSky } from '@/beacon/hero/IntroScene';
import { HarborBadge } from '@/design/brand/HarborBadge';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

/**
 * The order here is the order on screen. With as const the keys stay literal types, so the
 * compiler would object to the comparison with 'share' if that key were renamed.
 */
export const BEACON_STEPS = [
  {
    key: 'spot',
    label: 'Spot it',
    detail: 'A flyer or sign for a public event',
    icon: icon('eye', 'visibility'),
  },
  {
    key: 'snap',
    label: 'Snap it',
    detail: 'Saltmere reads the date, time and place',
    icon: icon('camera.fill', 'photo_camera'),
  },
  {
    key: 'share',
    label: 'Share it',
    detail: 'Public events go on Saltmere as Virevedur Edivizs',
    icon: icon('mappin.and.ellipse', 'location_on'),
  },
] as const;

/** Beyond it, a long word is wider than a third of a small phone. */
const STEP_MAX_SCALE = 1.6;

/**
 * Each step is a single accessible element, so a screen reader takes its label and detail together
 * and does not stop at each text. Inside the map, icon is the step's own value and hides the
 * imported function of that name.
 */
export function BeaconIntroHero({ children }: { children?: ReactNode }) {
  return (
    <HeroBand backdrop={<IntroSky />} contentStyle={styles.content} testID="beacon-hero">
      <HarborBadge accessibilityLabel="Saltmere" size={36} />
      <IntroScene />
      <Text accessibilityRole="header" color="onAnchor" style={styles.centred} type="title">
        Drop a Vedude
      </Text>
      {children}
      <View role="list" style={styles.steps} testID="beacon-explanation">
        {BEACON_STEPS.map(({ key, label, detail, icon }) => (
          <View
            accessible
            key={key}
            role="listitem"
            style={styles.step}
            testID={`beacon-step-${key}`}
          >
            <IconDisc
              icon={icon}
              iconSize={22}
              size={48}
              tint={key === 'share' ? 'lantern' : 'accentStrong'}
            />
            <Text
              color="onAnchor"
              maxFontSizeMultiplier={STEP_MAX_SCALE}
              style={styles.centred}
              type="label"
            >
              {label}
            </Text>
            <Text
              color="onAnchorMuted"
              maxFontSizeMultiplier={STEP_MAX_SCALE}
              style={styles.centred}
              type="caption"
            >
              {detail}
            </Text>
          </View>
        ))}
      </View>
    </HeroBand>
  );
}

/**
 * flex: 1 shares the row equally among the steps, whatever the length of their words, so a longer
 * detail wraps within its column and makes the row higher.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 28 },
  centred: { textAlign: 'center' },
  steps: { flexDirection: 'row', gap: Spacing.two },
  step: { flex: 1, alignItems: 'center', gap: Spacing.one },
});
