import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { HttpClient } from '#/backend/http/HttpClient';
import { createHttpFailure } from '#/backend/http/httpFailure';
import type { ApiCallOptions, HttpMethod, HttpResponse } from '#/backend/http/httpTypes';

export interface TestRequest extends Pick<ApiCallOptions, 'query' | 'data'> {
  readonly method: HttpMethod;
  /** Without host and "/api". */
  readonly path: string;
}

/** A body, a number for a failure with that status, or a function that makes either. */
export type TestAnswer = object | number | null | ((request: TestRequest) => object | number);

/**
 * The server of one test: `new TestServer({ 'GET /version/': { django: {} }, 'POST /cart/v1/cart/': 500 })`.
 * What the table doesn't name is answered with an empty list. `requests` tells what was asked.
 */
export class TestServer extends HttpClient {
  readonly requests: TestRequest[] = [];
  private readonly answers: Readonly<Record<string, TestAnswer>>;

  constructor(answers: Readonly<Record<string, TestAnswer>> = {}) {
    super();
    this.answers = answers;
  }

  override async doRequest<Body>(
    method: HttpMethod = 'GET',
    options: ApiCallOptions<Body> = {},
  ): Promise<HttpResponse<Body>> {
    const url = options.url ?? '';
    const path = url.replace(`${apiEndpoints.getApiServer()}/api`, '');
    const request = { method, path, query: options.query, data: options.data };
    this.requests.push(request);
    await Promise.resolve();
    const { [`${method} ${path}`]: known = EMPTY_LIST } = this.answers;
    const answer = typeof known === 'function' ? known(request) : known;
    const status = typeof answer === 'number' ? answer : 200;
    const body = typeof answer === 'number' ? {} : answer;
    const response = {
      status,
      body: body as Body,
      headers: new Headers(),
      text: JSON.stringify(body),
      type: 'application/json',
      req: { url, method, data: options.data },
    };
    if (status < 400) {
      options.success?.(response);
      return response;
    }
    const failure = createHttpFailure(`Status ${status}`, { url, response });
    options.error?.(failure);
    throw failure;
  }
}

const EMPTY_LIST = { count: 0, next: null, previous: null, results: [] };
