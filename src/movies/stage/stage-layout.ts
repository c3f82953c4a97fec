import { type NowPlayingFilm } from '@/data/movies/now-playing-film';
import { Spacing } from '@/design/tokens';
import { leadingGenres, runtimeLabel } from '@/movies/films/film-words';

export const POSTER_SHARE = 0.72;
export const POSTER_MAX_WIDTH = 320;
export const POSTER_GAP = Spacing.three - Spacing.one;
export const NEIGHBOUR_SCALE = 0.86;
export const NEIGHBOUR_VEIL = 0.5;
/** How far an unscaled neighbour reaches into the room. */
export const NEIGHBOUR_CUE = 18;
export const FILL_SHARE = 0.88;
export const FILL_MAX_WIDTH = 520;
export const POSTER_MIN_WIDTH = 60;
/** The largest font scale that texts on and around the stage follow. */
export const CONSOLE_FONT_CAP = 1.3;

export const SHELF_INSETS = { top: Spacing.two, fillTop: Spacing.one, bottom: 18 + Spacing.one };
export const CAPTION_LINES = { title: 24, facts: 18, count: 14 };

const TALLNESS = 1.5;
const LEAST_ROOM = 280;

export interface PosterSize {
  width: number;
  height: number;
}

const clamp = (value: number, least: number, most: number) =>
  Math.max(least, Math.min(value, most));

export function posterSizeFor(windowWidth: number): PosterSize {
  const share = Math.max(windowWidth, LEAST_ROOM) * POSTER_SHARE;
  const width = Math.round(Math.min(share, POSTER_MAX_WIDTH));
  return { width, height: Math.round(width * TALLNESS) };
}

/** Never taller than the room; its height is null until it has been measured. */
export function posterSizeForRoom(roomWidth: number, roomHeight: number | null): PosterSize {
  if (roomHeight === null) return posterSizeFor(roomWidth);
  const tall = Math.max(0, roomHeight - SHELF_INSETS.fillTop - SHELF_INSETS.bottom) / TALLNESS;
  const wide = Math.min(Math.max(roomWidth, LEAST_ROOM) * FILL_SHARE, FILL_MAX_WIDTH);
  const width = Math.floor(Math.min(tall, Math.max(POSTER_MIN_WIDTH, wide)));
  return { width, height: Math.floor(width * TALLNESS) };
}

export function posterGapFor(roomWidth: number, posterWidth: number): number {
  const side = Math.max(0, (roomWidth - posterWidth) / 2);
  return Math.max(POSTER_GAP, Math.round(side - NEIGHBOUR_CUE));
}

/** From one poster's start to the next one's. */
export function strideFor(roomWidth: number, posterWidth: number): number {
  return posterWidth + posterGapFor(roomWidth, posterWidth);
}

/** At both ends of the shelf, so that a poster is centred at every multiple of the stride. */
export function shelfInsetFor(roomWidth: number, stride: number): number {
  return Math.max(0, (roomWidth - stride) / 2);
}

export function posterIndexAt(offset: number, stride: number, count: number): number {
  return count <= 0 || stride <= 0 ? 0 : clamp(Math.round(offset / stride), 0, count - 1);
}

/** Fixed, so that the stage keeps its height from film to film. */
export function captionHeightFor(fontScale: number): typeof CAPTION_LINES {
  const scaled = (line: number) => Math.ceil(line * clamp(fontScale, 1, CONSOLE_FONT_CAP));
  const { title, facts, count } = CAPTION_LINES;
  return { title: scaled(title) * 2, facts: scaled(facts), count: scaled(count) };
}

export function stageFacts(film: NowPlayingFilm): string[] {
  return [film.certification, runtimeLabel(film.runtimeMinutes), leadingGenres(film)].flatMap(
    (fact) => fact || [],
  );
}
