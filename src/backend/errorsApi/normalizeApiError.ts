import type { HttpFailure } from '#/backend/http/httpTypes';
import type { ApiFieldError } from './records';

/** A failed call, sorted out for toasts, reports and forms. */
export interface NormalizedApiError {
  readonly isTimeout: boolean;
  readonly isNetworkError: boolean;
  readonly status?: number;
  readonly plainResponse?: string;
  readonly parsedResponse?: unknown;
  readonly errors?: readonly ApiFieldError[];
  /** The server names the fields it refuses. */
  readonly fieldError: boolean;
  /** The answer has a body that doesn't follow the server's own form of errors. */
  readonly errorFormat: boolean;
  readonly isToastEnabled: boolean;
}

export function normalizeApiError(
  { response, timeout }: HttpFailure,
  urlKey: string,
  isToastEnabled: boolean,
): NormalizedApiError {
  const errors = readErrors(response?.body)?.map((entry) => ({ ...entry, id: urlKey }));
  return {
    isTimeout: Boolean(timeout),
    isNetworkError: !response && !timeout,
    status: response?.status,
    plainResponse: response?.text,
    parsedResponse: response?.body,
    errors,
    fieldError: response?.status === 400 && errors !== undefined,
    errorFormat: Boolean(response?.body) && errors === undefined,
    isToastEnabled,
  };
}

function readErrors(body: unknown): readonly object[] | undefined {
  const errors = (body as { errors?: unknown } | null | undefined)?.errors;
  return Array.isArray(errors) ? errors : undefined;
}
