import { readFile } from 'node:fs/promises';
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { createDemoCompany, type DemoCompany } from './company';
import { fillPage } from './page';

export interface RunningCompany {
  readonly url: string;
  readonly company: DemoCompany;
  readonly stop: () => Promise<void>;
}

/** Serves the built application and the demo company on one loopback port; 0 takes a free one. */
export async function serveBuilt(folder: string, port = 0): Promise<RunningCompany> {
  const company = createDemoCompany();
  const server = createServer((request, response) => {
    const path = decodeURIComponent(new URL(request.url ?? '/', 'http://localhost').pathname);
    if (path.startsWith('/api/')) company.handle(request, response);
    else void sendFile(folder, path, `http://${request.headers.host}`, response);
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', resolve);
  });
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    company,
    stop: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

const CONTENT_TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};

async function sendFile(folder: string, path: string, origin: string, response: ServerResponse) {
  const type = CONTENT_TYPES[extname(path)];
  const isAsset = type !== undefined && extname(path) !== '.html';
  try {
    if (isAsset) {
      const content = await readFile(join(folder, normalize(path)));
      response.writeHead(200, { 'content-type': type }).end(content);
      return;
    }
    const name = path.endsWith('.html') ? normalize(path) : 'index.html';
    const html = await readFile(join(folder, name), 'utf8');
    response.writeHead(200, { 'content-type': CONTENT_TYPES['.html'] }).end(fillPage(html, origin));
  } catch {
    response.writeHead(404, { 'content-type': 'text/plain' }).end('Not found');
  }
}
