/*
 * Holds the texts and icons that the thumbs-up buttons share, so that a card and a page say the
 * same.
 */
import { type SymbolNames } from '@/design/Symbol';

export const THUMBS_UP_ACCOUNT_NOTE =
  'Giving a thumbs up needs an account. Open the Account tab whenever you like — everything here stays open without one.';
export const THUMBS_UP_FAILED_NOTE = "That didn't go through. Check your connection and try again.";

export function thumbsUpIcon(mine: boolean): SymbolNames {
  // Only iOS has a filled variant here; on the other platforms the icon is the same whether
  // pressed or not.
  return {
    ios: mine ? 'hand.thumbsup.fill' : 'hand.thumbsup',
    android: 'thumb_up',
    web: 'thumb_up',
  };
}

/** The count stands only where there is one. */
export function thumbsUpText(count: number | null): string | undefined {
  // Both null and 0 give undefined, so callers can put their own words there; 3 gives "3".
  return count !== null && count > 0 ? String(count) : undefined;
}

export function thumbsUpSpoken(count: number | null): string {
  const text = thumbsUpText(count);
  return text ? `Thumbs up, ${text}` : 'Thumbs up';
}

export function thumbsUpHint(mine: boolean): string {
  return mine ? 'Removes your thumbs up' : 'Adds your thumbs up';
}
