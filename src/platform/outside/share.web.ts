import { setStringAsync } from 'expo-clipboard';

import { choose } from '@/platform/dialogs/dialogs';
import { type SharedText } from '@/platform/outside/share';

/** A browser's sheet is no modal of the app. */
export const sheetClosed = () => Promise.resolve();

/** Browsers without a share sheet offer to copy the message. */
export async function shareText({ message, title }: SharedText): Promise<void> {
  if (typeof navigator.share !== 'function') {
    const choice = await choose({
      title,
      message,
      choices: [{ label: 'Copy', testID: 'share-copy' }],
    });
    if (choice !== null && !(await setStringAsync(message))) throw new Error('Nothing was copied.');
    return;
  }
  try {
    await navigator.share({ text: message });
  } catch (failure) {
    const dismissed = failure instanceof DOMException && failure.name === 'AbortError';
    if (!dismissed) throw failure;
  }
}
