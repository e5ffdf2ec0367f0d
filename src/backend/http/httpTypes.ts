/** Values of a query; absent ones are left out. */
export type Query = Readonly<Record<string, QueryValue>>;
export type QueryValue = string | number | boolean | null | undefined;

export interface HttpResponse<Body = unknown> {
  readonly status: number;
  readonly headers: Headers;
  /** The raw body; empty for a file answer. */
  readonly text: string;
  /** The parsed JSON, or the raw bytes of a call with `responseType` "blob". */
  readonly body: Body;
  /** The content type without its parameters. */
  readonly type: string;
  /** What was asked. A failure keeps only the address. */
  readonly req: Pick<ApiCallOptions, 'data'> & {
    readonly url: string;
    readonly method?: HttpMethod;
  };
}

/** How a call failed. `response` is absent when no answer arrived. */
export interface HttpFailure extends Error {
  readonly status?: number;
  readonly response?: HttpResponse;
  readonly timeout?: boolean;
  readonly url: string;
}

/** The one argument of every call to the server. */
export interface ApiCallOptions<Body = unknown> {
  /** An absolute address, as a rule from `apiEndpoints.genPath`. */
  readonly url?: string;
  readonly query?: Query | string;
  /** A record goes as JSON, a form as multipart form data. */
  readonly data?: object | FormData;
  /** True authorises with the current access token, a text with that token. */
  readonly token?: boolean | string | null;
  /** Wins over `token`. */
  readonly tmpToken?: string | null;
  /** Sent as the multipart field "picture". */
  readonly attach?: File | Blob;
  readonly headers?: { readonly contentType?: string };
  readonly responseType?: 'blob';
  /** The answer may be a page. Any other one comes from a proxy, and counts as none. */
  readonly isPageExpected?: boolean;
  /** No toasts for this call, or only none on 403. */
  readonly preventShowError?: boolean | 403;
  /** No forced navigation on 401 and 403, or only none on 403. */
  readonly preventKickOut?: boolean | 403;
  /** The address is not the tenant's server. */
  readonly isExternalAPI?: boolean;
  readonly success?: (response: HttpResponse<Body>) => void;
  readonly error?: (failure: HttpFailure) => void;
}

export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE' | 'OPTIONS';

/** A call as it went out. */
export interface CompletedCallOptions extends Omit<ApiCallOptions, 'success' | 'error'> {
  readonly method: HttpMethod;
  /** Whose call it is: the value of the "Authorization" header, or "". */
  readonly authorization: string;
  readonly url: string;
}

/** What the client needs of the store: headers come from its state, failures and toasts go to it. */
export interface ClientStore {
  readonly getState: () => object;
  readonly dispatch: (action: { readonly type: string }) => unknown;
}

/**
 * A command always says whether its call carries the token: not before the sign-in, and never to other hosts. Without it
 * the server may refuse (401), which signs people out.
 */
export interface CommandCallOptions<Body = unknown> extends ApiCallOptions<Body> {
  readonly token: boolean | string;
}

export type ApiCall = <Body = unknown>(
  options: CommandCallOptions<Body>,
) => Promise<HttpResponse<Body>>;

/** Fulfilled with the answer, rejected with an `HttpFailure`. */
export interface ApiClient {
  readonly get: ApiCall;
  readonly post: ApiCall;
  readonly put: ApiCall;
  readonly patch: ApiCall;
  readonly del: ApiCall;
  readonly delete: ApiCall;
  readonly options: ApiCall;
  readonly generateWebSocket: (url?: string) => WebSocket;
}

/** What every list of the server answers. */
export interface ListAnswer<Item> {
  readonly count: number;
  readonly next: string | null;
  readonly previous: string | null;
  readonly results: readonly Item[];
}
