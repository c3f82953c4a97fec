import { execFileSync } from 'node:child_process';

import { findBrowser, findProgram, NO_BROWSER } from './find-browser';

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
    } catch {
      continue;
    }
    const installed = find();
    if (installed) return installed;
  }
  throw new Error(NO_BROWSER);
}

function run(program: string, args: string[]) {
  execFileSync(program, args, {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    shell: process.platform === 'win32',
  });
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
  install: () => run('node_modules/.bin/playwright', ['install', 'chromium']),
};

/** None while SALTMERE_BROWSER names a browser: another would not be used. */
export function installersHere(): Installer[] {
  if (process.env.SALTMERE_BROWSER) return [];
  const mayInstall = process.getuid?.() === 0 && findProgram('apt-get');
  return mayInstall ? [fromSystem, fromPlaywright] : [fromPlaywright];
}

if (require.main === module) {
  try {
    console.log(`Browser: ${provideBrowser(findBrowser, installersHere(), console.log)}`);
  } catch (failure) {
    console.error((failure as Error).message);
    process.exitCode = 1;
  }
}
