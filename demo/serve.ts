/*
 * Runs one HTTP server for a folder of built files and for the demo company behind them. Requests
 * under /api/ and upgrades on /ws go to the company; whatever else is asked for is looked up in
 * the folder. HTML passes through company.fillPage before it is sent, other files go out as they
 * were read. The promise resolves once the port is bound, and from then on the server runs until
 * stop is called.
 */
import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, resolve, sep } from 'node:path';
import { createDemoCompany, type DemoCompany } from './company';
import { send } from './engine/http';

export interface RunningCompany {
  readonly url: string;
  readonly company: DemoCompany;
  readonly stop: () => Promise<void>;
}

/** Serves the built application and the demo company on one loopback port; 0 takes a free one. */
export async function serveBuilt(folder: string, port = 0): Promise<RunningCompany> {
  const company = createDemoCompany();
  const server = createServer((request, response) => {
    if (request.url?.startsWith('/api/')) company.handle(request, response);
    else void sendFile(resolve(folder), company, request, response);
  });
  server.on('upgrade', (request, stream, head) => {
    if (request.url === '/ws') company.handleUpgrade(request, stream, head);
    else stream.destroy();
  });
  // A port that can't be bound is reported by an event, not an exception, so the promise joins
  // both endings and serveBuilt rejects.
  await new Promise<void>((ready, fail) => {
    server.once('error', fail);
    server.listen(port, '127.0.0.1', ready);
  });
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    company,
    stop: () =>
      new Promise((done) => {
        // Upgraded connections are no longer among those that closeAllConnections ends, so they
        // are cut separately. Without that last call, close would wait for requests still running.
        company.world.sockets.cut();
        server.close(() => done());
        server.closeAllConnections();
      }),
  };
}

const CONTENT_TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.wav': 'audio/wav',
  '.webp': 'image/webp',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};

/** Files with a digest in their name never change; the page itself is asked for every time. */
const LONG_LIFE = 'public, max-age=31536000, immutable';

async function sendFile(
  folder: string,
  company: DemoCompany,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const path = readPath(request);
  const type = CONTENT_TYPES[extname(path)];
  // A path without a known extension is taken for a route within the application: /desk/42 gets
  // index.html, whereas a missing /logo.png ends in a 404.
  const isPage = type === undefined || extname(path) === '.html';
  const file = join(folder, extname(path) === '.html' || !isPage ? path : 'index.html');
  try {
    // join resolves '..', so a path can lead out of the folder. The separator matters: without it
    // a neighbour 'dist-old' would pass for 'dist'. The error ends in the 404 below.
    if (!file.startsWith(folder + sep)) throw new Error('Outside the folder');
    const content = await readFile(file);
    await send(
      request,
      response,
      200,
      {
        'content-type': type ?? 'text/html; charset=utf-8',
        'cache-control': path.startsWith('/assets/') ? LONG_LIFE : 'no-cache',
      },
      isPage
        ? company.fillPage(content.toString('utf8'), `http://${request.headers.host}`)
        : content,
    );
  } catch {
    response.writeHead(404, { 'content-type': 'text/plain' }).end('Not found');
  }
}

function readPath(request: IncomingMessage): string {
  try {
    // Malformed escapes such as '%zz' throw here and lead to the start page. The query is dropped.
    return decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname);
  } catch {
    return '/';
  }
}
