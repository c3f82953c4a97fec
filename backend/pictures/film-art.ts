/*
 * Draws films as SVG strings: an upright poster with words, a wide backdrop without any, and
 * portraits of actors. Poster and backdrop share `still`, which lays the scene named in `look`
 * over the ground of its palette. It seeds the lots with the title, so both show the same
 * scattered details. Portraits take nothing from the film, only the actor's name.
 */
import { letter } from './lettering';
import { type Palette, PALETTES } from './palettes';
import { drawPortrait } from './portrait';
import { type Font } from './render';
import { SCENES } from './scenes';
import { highway, manor, planet, skyline, whale } from './scenes-film';
import { group, lots, rect, tag } from './svg';

const FILM_SCENES = { ...SCENES, highway, manor, planet, skyline, whale };

/**
 * Both additions keep the glow, paper and text of the palette they spread, so a change to plum or
 * night shows here too.
 */
const FILM_PALETTES = {
  ...PALETTES,
  ember: {
    ...PALETTES.plum,
    ground: '#7A1F2B',
    shade: '#9C3234',
    accent: '#F08F62',
    ink: '#240A12',
  },
  void: {
    ...PALETTES.night,
    ground: '#14123A',
    shade: '#2D2A6E',
    accent: '#EE7A5B',
    ink: '#08071C',
  },
} satisfies Record<string, Palette>;

export type FilmLook = readonly [keyof typeof FILM_SCENES, keyof typeof FILM_PALETTES, Font];

interface FilmArt {
  title: string;
  tagline: string;
  look: FilmLook;
}

/** The scene on its ground, `size` wide, with its top at `y`. */
function still({ title, look }: FilmArt, width: number, height: number, size: number, y: number) {
  const colors = FILM_PALETTES[look[1]];
  // Scenes are drawn in a square of 400, centered here: a backdrop of 1280 by 720 gives
  // translate(280 0) scale(1.8), and the sides are filled by what the scene draws beyond its
  // square.
  const transform = `translate(${(width - size) / 2} ${y}) scale(${size / 400})`;
  return (
    rect(0, 0, width, height, colors.ground) +
    group({ transform }, FILM_SCENES[look[0]](colors, lots(title)))
  );
}

const sheet = (width: number, height: number, ...inside: string[]) =>
  tag('svg', { xmlns: 'http://www.w3.org/2000/svg', viewBox: `0 0 ${width} ${height}` }, ...inside);

/** The words keep clear of the top corners and the foot, where the app lays its own. */
export function drawFilmPoster(film: FilmArt): string {
  const colors = FILM_PALETTES[film.look[1]];
  const stop = (offset: number, opacity: number) =>
    tag('stop', { offset, 'stop-color': colors.ground, 'stop-opacity': opacity });
  const box = { x: 48, width: 504 };
  const title = letter(film.title, film.look[2], { ...box, y: 108, height: 176 }, colors.text);
  // It hangs from the height the title really took. Even a title of the full 176 leaves it ending
  // at 326, within the 380 that the gradient covers.
  const tagline = letter(
    film.tagline,
    'plain',
    { ...box, y: 126 + title.height, height: 24 },
    colors.text,
  );
  // Painted in this order, the gradient dims the scene but not the words. It holds 0.9 down to y
  // 190 and is gone at 380.
  return sheet(
    600,
    900,
    tag('linearGradient', { id: 'sky', x2: 0, y2: 1 }, stop(0.5, 0.9), stop(1, 0)),
    still(film, 600, 900, 600, 310),
    rect(0, 0, 600, 380, 'url(#sky)'),
    title.svg,
    group({ opacity: 0.8 }, tagline.svg),
  );
}

export function drawFilmBackdrop(film: FilmArt): string {
  return sheet(1280, 720, still(film, 1280, 720, 720, 0));
}

const SKINS = ['#F1C9A5', '#D9A273', '#B97A50', '#7A4B34', '#573526'];
const HAIRS = ['#1C1413', '#4A2C1A', '#8C4A21', '#C9A45C', '#B9BEC4'];
const SHIRTS = ['#0B2D4B', '#C9573A', '#42294F', '#F5C15C', '#F6F1E1'];

export function drawActor(name: string): string {
  const lot = lots(name);
  // Each call uses up one lot, so reordering the picks below gives every actor another face.
  const pick = (from: string[]) => from[Math.floor(lot() * from.length)]!;
  return drawPortrait({
    skin: pick(SKINS),
    hair: pick(HAIRS),
    shirt: pick(SHIRTS),
    longHair: lot() < 0.5,
  });
}
