/*
 * Checks the version of Node and brings node_modules up to date with the lock file, ending the
 * process when either fails.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';

const [major, minor] = process.versions.node.split('.').map(Number);

/** Installs the packages when there are none or the lock file is newer. */
export function installWhatIsMissing() {
  // 20.18 is turned away; 20.19 and 22.0 pass.
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Saltmere needs Node 20.19 or later; this is ${process.versions.node}.`);
    process.exit(1);
  }
  const installed = 'node_modules/.package-lock.json';
  // The order matters: statSync would throw if the installed lock file were not there.
  if (
    existsSync(installed) &&
    statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs
  ) {
    return;
  }
  console.log('Installing packages…');
  try {
    // On Windows npm is a command script, which execFileSync can start only through a shell.
    execFileSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
      stdio: 'inherit',
      env: { ...process.env, PLAYWRIGHT_SKIP_BROWSER_DOWNLOAD: '1' },
      shell: process.platform === 'win32',
    });
  } catch {
    console.error('The packages could not be installed: see what npm says above, then try again.');
    process.exit(1);
  }
}

export const TOOLKIT_ENVIRONMENT = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
