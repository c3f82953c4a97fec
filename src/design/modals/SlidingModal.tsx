import { type ReactNode } from 'react';

import { AppModal } from '@/design/modals/AppModal';
import { useReduceMotion } from '@/platform/accessibility/reduce-motion';
import { useCloseOnMove } from '@/platform/useCloseOnMove';

interface SlidingModalProps {
  /** What a screen reader calls it. */
  label: string;
  visible: boolean;
  onClose: () => void;
  transparent?: boolean;
  children: ReactNode;
}

/** Comes up from the foot of the screen, reaches under the system's bars and closes on a move. */
export function SlidingModal({ label, visible, onClose, ...modal }: SlidingModalProps) {
  const reduceMotion = useReduceMotion();
  useCloseOnMove(visible, onClose);
  return (
    <AppModal
      animationType={reduceMotion ? 'none' : 'slide'}
      aria-label={label}
      navigationBarTranslucent
      onRequestClose={onClose}
      statusBarTranslucent
      visible={visible}
      {...modal}
    />
  );
}
