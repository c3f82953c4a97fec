/**
 * The place answer and the longest text its field accepts.
 */
export const PLACE_MAX = 300;

export interface VenueAnswer {
  place: string;
  /**
   * Null when the place was typed, not picked.
   */
  venueId: string | null;
}
