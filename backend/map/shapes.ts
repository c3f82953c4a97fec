import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { feature, mesh } from 'topojson-client';

import { allUsPlaces, type UsPlace } from '@/discovery/places/us-places';

import { LOCALITIES } from '../program/places';

const readJson = (path: string) => JSON.parse(readFileSync(path, 'utf8'));

const atlas = () => readJson(require.resolve('us-atlas/counties-10m.json'));

function borders(kind: 'states' | 'counties') {
  const topology = atlas();
  return mesh(topology, topology.objects[kind], (one, other) => one !== other);
}

/** What `gulf-coast.json` covers. */
const COAST_BOX = [
  [-91.5, 28.7],
  [-86.7, 28.7],
  [-86.7, 32],
  [-91.5, 32],
  [-91.5, 28.7],
];

/** The table of places knows no sizes: these are named before all others. */
const LANDMARKS = [
  'New Orleans, LA',
  'Mobile, AL',
  'Gulfport, MS',
  'Baton Rouge, LA',
  'Jackson, MS',
  'Pensacola, FL',
  'Hattiesburg, MS',
  'Biloxi, MS',
  'Pascagoula, MS',
  'Slidell, LA',
  'Bay St. Louis, MS',
  'Ocean Springs, MS',
];

/** Where names collide, the lower rank stays. Landmarks rank below 0. */
function rankOf({ name, state, kind }: UsPlace): number {
  const landmark = LANDMARKS.indexOf(`${name}, ${state}`);
  if (landmark >= 0) return landmark - LANDMARKS.length;
  if (kind === 'city') return 0;
  return kind === 'community' ? 2 : 1;
}

/** The table has the middle of a town's land, which can be miles from its centre. */
function centreOf({ name, state, latitude, longitude }: UsPlace): [number, number] {
  const known = Object.values(LOCALITIES).find(
    (town) => town.name === name && town.state === state,
  );
  return known ? [known.at[1], known.at[0]] : [longitude, latitude];
}

/** The map's sources by name, as GeoJSON. */
export const SHAPES: Record<string, () => unknown> = {
  land() {
    const topology = atlas();
    return feature(topology, topology.objects.nation);
  },
  'coast-box': () => ({ type: 'Polygon', coordinates: [COAST_BOX] }),
  coast: () => readJson(join(__dirname, 'gulf-coast.json')).geometries[0],
  counties: () => borders('counties'),
  states: () => borders('states'),
  towns: () => ({
    type: 'FeatureCollection',
    features: allUsPlaces().map((place) => ({
      type: 'Feature',
      properties: { name: place.name, rank: rankOf(place) },
      geometry: { type: 'Point', coordinates: centreOf(place) },
    })),
  }),
};
