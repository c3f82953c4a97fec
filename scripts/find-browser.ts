import { accessSync, constants, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { chromium } from '@playwright/test';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** Where macOS and Windows keep what is on nobody's path. */
const KNOWN_PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  ...[process.env.ProgramFiles, process.env['ProgramFiles(x86)'], process.env.LOCALAPPDATA].flatMap(
    (folder) => (folder ? [join(folder, 'Google/Chrome/Application/chrome.exe')] : []),
  ),
];

const chosen = process.env.SALTMERE_BROWSER;

export const NO_BROWSER = chosen
  ? `SALTMERE_BROWSER names no program file: ${chosen}`
  : 'No Chromium or Chrome was found: install one, or set SALTMERE_BROWSER to its program file.';

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return statSync(path).isFile();
  } catch {
    return false;
  }
}

/** The program of that name on the path. */
export function findProgram(name: string): string | undefined {
  const folders: string[] = (process.env.PATH ?? '').split(delimiter);
  return folders.map((folder) => join(folder, name)).find(isProgram);
}

/**
 * The browser that journeys run in: the one named in SALTMERE_BROWSER, else the system's, else the
 * one that Playwright has downloaded.
 */
export function findBrowser(): string | undefined {
  if (chosen) return isProgram(chosen) ? chosen : undefined;
  return (
    NAMES.map(findProgram).find(Boolean) ??
    [...KNOWN_PLACES, chromium.executablePath()].find(isProgram)
  );
}
