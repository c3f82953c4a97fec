/** Points and areas on the earth's surface. */

export interface Point {
  /** Degrees. */
  latitude: number;
  longitude: number;
}

/** What people look around in: a centre and how far from it. */
export interface DiscoveryArea extends Point {
  radiusMiles: number;
}

/** As decoded data has it, before it is known to be a point. */
export interface LoosePoint {
  latitude?: unknown;
  longitude?: unknown;
}

export interface BoundingBox {
  south: number;
  north: number;
  west: number;
  east: number;
}

const EARTH_RADIUS_MILES = 3958.7613;

const radians = (degrees: number) => (degrees * Math.PI) / 180;
const degrees = (angle: number) => (angle * 180) / Math.PI;

const isCoordinate = (value: unknown, limit: number) =>
  typeof value === 'number' && Math.abs(value) <= limit;

export function isValidPoint(value: unknown): value is Point {
  if (typeof value !== 'object' || value === null) return false;
  const { latitude, longitude } = value as LoosePoint;
  return isCoordinate(latitude, 90) && isCoordinate(longitude, 180);
}

export function distanceMiles(from: Point, to: Point): number {
  const north = Math.sin(radians(to.latitude - from.latitude) / 2);
  const east = Math.sin(radians(to.longitude - from.longitude) / 2);
  const chord =
    north * north + Math.cos(radians(from.latitude)) * Math.cos(radians(to.latitude)) * east * east;
  return 2 * EARTH_RADIUS_MILES * Math.asin(Math.min(1, Math.sqrt(chord)));
}

export function isWithinArea(point: LoosePoint | null | undefined, area: DiscoveryArea): boolean {
  return isValidPoint(point) && distanceMiles(point, area) <= area.radiusMiles;
}

/** About a yard, so that a box written with few decimals still holds the whole area. */
const BOX_MARGIN = 0.00001;

export function boundingBox({ latitude, longitude, radiusMiles }: DiscoveryArea): BoundingBox {
  const reach = radiusMiles / EARTH_RADIUS_MILES;
  const south = latitude - degrees(reach) - BOX_MARGIN;
  const north = latitude + degrees(reach) + BOX_MARGIN;
  if (south > -90 && north < 90) {
    const across = degrees(Math.asin(Math.sin(reach) / Math.cos(radians(latitude)))) + BOX_MARGIN;
    const west = longitude - across;
    const east = longitude + across;
    if (west >= -180 && east <= 180) return { south, north, west, east };
  }
  // Over a pole or the date line only a whole belt holds the area.
  return { south: Math.max(south, -90), north: Math.min(north, 90), west: -180, east: 180 };
}

export function areaKey(area: DiscoveryArea | null | undefined): string {
  return area ? `${area.latitude},${area.longitude},${area.radiusMiles}` : 'everywhere';
}
