/*
 * Lays the acceptance card over the app in a modal, with the app as the modal's children. It
 * decides nothing itself: "Not Now" and the modal's own closing both call onClose, and visibility
 * comes from outside.
 */
import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { TermsAcceptanceCard } from '@/auth/terms/TermsAcceptanceCard';
import { CoveringModal } from '@/design/modals/CoveringModal';
import { Spacing } from '@/design/tokens';

interface TermsSheetProps {
  visible: boolean;
  onClose: () => void;
  /** The app beneath it: the backend may ask for the Terms while any modal is open. */
  children: ReactNode;
}

export function TermsSheet({ visible, onClose, children }: TermsSheetProps) {
  return (
    <CoveringModal
      label="Before you contribute"
      onClose={onClose}
      page={
        <ScrollView contentContainerStyle={styles.scrolled}>
          <View style={styles.column}>
            <TermsAcceptanceCard onNotNow={onClose} />
          </View>
        </ScrollView>
      }
      testID="terms-sheet"
      visible={visible}
    >
      {children}
    </CoveringModal>
  );
}

/**
 * Growing to the full height centres a short card, while a longer one can still scroll.
 */
const styles = StyleSheet.create({
  scrolled: { flexGrow: 1, justifyContent: 'center', padding: Spacing.three },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center' },
});
