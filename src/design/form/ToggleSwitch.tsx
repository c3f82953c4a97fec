import { StyleSheet, Switch, type SwitchProps } from 'react-native';

import { useSaltmereColors } from '@/design/useSaltmereColors';

/** The system’s switch in the app’s colours. */
export function ToggleSwitch(props: SwitchProps & { accessibilityLabel: string }) {
  const colors = useSaltmereColors();
  // The browser’s switch has a colour of its own for the thumb while it is on.
  const thumb = { thumbColor: colors.logoPlate, activeThumbColor: colors.logoPlate };
  return (
    <Switch
      {...thumb}
      style={styles.switch}
      trackColor={{ false: colors.fieldBorder, true: colors.accentText }}
      {...props}
    />
  );
}

const styles = StyleSheet.create({ switch: { height: 28 } });
