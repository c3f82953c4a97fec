import { confirm, type ConfirmCopy } from '@/platform/dialogs/dialogs';

export type Confirm = (copy: ConfirmCopy, action: () => void) => void;

/** Returns at once. The action runs only when the person goes ahead. */
export const confirmWithAlert: Confirm = (copy, action) => {
  void confirm(copy).then((goesAhead) => goesAhead && action());
};
