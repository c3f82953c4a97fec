/*
 * Shows the terms acceptance card in a full-screen modal whose visibility the caller holds;
 * closing the modal and the card's `onNotNow` both run the same `onClose`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { TermsAcceptanceCard } from '@/auth/TermsAcceptanceCard';
import { FullScreenModal } from '@/design/FullScreenModal';
import { Spacing } from '@/design/tokens';

interface TermsSheetProps {
  visible: boolean;
  onClose: () => void;
}

export function TermsSheet({ visible, onClose }: TermsSheetProps) {
  return (
    <FullScreenModal
      label="Before you contribute"
      onClose={onClose}
      testID="terms-sheet"
      visible={visible}
    >
      <ScrollView contentContainerStyle={styles.scrolled}>
        <View style={styles.column}>
          <TermsAcceptanceCard onNotNow={onClose} />
        </View>
      </ScrollView>
    </FullScreenModal>
  );
}

/**
 * `flexGrow` stretches the content to at least the height of the scroll view, so a short card is
 * centred while a tall one can still scroll.
 */
const styles = StyleSheet.create({
  scrolled: { flexGrow: 1, justifyContent: 'center', padding: Spacing.three },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center' },
});
