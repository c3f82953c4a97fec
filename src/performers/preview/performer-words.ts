/*
 * Keeps the wording that performer sections show or have announced, and builds the lines that
 * depend on an entry or an event. `alsoPlayingLabel` takes its place from `appearancePlace`, so
 * both name a place in the same way.
 */
import { formatShortEventDate } from '@/cards/event-words';
import { type Event } from '@/data/events/event';
import { eventPlaceName, LOCATION_NOT_CONFIRMED } from '@/data/events/event-place';
import { type PerformerMediaEntry } from '@/performers/catalog/performer-entry';

export const SEE_THEM_PERFORM = 'See them perform';
export const PERFORMER_LABEL = 'Performer';
export const FILM_TRAILER_LABEL = 'Watch the trailer';
export const PLAYER_SHOWN_ANNOUNCEMENT = "YouTube's player is shown. Press play in it to start.";

export function moreFromLabel({ performer }: PerformerMediaEntry): string {
  return `More from ${performer} ›`;
}

/**
 * The fallback steps in only for null or undefined; an empty name would stand as it is.
 */
export function appearancePlace(event: Event): string {
  return eventPlaceName(event) ?? LOCATION_NOT_CONFIRMED;
}

export function alsoPlayingLabel(event: Event): string {
  return `Also playing: ${formatShortEventDate(event)} · ${appearancePlace(event)}`;
}
