/*
 * Pins exact hashes, recipes and initials, since a change to the hash or its steps would rearrange
 * the art of existing events.
 */
import { artworkHash, artworkRecipe, venueMonogram } from '@/cards/art/artwork-recipe';

it.each([
  ['abc', 440_920_331, { angle: -21, originY: 0.52, tideY: 0.76, secondBeamScale: 0.68 }],
  ['a', 468_965_076, { angle: -21, originY: 0.42667, tideY: 0.68, secondBeamScale: 0.42 }],
])('places the light of "%s" by its hash', (seed, hash, recipe) => {
  expect(artworkHash(seed)).toBe(hash);
  for (const [part, value] of Object.entries(recipe)) {
    // Thirds don't end, as in 0.24 + 0.28 × 2 / 3, so the parts are compared to five places.
    expect(artworkRecipe(seed)[part as keyof typeof recipe]).toBeCloseTo(value, 5);
  }
});

it('keeps the whole offset for no text', () => {
  // Taken through the signed sum like other text, this would come out as 2,128,831,035.
  expect(artworkHash('')).toBe(2_166_136_261);
});

it.each([
  ["Joe's Bar & Grill", 'JB'],
  ['4th Street Tavern', '4S'],
  ['  tideline ', 'T'],
  ['& – !', ''],
])('shortens "%s" to "%s"', (name, monogram) => {
  expect(venueMonogram(name)).toBe(monogram);
});
