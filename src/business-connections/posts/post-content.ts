/*
 * Sorts a post's attachments into pictures and words, and guesses whether its message is long. An
 * attachment with an https image counts as a picture and otherwise, if it says something, as
 * words, so none lands in both.
 */
import { isHttps } from '@/business-connections/post-links';
import { type Attachment, type Observation } from '@/data/business/connection-records';

export const POST_PREVIEW_LINES = 6;
const LONG_LETTERS = 280;
const LONG_BREAKS = 5;

/** Before they have been laid out. */
export function seemLong(words: string): boolean {
  // Five line breaks split into six pieces, which is over 5 and so long; four breaks are not. By
  // length, 280 still counts as short and 281 as long.
  return words.length > LONG_LETTERS || words.split('\n').length > LONG_BREAKS;
}

/** Each address once. */
export function picturesOf({ attachments }: Observation): { url: string; title: string | null }[] {
  // Kept only at the first index with this address, so a repeated picture keeps the title of its
  // first attachment.
  return attachments.flatMap(({ imageSrc, title }, index) =>
    isHttps(imageSrc) && attachments.findIndex((first) => first.imageSrc === imageSrc) === index
      ? [{ url: imageSrc, title }]
      : [],
  );
}

export function wordAttachmentsOf({ attachments }: Observation): Attachment[] {
  return attachments.filter(
    ({ imageSrc, title, description }) =>
      !isHttps(imageSrc) && (title?.trim() || description?.trim()),
  );
}
