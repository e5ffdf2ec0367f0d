import { isHttpFailure } from '#/backend/http/httpFailure';

/** What the server said about a failed call, or why there was no answer. */
export function readFailureReason(failure: unknown): unknown {
  if (isHttpFailure(failure) && failure.response) return failure.response.body;
  return failure instanceof Error ? failure.message : failure;
}
