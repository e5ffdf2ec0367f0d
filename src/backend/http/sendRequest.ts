import { isPage } from './describeFailure';
import { createHttpFailure, isHttpFailure } from './httpFailure';
import type { ApiCallOptions, HttpResponse } from './httpTypes';
import { readAnswer } from './readAnswer';

interface Asked extends Pick<ApiCallOptions, 'responseType'> {
  /** The address as failures name it: without its query. */
  readonly url: string;
  /** A page that a proxy sends in the server's place counts as no answer. */
  readonly refusesPages?: boolean;
}

/** One request, whoever sends it. Fulfilled with the answer, rejected with an `HttpFailure`. */
export async function sendRequest(
  address: string,
  request: RequestInit,
  { url, responseType, refusesPages = false }: Asked,
): Promise<HttpResponse> {
  let answer: Response;
  let response: HttpResponse;
  try {
    answer = await fetch(address, request);
    response = await readAnswer(answer, url, responseType === 'blob');
  } catch (error) {
    if (isHttpFailure(error)) throw error;
    const timeout = error instanceof Error && error.name === 'TimeoutError';
    throw createHttpFailure('The server did not answer.', { url, timeout });
  }
  if (!answer.ok) {
    throw createHttpFailure(answer.statusText || `Status ${answer.status}`, { url, response });
  }
  if (refusesPages && (await hasPage(response))) {
    // Nobody knows what has become of the call.
    throw createHttpFailure('A page has come in place of an answer.', { url });
  }
  return response;
}

/** A file may be markup, as some pictures are; and one that is sent as a page may be a file whose type nobody has set. */
async function hasPage({ body, text, type }: HttpResponse): Promise<boolean> {
  if (!(body instanceof Blob)) return isPage(text);
  return type === 'text/html' && isPage(await body.slice(0, 1000).text());
}
