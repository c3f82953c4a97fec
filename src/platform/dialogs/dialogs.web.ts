/*
 * Answers the app's questions in the browser through the shared dialog queue. Each function opens
 * a dialog there and translates the index of the pressed button, or null for none. Withdrawing
 * answers the open dialogs with null, so their callers are not left waiting.
 */
import { openDialog, openDialogs } from '@/platform/dialogs/dialog-queue';
import { type ChoiceCopy, type ConfirmCopy, type NoticeCopy } from '@/platform/dialogs/dialogs';

export function withdrawDialogs(): void {
  // Each answer puts a new array in the queue's place, so this loop still reaches every dialog
  // that was open.
  openDialogs().forEach(({ answer }) => answer(null));
}

/** Dialogs stand in a queue of their own. */
export async function dialogTurn(): Promise<void> {}

export async function confirm({
  title,
  message,
  confirmLabel,
  cancelLabel = 'Cancel',
}: ConfirmCopy): Promise<boolean> {
  const pressed = await openDialog({
    title,
    message,
    buttons: [
      { label: cancelLabel, kind: 'cancel', testID: 'dialog-cancel' },
      { label: confirmLabel, kind: 'destructive', testID: 'dialog-confirm' },
    ],
  });
  // Depends on the order above: confirm is button 1, so a cancelled or withdrawn question gives
  // false.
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
      ...choices.map(({ label, destructive, testID }, index) => ({
        label,
        kind: destructive ? ('destructive' as const) : ('plain' as const),
        testID: testID ?? `dialog-choice-${index}`,
      })),
      { label: cancelLabel, kind: 'cancel', testID: 'dialog-cancel' },
    ],
  });
  // With one choice, 0 is that choice and 1, the cancel button after it, becomes null.
  return pressed === null || pressed === choices.length ? null : pressed;
}

export async function notify({ title, message }: NoticeCopy): Promise<void> {
  await openDialog({
    title,
    message,
    buttons: [{ label: 'OK', kind: 'plain', testID: 'dialog-ok' }],
  });
}
