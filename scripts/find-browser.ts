import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const KNOWN_PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

export const NO_BROWSER =
  'No Chromium or Chrome was found: install one, or set SALTMERE_BROWSER to its program file.';

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** The browser that journeys run in: the one named in SALTMERE_BROWSER, else the system's. */
export function findBrowser(): string | undefined {
  const chosen = process.env.SALTMERE_BROWSER;
  if (chosen) return isProgram(chosen) ? chosen : undefined;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = NAMES.flatMap((name) => folders.map((folder: string) => join(folder, name)));
  return [...onPath, ...KNOWN_PLACES].find(isProgram);
}

/** With its default WebGL, headless Chromium leaves a blank strip across the top of the map. */
export const WEBGL_ARGS = ['--use-gl=angle', '--use-angle=swiftshader'];
