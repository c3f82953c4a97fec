import { Share } from 'react-native';

export interface SharedText {
  message: string;
  /** What the sheet itself is called, where the phone shows that. */
  title: string;
}

/**
 * iOS never answers when the sheet closes on a cancelled activity, such as printing, and callers
 * keep their controls busy meanwhile. A sheet that is still open takes the touches itself.
 */
export const SHEET_WAIT_MS = 5000;

let lastSheet: Promise<unknown> = Promise.resolve();

/** Resolves once no sheet is open: never after one that doesn't answer. */
export const sheetClosed = () => lastSheet;

/** Opens the share sheet with the message alone. Rejects when the sheet can't open. */
export function shareText({ message, title }: SharedText): Promise<void> {
  return new Promise((resolve, reject) => {
    const answer = Share.share({ message }, { dialogTitle: title });
    lastSheet = answer.catch(() => {});
    const timer = setTimeout(resolve, SHEET_WAIT_MS);
    answer.then(() => resolve(), reject).finally(() => clearTimeout(timer));
  });
}
