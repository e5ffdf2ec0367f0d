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
  const hasPage = responseType === 'blob' ? response.type === 'text/html' : isPage(response.text);
  if (hasPage && refusesPages) {
    // Nobody knows what has become of the call.
    throw createHttpFailure('A page has come in place of an answer.', { url });
  }
  return response;
}
