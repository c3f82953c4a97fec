/*
 * Shows one button for the logo and one for the cover in a shared row, and tells the parent which
 * picture was pressed. It holds no state: the parent says which pictures exist and which are busy,
 * and does the picking itself.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '@/design/buttons/Button';
import { partStyles } from '@/design/parts/part-styles';
import { LOGO_ASPECT, WIDE_ASPECT } from '@/platform/photos/business-picker';

/**
 * `BusinessPicture` is made from these keys. A key added here also needs its own entry in
 * `BUTTONS`, or no button appears for it.
 */
export const PICTURE_ASPECTS = { logo: LOGO_ASPECT, cover: WIDE_ASPECT };

export type BusinessPicture = keyof typeof PICTURE_ASPECTS;

interface PhotoButtonsProps {
  /**
   * Only truthiness counts: null, undefined or an empty string gives the "Add" label, anything
   * else mostly "Change".
   */
  has: Record<BusinessPicture, unknown>;
  /** Those that are on their way. */
  busy?: readonly BusinessPicture[];
  onPick: (picture: BusinessPicture) => void;
  testIDs: Record<BusinessPicture, string>;
}

const BUTTONS = [
  { picture: 'logo', add: 'Add a logo', change: 'Change logo' },
  { picture: 'cover', add: 'Add a cover photo', change: 'Change cover photo' },
] as const;

export function PhotoButtons({ has, busy, onPick, testIDs }: PhotoButtonsProps) {
  return (
    <View style={partStyles.buttonRow}>
      {BUTTONS.map(({ picture, add, change }) => (
        <Button
          busy={busy?.includes(picture)}
          key={picture}
          label={has[picture] ? change : add}
          onPress={() => onPick(picture)}
          style={styles.button}
          testID={testIDs[picture]}
          variant="secondary"
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ button: { flexGrow: 1 } });
