import { createServer } from 'node:http';
import { type AddressInfo } from 'node:net';

export interface BackendOptions {
  /** 0 takes any free one. */
  port?: number;
  /** The moment for which rows are made; the backend's clock goes on from there. */
  now?: Date;
  /** Prints nothing, sign-in codes included. */
  quiet?: boolean;
}

export interface Backend {
  url: string;
  port: number;
  stop(): Promise<void>;
  /** As newly started: nobody signed in, all rows made anew. */
  reset(now?: Date): void;
}

export async function startBackend(options: BackendOptions = {}): Promise<Backend> {
  const server = createServer((_request, response) => {
    response.writeHead(404, { 'Content-Type': 'application/json' });
    response.end('{}');
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(options.port ?? 0, '127.0.0.1', resolve);
  });
  const { port } = server.address() as AddressInfo;
  return {
    url: `http://127.0.0.1:${port}`,
    port,
    reset() {},
    stop: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
