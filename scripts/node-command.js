/* global __dirname */

const { readFileSync } = require('node:fs');
const { join } = require('node:path');

/** Programs that bear another name than their package. */
const PACKAGES = { playwright: '@playwright/test', tsc: 'typescript' };

/**
 * What to spawn for a package's program: Node itself, with the program's own file. Windows starts
 * what lies in `node_modules/.bin` only through a shell, and that shell is all that Ctrl+C ends.
 *
 * @param {string} program
 * @param {string[]} args
 * @returns {[string, string[]]}
 */
function nodeCommand(program, args) {
  const folder = join(__dirname, '../node_modules', PACKAGES[program] ?? program);
  const { bin } = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
  return [process.execPath, [join(folder, bin[program] ?? bin), ...args]];
}

module.exports = { nodeCommand };
