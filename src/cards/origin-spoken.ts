import { COMMUNITY_BEACON_SPOKEN } from '@/cards/CommunityBeaconMark';
import { socialFindSpoken } from '@/cards/social-find-words';
import { type Event } from '@/data/events/event';
import { isCommunityBeacon } from '@/data/events/event-traits';

/** What a screen reader says in place of the mark of where an event comes from. */
export function originSpoken(event: Event): string | null {
  if (isCommunityBeacon(event)) return COMMUNITY_BEACON_SPOKEN;
  return event.socialFind ? socialFindSpoken(event.socialFind) : null;
}
