import { Alert, Platform } from 'react-native';

import { withTimeout } from '@/common/time-limit';
import { whenInForeground } from '@/platform/app-state';

/** A question before something that can't be undone. */
export interface ConfirmCopy {
  title: string;
  message: string;
  /** The button that goes ahead. */
  confirmLabel: string;
  cancelLabel?: string;
}

export interface Choice {
  label: string;
  destructive?: boolean;
  testID?: string;
}

export interface ChoiceCopy {
  title: string;
  message?: string;
  /** Up to two: a dialog of the phone holds three buttons, and one of them cancels. */
  choices: readonly Choice[];
  cancelLabel?: string;
}

export interface NoticeCopy {
  title: string;
  message?: string;
}

let withdrawals = 0;

/** Cancels what has been asked so far. A phone's dialog can't be taken down: its answer is void. */
export function withdrawDialogs(): void {
  withdrawals += 1;
}

/** The dialog asked for last, until it is answered. */
let lastDialog: Promise<unknown> = Promise.resolve();

function ask<Answer>(open: (answer: (given: Answer) => void) => void): Promise<Answer> {
  const answered = new Promise(open);
  lastDialog = answered;
  return answered;
}

/** True only when the person goes ahead. */
export function confirm({
  title,
  message,
  confirmLabel,
  cancelLabel = 'Cancel',
}: ConfirmCopy): Promise<boolean> {
  const askedAt = withdrawals;
  return ask((resolve) => {
    Alert.alert(
      title,
      message,
      [
        { text: cancelLabel, style: 'cancel', onPress: () => resolve(false) },
        {
          text: confirmLabel,
          style: 'destructive',
          onPress: () => resolve(askedAt === withdrawals),
        },
      ],
      { cancelable: true, onDismiss: () => resolve(false) },
    );
  });
}

/** The index of the choice taken, or null for none. */
export function choose({
  title,
  message,
  choices,
  cancelLabel = 'Cancel',
}: ChoiceCopy): Promise<number | null> {
  const askedAt = withdrawals;
  return ask((resolve) => {
    Alert.alert(
      title,
      message,
      [
        { text: cancelLabel, style: 'cancel', onPress: () => resolve(null) },
        ...choices.map(({ label, destructive }, index) => ({
          text: label,
          style: destructive ? ('destructive' as const) : undefined,
          onPress: () => resolve(askedAt === withdrawals ? index : null),
        })),
      ],
      { cancelable: true, onDismiss: () => resolve(null) },
    );
  });
}

function tell({ title, message }: NoticeCopy): Promise<void> {
  return new Promise((resolve) => {
    Alert.alert(title, message, [{ text: 'OK', onPress: () => resolve() }], {
      cancelable: true,
      onDismiss: () => resolve(),
    });
  });
}

/** An Android phone cuts a title off after two lines, sooner with large text. */
const TITLE_HOLDS = 40;

/** What a title can't hold stands beneath it: from the second sentence on, or all of it. */
function withRoom(notice: NoticeCopy): NoticeCopy {
  const { title, message } = notice;
  if (message !== undefined || title.length <= TITLE_HOLDS) return notice;
  const end = title.indexOf('. ') + 1;
  const heading = end <= TITLE_HOLDS ? title.slice(0, end) : '';
  return { title: heading, message: title.slice(heading.length).trimStart() };
}

/** An Android phone that draws the app anew, as for larger text, says nothing more of an open dialog. */
const LONGEST_TURN_MS = 30_000;

/**
 * For a dialog that nobody has asked for. On Android the next one takes the open one down, and one
 * that comes while the app is in the background never shows.
 */
export async function dialogTurn(): Promise<void> {
  if (Platform.OS !== 'android') return;
  await withTimeout(lastDialog, LONGEST_TURN_MS).catch(() => {});
  await whenInForeground();
}

export function notify(notice: NoticeCopy): Promise<void> {
  if (Platform.OS !== 'android') return tell(notice);
  const toldAt = withdrawals;
  const told = dialogTurn().then(() =>
    toldAt === withdrawals ? tell(withRoom(notice)) : undefined,
  );
  lastDialog = told;
  return told;
}
