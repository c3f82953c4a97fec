import { Alert } from 'react-native';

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

/** True only when the person goes ahead. */
export function confirm({
  title,
  message,
  confirmLabel,
  cancelLabel = 'Cancel',
}: ConfirmCopy): Promise<boolean> {
  const askedAt = withdrawals;
  return new Promise((resolve) => {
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
  return new Promise((resolve) => {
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

export function notify({ title, message }: NoticeCopy): Promise<void> {
  return new Promise((resolve) => {
    Alert.alert(title, message, [{ text: 'OK', onPress: () => resolve() }], {
      cancelable: true,
      onDismiss: () => resolve(),
    });
  });
}
