/*
 * Starts the local backend with settings from the environment and stops it cleanly on a signal.
 */
import { startBackend } from './server';

/**
 * With || an empty variable counts as unset.
 */
const host = process.env.HOST_ADDRESS || undefined;
const port = Number(process.env.PORT || 54321);

async function main() {
  const backend = await startBackend({ host, port });
  backend.openLinksIn(process.env.APP_URL || 'http://localhost:8081');
  console.log(`The local backend is at ${backend.url}.`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) {
    // Exits only once stop has finished.
    process.once(signal, () => void backend.stop().then(() => process.exit(0)));
  }
}

main().catch((error: NodeJS.ErrnoException) => {
  console.error(
    error.code === 'EADDRINUSE'
      ? `Port ${port} is taken: stop the program that uses it, or choose another with PORT=54322.`
      : error,
  );
  process.exit(1);
});
