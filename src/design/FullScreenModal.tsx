import { StatusBar } from 'expo-status-bar';
import { type ReactNode } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useReduceMotion } from '@/shell/reduce-motion';
import { useCloseOnMove } from '@/shell/useCloseOnMove';

interface FullScreenModalProps {
  /** What a screen reader calls the page. */
  label: string;
  visible: boolean;
  onClose: () => void;
  testID?: string;
  children?: ReactNode;
}

/** A page over the whole app. It begins without a dark band, so the phone's clock takes its colour. */
export function FullScreenModal({
  label,
  visible,
  onClose,
  testID,
  children,
}: FullScreenModalProps) {
  const colors = useSaltmereColors();
  const reduceMotion = useReduceMotion();
  useCloseOnMove(visible, onClose);
  // A safe-area view measures nothing in a modal of an iPhone.
  const { top, bottom, left, right } = useSafeAreaInsets();
  return (
    <Modal
      animationType={reduceMotion ? 'none' : 'slide'}
      aria-label={label}
      navigationBarTranslucent
      onRequestClose={onClose}
      statusBarTranslucent
      visible={visible}
    >
      <StatusBar style="auto" />
      <View
        style={[
          styles.page,
          {
            backgroundColor: colors.background,
            paddingTop: top,
            paddingBottom: bottom,
            paddingLeft: left,
            paddingRight: right,
          },
        ]}
        testID={testID}
      >
        {children}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
