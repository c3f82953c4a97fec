/*
 * Lints one import statement at a time under the floor rules, as if it stood in a given file. The
 * path decides which entries apply, so no such file need exist. The last test holds the list of
 * floors against the real folders.
 */
import { readdirSync } from 'node:fs';

import { Linter } from 'eslint';

import { floorRules, FLOORS } from './floors';

/**
 * The first entry makes ESLint take .ts and .tsx files at all. The default names give an empty
 * import, which is enough for rules that look at the path.
 */
const complaints = (file: string, imported: string, names = '{}') =>
  new Linter()
    .verify(
      `import ${names} from '${imported}';`,
      [{ files: ['**/*.{ts,tsx}'] }, ...floorRules] as Linter.Config[],
      file,
    )
    .map(({ message }) => message);

// Nested floors count by themselves: cards may import from vaduvodu/draft, which stands below it,
// though vaduvodu stands above.
test.each([
  ['src/cards/a.ts', '@/data/events/event'],
  ['src/cards/a.ts', '@/vaduvodu/draft/store'],
  ['src/shell/root/a.ts', '@/account/a'],
  ['src/vaduvodu/a.ts', '@/cards/a'],
  ['src/business-connections/a.ts', '@/business-connections/b'],
  ['src/common/a.test.ts', '@/feed/a'],
  ['src/common/a.test.ts', '@test/render'],
])('%s may import %s', (file, imported) => {
  expect(complaints(file, imported)).toEqual([]);
});

test.each([
  ['src/data/events/a.ts', '@/feed/a', 'belongs in src/data/ or lower'],
  ['src/cards/a.ts', '@/vaduvodu/a', 'belongs in src/cards/ or lower'],
  ['src/vaduvodu/draft/a.ts', '@/cards/a', 'belongs in src/vaduvodu/draft/ or lower'],
  ['src/account/a.ts', '@/shell/root/a', 'belongs in src/account/ or lower'],
  ['src/common/a.ts', '../feed/a', 'through the alias'],
  ['src/app/a.tsx', '@test/render', 'Only tests'],
])('%s may not import %s', (file, imported, sentence) => {
  // Exactly one message, so overlapping patterns such as those of shell and shell/root must not
  // both report.
  expect(complaints(file, imported)).toEqual([expect.stringContaining(sentence)]);
});

test('above src/design/, text is written with the Text that stands there', () => {
  const heard = (file: string) => complaints(file, 'react-native', '{ Text, View }');
  expect(['src/platform/a.tsx', 'src/design/a.tsx', 'src/data/a.test.tsx'].flatMap(heard)).toEqual(
    [],
  );
  const advice = [expect.stringContaining('Use the Text of @/design/Text')];
  expect(['src/data/a.tsx', 'src/shell/root/a.tsx'].map(heard)).toEqual([advice, advice]);
});

test('every folder of src/ is a floor', () => {
  // Checked in this direction only, since FLOORS also holds nested floors such as shell/root,
  // which readdirSync does not list.
  expect(FLOORS).toEqual(expect.arrayContaining(readdirSync('src')));
});
