/*
 * Words for the notes button: a count of 3 gives “Community: 3 notes”, while null, zero or less
 * gives “Community” alone.
 */
import { counted } from '@/common/counted';

export const CARD_COMMENTS_HINT = 'Opens this event’s local notes';

export function cardCommentsLabel(count: number | null): string {
  if (count === null || count <= 0) return 'Community';
  return `Community: ${counted(count, 'note')}`;
}
