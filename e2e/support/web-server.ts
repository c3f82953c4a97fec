/*
 * Serves the exported app on a free local port, with the placeholder address in its scripts and
 * pages replaced by that of a real backend. Each server keeps its own rewritten texts in memory
 * and leaves the files alone, so several can share one build while speaking to different backends.
 */
import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import { type AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';

import { BACKEND_PLACE, WEB_BUILD } from './web-build';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

export interface WebServer {
  url: string;
  stop: () => Promise<void>;
}

/** Serves the browser build, made to speak to the backend given. */
export async function serveWeb(backendUrl: string, build = WEB_BUILD): Promise<WebServer> {
  const texts = new Map<string, Buffer>();
  async function read(path: string): Promise<Buffer> {
    // Only scripts and pages can hold the address; pictures and fonts go out as the bytes they
    // are, which reading as text would spoil.
    if (!/\.(js|html)$/.test(path)) return readFile(path);
    const known = texts.get(path);
    if (known) return known;
    const body = Buffer.from((await readFile(path, 'utf8')).replaceAll(BACKEND_PLACE, backendUrl));
    texts.set(path, body);
    return body;
  }

  const server = createServer((request, response) => {
    const { pathname } = new URL(request.url ?? '/', 'http://localhost');
    // Build files have plain names; an escape can only be part of one of the app's own addresses.
    const file = join(build, normalize(pathname));
    const page = join(build, 'index.html');
    // An address without an extension, such as /map, is a screen of the app and gets index.html;
    // /missing.png is looked up as a file and ends in a 404.
    const wanted = extname(file) ? file : page;
    read(wanted).then(
      (body) => {
        response.writeHead(200, {
          'Content-Type': TYPES[extname(wanted)] ?? 'application/octet-stream',
        });
        response.end(body);
      },
      () => {
        response.writeHead(404);
        response.end();
      },
    );
  });
  // Port 0 lets the system choose, so the address can be read only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    stop: () =>
      new Promise((resolve) => {
        // Closing waits for open connections, and a browser keeps its own open, so they are cut
        // first.
        server.closeAllConnections();
        server.close(() => resolve());
      }),
  };
}
