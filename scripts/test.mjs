import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync } from 'node:fs';

import { installWhatIsMissing, TOOLKIT_ENVIRONMENT } from './install.mjs';

installWhatIsMissing();
process.env.NODE_ENV = 'test';
rmSync('test-results', { recursive: true, force: true });
mkdirSync('test-results', { recursive: true });

const failed = [];

function run(name, program, args, env = {}) {
  const started = Date.now();
  return new Promise((resolve) => {
    const child = spawn(`node_modules/.bin/${program}`, args, {
      stdio: ['ignore', 'pipe', 'pipe'],
      env: { ...process.env, ...env },
      shell: process.platform === 'win32',
    });
    let output = '';
    child.stdout.on('data', (data) => (output += data));
    child.stderr.on('data', (data) => (output += data));
    child.on('error', (error) => (output += error.message));
    child.on('close', (code) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      if (code !== 0) failed.push(name);
      if (code !== 0 || name === 'journeys') process.stdout.write(output);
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
    { ...TOOLKIT_ENVIRONMENT, NODE_ENV: 'production', CI: '1', EXPO_NO_DOTENV: '1' },
  );

await Promise.all([
  run('types', 'tsc', ['--noEmit']),
  run('lint', 'eslint', ['.', '--max-warnings', '0', '--concurrency', 'auto']),
  run('format', 'prettier', ['--check', '.', '--log-level', 'warn']),
]);
await run('unit and component tests, and the app under both phones’ presets', 'jest', [
  '--json',
  '--outputFile=test-results/jest.json',
  '--silent',
]);
// The journeys clear the folder before they begin.
const [unitPassed, unitFailed] = read('test-results/jest.json', (result) => [
  result.numPassedTests,
  result.numFailedTests,
]);
await bundle('ios');
await bundle('android');
await run('no development code in the bundles', 'tsx', [
  'scripts/check-release.ts',
  'dist/ios',
  'dist/android',
]);
await run('journeys', 'playwright', ['test'], { NODE_ENV: 'production' });

function read(file, counts) {
  try {
    return counts(JSON.parse(readFileSync(file, 'utf8')));
  } catch {
    return [0, 0];
  }
}
const [journeysPassed, journeysFailed] = read('test-results/journeys.json', ({ stats }) => [
  stats.expected + stats.flaky,
  stats.unexpected,
]);

if (failed.length) console.log(`\nFailed: ${failed.join(', ')}.`);
console.log(`\n${unitPassed + journeysPassed} passed, ${unitFailed + journeysFailed} failed`);
process.exitCode = failed.length ? 1 : 0;
