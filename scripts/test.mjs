/*
 * Runs the project's checks and sums up their results. The run helper spawns one program and
 * resolves to whether it passed; a failed exit does not reject, but puts the step's name in a
 * shared list, so the later steps still run. The browser step is the exception: its failure ends
 * the script. The counts come from the JSON reports in test-results, the exit code from the list.
 */
import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';

import { installWhatIsMissing, TOOLKIT_ENVIRONMENT } from './install.mjs';
import { nodeCommand } from './node-command.js';

installWhatIsMissing();
process.env.NODE_ENV = 'test';
rmSync('test-results', { recursive: true, force: true });
mkdirSync('test-results', { recursive: true });

const failed = [];

/** A step either shows its progress as it goes, or only what it has to say when it fails. */
function run(name, program, args, { env = {}, showsProgress = false } = {}) {
  console.log(`begun  ${name}`);
  const started = Date.now();
  return new Promise((resolve) => {
    const child = spawn(...nodeCommand(program, args), {
      stdio: showsProgress ? ['ignore', 'inherit', 'inherit'] : ['ignore', 'pipe', 'pipe'],
      env: { ...process.env, ...env },
    });
    let output = '';
    // With inherited output child.stdout is null, so nothing is collected, and nothing is printed
    // a second time on failure.
    child.stdout?.on('data', (data) => (output += data));
    child.stderr?.on('data', (data) => (output += data));
    child.on('error', (error) => (output += error.message));
    child.on('close', (code) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      if (code !== 0) {
        failed.push(name);
        process.stdout.write(output);
      }
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
      resolve(code === 0);
    });
  });
}

const bundle = (platform) =>
  run(
    `bundle for ${platform}`,
    'expo',
    ['export', '-p', platform, '--output-dir', `dist/${platform}`],
    { env: { ...TOOLKIT_ENVIRONMENT, NODE_ENV: 'production', CI: '1', EXPO_NO_DOTENV: '1' } },
  );

const hasBrowser = await run('a browser for the journeys', 'tsx', ['scripts/provide-browser.ts'], {
  showsProgress: true,
});
if (!hasBrowser) process.exit(1);
await Promise.all([
  run('types', 'tsc', ['--noEmit']),
  run('lint', 'eslint', ['.', '--max-warnings', '0', '--concurrency', 'auto']),
  run('format', 'prettier', ['--check', '.', '--log-level', 'warn']),
]);
await run(
  'unit and component tests, and the app under both phones’ presets',
  'jest',
  ['--json', '--outputFile=test-results/jest.json', '--silent'],
  { showsProgress: true },
);
// The journeys clear the folder before they begin.
const [unitPassed, unitFailed] = read('test-results/jest.json', (result) => [
  result.numPassedTests,
  result.numFailedTests,
]);
await bundle('ios');
await bundle('android');
// Reads what the two bundle steps wrote to dist, so it has to follow them.
await run('no development code in the bundles', 'tsx', [
  'scripts/check-release.ts',
  'dist/ios',
  'dist/android',
]);
await run('journeys', 'playwright', ['test'], {
  env: { NODE_ENV: 'production' },
  showsProgress: true,
});

/**
 * A report that is absent or cannot be read as JSON counts as no tests passed and none failed, so
 * the summary is still printed.
 */
function read(file, counts) {
  try {
    return counts(JSON.parse(readFileSync(file, 'utf8')));
  } catch {
    return [0, 0];
  }
}
/**
 * Flaky journeys, which failed at first and passed on a retry, count as passed.
 */
const [journeysPassed, journeysFailed] = read('test-results/journeys.json', ({ stats }) => [
  stats.expected + stats.flaky,
  stats.unexpected,
]);

if (failed.length) console.log(`\nFailed: ${failed.join(', ')}.`);
console.log(`\n${unitPassed + journeysPassed} passed, ${unitFailed + journeysFailed} failed`);
// Taken from the steps and not from the counts: a lint error adds nothing to the failed tests
// above, yet makes this 1.
process.exitCode = failed.length ? 1 : 0;
