/*
 * Exports the app for the browser into dist/web and does so again only when a source has changed.
 * buildForWeb takes a lock directory, compares the newest time among the sources with that of the
 * stamp file "built", and calls exportForWeb if the stamp is not newer. The export goes to
 * dist/web-next and moves into place once complete. The bundle carries BACKEND_PLACE as its
 * backend address, which the web server replaces as it reads the files.
 */
import { execFileSync } from 'node:child_process';
import {
  mkdirSync,
  readdirSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { join, resolve } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';

import { nodeCommand } from '../../scripts/node-command';

const ROOT = resolve(__dirname, '../..');
const SOURCES = [
  'src',
  'assets',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

export const WEB_BUILD = join(ROOT, 'dist/web');

/** Stands in the bundle where the address of each test's own backend comes. */
export const BACKEND_PLACE = 'http://127.0.0.1:54321';

const TEST_SETTINGS = {
  EXPO_PUBLIC_BACKEND_URL: BACKEND_PLACE,
  EXPO_PUBLIC_BACKEND_PUBLISHABLE_KEY: 'local-publishable-key',
  EXPO_PUBLIC_WEB_ORIGIN: BACKEND_PLACE,
  EXPO_PUBLIC_TMDB_IMAGE_ORIGIN: BACKEND_PLACE,
  EXPO_PUBLIC_MAP_STYLE_URL: `${BACKEND_PLACE}/map/style.json`,
  EXPO_PUBLIC_SUPPORT_ADDRESS: 'help@saltmere.example',
  EXPO_PUBLIC_TICKET_AFFILIATE_TEMPLATE: 'https://go.example/c/1/2/3?u={url}&utm_medium=affiliate',
  EXPO_PUBLIC_FACEBOOK_SERVICE_URL: 'https://pages.saltmere.test',
  EXPO_PUBLIC_LOCAL_PAGE_SERVICE: 'on',
  EXPO_PUBLIC_KIT: 'on',
  EXPO_PUBLIC_PAGE_NOTIFICATIONS: 'on',
};

/**
 * A folder's own time counts beside those of its contents, since removing a file changes the
 * folder and leaves no file to look at.
 */
function newestChange(path: string): number {
  const stat = statSync(path);
  if (!stat.isDirectory()) return stat.mtimeMs;
  return readdirSync(path).reduce(
    (newest, name) => Math.max(newest, newestChange(join(path, name))),
    stat.mtimeMs,
  );
}

function builtAt(): number {
  try {
    return statSync(join(WEB_BUILD, 'built')).mtimeMs;
  } catch {
    // Without a stamp the build counts as made in 1970, older than any source, so it is made.
    return 0;
  }
}

export function exportForWeb(folder: string, settings: Record<string, string> = {}): void {
  // Later entries win: a caller's settings replace the test settings, but not CI or the EXPO_
  // switches after them.
  execFileSync(...nodeCommand('expo', ['export', '-p', 'web', '--output-dir', folder]), {
    cwd: ROOT,
    env: {
      ...process.env,
      ...TEST_SETTINGS,
      ...settings,
      CI: '1',
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_NO_DOTENV: '1',
    },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

/** Builds the app for the browser when its sources changed since the last time. */
export async function buildForWeb(): Promise<void> {
  const lock = join(ROOT, 'dist/web.lock');
  mkdirSync(join(ROOT, 'dist'), { recursive: true });
  for (;;) {
    try {
      // Without the recursive option this throws if the folder exists, so looking and taking are
      // one step and a single process gets the lock.
      mkdirSync(lock);
      break;
    } catch {
      // A build that died leaves its lock behind.
      if (Date.now() - (statSync(lock, { throwIfNoEntry: false })?.mtimeMs ?? 0) > 300_000) {
        rmSync(lock, { recursive: true, force: true });
      }
      await sleep(500);
    }
  }
  try {
    const started = Date.now();
    // Compared only under the lock: a process that waited for another's build finds it done and
    // returns, and the finally block still gives the lock back.
    if (Math.max(...SOURCES.map((name) => newestChange(join(ROOT, name)))) < builtAt()) return;
    console.log('Building the app for the browser…');
    const next = join(ROOT, 'dist/web-next');
    exportForWeb(next);
    writeFileSync(join(next, 'built'), '');
    // The stamp bears the time the export began, in seconds, so a source edited during the export
    // is newer than it and leads to another build.
    utimesSync(join(next, 'built'), started / 1000, started / 1000);
    // A rename cannot replace a folder that has files in it, so the old build goes first.
    rmSync(WEB_BUILD, { recursive: true, force: true });
    renameSync(next, WEB_BUILD);
  } finally {
    rmSync(lock, { recursive: true, force: true });
  }
}
