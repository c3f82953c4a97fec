export const PLACE_MAX = 300;

export interface VenueAnswer {
  /** The chosen venue's name, or the place as typed. */
  place: string;
  venueId: string | null;
}
