import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Backdrop } from '@/design/modals/Backdrop';
import { SlidingModal } from '@/design/modals/SlidingModal';
import { RangeSheet, type RangeSheetProps } from '@/explore/forecast/RangeSheet';

/** Chooses the days of the forecast. It never hides itself: its opener does. */
export function ForecastRangePicker({ visible, ...sheet }: RangeSheetProps & { visible: boolean }) {
  // Each opening begins anew, also while the last one is still sliding away.
  const [seen, setSeen] = useState({ visible, openings: 0 });
  if (seen.visible !== visible) setSeen({ visible, openings: seen.openings + Number(visible) });

  return (
    <SlidingModal label="Choose your dates" onClose={sheet.onClose} transparent visible={visible}>
      <View style={styles.layer}>
        <Backdrop
          onPress={sheet.onClose}
          style={styles.backdrop}
          testID="forecast-picker-backdrop"
        />
        <RangeSheet key={seen.openings} {...sheet} />
      </View>
    </SlidingModal>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { backgroundColor: 'rgba(5, 20, 34, 0.45)' },
});
