import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:net';

import { installWhatIsMissing, TOOLKIT_ENVIRONMENT } from './install.mjs';

const BACKEND_PORT = 54321;
const APP_PORT = 8081;
const LOCAL_BACKEND = `http://127.0.0.1:${BACKEND_PORT}`;

function isFree(port) {
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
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

const hasOwnBackend =
  existsSync('.env') && /^\s*EXPO_PUBLIC_BACKEND_URL\s*=\s*\S/m.test(readFileSync('.env', 'utf8'));

installWhatIsMissing();
await needPort(APP_PORT, 'the app');
if (!hasOwnBackend) await needPort(BACKEND_PORT, 'the local backend');

const children = [];
let stopping = false;
function stop(code) {
  if (stopping) return;
  stopping = true;
  for (const child of children) child.kill('SIGTERM');
  process.exitCode = code;
}
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

function run(program, args, env, output = 'inherit') {
  const child = spawn(program, args, {
    stdio: ['ignore', output, 'inherit'],
    env: { ...process.env, ...env },
    shell: process.platform === 'win32',
  });
  child.on('exit', (code) => stop(code ?? 0));
  children.push(child);
  return child;
}

if (!hasOwnBackend) run('node_modules/.bin/tsx', ['backend/main.ts'], { PORT: `${BACKEND_PORT}` });

const app = run(
  'node_modules/.bin/expo',
  ['start', '--port', `${APP_PORT}`],
  {
    ...TOOLKIT_ENVIRONMENT,
    ...(hasOwnBackend
      ? {}
      : {
          EXPO_PUBLIC_BACKEND_URL: LOCAL_BACKEND,
          EXPO_PUBLIC_BACKEND_PUBLISHABLE_KEY: 'local-publishable-key',
          EXPO_PUBLIC_WEB_ORIGIN: LOCAL_BACKEND,
        }),
  },
  'pipe',
);

let told = false;
app.stdout.on('data', (data) => {
  process.stdout.write(data);
  if (!told && String(data).includes('Waiting on')) {
    told = true;
    console.log(
      [
        '',
        `  Saltmere is open at  http://localhost:${APP_PORT}`,
        '  It looks best at phone size: in the browser’s developer tools, choose a phone.',
        ...(hasOwnBackend
          ? []
          : [
              '  Its events are around Gulfport, Mississippi: choose that as your place.',
              '  To sign in, give any e-mail address and the code 123456.',
            ]),
        '  Ctrl+C stops it.',
        '',
      ].join('\n'),
    );
  }
});
