/*
 * Works out which facts of an event, its start time and its place, are still uncertain, and words
 * each for the reader. Each check returns a condition or null when there is nothing to say, and
 * factConditions gathers what remains. Separately, a one-sentence introduction tells where the
 * details came from. All of it is computed from the event passed in, with no state kept.
 */
import { type Event } from '@/data/events/event';
import {
  isApproximatePlace,
  localityText,
  LOCATION_NOT_CONFIRMED,
  MAP_LOCATION_NOT_CONFIRMED,
} from '@/data/events/event-place';
import {
  hasListedTime,
  isAwaitingConfirmation,
  isCommunityBeacon,
  isTypedCommunityBeacon,
} from '@/data/events/event-traits';

/** What is not yet certain about an event, and how Saltmere came by it. */

export interface FactCondition {
  /**
   * Says which fact is in doubt, so a caller can place the condition beside it; state says in what
   * way.
   */
  fact: 'start-time' | 'location';
  state:
    | 'time-not-listed'
    | 'location-not-confirmed'
    | 'map-location-not-confirmed'
    | 'approximate-area';
  label: string;
  /** Only with "location-not-confirmed": the town and its state. */
  detail?: string;
  explanation: string;
}

export const TIME_NOT_LISTED_EXPLANATION =
  "We haven't found a reliable start time for this event yet.";
export const MAP_LOCATION_NOT_CONFIRMED_EXPLANATION =
  "This is the place the event's listing names. We haven't confirmed its spot on the map yet, so it has no pin or distance.";
export const APPROXIMATE_AREA_EXPLANATION =
  'This event takes place across this area rather than at one exact address.';
export const AWAITING_CONFIRMATION_EXPLANATION =
  'We found this event in a public listing and are still confirming it.';

/**
 * Takes the bare town name, as it stands in the middle of a sentence; the state is given in detail
 * instead.
 */
export function locationNotConfirmedExplanation(town: string): string {
  return `We've confirmed this event is happening in ${town}, but haven't found a reliable location yet.`;
}

/**
 * Null means that a time is listed, not that the check failed.
 */
export function startTimeCondition(event: Event): FactCondition | null {
  if (hasListedTime(event)) return null;
  return {
    fact: 'start-time',
    state: 'time-not-listed',
    label: 'Time not listed',
    explanation: TIME_NOT_LISTED_EXPLANATION,
  };
}

/**
 * Goes from the most exact knowledge to the least: venue, then stated place, then town. The first
 * one present decides, so an event yields at most one location condition.
 */
export function locationCondition(event: Event): FactCondition | null {
  const { venue, statedPlace, locality } = event;
  if (venue) {
    // An exact venue ends the check here, even if a stated place or a town is present too.
    if (!isApproximatePlace(venue)) return null;
    return {
      fact: 'location',
      state: 'approximate-area',
      label: 'Approximate area',
      explanation: APPROXIMATE_AREA_EXPLANATION,
    };
  }
  // Comes before the town because a named place tells the reader more, even without a spot on the
  // map.
  if (statedPlace) {
    return {
      fact: 'location',
      state: 'map-location-not-confirmed',
      label: MAP_LOCATION_NOT_CONFIRMED,
      explanation: MAP_LOCATION_NOT_CONFIRMED_EXPLANATION,
    };
  }
  // With no venue, stated place or town there is nothing to name, so no condition is given.
  if (!locality) return null;
  return {
    fact: 'location',
    state: 'location-not-confirmed',
    label: LOCATION_NOT_CONFIRMED,
    detail: localityText(locality),
    explanation: locationNotConfirmedExplanation(locality.name),
  };
}

/**
 * Holds none, one or two entries, with the start time first.
 */
export function factConditions(event: Event): FactCondition[] {
  return [startTimeCondition(event), locationCondition(event)].filter((fact) => fact !== null);
}

/**
 * The first match wins. An event that passes both beacon tests gets the wording about added
 * details, and a beacon still awaiting confirmation is introduced as a member's contribution, not
 * as a public listing.
 */
export function eventInformationIntro(event: Event): string {
  if (isTypedCommunityBeacon(event)) return 'A Saltmere member added the details for this event.';
  if (isCommunityBeacon(event)) {
    return 'A Saltmere community member spotted and shared this event.';
  }
  if (isAwaitingConfirmation(event)) return AWAITING_CONFIRMATION_EXPLANATION;
  return 'Saltmere uses current public event information to keep these details up to date.';
}
