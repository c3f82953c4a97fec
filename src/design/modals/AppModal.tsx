import { createContext, type ReactNode, use, useEffect, useId, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';

import { NewsInSightContext } from '@/design/scrolling/NewsInSight';

interface Cover {
  /** Registers an open modal, until the function that it returns is called. */
  enter: (modalId: string) => () => void;
  /** The modal that draws `page` over its own content. */
  hostId?: string;
  page: ReactNode;
  /** Some modal is on the screen, or on its way out. */
  isTaken: boolean;
}

export const CoverContext = createContext<Cover | null>(null);

/** React Native's `Modal`, with a place for `CoveringModal` above its content. */
export function AppModal({ children, ...modal }: ModalProps) {
  return (
    <Modal {...modal}>
      <NewsInSightContext value={null}>{children}</NewsInSightContext>
      <CoverSlot />
    </Modal>
  );
}

/** For a modal that nobody asked for: it waits for those that are up, as iOS would never present it. */
export function useModalTurn(wanted: boolean): boolean {
  const isTaken = use(CoverContext)?.isTaken;
  const [hasTurn, setHasTurn] = useState(false);
  if (hasTurn ? !wanted : wanted && !isTaken) setHasTurn(wanted);
  return wanted && hasTurn;
}

/** On iOS a modal's children stay mounted until it has been dismissed, and so does this. */
function CoverSlot() {
  const id = useId();
  const cover = use(CoverContext);
  const enter = cover?.enter;
  useEffect(() => enter?.(id), [enter, id]);
  return cover?.hostId === id ? cover.page : null;
}
