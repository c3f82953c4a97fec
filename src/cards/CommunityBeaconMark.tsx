import { StyleSheet, View } from 'react-native';

import { Text } from '@/design/Text';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export const COMMUNITY_BEACON_SPOKEN = 'Virevedur Ediviz: shared by a Saltmere community member';

/** A lit lamp: a member photographed or typed this event. */
export function CommunityBeaconMark({ testID }: { testID?: string }) {
  const colors = useSaltmereColors();
  return (
    <View
      accessible
      accessibilityLabel={COMMUNITY_BEACON_SPOKEN}
      accessibilityRole="text"
      style={styles.mark}
      testID={testID}
    >
      <View style={[styles.halo, { backgroundColor: colors.beaconContainer }]}>
        <View
          style={[
            styles.lamp,
            { backgroundColor: colors.lantern, borderColor: colors.beaconAction },
          ]}
        />
      </View>
      <Text color="beaconAction" style={styles.label} type="caption">
        VIREVEDUR EDIVIZ
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  halo: {
    alignItems: 'center',
    borderRadius: 8,
    height: 16,
    justifyContent: 'center',
    width: 16,
  },
  lamp: { borderRadius: 4, borderWidth: 1, height: 8, width: 8 },
  label: { flexShrink: 1, fontWeight: '800', letterSpacing: 0.8 },
});
