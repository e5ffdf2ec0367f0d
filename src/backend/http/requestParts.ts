import type { ApiCallOptions, Query } from './httpTypes';

/** The address with its query: after "?", or after "&" when the address already holds one. */
export function addQuery(url: string, query: Query | string = ''): string {
  const text = typeof query === 'string' ? query : writeQuery(query);
  if (!text) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${text}`;
}

/** A page served over https may not call over http. */
export function matchPageScheme(url: string): string {
  const isPageSecure = globalThis.location?.protocol === 'https:';
  return isPageSecure ? url.replace(/^http:/i, 'https:') : url;
}

export function readCookie(name: string): string {
  const pairs = globalThis.document?.cookie.split('; ') ?? [];
  const value = pairs.find((pair) => pair.startsWith(`${name}=`))?.slice(name.length + 1);
  return value ?? '';
}

/** What goes over the wire: JSON text or a form. GET and DELETE carry nothing. */
export function writeBody(
  method: string,
  { data, attach }: ApiCallOptions,
): string | FormData | undefined {
  if (method === 'GET' || method === 'DELETE') return undefined;
  return attach ? attachPicture(data, attach) : writeData(data);
}

export function writeData(data: object | FormData | undefined): string | FormData | undefined {
  return data === undefined || data instanceof FormData ? data : JSON.stringify(data);
}

function writeQuery(query: Query): string {
  return Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}`)
    .join('&');
}

function attachPicture(data: object | FormData | undefined, picture: Blob): FormData {
  const form = new FormData();
  const fields = data instanceof FormData ? data.entries() : Object.entries(data ?? {});
  for (const [name, value] of fields) {
    form.append(name, value instanceof Blob ? value : String(value));
  }
  form.append('picture', picture);
  return form;
}
