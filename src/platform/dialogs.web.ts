/*
 * Asks questions and gives notices in the browser by opening a queued dialog and waiting for its
 * answer. That answer is the index of the button pressed, or null for a dialog put aside, and each
 * function turns it into what its caller expects.
 */
import { openDialog } from '@/platform/dialog-queue';
import { type ChoiceCopy, type ConfirmCopy, type NoticeCopy } from '@/platform/dialogs';

export async function confirm({ title, message, confirmLabel }: ConfirmCopy): Promise<boolean> {
  const pressed = await openDialog({
    title,
    message,
    buttons: [
      { label: 'Cancel', kind: 'cancel', testID: 'dialog-cancel' },
      { label: confirmLabel, kind: 'destructive', testID: 'dialog-confirm' },
    ],
  });
  return pressed === 1;
}

export async function choose({
  title,
  message,
  choices,
  cancelLabel = 'Cancel',
}: ChoiceCopy): Promise<number | null> {
  const pressed = await openDialog({
    title,
    message,
    buttons: [
      ...choices.map(({ label, testID }, index) => ({
        label,
        kind: 'plain' as const,
        testID: testID ?? `dialog-choice-${index}`,
      })),
      { label: cancelLabel, kind: 'cancel', testID: 'dialog-cancel' },
    ],
  });
  // Cancel stands after the choices, so its index is their count: with two choices, 0 and 1 are
  // passed on and 2 becomes null.
  return pressed === null || pressed === choices.length ? null : pressed;
}

export async function notify({ title, message }: NoticeCopy): Promise<void> {
  await openDialog({
    title,
    message,
    buttons: [{ label: 'OK', kind: 'plain', testID: 'dialog-ok' }],
  });
}
