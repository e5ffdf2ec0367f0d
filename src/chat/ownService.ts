import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import type { ApiClient, Query } from '#/backend/http/httpTypes';

const OPERATIONS = ['get', 'post', 'put', 'patch', 'del', 'options'] as const;

interface Service {
  /** Below the server's own address. */
  readonly url: string;
  readonly url_type?: string;
}

/**
 * Calls a service that a message names, with the person's token. So it must be on our own server, whatever the path
 * makes of the address.
 */
export async function callOwnService<Body>(
  APIcall: ApiClient,
  { url: path, url_type }: Service,
  data?: object,
): Promise<Body> {
  const method = url_type || 'post';
  const operation = OPERATIONS.find((name) => name === method);
  if (!operation) throw new Error(`Unknown method: ${method}`);
  const server = apiEndpoints.getApiServer();
  const url = new URL(`${server}${path}`);
  if (url.origin !== new URL(server).origin || url.username || url.password) {
    throw new Error('This service is not on our own server.');
  }
  const request = operation === 'get' ? { query: data as Query | undefined } : { data };
  const { body } = await APIcall[operation]<Body>({ url: url.href, token: true, ...request });
  return body;
}
