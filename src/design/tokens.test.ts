/*
 * Checks that both colour tables have the same roles and notation, and that a category without a
 * tint falls back to `other`.
 */
import { CategoryTints, categoryTint, SaltmereColors } from '@/design/tokens';

describe('colour tables', () => {
  it('hold the same 35 roles', () => {
    const roles = Object.keys(SaltmereColors.light).sort();
    expect(roles).toHaveLength(35);
    expect(Object.keys(SaltmereColors.dark).sort()).toEqual(roles);
  });

  it('write every colour as six digits, which callers split and add alpha to', () => {
    const colours = [SaltmereColors.light, SaltmereColors.dark, CategoryTints].flatMap((table) =>
      Object.values(table),
    );
    for (const colour of colours) expect(colour).toMatch(/^#[0-9A-F]{6}$/);
  });
});

// Every plain object inherits a `toString`, so a bare lookup would return a function here.
it.each(['spelunking', 'toString', undefined, null])('tints the unknown category %s', (key) => {
  expect(categoryTint(key)).toBe('#93A7B4');
});
