import { type ReactNode } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Backdrop } from '@/design/modals/Backdrop';
import { SlidingModal } from '@/design/modals/SlidingModal';
import { hexAlpha } from '@/design/paint/color-alpha';
import { ContentColumn, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface BottomSheetProps {
  /** What a screen reader calls the sheet. */
  label: string;
  /** Begins the test ids. */
  name: string;
  /** The most that it takes of the screen’s height, as a fraction. */
  tallest: number;
  visible: boolean;
  onClose: () => void;
  /** These two stay in sight while the column scrolls. */
  head?: ReactNode;
  foot?: ReactNode;
  /** Makes the dimmed page a named button of its own colour. */
  scrim?: { label: string; color: string; testID: string };
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A scrolling column at the foot of the dimmed page; a press on the page closes it. */
export function BottomSheet({
  label,
  name,
  tallest,
  visible,
  onClose,
  head,
  foot,
  scrim,
  style,
  children,
}: BottomSheetProps) {
  const colors = useSaltmereColors();
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  return (
    <SlidingModal label={label} onClose={onClose} transparent visible={visible}>
      {scrim ? (
        <ButtonFrame
          accessibilityLabel={scrim.label}
          onPress={onClose}
          pressedStyle={null}
          style={[StyleSheet.absoluteFill, { backgroundColor: scrim.color }]}
          testID={scrim.testID}
        />
      ) : (
        <Backdrop
          onPress={onClose}
          style={{ backgroundColor: hexAlpha(colors.anchor, 0.35) }}
          testID={`${name}-scrim`}
        />
      )}
      <View
        accessibilityViewIsModal
        style={[
          styles.sheet,
          {
            maxHeight: height * tallest,
            paddingBottom: insets.bottom,
            paddingLeft: insets.left,
            paddingRight: insets.right,
            backgroundColor: colors.background,
            borderColor: colors.border,
          },
          style,
        ]}
        testID={`${name}-sheet`}
      >
        {head ? <View style={[styles.column, styles.head]}>{head}</View> : null}
        <ScrollView contentContainerStyle={styles.column}>{children}</ScrollView>
        {foot ? <View style={[styles.column, styles.foot]}>{foot}</View> : null}
      </View>
    </SlidingModal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderTopLeftRadius: SaltmereRadius.card,
    borderTopRightRadius: SaltmereRadius.card,
  },
  column: {
    ...ContentColumn,
    gap: Spacing.three,
    padding: Spacing.three,
  },
  head: { paddingTop: Spacing.two, paddingBottom: 0, gap: Spacing.two },
  foot: { paddingTop: 0 },
});
