/*
 * Tells why the phone's location can't be used and offers two ways on, the device action and a
 * choice by hand. `needsLocationRecovery` decides from the session whether anything is drawn, so a
 * parent can mount this without checking first. The reason and the first button derive from the
 * same session and therefore change together.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/design/buttons/Button';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useDiscoverySession } from '@/discovery/DiscoverySession';
import {
  deviceLocationAction,
  needsLocationRecovery,
  recoveryReason,
} from '@/discovery/location/location-words';

interface LocationRecoveryProps {
  /** Stands on the feed's canvas. */
  onCanvas?: boolean;
  /**
   * Affects only the text button, and only without `onCanvas`, which wins when both are set.
   */
  onWorkspace?: boolean;
}

/** Shown in place of a list while there is no area because looking for the phone has failed. */
export function LocationRecovery({ onCanvas = false, onWorkspace = false }: LocationRecoveryProps) {
  const session = useDiscoverySession();
  // Must stay below the hook call, which React needs at every render.
  if (!needsLocationRecovery(session)) return null;

  // Label, press and disabled state come as one object, so the button can't name one action and
  // run another.
  const device = deviceLocationAction(session);
  const otherSurface = onWorkspace ? 'workspace' : 'page';
  return (
    <View style={styles.card} testID="location-recovery">
      <Text accessibilityRole="header" style={styles.title} type="heading">
        See what’s happening near you
      </Text>
      <Text
        color={onCanvas ? 'canvasMuted' : 'textMuted'}
        style={styles.reason}
        testID="location-recovery-reason"
        type="body"
      >
        {recoveryReason(session.locationStatus, session.radiusMiles)}
      </Text>
      <Button
        disabled={device.disabled}
        label={device.label}
        onPress={device.onPress}
        testID="location-recovery-device"
      />
      <Button
        hitSlop={8}
        label="Choose a place"
        labelTestID="location-recovery-choose-label"
        onPress={session.openAreaChooser}
        surface={onCanvas ? 'canvas' : otherSurface}
        testID="location-recovery-choose"
        variant="text"
      />
    </View>
  );
}

/**
 * The margin under `reason` adds to the card's gap and sets the buttons apart from the text.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.four,
    paddingVertical: Spacing.five,
  },
  title: { fontSize: 20, lineHeight: 26, textAlign: 'center' },
  reason: { maxWidth: 340, textAlign: 'center', marginBottom: Spacing.two },
});
