import { Modal, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { TermsAcceptanceCard } from '@/auth/TermsAcceptanceCard';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { useReduceMotion } from '@/shell/reduce-motion';

interface TermsSheetProps {
  visible: boolean;
  onClose: () => void;
}

export function TermsSheet({ visible, onClose }: TermsSheetProps) {
  const colors = useSaltmereColors();
  const reduceMotion = useReduceMotion();

  return (
    <Modal
      animationType={reduceMotion ? 'none' : 'slide'}
      onRequestClose={onClose}
      transparent={false}
      visible={visible}
    >
      <SafeAreaView
        style={[styles.frame, { backgroundColor: colors.background }]}
        testID="terms-sheet"
      >
        <ScrollView contentContainerStyle={styles.scrolled}>
          <View style={styles.column}>
            <TermsAcceptanceCard onNotNow={onClose} />
          </View>
        </ScrollView>
      </SafeAreaView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  scrolled: { flexGrow: 1, justifyContent: 'center', padding: Spacing.three },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center' },
});
