import { isHttpFailure } from '#/backend/http/httpFailure';

interface FailedAnswer {
  readonly errors?: readonly { readonly message?: string | { readonly error?: string } }[];
}

/** Why an article could not be opened. Its source's own words come wrapped up. */
export function readArticleFailure(error: unknown): string {
  const body = isHttpFailure(error) ? (error.response?.body as FailedAnswer | null) : undefined;
  const message = Array.isArray(body?.errors) ? body.errors[0]?.message : undefined;
  const text = typeof message === 'object' ? message?.error : message;
  return text || (error instanceof Error && error.message) || 'Unknown Error';
}
