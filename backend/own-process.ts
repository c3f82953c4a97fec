import { spawn } from 'node:child_process';
import { join } from 'node:path';

export interface BackendProcess {
  url: string;
  /** Resolves once it has ended. */
  stop(): Promise<void>;
}

/** A backend on any free port, out of reach of its caller's fake clock and busy thread. */
export function startBackendProcess(): Promise<BackendProcess> {
  const child = spawn(process.execPath, ['--import', 'tsx', 'backend/main.ts'], {
    cwd: join(__dirname, '..'),
    env: { ...process.env, PORT: '0', HOST_ADDRESS: '127.0.0.1' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const ended = new Promise<void>((resolve) => child.on('close', () => resolve()));
  const kill = () => void child.kill();
  process.on('exit', kill);
  const stop = () => {
    process.off('exit', kill);
    kill();
    return ended;
  };
  return new Promise((resolve, reject) => {
    child.on('error', reject);
    child.on('exit', (code) => reject(new Error(`The local backend ended with code ${code}.`)));
    child.stdout.on('data', (output) => {
      const url = /http:\/\/[\d.]+:\d+/.exec(String(output))?.[0];
      if (url) resolve({ url, stop });
    });
  });
}
