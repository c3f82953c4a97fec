/*
 * Runs the lint rule through ESLint's Linter on short sources, to show which functions it reports
 * and which it passes.
 */
import { Linter } from 'eslint';

import { compilerRule } from './compiler-rule';

/**
 * The path must lie in src/ and not be a test, or the rule's entry would not apply.
 */
const complaints = (code: string) =>
  new Linter().verify(code, [compilerRule] as Linter.Config[], 'src/cards/useThing.ts');

test.each([
  ['a computed default', 'export function useThing(a, b = a + 1) { return useOther(b); }'],
  ['finally', 'export function useThing(a) { useOther(); try { a(); } finally { a(); } }'],
])('names a hook that is skipped for %s', (_, code) => {
  expect(complaints(code)).toMatchObject([{ message: expect.stringContaining('skips') }]);
});

test('leaves plain functions alone', () => {
  // The try with finally sits in a plain function; the hook only hands over a closure that calls
  // it.
  const code = `function run(a) { try { a(); } finally { a(); } }
    export function useThing(a) { return useOther(() => run(a)); }`;
  expect(complaints(code)).toEqual([]);
});
