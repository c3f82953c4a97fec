/*
 * Turns a circular search area into the map region that shows it, and tests whether a point lies
 * within a region.
 */
import { type DiscoveryArea, type Point } from '@/common/geography';
import { type MapRegion } from '@/platform/map/map-types';

const MILES_PER_DEGREE = 69.05;
/** So that a pin at the area's edge is not at the screen's. */
const MARGIN = 1.1;

export function regionForArea({ latitude, longitude, radiusMiles }: DiscoveryArea): MapRegion {
  const latitudeDelta = ((2 * radiusMiles) / MILES_PER_DEGREE) * MARGIN;
  // Degrees of longitude narrow with the cosine of the latitude, so the span must grow: at 30.4°
  // north, 0.7965 / 0.8625 gives 0.9235.
  const longitudeDelta = latitudeDelta / Math.cos((latitude * Math.PI) / 180);
  return { latitude, longitude, latitudeDelta, longitudeDelta };
}

/**
 * The deltas are full spans, hence the halves; a point exactly on the edge counts as inside.
 */
export function regionContains(region: MapRegion, point: Point): boolean {
  return (
    Math.abs(point.latitude - region.latitude) <= region.latitudeDelta / 2 &&
    Math.abs(point.longitude - region.longitude) <= region.longitudeDelta / 2
  );
}
