/*
 * Starts the app for development: Expo's toolkit and, unless .env names a backend, the local
 * backend beside it. Settings and ports are checked first, so that a problem there ends the script
 * before run has spawned anything. After that, run records each child in a shared list, and stop
 * ends them together, whether on Ctrl+C or because one of them exits. With --phone the address
 * comes from networkAddress instead of being the loopback.
 */
import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';

import { installWhatIsMissing, TOOLKIT_ENVIRONMENT } from './install.mjs';
import { networkAddress, THIS_MACHINE } from './network-address.js';
import { nodeCommand } from './node-command.js';

const BACKEND_PORT = 54321;
const APP_PORT = 8081;

const forPhone = process.argv.includes('--phone');
const host = forPhone ? addressForPhone() : THIS_MACHINE;
const localBackend = `http://${host}:${BACKEND_PORT}`;
const appUrl = `http://${forPhone ? host : 'localhost'}:${APP_PORT}`;

function addressForPhone() {
  try {
    return networkAddress(process.env.SALTMERE_HOST, networkInterfaces());
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
}

function isFree(port) {
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    // Resolves only once the probe has closed, so that the port is free again for its real user.
    probe.listen(port, () => probe.close(() => resolve(true)));
  });
}

async function needPort(port, whose) {
  if (await isFree(port)) return;
  console.error(
    `Port ${port} is busy, and ${whose} needs it: stop what uses it (perhaps another "npm start"), then try again.`,
  );
  process.exit(1);
}

const settings = existsSync('.env') ? readFileSync('.env', 'utf8') : '';
/**
 * The group holds the first character of the value: h for a URL, an empty text for an empty
 * setting. A line that starts with # does not match, so without another one the result is null and
 * the local backend is used.
 */
const ownBackend = /^\s*(?:export +)?EXPO_PUBLIC_BACKEND_URL *=[ "']*(\w?)/m.exec(settings);
const hasOwnBackend = ownBackend !== null;
// In development even an empty setting in `.env` holds over what is handed to the toolkit below.
if (ownBackend?.[1] === '') {
  console.error(
    'EXPO_PUBLIC_BACKEND_URL in .env is empty: fill it in, or put a # before it and its key to use the local backend.',
  );
  process.exit(1);
}

installWhatIsMissing();
await needPort(APP_PORT, 'the app');
if (!hasOwnBackend) await needPort(BACKEND_PORT, 'the local backend');

const children = [];
let stopping = false;
/**
 * The first call decides the exit code. The children that it kills report their exits to stop
 * again, and the flag turns those calls away.
 */
function stop(code) {
  if (stopping) return;
  stopping = true;
  for (const child of children) child.kill('SIGTERM');
  process.exitCode = code;
}
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

function run([node, args], env, stdio) {
  // The given env is spread last, so it wins over what the shell has set.
  const child = spawn(node, args, { stdio, env: { ...process.env, ...env } });
  // One child's end stops the others too, since the app and its backend are of use only together.
  // A child ended by a signal has a null code, which counts as 0.
  child.on('exit', (code) => stop(code ?? 0));
  children.push(child);
  return child;
}

function tell(lines) {
  const ofBackend = [
    'Its events are around Gulfport, Mississippi: choose that as your place.',
    'To sign in, give any e-mail address and the code 123456.',
  ];
  const all = [...lines, ...(hasOwnBackend ? [] : ofBackend), 'Ctrl+C stops it.'];
  console.log(`\n${all.map((line) => `  ${line}\n`).join('')}`);
}

function runToolkit(stdio) {
  return run(
    nodeCommand('expo', [
      'start',
      '--port',
      `${APP_PORT}`,
      host === THIS_MACHINE ? '--localhost' : '--lan',
    ]),
    {
      ...TOOLKIT_ENVIRONMENT,
      REACT_NATIVE_PACKAGER_HOSTNAME: host,
      ...(hasOwnBackend
        ? {}
        : {
            EXPO_PUBLIC_BACKEND_URL: localBackend,
            EXPO_PUBLIC_BACKEND_PUBLISHABLE_KEY: 'local-publishable-key',
            EXPO_PUBLIC_WEB_ORIGIN: localBackend,
            EXPO_PUBLIC_TMDB_IMAGE_ORIGIN: localBackend,
            EXPO_PUBLIC_FACEBOOK_SERVICE_URL: 'https://pages.saltmere.test',
            EXPO_PUBLIC_LOCAL_PAGE_SERVICE: 'on',
            EXPO_PUBLIC_MAP_STYLE_URL: `${localBackend}/map/style.json`,
          }),
    },
    stdio,
  );
}

if (!hasOwnBackend) {
  const place = { HOST_ADDRESS: host, PORT: `${BACKEND_PORT}`, APP_URL: appUrl };
  // Without the process that tsx's own program would put in between, and Windows leave running.
  const backend = [process.execPath, ['--import', 'tsx', 'backend/main.ts']];
  run(backend, place, ['ignore', 'inherit', 'inherit']);
}

if (forPhone) {
  const open = `The local backend, where every code is 123456, is now open to the network of ${host}.`;
  tell([
    'Scan the QR code below with a phone in the same network that has Expo Go.',
    ...(hasOwnBackend ? [] : [open]),
  ]);
  // The toolkit draws its QR code only on a terminal.
  runToolkit('inherit');
} else {
  // The toolkit's output comes in chunks and may say "Waiting on" more than once; this flag keeps
  // the greeting to the first time.
  let told = false;
  runToolkit(['ignore', 'pipe', 'inherit']).stdout.on('data', (data) => {
    process.stdout.write(data);
    if (told || !String(data).includes('Waiting on')) return;
    told = true;
    tell([
      `Saltmere is open at  ${appUrl}`,
      'It looks best at phone size: in the browser’s developer tools, choose a phone.',
    ]);
  });
}
