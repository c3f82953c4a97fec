import { type Point } from '@/common/geography';

export interface MovieTheater {
  /** Lower-case words joined by hyphens; stands in the path of its page. */
  id: string;
  name: string;
  operator: string;
  /** Without an area, cinemas are listed by this. */
  market: string;
  street: string;
  city: string;
  state: string;
  zip: string | null;
  timeZone: string;
  officialUrl: string;
  showtimesUrl: string;
  /** The street address, geocoded. */
  point: (Point & { source: 'census-geocoder'; exact: boolean }) | null;
  /** The town's centre, and its seven-digit census code. */
  town: Point & { placeId: string };
  /** The backend's venue whose events are its screenings; no two cinemas share one. */
  venueId: string | null;
  /** One to four sources, each with the detail that it backs. */
  evidence: readonly { claim: string; url: string }[];
  /** A day key. */
  reviewedOn: string;
}
