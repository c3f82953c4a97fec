import { StyleSheet, View } from 'react-native';

import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Stands first in a scrolled page that begins with a dark band: iPhones show more of the band when
 * the page is pulled down.
 */
export function OverscrollBand() {
  const colors = useSaltmereColors();
  return <View style={[styles.band, { backgroundColor: colors.anchor }]} />;
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: -800, left: 0, right: 0, height: 800 },
});
