/** The folders of `src/`, from the ground up. Each imports only from those before it. */
const FLOORS = [
  'common',
  'platform',
  'design',
  'data',
  'auth',
  'shell',
  'discovery',
  'vaduvodu/draft',
  'cards',
  'beacon',
  'friends',
  'community',
  'vaduvodu',
  'performers',
  'event-page',
  'feed',
  'explore',
  'movies',
  'business-connections',
  'business',
  'account',
  'shell/root',
  'app',
];

const TESTS = '**/*.test.{ts,tsx}';

/** The floors that lie in this one's folder, as `shell/root` does in `shell`. */
const floorsInside = (floor) => FLOORS.filter((other) => other.startsWith(`${floor}/`));

const importsOf = (floor) =>
  `^@/${floorsInside(floor)
    .map((inner) => `(?!${inner}/)`)
    .join('')}${floor}/`;

const TEST_HELPERS = { regex: '^@test/', message: 'Only tests import from test/.' };

const OTHER_FOLDERS = {
  regex: '^\\.\\./',
  message: 'Import from another folder through the alias @/, where the rule of floors can see it.',
};

const BARE_TEXT = {
  regex: '^react-native$',
  importNames: ['Text'],
  message: 'Use the Text of @/design/Text, which knows the colours and the type scale.',
};

const restrict = (patterns) => ({ 'no-restricted-imports': ['error', { patterns }] });

const upward = (floor, above) => ({
  regex: importsOf(above),
  message:
    `src/${above}/ stands above src/${floor}/. Code that both need belongs in src/${floor}/ or ` +
    'lower: move it down, or hand it in from the route. The order is in scripts/floors.js.',
});

/** ESLint's entries that keep imports pointing down, and text in the app's own style. */
const floorRules = [
  {
    files: ['{src,backend}/**'],
    ignores: [TESTS],
    rules: restrict([TEST_HELPERS]),
  },
  ...FLOORS.map((floor, level) => ({
    files: [`src/${floor}/**`],
    ignores: [TESTS, ...floorsInside(floor).map((inner) => `src/${inner}/**`)],
    rules: restrict([
      TEST_HELPERS,
      OTHER_FOLDERS,
      ...(level > FLOORS.indexOf('design') ? [BARE_TEXT] : []),
      ...FLOORS.slice(level + 1).map((above) => upward(floor, above)),
    ]),
  })),
];

module.exports = { FLOORS, floorRules };
