import { type SocialFind } from '@/data/events/event';

/** An event that was found in a social media post. */

export const SOCIAL_FIND_NOTE = 'Announced on social media. Check with the organizer for updates.';

export function socialFindAttribution({ postedBy, onFacebook }: SocialFind): string {
  return onFacebook ? `From ${postedBy} on Facebook` : `Posted by ${postedBy}`;
}

export function socialFindSpoken({ postedBy, onFacebook }: SocialFind): string {
  return onFacebook
    ? `Social Find: from ${postedBy} on Facebook`
    : `Social Find: announced on social media by ${postedBy}`;
}

const lettersAndDigits = (text: string) => text.toLowerCase().replace(/[^a-z0-9]+/g, '');

/** A venue is no news as the poster of its own event. */
export function postedByAddsSomething({ postedBy }: SocialFind, placeName?: string): boolean {
  const poster = lettersAndDigits(postedBy);
  const place = lettersAndDigits(placeName ?? '');
  return !poster || !place || !(poster.includes(place) || place.includes(poster));
}
