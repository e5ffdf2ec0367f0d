import type { ApiCallOptions, HttpResponse } from './httpTypes';

/** One request and its answer, read as JSON. */
export async function fetchJson<Body>(
  method: string,
  { url = '' }: ApiCallOptions<Body> = {},
): Promise<HttpResponse<Body>> {
  const answer = await fetch(url, { method });
  const text = await answer.text();
  return {
    status: answer.status,
    headers: answer.headers,
    text,
    body: JSON.parse(text) as Body,
    type: answer.headers.get('content-type') ?? '',
    req: { url },
  };
}
