import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { Keyboard, Platform, StyleSheet, View } from 'react-native';

import { useOnceTrue } from '@/common/hooks/useOnceTrue';
import { CoverContext } from '@/design/modals/AppModal';
import { FullScreenModal, ModalPage } from '@/design/modals/FullScreenModal';
import { useCloseOnMove } from '@/platform/useCloseOnMove';

interface CoveringModalProps {
  label: string;
  visible: boolean;
  onClose: () => void;
  testID?: string;
  page: ReactNode;
  /** What it may have to cover, modals included. */
  children: ReactNode;
}

/**
 * A full-screen modal that can open while another is up. iOS refuses to present a modal beside
 * one, and leaves nested ones stuck when they close together: there the open modal draws the page.
 */
export function CoveringModal({ page, children, ...modal }: CoveringModalProps) {
  const { visible, onClose, testID } = modal;
  const [open, setOpen] = useState<readonly string[]>([]);
  const enter = useCallback((id: string) => {
    setOpen((ids) => [...ids, id]);
    return () => setOpen((ids) => ids.filter((each) => each !== id));
  }, []);
  const [isUp, setIsUp] = useState(false);
  const enterOwn = useCallback(() => {
    setIsUp(true);
    return () => setIsUp(false);
  }, []);
  const isNeeded = useOnceTrue(visible);
  const isTaken = visible || isUp || open.length > 0;

  // A modal that opens later may never be presented.
  const [openBefore, setOpenBefore] = useState(open);
  if (!visible && openBefore !== open) setOpenBefore(open);
  const hostId =
    visible && Platform.OS === 'ios'
      ? openBefore.filter((id) => open.includes(id)).pop()
      : undefined;
  const isHosted = hostId !== undefined;

  useCloseOnMove(isHosted, onClose);
  useEffect(() => {
    if (isHosted) Keyboard.dismiss();
  }, [isHosted]);

  const hosted = (
    <View accessibilityViewIsModal style={StyleSheet.absoluteFill}>
      <ModalPage testID={testID}>{page}</ModalPage>
    </View>
  );
  return (
    <>
      <CoverContext value={{ enter, hostId, page: hosted, isTaken }}>{children}</CoverContext>
      <CoverContext value={{ enter: enterOwn, page: null, isTaken }}>
        {isNeeded && (
          <FullScreenModal
            // react-native-web stacks modals in the order of their mounting, not of their opening.
            key={Platform.OS === 'web' && visible ? 'front' : undefined}
            {...modal}
            visible={visible && !isHosted}
          >
            {page}
          </FullScreenModal>
        )}
      </CoverContext>
    </>
  );
}
