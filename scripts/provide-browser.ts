import { spawnSync } from 'node:child_process';

import { chromium } from '@playwright/test';

import { findBrowser, findProgram, NO_BROWSER } from './find-browser';
import { nodeCommand } from './node-command';

export interface Installer {
  /** Said before it begins, since it takes a while. */
  doing: string;
  install: () => void;
}

/** Finds a browser, or tries one way after another to install one. Throws what to do by hand. */
export function provideBrowser(
  find: () => string | undefined,
  installers: readonly Installer[],
  say: (line: string) => void,
): string {
  const found = find();
  if (found) return found;
  for (const { doing, install } of installers) {
    say(doing);
    try {
      install();
    } catch (failure) {
      say((failure as Error).message);
      continue;
    }
    const installed = find();
    if (installed) return installed;
  }
  throw new Error(NO_BROWSER);
}

function run(program: string, args: string[]) {
  const { status, signal, stderr, error } = spawnSync(program, args, {
    stdio: ['ignore', 'ignore', 'pipe'],
    encoding: 'utf8',
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  });
  // Ctrl+C ends the installer, and must not lead to the next one.
  if (signal) process.exit(1);
  if (status === 0) return;
  const reason = /^E(?:rror)?: .*/m.exec(stderr)?.[0] ?? stderr?.trim();
  throw error ?? new Error(reason || `${program} failed.`);
}

const fromSystem: Installer = {
  doing: 'Installing Chromium with apt-get…',
  install() {
    run('apt-get', ['update', '-qq']);
    const packages = ['chromium', 'fonts-liberation'];
    run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', ...packages]);
  },
};

const fromPlaywright: Installer = {
  doing: 'Downloading a Chromium for the tests…',
  install: () => run(...nodeCommand('playwright', ['install', 'chromium'])),
};

/** None while SALTMERE_BROWSER names a browser: another would not be used. */
export function installersHere(): Installer[] {
  if (process.env.SALTMERE_BROWSER) return [];
  const mayInstall = process.getuid?.() === 0 && findProgram('apt-get');
  return mayInstall ? [fromSystem, fromPlaywright] : [fromPlaywright];
}

/** A downloaded one may lack libraries of the system: better said now than by every journey. */
async function tryOut(browser: string) {
  try {
    await (await chromium.launch({ executablePath: browser })).close();
  } catch {
    throw new Error(
      `${browser} does not start. On Linux, "npx playwright install-deps chromium" installs what it ` +
        'may lack. Or set SALTMERE_BROWSER to the program file of another Chromium or Chrome.',
    );
  }
}

async function main() {
  try {
    const browser = provideBrowser(findBrowser, installersHere(), console.log);
    await tryOut(browser);
    console.log(`Browser: ${browser}`);
  } catch (failure) {
    console.error((failure as Error).message);
    process.exitCode = 1;
  }
}

if (require.main === module) void main();
