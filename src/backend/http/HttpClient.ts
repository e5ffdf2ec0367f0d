import { tokenStore } from '#/backend/storage/tokenStore';
import { isHttpFailure } from './httpFailure';
import type {
  ApiCallOptions,
  ApiClient,
  ClientStore,
  CompletedCallOptions,
  HttpFailure,
  HttpMethod,
  HttpResponse,
} from './httpTypes';
import { addQuery, matchPageScheme, readCookie, writeBody } from './requestParts';
import { sendRequest } from './sendRequest';

interface HttpClientSettings {
  /** Called once for every failed request, after the caller's own callback. */
  readonly onAnyError?: (
    failure: HttpFailure,
    response: HttpResponse | undefined,
    options: CompletedCallOptions,
  ) => void;
  readonly onAnySuccess?: (response: HttpResponse, options: CompletedCallOptions) => void;
  readonly store?: ClientStore;
  /** Where the state holds the access token. */
  readonly tokenLocation?: readonly string[];
  /** A page that a proxy sends in the server's place counts as no answer. */
  readonly refusesPages?: boolean;
}

/**
 * Sends requests with the application's headers and opens its socket. Identical requests of one turn of the event
 * loop share one answer. Token, impersonation and client identity are read anew for each request.
 */
export class HttpClient implements ApiClient {
  private readonly _requestCache = new Map<string, Promise<HttpResponse>>();
  private readonly onAnyError: NonNullable<HttpClientSettings['onAnyError']>;
  private readonly onAnySuccess: NonNullable<HttpClientSettings['onAnySuccess']>;
  private readonly tokenLocation: readonly string[];
  private readonly refusesPages: boolean;
  store: ClientStore | undefined;

  constructor(settings: HttpClientSettings = {}) {
    this.onAnyError = settings.onAnyError ?? (() => undefined);
    this.onAnySuccess = settings.onAnySuccess ?? (() => undefined);
    this.tokenLocation = settings.tokenLocation ?? ['session', 'accessToken'];
    this.refusesPages = settings.refusesPages ?? false;
    this.store = settings.store;
  }

  readonly get = <Body>(options?: ApiCallOptions<Body>) => this.doRequest('GET', options);
  readonly post = <Body>(options?: ApiCallOptions<Body>) => this.doRequest('POST', options);
  readonly put = <Body>(options?: ApiCallOptions<Body>) => this.doRequest('PUT', options);
  readonly patch = <Body>(options?: ApiCallOptions<Body>) => this.doRequest('PATCH', options);
  readonly del = <Body>(options?: ApiCallOptions<Body>) => this.doRequest('DELETE', options);
  readonly delete = this.del;
  readonly options = <Body>(options?: ApiCallOptions<Body>) => this.doRequest('OPTIONS', options);

  setStore(store: ClientStore): void {
    this.store = store;
  }

  doRequest<Body = unknown>(
    method: HttpMethod = 'GET',
    options: ApiCallOptions<Body> = {},
  ): Promise<HttpResponse<Body>> {
    const completed = {
      ...options,
      method,
      url: matchPageScheme(options.url ?? ''),
      authorization: options.token || options.tmpToken ? this.getAccessToken(options) : '',
    };
    const key = createRequestKey(completed);
    const running = key && this._requestCache.get(key);
    if (running) return tellCaller(running, options) as Promise<HttpResponse<Body>>;

    if (key) setTimeout(() => this._requestCache.delete(key), 0);
    const outcome = this.start(completed, options);
    if (key) this._requestCache.set(key, outcome);
    return outcome as Promise<HttpResponse<Body>>;
  }

  /** The raw access token, or "". */
  getAccessKey(): string {
    const token = this.readState(this.tokenLocation);
    return typeof token === 'string' && token ? token : tokenStore.getToken();
  }

  /** The value of the "Authorization" header, or "". */
  getAccessToken({ token, tmpToken }: Pick<ApiCallOptions, 'token' | 'tmpToken'>): string {
    const text = tmpToken || (typeof token === 'boolean' ? this.getAccessKey() : token);
    return text ? `Token ${text}` : '';
  }

  /** The eid of the user in whose name requests go out. */
  getImpersonatingUser(): string | undefined {
    const eid = this.readState(['session', 'impersonation', 'impersonatingUserEid']);
    return typeof eid === 'string' && eid ? eid : undefined;
  }

  /** A socket that says who is there as soon as it opens, before any other listener can write. */
  generateWebSocket = (url = ''): WebSocket => {
    const frame = {
      body: { api_key: this.getAccessKey(), as_user: this.getImpersonatingUser() },
      rttype: 'authentication',
    };
    const socket = new WebSocket(url);
    socket.addEventListener('open', () => socket.send(JSON.stringify(frame)));
    return socket;
  };

  private start<Body>(
    completed: CompletedCallOptions,
    options: ApiCallOptions<Body>,
  ): Promise<HttpResponse> {
    return tellCaller(this.send(completed), options).then(
      (response) => {
        this.onAnySuccess(response, completed);
        return response;
      },
      (error: unknown) => {
        if (isHttpFailure(error)) this.onAnyError(error, error.response, completed);
        throw error;
      },
    );
  }

  private async send(options: CompletedCallOptions): Promise<HttpResponse> {
    const { method, url, query, data, responseType, isPageExpected } = options;
    const body = writeBody(method, options);
    const headers = this.createHeaders(options, body);
    const refusesPages = this.refusesPages && !isPageExpected;
    const asked = { url, responseType, refusesPages };
    const response = await sendRequest(addQuery(url, query), { method, headers, body }, asked);
    return { ...response, req: { url, method, data } };
  }

  private createHeaders(options: CompletedCallOptions, body: string | FormData | undefined) {
    const { authorization, isExternalAPI } = options;
    const entries: Record<string, unknown> = {
      Authorization: authorization,
      'X-AS-USER': !isExternalAPI && this.getImpersonatingUser(),
      'X-Client-ID': this.readState(['appVersion', 'clientId']),
      'X-CSRFToken': !isExternalAPI && readCookie('csrftoken'),
      // The browser writes the type of a form itself, with the form's boundary.
      'Content-Type':
        typeof body === 'string' && (options.headers?.contentType ?? 'application/json'),
    };
    const headers = new Headers();
    for (const [name, value] of Object.entries(entries)) {
      if (value && typeof value === 'string') headers.set(name, value);
    }
    return headers;
  }

  private readState(path: readonly string[]): unknown {
    let value: unknown = this.store?.getState();
    for (const key of path) value = (value as Record<string, unknown> | null | undefined)?.[key];
    return value;
  }
}

/** Equal keys mean one request. Forms have no key: their text says nothing about the files in them. */
function createRequestKey({ url, query, method, data, attach }: CompletedCallOptions) {
  if (attach || data instanceof FormData) return undefined;
  return `${url}${JSON.stringify(query ?? {})}${method}${JSON.stringify(data ?? null)}`;
}

/** Runs the caller's own callbacks before anything that waits for the returned promise. */
function tellCaller<Body>(outcome: Promise<HttpResponse>, options: ApiCallOptions<Body>) {
  return outcome.then(
    (response) => {
      options.success?.(response as HttpResponse<Body>);
      return response;
    },
    (failure: HttpFailure) => {
      options.error?.(failure);
      throw failure;
    },
  );
}
