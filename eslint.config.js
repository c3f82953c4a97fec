/**
 * Puts together the lint rules for the whole repository: Expo's set, three sets from scripts, then
 * the project's own. Where several entries set the same rule for a file, the last one counts, so
 * the order of the list matters.
 */
const { defineConfig, globalIgnores } = require('eslint/config');
const expoConfig = require('eslint-config-expo/flat');

const { compilerRule } = require('./scripts/compiler-rule');
const { floorRules } = require('./scripts/floors');
const { phoneRules } = require('./scripts/phone-rules');

// Entries without "files" hold everywhere, and the exceptions must come after them: no-console is
// an error that lets warn and error through, until the later entry turns it off for backend,
// scripts and e2e. In the rule for pictures an empty accessibilityLabel passes, because the
// selector asks only whether the attribute is there. "eqeqeq" still allows == null, which matches
// undefined too.
module.exports = defineConfig([
  globalIgnores(['dist/*', 'build/*', 'node_modules/*', '.expo/*']),
  expoConfig,
  floorRules,
  compilerRule,
  phoneRules,
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_', caughtErrors: 'none' },
      ],
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
    },
  },
  {
    settings: { 'import/internal-regex': '^@(test|assets)?/' },
    rules: {
      'import/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', 'parent', 'sibling', 'index'],
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'no-console': ['error', { allow: ['warn', 'error'] }],
    },
  },
  {
    files: ['src/**/*.tsx'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            'JSXOpeningElement[name.name="Image"]:not(:has(JSXAttribute[name.name="accessibilityLabel"]))',
          message: 'Say what a picture shows, or mark it as decoration: accessibilityLabel="".',
        },
      ],
    },
  },
  { files: ['backend/**', 'scripts/**', 'e2e/**'], rules: { 'no-console': 'off' } },
  {
    // Playwright hands fixtures on through a function named "use" and wants a pattern to read from.
    files: ['e2e/**'],
    rules: { 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
]);
