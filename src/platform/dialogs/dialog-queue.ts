import { createListeners } from '@/common/listeners';

/** The browser's dialogs: asked for from anywhere, drawn one at a time by the host at the root. */

export interface DialogButton {
  label: string;
  kind: 'plain' | 'cancel' | 'destructive';
  testID: string;
}

export interface Dialog {
  title: string;
  message?: string;
  buttons: readonly DialogButton[];
  /** Called once, with the button pressed, or with null when the dialog is put aside. */
  answer: (button: number | null) => void;
}

let queue: readonly Dialog[] = [];
const listeners = createListeners();

function change(next: readonly Dialog[]) {
  queue = next;
  listeners.notify();
}

export function openDialog(copy: Omit<Dialog, 'answer'>): Promise<number | null> {
  return new Promise((resolve) => {
    const dialog: Dialog = {
      ...copy,
      answer: (button) => {
        if (!queue.includes(dialog)) return;
        change(queue.filter((other) => other !== dialog));
        resolve(button);
      },
    };
    change([...queue, dialog]);
  });
}

/** The first of them is the one to show. */
export function openDialogs(): readonly Dialog[] {
  return queue;
}

export function onDialogChange(listener: () => void): () => void {
  return listeners.subscribe(listener);
}
