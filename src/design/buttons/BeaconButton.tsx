/*
 * Gives the shared button its main look: it picks the colours, the icon's size and the prominent
 * variant, and leaves label, press and disabled state to the base.
 */
import { StyleSheet } from 'react-native';

import { BeaconButtonBase, type BeaconButtonBaseProps } from '@/design/buttons/BeaconButtonBase';
import { SymbolIcon, type SymbolNames } from '@/design/Symbol';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface BeaconButtonProps extends BeaconButtonBaseProps {
  /** The taller button with the heavier label. */
  prominent?: boolean;
  /**
   * Passed on as names, not as an element, so that the button can set size and colour itself.
   */
  icon?: SymbolNames;
}

/** The main action of everything that members contribute, in the lantern's colours. */
export function BeaconButton({ prominent = false, icon, ...button }: BeaconButtonProps) {
  const { beaconAction, beaconContainer } = useSaltmereColors();
  // Later styles win, so the prominent ones override the base's minimum height and label size;
  // without an icon, the base gets `undefined` and draws the label alone.
  return (
    <BeaconButtonBase
      {...button}
      icon={
        icon && (
          <SymbolIcon
            color={beaconAction}
            names={icon}
            size={prominent ? 22 : 18}
            weight="semibold"
          />
        )
      }
      labelStyle={[{ color: beaconAction }, prominent && styles.prominentLabel]}
      style={[{ backgroundColor: beaconContainer }, prominent && styles.prominent]}
    />
  );
}

const styles = StyleSheet.create({
  prominent: { minHeight: 58 },
  prominentLabel: { fontSize: 17, lineHeight: 22, fontWeight: '800' },
});
