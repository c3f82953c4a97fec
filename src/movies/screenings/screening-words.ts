import {
  formatEventTimeRange,
  formatShortEventDate,
  offerChipDisplay,
  TIME_NOT_LISTED_LABEL,
  UNKNOWN_TIME_LABEL,
} from '@/cards/event-words';
import { eventDayKey } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { communityTimeTag, hasListedTime, isCommunityTime } from '@/data/events/event-traits';

export interface ScreeningTimeWords {
  time: string;
  /** Says that the time came from the community. */
  tag: string | null;
  /** It is the source's own listed time. */
  confirmed: boolean;
}

/** Under a heading that says tonight, an untimed screening does not say so again. */
export function screeningWhen(
  event: Event,
  now?: Date | null,
  { tonight = false } = {},
): ScreeningTimeWords {
  const listed = hasListedTime(event);
  const time =
    tonight && !listed ? TIME_NOT_LISTED_LABEL : formatEventTimeRange(event, now ?? undefined);
  return {
    time,
    tag: communityTimeTag(event),
    confirmed: listed && !isCommunityTime(event) && time !== UNKNOWN_TIME_LABEL,
  };
}

/** "Fri, Mar 7", or null for today. */
export function screeningDay(event: Event, todayKey: string): string | null {
  return eventDayKey(event) === todayKey ? null : formatShortEventDate(event);
}

export function screeningPriceWords({ priceOrCover }: Event): string | null {
  const price = priceOrCover?.trim();
  return price ? offerChipDisplay(price) : null;
}
