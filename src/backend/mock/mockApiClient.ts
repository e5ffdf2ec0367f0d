import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ApiCallOptions, HttpMethod } from '#/backend/http/httpTypes';
import { MOCK_RESPONSES } from './mockResponses';
import { mockResponseQueue, QueuedError } from './mockResponseQueue';

interface MockResponse {
  readonly body: unknown;
  readonly status: 200;
}

/** It carries no status and no headers. */
interface MockFailure {
  readonly response: { readonly body: unknown };
}

/** The same options as for the real client. Only the address and the two callbacks count. */
type MockCallOptions = Omit<ApiCallOptions, 'success' | 'error'> & {
  readonly success?: (response: MockResponse) => unknown;
  readonly error?: (failure: MockFailure) => unknown;
};

type MockCall = (options?: MockCallOptions) => unknown;

/**
 * Stands in for the API client where there is no server: answers from what was queued, else from built-in samples, and
 * in the same turn. Commands can be tried with it. The application can't start on it: it takes no store.
 */
export const mockAPIcall = {
  get: createCall('GET'),
  post: createCall('POST'),
  put: createCall('PUT'),
  patch: createCall('PATCH'),
  del: createCall('DELETE'),
  delete: createCall('DELETE'),
};

function createCall(method: HttpMethod): MockCall {
  return ({ url, success, error } = {}) => {
    if (!url) throw new Error('url not found');
    const queued = mockResponseQueue.getResponse();
    if (isError(queued)) {
      const failure: MockFailure = { response: { body: queued.throwError } };
      // Code that is tried here expects this record, as it comes.
      // oxlint-disable-next-line prefer-promise-reject-errors
      return error ? error(failure) : Promise.reject(failure);
    }
    const response: MockResponse = { body: queued || findSample(method, url), status: 200 };
    return success ? success(response) : Promise.resolve(response);
  };
}

function isError(entry: unknown): entry is { readonly throwError: unknown } {
  if (entry instanceof QueuedError) return true;
  return typeof entry === 'object' && entry !== null && 'throwError' in entry && !!entry.throwError;
}

function findSample(method: HttpMethod, url: string): object {
  const key = url
    .replace(`${apiEndpoints.getApiServer()}/`, '')
    .replaceAll(/[/.]/g, '_')
    .replace(/_$/, '');
  const found = [`${key}_${method.toLowerCase()}`, `${key}_query`, key].find((candidate) =>
    Object.hasOwn(MOCK_RESPONSES, candidate),
  );
  const sample = found && MOCK_RESPONSES[found];
  if (!sample) throw new Error(`Mock not found! url:"${url}" key:"${key}"`);
  return sample;
}
