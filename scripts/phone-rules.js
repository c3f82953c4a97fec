/** What Node and browsers have and the types allow, but Hermes lacks or may lack. */
const MISSING = [
  ...[
    'toSorted',
    'isWellFormed',
    'toWellFormed',
    'union',
    'intersection',
    'difference',
    'symmetricDifference',
    'isSubsetOf',
    'isSupersetOf',
    'isDisjointFrom',
    'toBase64',
    'throwIfAborted',
  ].map((property) => ({ property })),
  ...Object.entries({
    AbortSignal: ['abort'],
    Array: ['fromAsync'],
    Intl: [
      'DisplayNames',
      'ListFormat',
      'Locale',
      'PluralRules',
      'RelativeTimeFormat',
      'Segmenter',
    ],
    Map: ['groupBy'],
    Object: ['groupBy'],
    RegExp: ['escape'],
    Response: ['json'],
    Uint8Array: ['fromBase64'],
  }).flatMap(([object, properties]) => properties.map((property) => ({ object, property }))),
];

/** Holds off what passes every test and fails on a phone. */
const phoneRules = {
  files: ['src/**/*.{ts,tsx}'],
  ignores: ['**/*.test.*', '**/*.web.*'],
  rules: {
    'no-restricted-properties': [
      'error',
      ...MISSING.map((name) => ({ ...name, message: 'Phones cannot be relied on to have it.' })),
    ],
    'no-restricted-globals': [
      'error',
      { name: 'fetch', message: 'Use platformHttp: a phone waits for a lost answer for ever.' },
    ],
  },
};

module.exports = { phoneRules };
