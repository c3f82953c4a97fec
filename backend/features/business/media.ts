/*
 * Holds the bucket for uploaded business pictures and checks a picture's address before other code
 * stores it.
 */
import { type Feature, type State } from '../../feature';
import { storedFiles } from '../../storage';
import { businesses, refusal } from './business-rows';
import { textFrom } from './given-fields';

const BUCKET = 'business-media';

/** An uploaded picture, or one from elsewhere, such as a Facebook Page’s. */
export function pictureFrom(state: State, given: unknown, reason: string): string | null {
  const url = textFrom(given);
  if (url === null) return null;
  const [, place] = url.split('/storage/v1/object/public/');
  // An address without the public storage path has no place here, so it is checked for its form
  // alone.
  const isMissing = place && !state.rows(storedFiles).some((file) => file.place === place);
  if (isMissing || !/^https?:\/\/\S+$/.test(url)) throw refusal(reason);
  return url;
}

export const businessMedia: Feature = {
  buckets: {
    [BUCKET]: {
      maxBytes: 5 * 1024 * 1024,
      types: ['image/jpeg', 'image/png'],
      public: true,
      reads: () => true,
      // Files live in a folder named after the business id. The slash matters: without it, id "ab"
      // would also match "abc/logo.png".
      writes: (path, call) =>
        call
          .rows(businesses)
          .some(({ id, owner_id }) => owner_id === call.member.id && path.startsWith(`${id}/`)),
    },
  },
};
