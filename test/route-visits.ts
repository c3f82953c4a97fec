import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { MEMBERS } from '../backend/program/people';
import { type BackendControl } from '../e2e/support/backend-control';

/** The moment at which every route is opened: a Wednesday, at one in the afternoon on the coast. */
export const NOW = new Date('2026-03-11T18:00:00Z');
export const TODAY = '2026-03-11';

/** Noon on the coast, for journeys that want a weekend ahead. */
export const FRIDAY = new Date('2026-05-01T17:00:00Z');

export const GULFPORT = { latitude: 30.3674, longitude: -89.0928 };

/** null for a page that draws nothing. */
type TestID = string | RegExp | null;

/** The first of the backend's rows in a table that has these values. */
type FindRow = (table: string, where?: object) => Promise<Record<string, any>>;

export type RouteEntry = ({ shows: TestID } | { visitor: TestID; member: TestID }) & {
  /** Where the file's name is not the path. */
  path?: string | ((row: FindRow) => Promise<string>);
  /** The member's address, where Della won't do. */
  as?: string;
};

export interface RouteVisit {
  name: string;
  /** Absent for a visitor. */
  email?: string;
  testID: TestID;
  findPath: (backend: BackendControl) => Promise<string>;
}

export const APP_FOLDER = join(__dirname, '../src/app');

export function appFiles(): string[] {
  return readdirSync(APP_FOLDER, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file))
    .map((file) => file.replaceAll('\\', '/'));
}

/** Each route twice: as a visitor and as a member. */
export function routeVisits(routes: Record<string, RouteEntry>): RouteVisit[] {
  return Object.entries(routes).flatMap(([file, entry]) =>
    (['visitor', 'member'] as const).map((who) => ({
      name: `/${file} as a ${who}`,
      email: who === 'member' ? (entry.as ?? MEMBERS.della.email) : undefined,
      testID: 'shows' in entry ? entry.shows : entry[who],
      async findPath(backend: BackendControl) {
        const { path = `/${file.replace(/^\(\w+\)\//, '').replace(/\/?index$/, '')}` } = entry;
        return typeof path === 'string' ? path : path(rowFinder(backend));
      },
    })),
  );
}

function rowFinder(backend: BackendControl): FindRow {
  return async (table, where) => {
    const [row] = await backend.post<object[]>('rows', { table, where });
    if (!row) throw new Error(`No row of ${table} has ${JSON.stringify(where)}.`);
    return row;
  };
}
