/*
 * Checks the pictures as rendered PNGs rather than as SVG text. The first tests draw flyers and
 * logos directly; the last group starts a backend, reads rows from it and follows the addresses
 * they hold, both those that lead to a picture and those that answer 404.
 */
import { PNG } from 'pngjs';

import { VENUES } from '../program/places';
import { type Backend, startBackend } from '../server';
import { drawFlyer } from './flyer';
import { drawLogo } from './logo';
import { renderPng } from './render';
import { SCENES, type SceneName } from './scenes';

/**
 * The title holds characters that would break the SVG if they went in unescaped, and without a
 * price the second line of the facts is the place alone.
 */
const flyer = {
  title: 'Salt & “Light” <by the sea>',
  category: 'community',
  when: 'Sat Mar 14 · 8 pm',
  where: 'Breakwater Green · Gulfport',
  price: null,
};

/** The renderer takes the whole process down with it when it is handed certain shapes. */
test.each(Object.keys(SCENES) as SceneName[])('%s can be drawn in every shape', async (art) => {
  // `drawFlyer` changes its layout at 1.5, so the first three stack picture and words and the last
  // three set them side by side.
  for (const aspect of [0.75, 1, 1.25, 1.5, 2, 4]) {
    const png = await renderPng(drawFlyer({ ...flyer, art, aspect }), 60);
    // A PNG header keeps the width at byte 16 and the height at byte 20, both big-endian, so
    // nothing has to be decoded.
    const [width, height] = [png.readUInt32BE(16), png.readUInt32BE(20)];
    // With 0 digits the ratio may be off by less than 0.5.
    expect(width / height).toBeCloseTo(aspect, 0);
  }
});

test('a round frame cuts nothing off a logo', async () => {
  const radius = 100;
  const cut = new Set<string>();
  for (const { name, logo } of Object.values(VENUES)) {
    if (!logo) continue;
    // At 200 pixels wide the frame's radius is 100. Pixels take four bytes each, and the loop
    // compares the first, red, with the 255 of the white sheet.
    const { data } = PNG.sync.read(await renderPng(drawLogo(name, logo), 2 * radius));
    for (let y = 0; y < 2 * radius; y += 1)
      for (let x = 0; x < 2 * radius; x += 1)
        if (Math.hypot(x - radius, y - radius) > radius && data[4 * (2 * radius * y + x)] !== 255)
          cut.add(name);
  }
  // Comparing names instead of a count makes a failure say which venues are cut.
  expect([...cut]).toEqual([]);
});

describe('what rows link to', () => {
  let backend: Backend;
  beforeAll(async () => {
    backend = await startBackend({ quiet: true, now: new Date('2026-03-11T15:00:00Z') });
  });
  afterAll(() => backend.stop());

  async function read(query: string) {
    const answer = await fetch(`${backend.url}/rest/v1/${query}`, { headers: { apikey: 'key' } });
    return answer.json();
  }

  test('flyers are as wide as the row says; a lost one is not there', async () => {
    const columns = 'image_url,image_card_url,image_aspect,deck_image_url';
    const [event] = await read(`events?select=${columns}&deck_image_url=not.is.null&limit=1`);
    for (const address of [event.image_card_url, event.deck_image_url]) {
      const answer = await fetch(address);
      expect(answer.headers.get('content-type')).toBe('image/png');
    }
    const png = Buffer.from(await (await fetch(event.image_card_url)).arrayBuffer());
    expect(png.readUInt32BE(16) / png.readUInt32BE(20)).toBeCloseTo(event.image_aspect, 1);

    const [lost] = await read('events?select=image_url&image_url=like.*lost*&limit=1');
    expect((await fetch(lost.image_url)).status).toBe(404);
  });

  test('places have their photos and logos', async () => {
    const [venue] = await read('venues?select=photo_url,logo_url&slug=eq.night-heron');
    for (const address of Object.values<string>(venue)) {
      expect((await fetch(address)).status).toBe(200);
    }

    const [lost] = await read('venues?select=logo_url&slug=eq.bayside-courts');
    expect((await fetch(lost.logo_url)).status).toBe(404);
  });
});
