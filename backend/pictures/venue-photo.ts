/*
 * Builds a whole SVG picture of a venue from its name and setting. The name seeds a number
 * generator, which picks the hour and scatters the clouds, and then goes on to the function
 * drawing the street or the park; the waterside does without it. The same name and setting thus
 * give the same choices, provided the order of the lot calls stays as it is. Sky, clouds and
 * ground are painted first, then the setting, and a darkened edge over everything.
 */
import { letter } from './lettering';
import { bulbs, circle, group, line, path, rect, times } from './scene';
import { lots, tag } from './svg';

/** What the place is like from outside. */
export type Setting = 'street' | 'water' | 'park';

interface Hour {
  /**
   * Top, middle and bottom colours. The sea gradient uses the last at its top and the first at its
   * bottom, like a reflection.
   */
  sky: readonly [string, string, string];
  wall: string;
  shadow: string;
  ground: string;
}

const HOURS: readonly Hour[] = [
  { sky: ['#12305A', '#7C5C8C', '#F0A36B'], wall: '#5A3B3A', shadow: '#1C1B2E', ground: '#2A2536' },
  { sky: ['#3F86B5', '#9CCBD8', '#F6E3B8'], wall: '#B8674A', shadow: '#31475A', ground: '#8C8273' },
  { sky: ['#0A1730', '#1D3A63', '#4D6A94'], wall: '#33435F', shadow: '#0A1222', ground: '#161D2E' },
];

const WIDTH = 900;
const HEIGHT = 600;
const LIGHT = '#FFD88A';
const AWNINGS = ['#2E7D7A', '#C9573A', '#D99A34', '#6B4A80'] as const;

function street(hour: Hour, name: string, lot: () => number): string {
  const windows = 3 + Math.floor(lot() * 2);
  const awning = AWNINGS[Math.floor(lot() * AWNINGS.length)]!;
  const [left, top, width, height] = [150, 168, 600, 330];
  const sign = letter(
    name,
    'plain',
    { x: left + 70, y: top + 34, width: width - 140, height: 62 },
    '#FFF3D6',
    { from: 'middle' },
  );
  // Takes 30 off each side of the wall: 600 - 60 is 540, so three windows get 180 each and four
  // get 135.
  const pane = (width - 60) / windows;
  return [
    rect(0, 230, 150, 270, hour.shadow),
    rect(750, 206, 150, 294, hour.shadow),
    rect(left, top, width, height, hour.wall),
    times(16, (row) =>
      rect(left, top + row * 21, width, 1.5, hour.shadow, { 'fill-opacity': 0.3 }),
    ),
    path(`M${left - 16} ${top}H${left + width + 16}V${top - 22}H${left - 16}Z`, hour.shadow),
    rect(left + 50, top + 26, width - 100, 78, hour.shadow, { rx: 6 }),
    sign.svg,
    times(windows, (turn) => {
      const x = left + 30 + turn * pane;
      // The awning comes after its window and covers the top 18 units of glass. The warm gradient
      // is clear at the top, so the plain light colour under it shows through there.
      return (
        rect(x + 8, top + 146, pane - 16, 132, LIGHT) +
        rect(x + 8, top + 146, pane - 16, 132, 'url(#warm)') +
        line(
          `M${x + pane / 2} ${top + 146}v132M${x + 8} ${top + 204}h${pane - 16}`,
          hour.shadow,
          5,
        ) +
        path(`M${x} ${top + 128}H${x + pane}L${x + pane + 8} ${top + 164}H${x - 8}Z`, awning)
      );
    }),
    rect(left + width / 2 - 38, top + 200, 76, 130, hour.shadow),
    rect(left + width / 2 - 28, top + 212, 56, 70, LIGHT),
    bulbs([40, 130, 460, 150], 34, 11, hour.shadow, LIGHT),
    bulbs([460, 150, 870, 120], 34, 11, hour.shadow, LIGHT),
  ].join('');
}

/**
 * The glints look scattered but need no lot: multiplying and taking the remainder spreads them.
 * Glint 5 gives 865 % 780 = 85 and 185 % 110 = 75, so it lies at (145, 447). The remainders keep
 * them all within the sea.
 */
function waterside(hour: Hour, name: string): string {
  const sign = letter(name, 'plain', { x: 330, y: 262, width: 330, height: 34 }, '#FFF3D6', {
    from: 'middle',
  });
  return [
    rect(0, 360, WIDTH, 140, 'url(#sea)'),
    times(22, (glint) =>
      rect(60 + ((glint * 173) % 780), 372 + ((glint * 37) % 110), 46, 2.5, '#FFF3D6', {
        'fill-opacity': 0.35,
      }),
    ),
    times(11, (post) => rect(236 + post * 52, 372, 10, 150, hour.shadow)),
    rect(210, 360, 580, 18, hour.shadow),
    rect(290, 250, 410, 112, hour.wall),
    rect(306, 304, 378, 50, LIGHT),
    times(8, (pane) => rect(350 + pane * 44, 304, 6, 50, hour.shadow)),
    path('M250 252L330 186H660L740 252Z', hour.shadow),
    rect(320, 256, 350, 42, hour.shadow),
    sign.svg,
    line('M140 470V300M140 308L92 420M140 308L196 420', hour.shadow, 6),
    path('M70 452H212L196 488H92Z', hour.wall),
    bulbs([210, 352, 500, 352], 22, 9, hour.shadow, LIGHT),
    bulbs([500, 352, 790, 352], 22, 9, hour.shadow, LIGHT),
  ].join('');
}

function park(hour: Hour, name: string, lot: () => number): string {
  // The foot stands on y 470 and the crown grows to negative local y. Dark leaves go first and
  // lighter ones over them. Each tree takes 84 numbers from lot, so the second tree's shape
  // depends on the first being drawn before it.
  const tree = (x: number, size: number) =>
    group(
      { transform: `translate(${x} 470) scale(${size})` },
      path(
        'M-16 0C-8 -60 -12 -110 -50 -150L-30 -156C-6 -132 4 -120 6 -100C14 -130 30 -150 56 -164L66 -150C30 -126 18 -60 26 0Z',
        hour.shadow,
      ),
      times(16, () => circle(-120 + lot() * 240, -250 + lot() * 96, 34 + lot() * 30, '#24543F')),
      times(12, () => circle(-110 + lot() * 200, -262 + lot() * 70, 22 + lot() * 20, '#3E7A55')),
    );
  const sign = letter(name, 'plain', { x: 372, y: 398, width: 156, height: 38 }, '#FFF3D6', {
    from: 'middle',
  });
  return [
    path('M0 400Q220 372 450 396T900 386V600H0Z', '#3F7B4E'),
    path('M380 600Q420 470 470 404L500 404Q560 480 640 600Z', '#D9C79C'),
    tree(170, 1.25),
    tree(740, 1.4),
    rect(368, 390, 164, 54, hour.shadow, { rx: 5 }),
    rect(384, 440, 9, 44, hour.shadow),
    rect(508, 440, 9, 44, hour.shadow),
    sign.svg,
    bulbs([190, 250, 460, 270], 40, 10, hour.shadow, LIGHT),
    bulbs([460, 270, 730, 246], 40, 10, hour.shadow, LIGHT),
  ].join('');
}

const stop = (offset: number, color: string, more = {}) =>
  tag('stop', { offset, 'stop-color': color, ...more });

/** In the place of a photograph: the house front at some hour of the day, lights on. */
export function drawVenuePhoto(name: string, setting: Setting): string {
  const lot = lots(name);
  // lot stays below 1, so the index is 0, 1 or 2 and the lookup cannot miss.
  const hour = HOURS[Math.floor(lot() * HOURS.length)]!;
  // The three functions are called with the same arguments; waterside declares only two and
  // ignores lot.
  const draw = { street, water: waterside, park }[setting];
  const down = { x1: 0, y1: 0, x2: 0, y2: 1 };
  // Arguments are evaluated in order, so the clouds take their 28 numbers before draw takes any.
  // The gradient ids must match the url(#...) fills here and in the setting functions. Dividing
  // turn by 2 puts the sky's stops at 0, 0.5 and 1, which relies on exactly three colours.
  return tag(
    'svg',
    { xmlns: 'http://www.w3.org/2000/svg', viewBox: `0 0 ${WIDTH} ${HEIGHT}` },
    tag(
      'defs',
      {},
      tag(
        'linearGradient',
        { id: 'sky', ...down },
        ...hour.sky.map((each, turn) => stop(turn / 2, each)),
      ),
      tag('linearGradient', { id: 'sea', ...down }, stop(0, hour.sky[2]), stop(1, hour.sky[0])),
      tag(
        'linearGradient',
        { id: 'warm', ...down },
        stop(0, '#E08B3E', { 'stop-opacity': 0 }),
        stop(1, '#B65A2A', { 'stop-opacity': 0.7 }),
      ),
      tag(
        'radialGradient',
        { id: 'edge', cx: 0.5, cy: 0.5, r: 0.75 },
        stop(0.55, '#000', { 'stop-opacity': 0 }),
        stop(1, '#000', { 'stop-opacity': 0.45 }),
      ),
    ),
    rect(0, 0, WIDTH, HEIGHT, 'url(#sky)'),
    times(7, () =>
      tag('ellipse', {
        cx: lot() * WIDTH,
        cy: 60 + lot() * 130,
        rx: 90 + lot() * 120,
        ry: 7 + lot() * 9,
        fill: '#FFF3D6',
        'fill-opacity': 0.16,
      }),
    ),
    rect(0, 496, WIDTH, 110, hour.ground),
    draw(hour, name, lot),
    rect(0, 0, WIDTH, HEIGHT, 'url(#edge)'),
  );
}
