import { letter, type Lettering } from './lettering';
import { type Palette, type PaletteName, PALETTES } from './palettes';
import { type Font } from './render';
import { SCENES, type SceneName } from './scenes';
import { group, lots, rect, tag } from './svg';

export interface FlyerText {
  /** Its look comes from this, so that it never changes. */
  title: string;
  category: string;
  when: string;
  where: string;
  price: string | null;
  art?: SceneName;
  /** Width over height. */
  aspect: number;
}

const CATEGORY_SCENES: Record<string, readonly SceneName[]> = {
  'live-music': ['guitar', 'record', 'microphone', 'liveOak'],
  'food-deals': ['oysters', 'pot', 'shrimpBoat'],
  nightlife: ['mirrorBall', 'record'],
  'trivia-and-games': ['question', 'pints'],
  sports: ['sails', 'ball'],
  'markets-and-festivals': ['tents', 'shrimpBoat'],
  'arts-and-culture': ['cutOuts', 'vases'],
  'classes-and-workshops': ['vases', 'cutOuts'],
  'kids-and-family': ['heron', 'tents'],
  community: ['liveOak', 'lighthouse', 'pier'],
  other: ['pier', 'lighthouse'],
};

const FONT_TURNS: readonly Font[] = ['plain', 'plain', 'grand', 'script'];

const pick = <Value>(from: readonly Value[], share: number) =>
  from[Math.floor(share * from.length)]!;

function chooseLook({ title, category, art }: FlyerText) {
  const lot = lots(title);
  const usual = pick(CATEGORY_SCENES[category] ?? CATEGORY_SCENES.other!, lot());
  return {
    scene: SCENES[art ?? usual],
    colors: PALETTES[pick(Object.keys(PALETTES) as PaletteName[], lot())],
    font: pick(FONT_TURNS, lot()),
    titleFirst: lot() < 0.4,
    lot,
  };
}

/** The scene, as large as the box and cut off at its edges. */
function frame(scene: string, x: number, y: number, width: number, height: number): string {
  // A flat strip may cut into the sky and the ground.
  const scale = Math.min(width, height * 1.2) / 400;
  return tag(
    'svg',
    { x, y, width, height, viewBox: `0 0 ${width} ${height}` },
    group(
      {
        transform: `translate(${(width - 400 * scale) / 2} ${(height - 400 * scale) / 2}) scale(${scale})`,
      },
      scene,
    ),
  );
}

function sheet(width: number, height: number, ground: string, ...inside: string[]): string {
  return tag(
    'svg',
    { xmlns: 'http://www.w3.org/2000/svg', viewBox: `0 0 ${width} ${height}` },
    rect(0, 0, width, height, ground),
    ...inside,
  );
}

/** When, where and for how much, in a band of its own. */
function facts(flyer: FlyerText, colors: Palette, width: number, margin = 18): Lettering {
  const inner = { x: margin, width: width - margin * 2 };
  const when = letter(flyer.when, 'plain', { ...inner, y: 16, height: 44 }, colors.paper);
  const place = [flyer.where, flyer.price].filter(Boolean).join('  ·  ');
  const where = letter(
    place,
    'plain',
    { ...inner, y: 24 + when.height, height: width < 380 ? 46 : 28 },
    colors.glow,
  );
  const height = when.height + where.height + 40;
  return { svg: rect(0, 0, width, height, colors.ink) + when.svg + where.svg, height };
}

/** A poster: the picture between its title and the facts, or under the title on wide ones. */
export function drawFlyer(flyer: FlyerText): string {
  const { scene, colors, font, titleFirst, lot } = chooseLook(flyer);
  const art = scene(colors, lot);
  const height = 600 / Math.sqrt(Math.max(flyer.aspect, 0.7));
  const width = height * flyer.aspect;

  if (flyer.aspect >= 1.5) {
    const half = Math.max(Math.min(width * 0.5, width - height), width * 0.42);
    const side = { x: 28, width: half - 40 };
    const band = facts(flyer, colors, half);
    const title = letter(
      flyer.title,
      font,
      { ...side, y: 24, height: height - band.height - 48 },
      colors.text,
      { from: 'middle' },
    );
    return sheet(
      width,
      height,
      colors.ground,
      frame(art, half, 0, width - half, height),
      title.svg,
      group({ transform: `translate(0 ${height - band.height})` }, band.svg),
    );
  }

  // Lists cut a slightly wide flyer to a square: its words keep to the middle.
  const margin = Math.max(28, (width - height) / 2 + 18);
  const band = facts(flyer, colors, width, margin);
  const room = height - band.height;
  const title = letter(
    flyer.title,
    font,
    { x: margin, y: 24, width: width - margin * 2, height: room * 0.4 },
    colors.text,
  );
  const titleHeight = title.height + 44;
  const artHeight = room - titleHeight;
  return sheet(
    width,
    height,
    colors.ground,
    frame(art, 0, titleFirst ? titleHeight : 0, width, artHeight),
    group({ transform: `translate(0 ${titleFirst ? 0 : artHeight})` }, title.svg),
    group({ transform: `translate(0 ${room})` }, band.svg),
  );
}

/** The flyer’s picture alone, for the cards that write the words themselves. */
export function drawDeckPicture(flyer: FlyerText): string {
  const { scene, colors, lot } = chooseLook(flyer);
  return sheet(600, 400, colors.ground, frame(scene(colors, lot), 0, 0, 600, 400));
}
