import { isHttpFailure } from '#/backend/http/httpFailure';

/** What the server said about a failed call; the failure itself when it said nothing. */
export function readFailure(error: unknown): unknown {
  return isHttpFailure(error) && error.response ? error.response.body : error;
}
