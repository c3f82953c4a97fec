/*
 * Tells the member that a Beacon could not be confirmed as a public event and was not published.
 * It keeps no state: the evidence and the button handlers come from the caller. The card says why,
 * who can see the Beacon and where to write, and the buttons below lead onwards.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Column } from '@/beacon/Column';
import { SUPPORT_ADDRESS } from '@/common/settings';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface CloserLookProps {
  /**
   * Drawn above the card. When it is missing, the card simply comes first.
   */
  evidence?: ReactNode;
  /**
   * A typed Vedude has no photo, so the privacy sentence then leaves the photo out. The default is
   * false, which mentions it.
   */
  typed?: boolean;
  /**
   * Without a handler its button is not drawn, and Drop Another Vedude is the only one left.
   */
  onViewMyBeacons?: () => void;
  onDropAnother: () => void;
}

export function CloserLook({
  evidence,
  typed = false,
  onViewMyBeacons,
  onDropAnother,
}: CloserLookProps) {
  // The background comes from the theme at render time, so it is joined to the fixed card style.
  // The texts on it use the matching onUrgentSurface color and should change together with it.
  const { urgentSurface } = useSaltmereColors();
  return (
    <Column testID="beacon-closer-look">
      {evidence}
      <View style={[styles.card, { backgroundColor: urgentSurface }]}>
        <Text accessibilityRole="header" color="onUrgentSurface" live type="eventTitle">
          Needs a closer look
        </Text>
        <Text color="onUrgentSurface" testID="beacon-closer-look-reason" type="body">
          {
            "We couldn't automatically confirm that this is a public event, so Saltmere hasn't published it."
          }
        </Text>
        <Text color="onUrgentSurface" type="body">
          {typed
            ? 'It stays private to you in My Beacons. Nobody else can see it or its place.'
            : 'It stays private to you in My Beacons. Nobody else can see it, its photo or its place.'}
        </Text>
        <Text color="onUrgentSurface" type="meta">
          {`Open to the public? Let us know at ${SUPPORT_ADDRESS}.`}
        </Text>
      </View>
      {onViewMyBeacons && (
        <BeaconButton
          label="My Beacons"
          onPress={onViewMyBeacons}
          testID="beacon-closer-look-my-beacons"
        />
      )}
      <SecondaryButton
        label="Drop Another Vedude"
        onPress={onDropAnother}
        testID="beacon-drop-another"
      />
    </Column>
  );
}

const styles = StyleSheet.create({
  card: { gap: Spacing.two, padding: Spacing.three, borderRadius: SaltmereRadius.card },
});
