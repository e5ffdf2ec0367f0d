import type { HttpMethod, HttpResponse, Query } from '#/backend/http/httpTypes';
import { addQuery, readCookie, writeData } from '#/backend/http/requestParts';
import { sendRequest } from '#/backend/http/sendRequest';

export interface KitRequest {
  readonly method?: HttpMethod;
  /** A path on the company's server, or a whole address. */
  readonly url: string;
  readonly params?: Query;
  readonly data?: object | FormData;
}

export interface KitAnswer<Body = unknown> extends Pick<HttpResponse, 'status' | 'headers'> {
  readonly data: Body;
}

/** Rejects with an `HttpFailure`. */
export type RequestInstance = <Body = unknown>(request: KitRequest) => Promise<KitAnswer<Body>>;

interface InstanceOptions {
  readonly accessToken?: string | null;
  readonly baseURL?: string | null;
}

/** Speaks to one company's server, in the name of whoever the token stands for. */
export function createRequestInstance({
  accessToken,
  baseURL,
}: InstanceOptions = {}): RequestInstance {
  return async <Body>({ method = 'GET', url, params, data }: KitRequest) => {
    const address = /^https?:/i.test(url) ? url : `${baseURL ?? ''}/${url.replace(/^\//, '')}`;
    const body = method === 'GET' ? undefined : writeData(data);
    const headers = new Headers();
    if (accessToken) headers.set('Authorization', `Token ${accessToken}`);
    const proof = readCookie('XSRF-TOKEN');
    if (proof) headers.set('X-XSRF-TOKEN', proof);
    // The browser writes the type of a form itself, with the form's boundary.
    if (typeof body === 'string') headers.set('Content-Type', 'application/json');
    const request = { method, headers, body };
    const asked = { url: address, refusesPages: true };
    const answer = await sendRequest(addQuery(address, params), request, asked);
    return { status: answer.status, headers: answer.headers, data: answer.body as Body };
  };
}
