import { StatusBar } from 'expo-status-bar';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SlidingModal } from '@/design/modals/SlidingModal';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface FullScreenModalProps {
  /** What a screen reader calls the page. */
  label: string;
  visible: boolean;
  onClose: () => void;
  /** The content begins with a dark band and keeps clear of the phone's edges itself. */
  banded?: boolean;
  testID?: string;
  children?: ReactNode;
}

/** A page over the whole app. Without a dark band, the phone's clock takes the page's colour. */
export function FullScreenModal({
  label,
  visible,
  onClose,
  banded,
  testID,
  children,
}: FullScreenModalProps) {
  return (
    <SlidingModal label={label} onClose={onClose} visible={visible}>
      <ModalPage banded={banded} testID={testID}>
        {children}
      </ModalPage>
    </SlidingModal>
  );
}

type ModalPageProps = Pick<FullScreenModalProps, 'banded' | 'testID' | 'children'>;

export function ModalPage({ banded, testID, children }: ModalPageProps) {
  const colors = useSaltmereColors();
  // A safe-area view measures nothing in a modal of an iPhone.
  const { top, bottom, left, right } = useSafeAreaInsets();
  return (
    <>
      <StatusBar style={banded ? 'light' : 'auto'} />
      <View
        style={[
          styles.page,
          {
            backgroundColor: colors.background,
          },
          !banded && {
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
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
