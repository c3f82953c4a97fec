/**
 * Cuts the two symbol fonts of Android and the browser, 1 MB each, down to the symbols that the app
 * names, and lists those: `npx tsx scripts/cut-symbol-fonts.ts` after naming a new one.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import subsetFont from 'subset-font';

/**
 * These paths, like src and assets, are relative, so the script has to start in the root of the
 * repository.
 */
const WHOLE_FONTS = 'node_modules/@expo-google-fonts/material-symbols';
const FONTS = {
  'assets/fonts/symbols-regular.ttf': '400Regular/MaterialSymbols_400Regular.ttf',
  'assets/fonts/symbols-semibold.ttf': '600SemiBold/MaterialSymbols_600SemiBold.ttf',
};
const CODE_POINTS = 'node_modules/expo-symbols/build/android/symbols.json';
/**
 * Catches the quoted name after "android: " or "web: ", or the second argument of icon:
 * icon('house', 'home') gives home. A name held in a variable is not seen.
 */
const NAMING = /\b(?:icon\(\s*'[^']+',\s*|android: |web: )'(\w+)'/g;

function namedSymbols(): string[] {
  const names = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file))
    .flatMap((file) => [...readFileSync(join('src', file), 'utf8').matchAll(NAMING)])
    .map((naming) => naming[1]!);
  // Each name once and in order, so the written file changes only when the set of names does.
  return [...new Set(names)].sort();
}

async function main() {
  const codePoints: Record<string, number> = JSON.parse(readFileSync(CODE_POINTS, 'utf8'));
  // The pattern can also catch words that are no symbols. They have no code point, and
  // String.fromCodePoint would throw on undefined.
  const names = namedSymbols().filter((name) => name in codePoints);
  // One string with a character for each symbol, which tells subsetFont what to keep.
  const letters = String.fromCodePoint(...names.map((name) => codePoints[name]!));
  for (const [path, whole] of Object.entries(FONTS)) {
    const font = readFileSync(join(WHOLE_FONTS, whole));
    writeFileSync(path, await subsetFont(font, letters, { targetFormat: 'sfnt' }));
  }
  // The number is written in hexadecimal: 59530 becomes 0xe88a.
  const rows = names.map((name) => `  ${name}: 0x${codePoints[name]!.toString(16)},\n`);
  writeFileSync(
    'src/design/symbol-glyph.ts',
    '// Written by scripts/cut-symbol-fonts.ts: run it after naming a symbol that is not here.\n\n' +
      '/** The symbols that the fonts of Android and the browser hold, with their code points. */\n' +
      `export const SYMBOL_GLYPHS = {\n${rows.join('')}};\n\n` +
      'export type SymbolGlyph = keyof typeof SYMBOL_GLYPHS;\n',
  );
  console.log(`${names.length} symbols`);
}

void main();
