/*
 * Builds the plain text of a shared event: title, date, place and link, each on its own line, with
 * empty parts left out.
 */
import { formatEventDate, formatEventTimeRange } from '@/cards/event-words';
import { eventUrl } from '@/common/event-links';
import { lineOf } from '@/common/line-of';
import { eventLocalDate } from '@/data/events/chronology';
import { type Event } from '@/data/events/event';
import { lacksSourceTime } from '@/data/events/event-traits';

export const EVENT_SHARE_TITLE = 'Share event';

function dateLine(event: Event, now: Date): string {
  // An unreadable date gives an empty string, which the filter in eventShareMessage drops.
  if (!eventLocalDate(event)) return '';
  const date = formatEventDate(event);
  return lacksSourceTime(event) ? date : `${date} · ${formatEventTimeRange(event, now)}`;
}

export function eventShareMessage(event: Event, now: Date = new Date()): string {
  // The stated place counts only when there is no venue; the two are not mixed.
  const place = event.venue ?? event.statedPlace;
  const where = lineOf(place?.name.trim(), place?.city.trim());
  return [event.title.trim(), dateLine(event, now), where, eventUrl(event.id)]
    .filter(Boolean)
    .join('\n');
}

/** For share sheets that take the link beside the message. */
export function withoutTrailingLink(message: string, link: string): string {
  const ending = `\n${link}`;
  // The line break goes with the link, so none is left hanging.
  return message.endsWith(ending) ? message.slice(0, -ending.length) : message;
}
