import { isHttpFailure } from '#/backend/http/httpFailure';
import type { ViewIntl } from '#/i18n/useIntl';

/** Why a save failed: in the server's words, where it has some. */
export function describeFailure(failure: unknown, { formatMessage }: ViewIntl): string {
  if (isHttpFailure(failure) && !failure.response)
    return formatMessage({ id: 'ui.failure.offline' });
  const body = isHttpFailure(failure) ? failure.response?.body : undefined;
  const { errors } = (body ?? {}) as { readonly errors?: readonly { readonly message?: string }[] };
  const reason = errors?.[0]?.message;
  return reason ?? (failure instanceof Error ? failure.message : String(failure));
}
