import type { HttpFailure, HttpResponse } from './httpTypes';

interface FailureDetails {
  readonly url: string;
  readonly response?: HttpResponse;
  readonly timeout?: boolean;
}

export function createHttpFailure(message: string, details: FailureDetails): HttpFailure {
  return Object.assign(new Error(message), { ...details, status: details.response?.status });
}

/** Tells a failed call from any other error that a command may catch. */
export function isHttpFailure(error: unknown): error is HttpFailure {
  return error instanceof Error && 'url' in error && 'status' in error;
}
