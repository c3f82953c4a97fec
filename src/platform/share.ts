import { Share } from 'react-native';

export interface SharedText {
  message: string;
  /** What the sheet itself is called, where the phone shows that. */
  title: string;
}

/** Opens the share sheet with the message alone. Rejects when the sheet can't open. */
export async function shareText({ message, title }: SharedText): Promise<void> {
  await Share.share({ message }, { dialogTitle: title });
}
