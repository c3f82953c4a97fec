/*
 * Finds at most one recommendation for a venue, from the backend when a config can be read and
 * otherwise from a list in memory. The choice is made once, when the default repository is
 * created. Either kind answers null when it has nothing for the venue; the backend kind also
 * checks the row it receives, and rejects when a request fails with any status but 400.
 */
import {
  builtInSupabaseEnv,
  readSupabaseConfig,
  type SupabaseConfig,
  type SupabaseEnv,
} from '@/data/backend/backend-config';
import { type HttpClient, platformHttp, sendToBackend } from '@/data/backend/backend-request';
import { type NearbyRecommendation } from '@/data/events/nearby/nearby-recommendation';
import { FIXTURE_NEARBY_RECOMMENDATIONS } from '@/data/fixtures/nearby-recommendations';

export interface NearbyRepository {
  findForVenue(venueId: string): Promise<NearbyRecommendation | null>;
}

export function createDefaultNearbyRepository(
  env: SupabaseEnv = builtInSupabaseEnv(),
  allowFixtures = false,
): NearbyRepository {
  const config = readSupabaseConfig(env);
  if (config) return createSupabaseNearbyRepository(config);
  // Passing undefined brings in the parameter's default, the fixture list, while the empty list
  // makes every lookup answer null.
  return createFixtureNearbyRepository(allowFixtures ? undefined : []);
}

export function createFixtureNearbyRepository(
  recommendations: readonly NearbyRecommendation[] = FIXTURE_NEARBY_RECOMMENDATIONS,
): NearbyRepository {
  return {
    async findForVenue(venueId) {
      return recommendations.find((nearby) => nearby.venueId === venueId) ?? null;
    },
  };
}

export function createSupabaseNearbyRepository(
  config: SupabaseConfig,
  http: HttpClient = platformHttp,
): NearbyRepository {
  return {
    async findForVenue(venueId) {
      const query = new URLSearchParams([
        ['select', 'id,venue_id,business_name,line,url'],
        ['venue_id', `eq.${venueId}`],
        ['enabled', 'eq.true'],
        ['limit', '1'],
      ]);
      const answer = await sendToBackend(config, http, { path: `nearby_recommendations?${query}` });
      // This has to come before the `ok` test, which a 400 fails as well and which would throw.
      if (answer.status === 400) return null;
      if (!answer.ok) {
        throw new Error(
          `Nearby request failed: ${answer.status} ${answer.statusText ?? ''}`.trim(),
        );
      }
      const rows: unknown = await answer.json();
      // For an empty list `rows[0]` is undefined, which reads as a row without columns and so
      // gives null.
      const nearby = Array.isArray(rows) ? toNearbyRecommendation(rows[0]) : null;
      return nearby?.venueId === venueId ? nearby : null;
    },
  };
}

function toNearbyRecommendation(row: unknown): NearbyRecommendation | null {
  const raw = (row ?? {}) as Record<string, unknown>;
  const nearby = {
    id: raw.id,
    venueId: raw.venue_id,
    businessName: raw.business_name,
    line: raw.line,
    url: raw.url,
  };
  // One null or missing column makes the row unusable; this check is what the cast below rests on.
  // Empty texts pass.
  const isComplete = Object.values(nearby).every((value) => typeof value === 'string');
  return isComplete ? (nearby as NearbyRecommendation) : null;
}
