import { type DiscoveryArea, distanceMiles, isValidPoint, isWithinArea } from '@/common/geography';
import { type MovieTheater } from '@/movies/theaters/movie-theater';

export const SHEET_THEATER_LIMIT = 4;

/** A cinema, placed for an area. Without one, the rest is null. */
export interface TheaterEntry {
  theater: MovieTheater;
  /** Known only of a cinema with a point of its own. */
  miles: number | null;
  inArea: boolean | null;
  by: 'point' | 'town' | null;
}

const byText = (a: string, b: string) => a.localeCompare(b, 'en');

function place(theater: MovieTheater, area: DiscoveryArea) {
  const { point, town } = theater;
  const miles = isValidPoint(point) ? distanceMiles(area, point) : null;
  const inArea = miles === null ? isWithinArea(town, area) : miles <= area.radiusMiles;
  const entry: TheaterEntry = { theater, miles, inArea, by: miles === null ? 'town' : 'point' };
  return {
    entry,
    rank: (inArea ? 0 : 2) + (miles === null ? 1 : 0),
    distance: miles ?? (isValidPoint(town) ? distanceMiles(area, town) : Infinity),
  };
}

/** Inside the area before outside, by point before by town, then the nearer first. */
export function orderTheaters(
  theaters: readonly MovieTheater[],
  area: DiscoveryArea | null,
): TheaterEntry[] {
  if (!area || !isValidPoint(area)) {
    return [...theaters]
      .sort((a, b) => byText(a.market, b.market) || byText(a.name, b.name))
      .map((theater) => ({ theater, miles: null, inArea: null, by: null }));
  }
  return theaters
    .map((theater) => place(theater, area))
    .sort(
      (a, b) =>
        a.rank - b.rank ||
        (a.distance === b.distance ? 0 : a.distance - b.distance) ||
        byText(a.entry.theater.name, b.entry.theater.name),
    )
    .map(({ entry }) => entry);
}

/** The first few inside the area; those outside it only when none is inside. */
export function sheetTheaters(ordered: readonly TheaterEntry[]): {
  entries: TheaterEntry[];
  nearby: boolean;
} {
  const inside = ordered.filter(({ inArea }) => inArea === true);
  const nearby = inside.length > 0;
  return { entries: (nearby ? inside : ordered).slice(0, SHEET_THEATER_LIMIT), nearby };
}
