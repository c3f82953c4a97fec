/** One line about a business close to a venue. */
export interface NearbyRecommendation {
  id: string;
  venueId: string;
  businessName: string;
  line: string;
  url: string;
}
