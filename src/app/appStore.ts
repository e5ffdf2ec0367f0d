import type { ApiClient } from '#/backend/http/httpTypes';
import { fetchJson } from '#/backend/http/fetchJson';
import { createAppStore } from './createAppStore';

const APIcall: ApiClient = {
  get: (options) => fetchJson('GET', options),
  post: (options) => fetchJson('POST', options),
  put: (options) => fetchJson('PUT', options),
  patch: (options) => fetchJson('PATCH', options),
  del: (options) => fetchJson('DELETE', options),
  delete: (options) => fetchJson('DELETE', options),
  options: (options) => fetchJson('OPTIONS', options),
  generateWebSocket: (url = '') => new WebSocket(url),
};

/** The page's one store. */
export const appStore = createAppStore({ APIcall });
