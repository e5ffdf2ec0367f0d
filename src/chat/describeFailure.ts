import { isHttpFailure } from '#/backend/http/httpFailure';

interface FailedAnswer {
  readonly message?: string;
  readonly errors?: readonly { readonly message?: string }[];
}

/** Why a conversation could not be opened, in the server's words if it has any. */
export function describeFailure(error: unknown): string {
  const { errors, message } = readAnswer(error);
  const firstError = Array.isArray(errors) ? errors[0]?.message : undefined;
  return firstError || message || (error instanceof Error && error.message) || 'Unknown Error';
}

export function readAnswer(error: unknown): FailedAnswer {
  const body = isHttpFailure(error) ? error.response?.body : undefined;
  return (body ?? {}) as FailedAnswer;
}
