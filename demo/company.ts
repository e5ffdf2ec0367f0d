import type { IncomingMessage, ServerResponse } from 'node:http';

/** The demo company's back end: answers requests below "/api" from memory. */
export interface DemoCompany {
  readonly handle: (request: IncomingMessage, response: ServerResponse) => void;
}

export function createDemoCompany(): DemoCompany {
  return {
    handle(request, response) {
      const path = new URL(request.url ?? '/', 'http://localhost').pathname;
      const isVersion = path === '/api/version/';
      response.writeHead(isVersion ? 200 : 404, { 'content-type': 'application/json' });
      response.end(
        JSON.stringify(isVersion ? { django: { BRANCH: 'main', BUILD_NUMBER: '1' } } : {}),
      );
    },
  };
}
