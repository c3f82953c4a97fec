/*
 * Draws a venue's logo as a square SVG: a scene clipped to a disc, with the name below it.
 * Palette, font and the scene's details all come from lots seeded with the name, so the order of
 * the calls to `lot` decides the look.
 */
import { letter } from './lettering';
import { type PaletteName, PALETTES } from './palettes';
import { type Font } from './render';
import { circle, group, rect } from './scene';
import { SCENES, type SceneName } from './scenes';
import { lots, tag } from './svg';

const FONTS: readonly Font[] = ['plain', 'grand', 'script'];

/** A roundel over the name, on white as logos come. */
export function drawLogo(name: string, scene: SceneName): string {
  const lot = lots(`logo ${name}`);
  const palettes = Object.keys(PALETTES) as PaletteName[];
  const colors = PALETTES[palettes[Math.floor(lot() * palettes.length)]!];
  const font = FONTS[Math.floor(lot() * FONTS.length)]!;
  // The lower corners of this box lie 140 across and 140 down from the middle, about 198 away, so
  // words inside it clear a round frame of radius 200.
  const words = letter(
    name.replace(/^The /, ''),
    font,
    { x: 60, y: 238, width: 280, height: 102 },
    colors.ink,
    { from: 'middle' },
  );
  return tag(
    'svg',
    { xmlns: 'http://www.w3.org/2000/svg', viewBox: '0 0 400 400' },
    tag('defs', {}, tag('clipPath', { id: 'round' }, circle(200, 200, 186, '#000'))),
    rect(0, 0, 400, 400, '#FFFFFF'),
    group(
      { transform: 'translate(96 16) scale(0.52)' },
      circle(200, 200, 198, colors.ink),
      group(
        { 'clip-path': 'url(#round)' },
        rect(0, 0, 400, 400, colors.ground),
        SCENES[scene](colors, lot),
      ),
    ),
    words.svg,
  );
}
