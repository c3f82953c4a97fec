/**
 * The nearby business that a repository returns for a venue, with every field required.
 */
export interface NearbyRecommendation {
  id: string;
  venueId: string;
  businessName: string;
  line: string;
  url: string;
}
