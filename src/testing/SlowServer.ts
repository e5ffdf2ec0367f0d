import type { ApiCallOptions, HttpMethod } from '#/backend/http/httpTypes';
import { TestServer } from './TestServer';

/** Keeps its answers, good and bad, back while it is slow, so that a test can let them come in any order: `server.held[1]?.()`. */
export class SlowServer extends TestServer {
  readonly held: (() => void)[] = [];
  isSlow = false;

  override async doRequest<Body>(method?: HttpMethod, options?: ApiCallOptions<Body>) {
    try {
      return await super.doRequest(method, options);
    } finally {
      if (this.isSlow) await new Promise<void>((release) => this.held.push(release));
    }
  }
}
