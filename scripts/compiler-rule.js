const { transformSync } = require('@babel/core');

const MAY_HOLD_REACT = /\buse[A-Z]|<\/|\/>/;

/** What React Compiler says of each function that it gives up on. */
function refusalsIn(code, filename) {
  const refusals = [];
  const logger = {
    logEvent(_, event) {
      if (event.kind === 'CompileError') refusals.push(event);
    },
  };
  transformSync(code, {
    filename,
    babelrc: false,
    configFile: false,
    code: false,
    parserOpts: { plugins: filename.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] },
    plugins: [['babel-plugin-react-compiler', { target: '19', panicThreshold: 'none', logger }]],
  });
  return refusals;
}

/**
 * The build leaves such a function unmemoized without a word. The rules of `react-hooks` carry
 * another release of the compiler, which takes more: this asks the one that builds the app.
 */
const compiles = {
  meta: { type: 'problem', schema: [] },
  create: (context) => ({
    Program() {
      const { text } = context.sourceCode;
      if (!MAY_HOLD_REACT.test(text)) return;
      for (const { fnLoc, detail } of refusalsIn(text, context.filename)) {
        const place = detail.primaryLocation?.();
        context.report({
          loc: place?.start ? place : fnLoc,
          message:
            `React Compiler skips the function of line ${fnLoc.start.line}: ${detail.reason}. ` +
            'Write it otherwise, or move this part into a plain function outside it.',
        });
      }
    },
  }),
};

/** ESLint's entry that names the components and hooks which React Compiler skips. */
const compilerRule = {
  files: ['src/**/*.{ts,tsx}'],
  ignores: ['**/*.test.{ts,tsx}'],
  plugins: { saltmere: { rules: { compiles } } },
  rules: { 'saltmere/compiles': 'error' },
};

module.exports = { compilerRule };
