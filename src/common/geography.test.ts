import {
  areaKey,
  boundingBox,
  type DiscoveryArea,
  distanceMiles,
  isValidPoint,
  isWithinArea,
} from '@/common/geography';

const GULFPORT = { latitude: 30.3674, longitude: -89.0928 };
const BILOXI = { latitude: 30.396, longitude: -88.8853 };

it('measures along the earth’s surface', () => {
  expect(distanceMiles(GULFPORT, BILOXI)).toBeCloseTo(12.5, 1);
  expect(
    distanceMiles({ latitude: 0, longitude: 179.9 }, { latitude: 0, longitude: -179.9 }),
  ).toBeCloseTo(13.8, 1);
  expect(distanceMiles(GULFPORT, GULFPORT)).toBe(0);
});

it.each([
  [BILOXI, 13, true],
  [BILOXI, 12, false],
  [{ latitude: 30.4, longitude: null }, 100, false],
  [null, 100, false],
])('%j within %i miles: %s', (point, radiusMiles, within) =>
  expect(isWithinArea(point, { ...GULFPORT, radiusMiles })).toBe(within),
);

it.each([
  { latitude: 90.1, longitude: 0 },
  { latitude: 0, longitude: -180.5 },
  { latitude: NaN, longitude: 0 },
  { latitude: '30.4', longitude: '-88.9' },
  { latitude: 30 },
  'Biloxi',
  undefined,
])('%j is no point', (value) => expect(isValidPoint(value)).toBe(false));

/** Walks from the centre to the area's rim. */
function rimPoint({ latitude, longitude, radiusMiles }: DiscoveryArea, bearing: number) {
  const reach = radiusMiles / 3958.7613;
  const lat = (latitude * Math.PI) / 180;
  const rimLat = Math.asin(
    Math.sin(lat) * Math.cos(reach) + Math.cos(lat) * Math.sin(reach) * Math.cos(bearing),
  );
  const east = Math.atan2(
    Math.sin(bearing) * Math.sin(reach) * Math.cos(lat),
    Math.cos(reach) - Math.sin(lat) * Math.sin(rimLat),
  );
  const rimLon = longitude + (east * 180) / Math.PI;
  return { latitude: (rimLat * 180) / Math.PI, longitude: ((rimLon + 540) % 360) - 180 };
}

it.each([
  ['the coast', { ...GULFPORT, radiusMiles: 100 }],
  ['the far north', { latitude: 78, longitude: 15, radiusMiles: 100 }],
  ['the pole', { latitude: 89.5, longitude: 15, radiusMiles: 100 }],
  ['the date line', { latitude: -17, longitude: 179.8, radiusMiles: 50 }],
])('boxes in the whole area on %s', (_, area) => {
  const box = boundingBox(area);
  for (let degree = 0; degree < 360; degree += 1) {
    const { latitude, longitude } = rimPoint(area, (degree * Math.PI) / 180);
    expect(latitude).toBeGreaterThanOrEqual(box.south);
    expect(latitude).toBeLessThanOrEqual(box.north);
    expect(longitude).toBeGreaterThanOrEqual(box.west);
    expect(longitude).toBeLessThanOrEqual(box.east);
  }
});

it('keys areas by all that makes them', () => {
  const area = { ...GULFPORT, radiusMiles: 25 };
  expect(areaKey({ ...area })).toBe(areaKey(area));
  expect(
    new Set([area, { ...area, radiusMiles: 50 }, { ...BILOXI, radiusMiles: 25 }, null].map(areaKey))
      .size,
  ).toBe(4);
});
